// The letter and the records of a declaration's removal, which lifts it from all its shares.
import { Id } from '../../../../core/api/records';
import { TesisKaydi } from '../../../../core/api/records-institutions';
import { addresseeOf, debtorOf, Letter, lira, or, signatureOf, slashed } from '../letter';
import {
  dayFirst,
  HacizTerkinTalepModel,
  journalEntryOf,
  liftedShare,
  SunucuBelgeTipi,
  yaziKaydi,
} from '../records';
import { eImzaTalebi } from '../signing/eimza-talep.model';
import { Signer } from '../signing/signer';
import { Removal } from '../terkin-bilgisi/terkin-bilgisi.component';

export interface DeclarationRemoval {
  signer: Signer;
  Konu: string;
  Aciklama: string;
  tesis: TesisKaydi;
  form: Removal;
}

export interface BeyanTerkinTalepModel extends HacizTerkinTalepModel {
  tesisID: Id;
  TalepBelgeID: Id;
}

export const removalLetter = ({ signer, Konu, tesis, form }: DeclarationRemoval): Letter => ({
  creditor: form.alacakliAdi,
  unit: or(signer.birim, ''),
  fileNumber: form.takipDosyaNo,
  date: dayFirst(signer.now),
  subject: Konu,
  addressee: addresseeOf(tesis.TapuMudurluguAdi),
  signature: signatureOf(signer.name, signer.unvan),
  heading: `${Konu} Terkin Bilgileri:`,
  details: [
    ['Alacaklı', form.alacakliAdi],
    ['Borç Miktarı', lira(form.borcMiktari)],
    ['Borçlu', debtorOf(form.borcluAdi, form.borcluKimlikNo)],
  ],
  unitHeading: 'Blok-Bağımsız Bölüm No',
  estates: (tesis.Tasinmazlar ?? []).map(({ BagimsizBolum: unit, ...row }) => [
    slashed(row.Il, row.Ilce, row.Mahalle, row.Koy),
    slashed(or(row.Ada, '0'), row.Parsel),
    unit ? `${or(unit.Blok, '')}/${or(unit.No, '')}` : '',
  ]),
});

export function removalRecords(removal: DeclarationRemoval, TalepBelgeID: Id) {
  const { signer, Konu, Aciklama, tesis, form } = removal;
  // A letter that names no real estate must not release any share.
  const shares = tesis.Tasinmazlar?.length ? (tesis.ZeminHisseIDs ?? []) : [];
  const terkinIslemi: BeyanTerkinTalepModel = {
    BasvuruBilgi: { Basvuran: signer.kurum.KurumAdi },
    HacizTip: null,
    TerkinYazisi: yaziKaydi(signer, SunucuBelgeTipi.terkinYazisi, {
      Sayi: form.takipDosyaNo,
      Konu,
      Aciklama,
    }),
    TesisIslemBilgi: { ...journalEntryOf(tesis), IslemID: tesis.IslemID },
    SBIHisseList: { SBIHisse: shares.map(liftedShare) },
    tesisID: tesis.ID,
    TalepBelgeID,
  };
  const eImza = eImzaTalebi(signer, {
    IslemTuru: 'Beyan_Terkin',
    IslemEnumDegeri: 'Web_Katilim_Beyan',
    prefix: 'Beyan_Terkin',
    letter: terkinIslemi.TerkinYazisi,
    TCYK: tesis.BorcluKimlikNo,
    // Of the four operations, only this one takes the letter's id as a text.
    TalepBelgeID: String(TalepBelgeID),
    office: tesis,
  });
  return { terkinIslemi, eImza };
}
