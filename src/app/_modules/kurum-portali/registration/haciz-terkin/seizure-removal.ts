// The letter and the records of a seizure's removal.
import { Id } from '../../../../core/api/records';
import { TesisHissesi, TesisKaydi } from '../../../../core/api/records-institutions';
import { addresseeOf, debtorOf, Letter, or, signatureOf, slashed } from '../letter';
import {
  dayFirst,
  HacizIslemiModel,
  HacizTerkinTalepModel,
  HacizTipi,
  journalEntryOf,
  liftedShare,
  SunucuBelgeTipi,
  yaziKaydi,
} from '../records';
import { eImzaTalebi } from '../signing/eimza-talep.model';
import { Signer } from '../signing/signer';
import { Removal } from '../terkin-bilgisi/terkin-bilgisi.component';

export type ShareRow = TesisHissesi & { bbNo?: string };

/** The found registration, with what the user asked for and chose. It is sent back whole. */
export interface HeldRegistration extends TesisKaydi {
  tesisKurumId: Id;
  tesisYevmiyeYil: string;
  HacizIslemleriTasinmaz: ShareRow[];
}

export interface SeizureRemoval {
  signer: Signer;
  /** The page's kind, which may differ from the registration's. */
  hacizTipi: HacizTipi;
  tesis: HeldRegistration;
  form: Removal;
}

const Konu = 'Kamu Haczi Terkini';

/** The register abbreviates "Köyü" and "Mahallesi" to one letter. */
function spelledOut(name: string): string {
  const [first, second] = name.split(' ');
  if (second === 'K') return `${first} Köyü`;
  return second === 'M' ? `${first} Mah.` : name;
}

/** Changes the row in place: the request names a share as the letter does, wherever it holds it. */
export function prepareForLetter(row: ShareRow): void {
  row.Mahalle &&= spelledOut(row.Mahalle);
  if (row.BagimsizBolum) row.bbNo = row.BagimsizBolum.No;
}

export const removalLetter = ({ signer, tesis, form }: SeizureRemoval): Letter => ({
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
    // For an heir's debt the registration names the owner, and not the heir who owes.
    [
      tesis.HacizTipi.startsWith('IYM_') ? 'Malik' : 'Borçlu',
      debtorOf(form.borcluAdi, form.borcluKimlikNo),
    ],
    ['Tesis Yazısı ', or(tesis.TesisYazisi, '')],
  ],
  justifiesEstates: true,
  unitHeading: 'BB No',
  estates: tesis.HacizIslemleriTasinmaz.map((row) => [
    `${slashed(...[row.Il, row.Ilce, row.Mahalle, row.Mevkii].map((part) => or(part, '#')))}/`,
    slashed(or(row.Ada, '0'), or(row.Parsel, '#')),
    or(row.bbNo, ''),
  ]),
});

export function removalRecords(removal: SeizureRemoval, TalepBelgeID: Id) {
  const hacizIslemi = removalRecord(removal, TalepBelgeID);
  const terkinIslemi = removalRequest(removal);
  const eImza = eImzaTalebi(removal.signer, {
    IslemTuru: removal.hacizTipi === 'Kamu_Haczi' ? 'Haciz_Terkin' : 'Mirasci_Terkin',
    IslemEnumDegeri: removal.tesis.HacizTipi,
    prefix: hacizIslemi.HacizTip,
    letter: terkinIslemi.TerkinYazisi,
    TCYK: hacizIslemi.BorcluKimlikNo,
    TalepBelgeID,
    office: hacizIslemi,
  });
  return { hacizIslemi, terkinIslemi, eImza };
}

const removalRecord = (
  { hacizTipi, tesis, form }: SeizureRemoval,
  TalepBelgeID: Id,
): HacizIslemiModel => ({
  Silindi: false,
  TapuMudurluguId: tesis.TapuMudurluguId,
  TapuMudurluguAdi: tesis.TapuMudurluguAdi,
  BorcluKimlikNo: form.borcluKimlikNo,
  BorcluAdi: form.borcluAdi,
  AlacakliKurumId: form.alacakliId,
  AlacakliKurumAdi: form.alacakliAdi,
  TakipDosyaNo: form.takipDosyaNo,
  BorcMiktari: form.borcMiktari || 0,
  HacizTip: hacizTipi,
  IslemReferansNo: tesis.ID,
  ID: 0,
  HacizIslemleriBorcBilgisi: [],
  HacizIslemleriTasinmaz: tesis.HacizIslemleriTasinmaz,
  TalepBelgeID,
});

const removalRequest = ({
  signer,
  hacizTipi,
  tesis,
  form,
}: SeizureRemoval): HacizTerkinTalepModel => ({
  BasvuruBilgi: { Basvuran: signer.kurum.KurumAdi },
  HacizTip: hacizTipi,
  TerkinYazisi: yaziKaydi(signer, SunucuBelgeTipi.terkinYazisi, {
    Sayi: form.takipDosyaNo,
    Konu,
    Aciklama: 'kamu haciz terkinidir.',
  }),
  TesisIslemBilgi: journalEntryOf(tesis),
  SBIHisseList: {
    SBIHisse: tesis.HacizIslemleriTasinmaz.map(({ HisseID }) => liftedShare(HisseID)),
  },
});
