import { estateColumns } from '../../../../shared/liste/columns';

export const columns = estateColumns({
  zeminId: 'app_haciz_tesis_component_ts_1',
  nitelik: 'app_haciz_tesis_component_ts_2',
  il: 'app_haciz_tesis_component_ts_3',
  ilce: 'app_haciz_tesis_component_ts_4',
  mahalle: 'app_haciz_tesis_component_ts_5',
  yuzolcum: 'app_haciz_tesis_component_ts_6',
  ada: 'app_haciz_tesis_component_ts_7',
  parsel: 'app_haciz_tesis_component_ts_8',
  bbNo: 'app_haciz_tesis_component_ts_9',
  zeminHisseId: 'app_haciz_tesis_component_ts_10',
});
