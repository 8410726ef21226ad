// The letter and the records of a seizure's registration.
import { settings } from '../../../../../environments/settings';
import { Id } from '../../../../core/api/records';
import { TasinmazModel } from '../../../../screens/real-estate/models/tasinmaz.model';
import { sentAmount } from '../borc-bilgisi/amount';
import { Debt } from '../borc-bilgisi/borc-bilgisi.component';
import { addresseeOf, debtorOf, Letter, lira, or, signatureOf, slashed } from '../letter';
import { dayFirst, HacizIslemiModel, SunucuBelgeTipi, wholeNumber, yaziKaydi } from '../records';
import { eImzaTalebi } from '../signing/eimza-talep.model';
import { Signer } from '../signing/signer';

export interface Seizure {
  signer: Signer;
  IslemTuru: 'Haciz_Tesis' | 'Mirasci_Tesis';
  mirasciHaczi: boolean;
  Konu: string;
  Aciklama: string;
  tasinmazlar: readonly TasinmazModel[];
  debt: Debt<string>;
}

export const seizureLetter = ({
  signer,
  mirasciHaczi,
  Konu,
  tasinmazlar,
  debt,
}: Seizure): Letter => ({
  creditor: debt.alacakliAdi,
  unit: or(signer.birim, '-'),
  fileNumber: or(debt.takipDosyaNo, '-'),
  date: dayFirst(signer.now),
  subject: Konu,
  addressee: or(addresseeOf(tasinmazlar[0]?.kurum), ' - '),
  signature: signatureOf(signer.name, signer.unvan),
  heading: `${or(Konu, '-')} Haciz Bilgileri:`,
  details: [
    ['Alacaklı', or(debt.alacakliAdi, '-')],
    ['Borç Miktarı', or(lira(debt.borcMiktari), '-')],
    ...debtors({ mirasciHaczi, debt }),
  ],
  unitHeading: 'BB No',
  estates: tasinmazlar.map((row) => [
    slashed(row.il, row.ilce, row.mahalle),
    slashed(or(row.ada, '0'), row.parsel),
    or(row.bbNo, ''),
  ]),
});

/** An heir owes for himself, while the register still names the owner who left him the share. */
function debtors({
  mirasciHaczi,
  debt,
}: Pick<Seizure, 'mirasciHaczi' | 'debt'>): Letter['details'] {
  const owner = debtorOf(debt.borcluAdi, debt.borcluKimlikNo, '-');
  return mirasciHaczi
    ? [
        ['Borçlu', or(debt.mirasciAdi, '-')],
        ['Malik', owner],
      ]
    : [['Borçlu', owner]];
}

export function seizureRecords(seizure: Seizure, TalepBelgeID: Id) {
  const hacizIslemi = seizureRecord(seizure, TalepBelgeID);
  const tesisIslemi = seizureRequest(seizure);
  const eImza = eImzaTalebi(seizure.signer, {
    IslemTuru: seizure.IslemTuru,
    IslemEnumDegeri: hacizIslemi.HacizTip,
    prefix: hacizIslemi.HacizTip,
    letter: tesisIslemi.HacizYazisi,
    TCYK: hacizIslemi.BorcluKimlikNo,
    TalepBelgeID,
    office: hacizIslemi,
  });
  return { hacizIslemi, tesisIslemi, eImza };
}

const seizureRecord = (
  { mirasciHaczi, tasinmazlar, debt }: Seizure,
  TalepBelgeID: Id,
): HacizIslemiModel => ({
  Silindi: false,
  TapuMudurluguId: wholeNumber(tasinmazlar[0]?.kurumId ?? null),
  TapuMudurluguAdi: tasinmazlar[0]?.kurum ?? null,
  BorcluKimlikNo: debt.borcluKimlikNo,
  BorcluAdi: debt.borcluAdi,
  AlacakliKurumId: wholeNumber(debt.alacakliId),
  AlacakliKurumAdi: debt.alacakliAdi,
  TakipDosyaNo: debt.takipDosyaNo,
  BorcMiktari: sentAmount(debt.borcMiktari),
  HacizTip: debt.hacizTip,
  IslemReferansNo: null,
  ID: 0,
  ...(mirasciHaczi && { MirasciVeyaUcuncuKisininAdi: debt.mirasciAdi }),
  HacizIslemleriBorcBilgisi: [],
  HacizIslemleriTasinmaz: tasinmazlar.map((row) => ({
    TasinmazID: row.zeminId,
    ZeminHisseID: row.zeminHisseId ?? 0,
    ID: 0,
  })),
  TalepBelgeID,
});

export type HacizTesisTalepModel = ReturnType<typeof seizureRequest>;

const seizureRequest = ({ signer, mirasciHaczi, Konu, Aciklama, tasinmazlar, debt }: Seizure) => ({
  BasvuruBilgi: { Basvuran: signer.kurum.KurumAdi },
  HacizTip: debt.hacizTip,
  HacizYazisi: yaziKaydi(signer, SunucuBelgeTipi.hacizYazisi, {
    Sayi: debt.takipDosyaNo,
    Konu,
    Aciklama,
  }),
  BorcVeAlacakliBilgi: {
    Borc: sentAmount(debt.borcMiktari),
    Alacakli: debt.alacakliAdi,
    Mirasci_Veya_UcuncuKisininAdi: mirasciHaczi ? debt.mirasciAdi : null,
  },
  HisseList: {
    Hisse: tasinmazlar.map((row) => ({
      HisseID: row.zeminHisseId ?? null,
      Malik: { MalikTip: 1, MalikRef: settings.hacizMalikRef },
    })),
  },
});
