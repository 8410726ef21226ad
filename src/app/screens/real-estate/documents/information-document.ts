import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { Id } from '../../../core/api/records';
import { TapuBilgisi } from '../../../core/api/records-title';
import { annotatedOwner } from './owner-summary';
import { PageFrame, pageFrame } from './page-frame';
import { titleRecord, TitleRecordOptions } from './title-record/title-record';

/** The free copy of a title record. Debtors are shown as owners are. */
export function informationDocument(
  frame: PageFrame,
  record: TapuBilgisi,
  options: Pick<TitleRecordOptions, 'madeBy' | 'encumbrances' | 'rightUnknown' | 'owner'>,
): TDocumentDefinitions {
  const content = titleRecord(record, {
    ...options,
    locality: true,
    debtor: options.owner,
    annotatedShare: {
      header: 'Kısıtlı Malik (Hisse) Ad Soyad',
      text: ({ MalikOzetBilgi }) => annotatedOwner(MalikOzetBilgi),
    },
  });
  return pageFrame(frame, content);
}

const notPaid =
  'BİLGİSİNİ ALMAYA ÇALIŞTIĞINIZ TAŞINMAZ İÇİN ÜCRET ÖDENMESİ YAPILMAMIŞ VEYA KULLANIM SÜRESİ DOLMUŞTUR. ÖDEME YAPILMIŞ İSE KALAN GÜN SAYISINI LÜTFEN KONTROL EDİNİZ.';

export const notPaidDocument = (frame: PageFrame, zeminId: Id): TDocumentDefinitions =>
  pageFrame(frame, [
    { text: `Taşınmaz Kimlik No: ${zeminId}`, bold: true, margin: [0, 8, 0, 0] },
    { text: notPaid, margin: [0, 8, 0, 0] },
  ]);
