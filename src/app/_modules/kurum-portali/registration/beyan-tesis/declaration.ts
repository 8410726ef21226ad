// The request and the letter of a common-expense declaration.
import { Id } from '../../../../core/api/records';
import { TasinmazModel } from '../../../../screens/real-estate/models/tasinmaz.model';
import { sentAmount } from '../borc-bilgisi/amount';
import { Debt } from '../borc-bilgisi/borc-bilgisi.component';
import { addresseeOf, debtorOf, Letter, lira, or, slashed } from '../letter';
import { dayFirst, SunucuBelgeTipi, yearFirst } from '../records';
import { eImzaTalebi } from '../signing/eimza-talep.model';
import { Signer } from '../signing/signer';

export interface DebtorNumber {
  data: string | null;
  tip: null;
}

interface Declaration {
  Konu: string;
  Aciklama: string;
  tasinmazlar: readonly TasinmazModel[];
  debt: Debt<DebtorNumber>;
}

export type BeyanTesisTalepModel = ReturnType<typeof declarationRequest>;

export function declarationRequest(signer: Signer, declaration: Declaration) {
  const { Konu, Aciklama, tasinmazlar, debt } = declaration;
  const [first] = tasinmazlar;
  const number = debt.borcluKimlikNo || { data: null, tip: null };
  return {
    Sayi: debt.takipDosyaNo,
    Basvuran: signer.kurum.KurumAdi,
    BorcluTcNo: number.data,
    BorcluTip: number.tip,
    BorcluAdiSoyadi: debt.borcluAdi,
    TapuMudurluguAdi: first?.kurum ?? null,
    TapuMudurluguId: first?.kurumId ?? null,
    AlacakliKurumId: debt.alacakliId,
    AlacakliKurumAdi: debt.alacakliAdi,
    AlacakliKurumAltBirim: signer.birim,
    GorevliAdSoyad: signer.name,
    GorevliUnvan: signer.unvan,
    Islem: 'Beyan',
    Tarih: yearFirst(signer.now),
    Konu,
    Aciklama,
    TakipDosyaNo: debt.takipDosyaNo,
    TasinmazTapuMudurluguTamAdi: addresseeOf(first?.kurum) || null,
    BorcMiktari: sentAmount(debt.borcMiktari),
    BelgeTipID: SunucuBelgeTipi.terkinYazisi,
    Belge: null,
    Tasinmazlar: tasinmazlar,
  };
}

export const declarationLetter = ({ now }: Signer, request: BeyanTesisTalepModel): Letter => ({
  creditor: request.AlacakliKurumAdi,
  unit: or(request.AlacakliKurumAltBirim, ''),
  fileNumber: request.TakipDosyaNo,
  date: dayFirst(now),
  subject: request.Konu,
  addressee: or(request.TasinmazTapuMudurluguTamAdi, ''),
  oneEstate: 'taşınmaz',
  signature: [
    { text: request.GorevliAdSoyad, alignment: 'right', margin: [0, 30, 0, 10] },
    { text: or(request.GorevliUnvan, ''), alignment: 'right', margin: [0, 0, 0, 20] },
  ],
  heading: `${request.Konu} ${request.Islem} Bilgileri:`,
  details: [
    ['Alacaklı', request.AlacakliKurumAdi],
    ['Borç Miktarı', lira(request.BorcMiktari)],
    ['Borçlu', debtorOf(request.BorcluAdiSoyadi, request.BorcluTcNo)],
  ],
  spacedLogos: true,
  justifiesEstates: true,
  unitHeading: 'Blok-Bağımsız Bölüm No',
  estates: request.Tasinmazlar.map((row) => [
    // The last place is the village's, which the search doesn't give.
    slashed(row.il, row.ilce, row.mahalle, ''),
    slashed(or(row.ada, '0'), row.parsel),
    or(row.bbNo, ''),
  ]),
});

export const declarationSignature = (
  signer: Signer,
  request: BeyanTesisTalepModel,
  TalepBelgeID: Id,
) =>
  eImzaTalebi(signer, {
    IslemTuru: 'Beyan_Tesis',
    IslemEnumDegeri: 'Web_Katilim_Beyan',
    prefix: 'Beyan_Tesis',
    letter: request,
    TCYK: request.BorcluTcNo,
    TalepBelgeID,
    office: request,
  });
