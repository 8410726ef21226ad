import { estateColumns } from '../../../../shared/liste/columns';

export const columns = estateColumns({
  zeminId: 'app_ortak_giderlere_katilim_payi_tesisi_ts_9',
  nitelik: 'app_ortak_giderlere_katilim_payi_tesisi_ts_10',
  il: 'app_ortak_giderlere_katilim_payi_tesisi_ts_11',
  ilce: 'app_ortak_giderlere_katilim_payi_tesisi_ts_12',
  mahalle: 'app_ortak_giderlere_katilim_payi_tesisi_ts_13',
  yuzolcum: 'app_ortak_giderlere_katilim_payi_tesisi_ts_14',
  ada: 'app_ortak_giderlere_katilim_payi_tesisi_ts_15',
  parsel: 'app_ortak_giderlere_katilim_payi_tesisi_ts_16',
  bbNo: 'app_ortak_giderlere_katilim_payi_tesisi_ts_17',
  zeminHisseId: 'app_ortak_giderlere_katilim_payi_tesisi_ts_18',
  zeminTapuBolumDurum: 'app_tasinmaz_ara_component_ts_22',
});
