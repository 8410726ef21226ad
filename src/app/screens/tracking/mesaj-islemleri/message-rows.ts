import { SmsLogKaydi } from '../../../core/api/records-site';
import { SmsLogModel } from '../../../core/api/sms-log.model';
import { ListeKolonu } from '../../../shared/liste/descriptors';

export type Message = Pick<SmsLogModel, 'ID' | 'SmsIcerik' | 'Okundu'>;

export const columns: ListeKolonu[] = [
  { key: 'MesajOku', value: 'app_mesaj_islemleri_ts_1', showOnCardView: true },
  {
    key: 'SmsIcerikShowColumn',
    value: 'app_mesaj_islemleri_ts_2',
    showOnCardView: true,
    maxLength: 84,
  },
  {
    key: 'Tarih',
    value: 'app_mesaj_islemleri_ts_3',
    showOnCardView: true,
    isDate: true,
    names: true,
  },
];

/** Messages name the head office where they mean the local one, so these words are cut out. */
const headOffice = 'Tapu Dairesi Başkanlığı ';

export function smsLogModel(record: SmsLogKaydi): SmsLogModel {
  const { ID, KullaniciID, Portal, Tarih, Hata, GsmNo, Hatalimi, Silindi, Okundu } = record;
  const text = record.SmsIcerik?.replace(headOffice, '') ?? '';
  return new SmsLogModel(
    ID,
    KullaniciID,
    Portal,
    Tarih,
    text,
    text,
    Okundu === 0,
    Hata,
    GsmNo,
    Hatalimi,
    Silindi,
    Okundu,
  );
}

/** The message that the user pressed in the top bar, if there is one. It is given out only once. */
export function takeHandedOver(): Message | null {
  const handedOver = window.queryParams;
  if (handedOver?.active !== 1 || !handedOver.item) return null;
  window.queryParams = null;
  const message = JSON.parse(handedOver.item) as Message | null;
  return message && { ...message, Okundu: 0 };
}
