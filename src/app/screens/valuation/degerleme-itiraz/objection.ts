import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { BasvuruBelge } from '../../../core/api/records-applications';
import { DegerlemeItirazi } from '../../../core/api/records-valuation';
import { textOf } from '../../../shared/liste/cells';
import { asSent, DegerlemeTalepDetaySatiri, DegerlemeTalepSatiri } from '../requests/request-rows';
import { valuationLetter, ValuationLetter } from '../valuation-letter';

/** An objection to the value brings a new valuation with a fee. A writing error is corrected free. */
export const ucreteItiraz = 1;

export const itirazSebepleri = [
  { value: ucreteItiraz, text: 'Değerleme Bedeline İtiraz' },
  { value: 2, text: 'Basit Yazım Hatasından Kaynaklı İtiraz' },
];

/** What the user has chosen and written. */
export interface Objection {
  request: DegerlemeTalepSatiri;
  reports: DegerlemeTalepDetaySatiri[];
  itirazSebebi: number;
  aciklama: string;
}

export function DegerlemeTalepBelgesiIcerigiOlustur(
  { request, reports, itirazSebebi, aciklama }: Objection,
  signer: ValuationLetter['signer'],
): TDocumentDefinitions {
  const isLegalPerson = textOf(request.MalikTip) === '2';
  return valuationLetter({
    islemAdi: 'Değerleme İtirazı',
    objection: [
      ['Değerleme Talep No', textOf(request.DegerlemeTalepNo)],
      ['İtiraz Sebebi', itirazSebepleri.find(({ value }) => value === itirazSebebi)?.text ?? ''],
      ['Açıklama', aciklama],
    ],
    applicant: {
      number: request.TCKN,
      name: [request.Adi, request.SoyAdi].join(' '),
      gsm: request.GSM,
      email: request.ePosta,
    },
    owner: {
      isLegalPerson,
      number: request.MalikTCKN,
      name: isLegalPerson ? request.MalikAdi : request.Malik,
      gsm: request.MalikGSM,
      email: request.MalikePosta,
    },
    signer,
    // A report's row doesn't say where its real estate lies, only which one it is.
    estates: {
      headings: ['Taşınmaz No', 'Zemin Hisse ID', 'Grup', 'Tarife'],
      rows: reports.map(({ ZeminID, ZeminHisseID, GrupAdi, TarifeAdi }) =>
        [ZeminID, ZeminHisseID, GrupAdi, TarifeAdi].map(textOf),
      ),
    },
  });
}

export const objectionRecord = (
  { request, reports, itirazSebebi, aciklama }: Objection,
  letter: BasvuruBelge,
): DegerlemeItirazi => ({
  selectedRaporList: reports,
  itirazBilgileri: reports.map(({ ID }) => ({
    ItirazEdilecekDegerlemeTalepDetayID: ID,
    ItirazAciklamasi: aciklama,
    ItirazTipi: itirazSebebi,
  })),
  selectedDegerlemeTalebi: asSent(request),
  BelgeBilgileri: letter,
  // The letter travels whole, so the server isn't told its id.
  OlusturulanBelgeId: 0,
});
