import { estateColumns } from '../../../../shared/liste/columns';

export const columns = estateColumns({
  Il: 'app_ortak_yetki_ver_ts_3',
  Ilce: 'app_ortak_yetki_ver_ts_4',
  Mahalle: 'app_ortak_yetki_ver_ts_5',
  Mevkii: 'Mevki',
  Yuzolcum: 'app_ortak_yetki_ver_ts_6',
  Ada: 'app_ortak_yetki_ver_ts_7',
  Parsel: 'app_ortak_yetki_ver_ts_8',
  'BagimsizBolum.No': 'app_ortak_yetki_ver_ts_9',
  Tip: 'Tip',
  TapuBolumDurum: 'app_ortak_yetki_ver_ts_15',
  ZeminHisseIDsText: 'app_ortak_yetki_ver_ts_10',
});
