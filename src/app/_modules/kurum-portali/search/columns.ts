import { ListeKolonu } from '../../../shared/liste/descriptors';

export const resultColumns: readonly ListeKolonu[] = [
  { key: 'zeminId', value: 'app_tasinmaz_ara_component_ts_4' },
  { key: 'nitelik', value: 'app_tasinmaz_ara_component_ts_5', maxLength: 15 },
  { key: 'il', value: 'app_tasinmaz_ara_component_ts_6' },
  { key: 'ilce', value: 'app_tasinmaz_ara_component_ts_7' },
  { key: 'mahalle', value: 'app_tasinmaz_ara_component_ts_8', maxLength: 15 },
  { key: 'yuzolcum', value: 'app_tasinmaz_ara_component_ts_9' },
  { key: 'ada', value: 'app_tasinmaz_ara_component_ts_10' },
  { key: 'parsel', value: 'app_tasinmaz_ara_component_ts_11' },
  { key: 'bbNo', value: 'app_tasinmaz_ara_component_ts_12' },
  { key: 'zeminHisseId', value: 'app_tasinmaz_ara_component_ts_13' },
  { key: 'zeminTapuBolumDurum', value: 'app_tasinmaz_ara_component_ts_22' },
].map((column) => ({ ...column, showOnCardView: true }));
