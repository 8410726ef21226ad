import { ListeKolonu } from '../../../../shared/liste/descriptors';

export const columns: ListeKolonu[] = [
  { key: 'zeminId', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_9' },
  { key: 'nitelik', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_10', maxLength: 15 },
  { key: 'il', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_11' },
  { key: 'ilce', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_12' },
  { key: 'mahalle', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_13', maxLength: 15 },
  { key: 'yuzolcum', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_14' },
  { key: 'ada', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_15' },
  { key: 'parsel', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_16' },
  { key: 'bbNo', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_17' },
  { key: 'zeminHisseId', value: 'app_ortak_giderlere_katilim_payi_tesisi_ts_18' },
].map((column) => ({ ...column, showOnCardView: true }));
