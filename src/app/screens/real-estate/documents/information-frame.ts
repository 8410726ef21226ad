import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { Translate } from '../../../core/translation/text';
import { PageFrame } from './page-frame';

/** The frame of the free documents, which say that they are for information only. */
export const informationFrame = (code: string, date: string, text: Translate): PageFrame => ({
  code,
  date: text('app_tasinmaz_service_ts_24') + date,
  verification: [
    text('app_tasinmaz_service_ts_18'),
    text('app_tasinmaz_service_ts_19'),
    text('app_tasinmaz_service_ts_20'),
    text('app_tasinmaz_service_ts_21'),
  ],
  header: (pages) =>
    `${text('app_tasinmaz_service_ts_22')}${pages}${text('app_tasinmaz_service_ts_23')}`,
  watermark: 'BİLGİ AMAÇLIDIR',
  styles: { header: { bold: true, fontSize: 15 } },
});

export function listFrame(code: string, text: Translate): PageFrame {
  const today = UtilityFunctions.formatDateJustDate(new Date());
  return { ...informationFrame(code, today, text), styles: { tableTasinmazList: {} } };
}
