import { Question } from '../../../core/messages/confirm-dialog.component';
import { ListeKolonu } from '../../../shared/liste/descriptors';

/** What differs between the authorities that an appraiser received and gave. Texts are keys. */
export interface AuthorityListSettings {
  operation: 'GetirYetkilendirildigimTasinmazlar' | 'GetirYetkiVerdigimTasinmazlar';
  icerikKod: string;
  /** The columns that hold values. They are also the printed ones. */
  columns: (ListeKolonu & { key: string; value: string })[];
  /** The heading of the projects' column. Only who received an authority has it. */
  projects?: string;
  details: string;
  printTitle: string;
  noRecord: string;
  refused: string;
  noAnswer: string;
  removed: string;
  question: Question;
}

export const received: AuthorityListSettings = {
  operation: 'GetirYetkilendirildigimTasinmazlar',
  icerikKod: 'YetkilendirildigimTasinmazlar',
  columns: [
    { key: 'ZeminId', value: 'app_yetkilendirildigim_tasinmazlar_ts_1', names: true },
    { key: 'Nitelik', value: 'app_yetkilendirildigim_tasinmazlar_ts_2', maxLength: 15 },
    { key: 'Il', value: 'app_yetkilendirildigim_tasinmazlar_ts_3' },
    { key: 'Ilce', value: 'app_yetkilendirildigim_tasinmazlar_ts_4' },
    {
      key: 'Mahalle',
      value: 'app_yetkilendirildigim_tasinmazlar_ts_5',
      maxLength: 15,
      names: true,
    },
    { key: 'Ada', value: 'app_yetkilendirildigim_tasinmazlar_ts_6', names: true },
    { key: 'Parsel', value: 'app_yetkilendirildigim_tasinmazlar_ts_7', names: true },
    {
      key: 'bbNo',
      value: 'app_yetkilendirildigim_tasinmazlar_ts_8',
      showOnCardView: false,
      names: true,
    },
    { key: 'YetkiBaslangicTarihi', value: 'app_yetkilendirildigim_tasinmazlar_ts_10' },
    { key: 'YetkiBitisTarihi', value: 'app_yetkilendirildigim_tasinmazlar_ts_11' },
  ],
  projects: 'app_yetkilendirildigim_tasinmazlar_ts_34',
  details: 'app_yetkilendirildigim_tasinmazlar_ts_12',
  printTitle: 'app_yetkilendirildigim_tasinmazlar_ts_36',
  noRecord: 'app_yetkilendirildigim_tasinmazlar_ts_35',
  refused: 'app_yetkilendirildigim_tasinmazlar_ts_13',
  noAnswer: 'app_yetkilendirildigim_tasinmazlar_ts_14',
  removed: 'app_yetkilendirildigim_tasinmazlar_ts_15',
  question: {
    title: 'app_yetkilendirildigim_tasinmazlar_ts_16',
    body: 'app_yetkilendirildigim_tasinmazlar_ts_17',
    confirm: 'app_yetkilendirildigim_tasinmazlar_ts_18',
  },
};

export const given: AuthorityListSettings = {
  operation: 'GetirYetkiVerdigimTasinmazlar',
  icerikKod: 'YetkiVerdigimTasinmazlar',
  columns: [
    { key: 'ZeminId', value: 'app_yetkiverdigim_tasinmazlar_ts_1', names: true },
    { key: 'Nitelik', value: 'app_yetkiverdigim_tasinmazlar_ts_2', maxLength: 15 },
    { key: 'Il', value: 'app_yetkiverdigim_tasinmazlar_ts_3' },
    { key: 'Ilce', value: 'app_yetkiverdigim_tasinmazlar_ts_4' },
    { key: 'Mahalle', value: 'app_yetkiverdigim_tasinmazlar_ts_5', maxLength: 15, names: true },
    { key: 'Ada', value: 'app_yetkiverdigim_tasinmazlar_ts_6', names: true },
    { key: 'Parsel', value: 'app_yetkiverdigim_tasinmazlar_ts_7', names: true },
    {
      key: 'bbNo',
      value: 'app_yetkiverdigim_tasinmazlar_ts_8',
      showOnCardView: false,
      names: true,
    },
    { key: 'YetkiBaslangicTarihi', value: 'app_yetkiverdigim_tasinmazlar_ts_10' },
    { key: 'YetkiBitisTarihi', value: 'app_yetkiverdigim_tasinmazlar_ts_11' },
  ],
  details: 'app_yetkiverdigim_tasinmazlar_ts_12',
  printTitle: 'app_yetkiverdigim_tasinmazlar_ts_20',
  noRecord: 'app_yetkiverdigim_tasinmazlar_ts_19',
  refused: 'app_yetkiverdigim_tasinmazlar_ts_13',
  noAnswer: 'app_yetkiverdigim_tasinmazlar_ts_14',
  removed: 'app_yetkiverdigim_tasinmazlar_ts_15',
  question: {
    title: 'app_yetkiverdigim_tasinmazlar_ts_16',
    body: 'app_yetkiverdigim_tasinmazlar_ts_17',
    confirm: 'app_yetkiverdigim_tasinmazlar_ts_18',
  },
};
