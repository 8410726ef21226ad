import { estateColumns } from '../../../shared/liste/columns';

export const resultColumns = estateColumns({
  zeminId: 'app_tasinmaz_ara_component_ts_4',
  nitelik: 'app_tasinmaz_ara_component_ts_5',
  il: 'app_tasinmaz_ara_component_ts_6',
  ilce: 'app_tasinmaz_ara_component_ts_7',
  mahalle: 'app_tasinmaz_ara_component_ts_8',
  yuzolcum: 'app_tasinmaz_ara_component_ts_9',
  ada: 'app_tasinmaz_ara_component_ts_10',
  parsel: 'app_tasinmaz_ara_component_ts_11',
  bbNo: 'app_tasinmaz_ara_component_ts_12',
  zeminHisseId: 'app_tasinmaz_ara_component_ts_13',
  zeminTapuBolumDurum: 'app_tasinmaz_ara_component_ts_22',
});
