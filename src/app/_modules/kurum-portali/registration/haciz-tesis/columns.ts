import { ListeKolonu } from '../../../../shared/liste/descriptors';

export const columns: ListeKolonu[] = [
  { key: 'zeminId', value: 'app_haciz_tesis_component_ts_1' },
  { key: 'nitelik', value: 'app_haciz_tesis_component_ts_2', maxLength: 15 },
  { key: 'il', value: 'app_haciz_tesis_component_ts_3' },
  { key: 'ilce', value: 'app_haciz_tesis_component_ts_4' },
  { key: 'mahalle', value: 'app_haciz_tesis_component_ts_5', maxLength: 15 },
  { key: 'yuzolcum', value: 'app_haciz_tesis_component_ts_6' },
  { key: 'ada', value: 'app_haciz_tesis_component_ts_7' },
  { key: 'parsel', value: 'app_haciz_tesis_component_ts_8' },
  { key: 'bbNo', value: 'app_haciz_tesis_component_ts_9' },
  { key: 'zeminHisseId', value: 'app_haciz_tesis_component_ts_10' },
].map((column) => ({ ...column, showOnCardView: true }));
