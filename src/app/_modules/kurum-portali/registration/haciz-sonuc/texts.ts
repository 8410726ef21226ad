export interface ArchiveTexts {
  button: string;
  noRecord: string;
  noApplication: string;
  /** Replaces the server's reason for a refusal. */
  refused?: string;
}

export type SonucTexts = typeof tesisTexts & Record<'cevap' | 'sonuc', ArchiveTexts>;

export const tesisTexts = {
  title: 'app_haciz_tesis_sonuc_component_html_1',
  intro: 'app_haciz_tesis_sonuc_component_html_2',
  beforeLink: 'app_haciz_tesis_sonuc_component_html_4',
  link: 'app_haciz_tesis_sonuc_component_html_5',
  afterLink: 'app_haciz_tesis_sonuc_component_html_6',
  beforeJarLink: 'app_haciz_tesis_sonuc_component_html_7',
  stay: 'app_haciz_tesis_sonuc_component_html_8',
  code: 'app_haciz_tesis_sonuc_component_html_9',
  waiting: [
    'app_haciz_tesis_sonuc_component_html_10',
    'app_haciz_tesis_sonuc_component_html_11',
  ] as [string, string],
  labels: {
    BasvuruTarihi: 'app_haciz_tesis_sonuc_component_html_13',
    BasvuruSiraNo: 'app_haciz_tesis_sonuc_component_html_14',
    BasvuruID: 'app_haciz_tesis_sonuc_component_html_15',
    IslemID: 'app_haciz_tesis_sonuc_component_html_16',
    YevmiyeTarihi: 'app_haciz_tesis_sonuc_component_html_17',
    YevmiyeNumarasi: 'app_haciz_tesis_sonuc_component_html_18',
  },
  failure: 'app_haciz_tesis_sonuc_component_html_21',
  timedOut: 'app_haciz_tesis_sonuc_component_ts_1',
  done: 'app_haciz_tesis_sonuc_component_ts_2',
  failed: 'app_haciz_tesis_sonuc_component_ts_3',
  unknown: 'app_haciz_tesis_sonuc_component_ts_4',
  cevap: {
    button: 'app_haciz_tesis_sonuc_component_html_19',
    noRecord: 'app_haciz_tesis_sonuc_component_ts_5',
    noApplication: 'app_haciz_tesis_sonuc_component_ts_6',
  },
  sonuc: {
    button: 'app_haciz_tesis_sonuc_component_html_20',
    noRecord: 'app_haciz_tesis_sonuc_component_ts_7',
    noApplication: 'app_haciz_tesis_sonuc_component_ts_8',
  },
};

export const terkinTexts = {
  title: 'app_haciz_terkin_sonuc_component_html_1',
  intro: 'app_haciz_terkin_sonuc_component_html_2',
  beforeLink: 'app_haciz_terkin_sonuc_component_html_3',
  link: 'app_haciz_terkin_sonuc_component_html_4',
  afterLink: 'app_haciz_terkin_sonuc_component_html_5',
  beforeJarLink: 'app_haciz_terkin_sonuc_component_html_6',
  stay: 'app_haciz_terkin_sonuc_component_html_7',
  code: 'app_haciz_terkin_sonuc_component_html_9',
  waiting: [
    'app_haciz_terkin_sonuc_component_html_10',
    'app_haciz_terkin_sonuc_component_html_11',
  ] as [string, string],
  labels: {
    BasvuruTarihi: 'app_haciz_terkin_sonuc_component_html_13',
    BasvuruSiraNo: 'app_haciz_terkin_sonuc_component_html_14',
    BasvuruID: 'app_haciz_terkin_sonuc_component_html_15',
    IslemID: 'app_haciz_terkin_sonuc_component_html_16',
    YevmiyeTarihi: 'app_haciz_terkin_sonuc_component_html_17',
    YevmiyeNumarasi: 'app_haciz_terkin_sonuc_component_html_18',
  },
  failure: 'app_haciz_terkin_sonuc_component_html_21',
  timedOut: 'app_haciz_terkin_sonuc_component_ts_1',
  done: 'app_haciz_terkin_sonuc_component_ts_2',
  failed: 'app_haciz_terkin_sonuc_component_ts_3',
  unknown: 'app_haciz_terkin_sonuc_component_ts_4',
  cevap: {
    button: 'app_haciz_terkin_sonuc_component_html_19',
    noRecord: 'app_haciz_terkin_sonuc_component_ts_5',
    noApplication: 'app_haciz_terkin_sonuc_component_ts_6',
  },
  sonuc: {
    button: 'app_haciz_terkin_sonuc_component_html_20',
    noRecord: 'app_haciz_terkin_sonuc_component_ts_7',
    noApplication: 'app_haciz_terkin_sonuc_component_ts_8',
    refused: 'app_haciz_terkin_sonuc_component_ts_9',
  },
};
