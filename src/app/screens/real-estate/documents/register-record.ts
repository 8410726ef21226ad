import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import type { TapuBilgisi } from '../../../core/api/records-title';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { withoutIdentityNumber } from './owner-summary';
import { PageFrame, pageFrame } from './page-frame';
import { titleRecord } from './title-record/title-record';

interface RegisterRecordOptions {
  code: string;
  madeBy: string;
  /** Institutions see the identity numbers in the table of owners. */
  wholeSummaries: boolean;
}

/** The paid land-register record: a real estate's whole entry, without a watermark. */
export function createTapuKayitBelgesiContent(
  record: TapuBilgisi,
  { code, madeBy, wholeSummaries }: RegisterRecordOptions,
): TDocumentDefinitions {
  const frame: PageFrame = {
    code,
    date: `Tarih: ${UtilityFunctions.formatDateJustDate(new Date(), '-', true)}`,
    verification: [
      'Bu belgeyi akıllı telefonunuzdan karekod tarama programları ile aşağıdaki barkodu taratarak;',
      'veya Morvela anasayfasından (',
      ' adresinden) ',
      ' kodunu Online İşlemler alanına yazarak doğrulayabilirsiniz.',
    ],
    styles: { header: { bold: true, fontSize: 15 } },
  };
  const content = titleRecord(record, {
    madeBy,
    encumbrances: true,
    locality: false,
    owner: wholeSummaries ? (summary) => summary : withoutIdentityNumber,
    debtor: withoutIdentityNumber,
    annotatedShare: { header: 'Kısıtlı Malik (Hisse) Sistem No', text: ({ ID }) => ID },
  });
  return pageFrame(frame, content);
}
