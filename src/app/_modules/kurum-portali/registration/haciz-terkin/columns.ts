import { ListeKolonu } from '../../../../shared/liste/descriptors';

export const columns: ListeKolonu[] = [
  { key: 'Il', value: 'app_ortak_yetki_ver_ts_3' },
  { key: 'Ilce', value: 'app_ortak_yetki_ver_ts_4' },
  { key: 'Mahalle', value: 'app_ortak_yetki_ver_ts_5', maxLength: 15 },
  { key: 'Mevkii', value: 'Mevki' },
  { key: 'Yuzolcum', value: 'app_ortak_yetki_ver_ts_6' },
  { key: 'Parsel', value: 'app_ortak_yetki_ver_ts_8' },
  { key: 'Tip', value: 'Tip' },
  { key: 'TapuBolumDurum', value: 'app_ortak_yetki_ver_ts_15' },
  { key: 'ZeminHisseIDsText', value: 'app_ortak_yetki_ver_ts_10' },
].map((column) => ({ ...column, showOnCardView: true }));
