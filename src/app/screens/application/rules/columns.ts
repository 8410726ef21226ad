/*
 * Defines the default columns of an estate list by pairing fields of `PrintedEstate` with text
 * keys, from which the shared `estateColumns` makes the columns.
 */
import { estateColumns } from '../../../shared/liste/columns';
import { PrintedEstate } from '../../real-estate/documents/estate-rows';

export const defaultColumns = estateColumns<PrintedEstate>({
  zeminId: 'app_basvuru_yap_component_ts_1',
  nitelik: 'app_basvuru_yap_component_ts_2',
  il: 'app_basvuru_yap_component_ts_3',
  ilce: 'app_basvuru_yap_component_ts_4',
  mahalle: 'app_basvuru_yap_component_ts_5',
  yuzolcum: 'app_basvuru_yap_component_ts_6',
  ada: 'app_basvuru_yap_component_ts_7',
  parsel: 'app_basvuru_yap_component_ts_8',
  bbNo: 'app_basvuru_yap_component_ts_9',
  zeminHisseId: 'app_basvuru_yap_component_ts_10',
});
