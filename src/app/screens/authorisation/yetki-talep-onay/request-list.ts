// The columns, search and printed rows of the list of requests.
import { Id } from '../../../core/api/records';
import { estateColumns } from '../../../shared/liste/columns';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { shareSearch } from '../../../shared/liste/share-search';
import { YetkiTalepTasinmazModel } from './yetki-talep-tasinmaz.model';

export const headings = {
  zeminId: 'app_yetki_talep_onay_ts_1',
  Nitelik: 'app_yetki_talep_onay_ts_2',
  Il: 'app_ortak_yetki_kaldir_ts_3',
  Ilce: 'app_yetki_talep_onay_ts_4',
  Mahalle: 'app_yetki_talep_onay_ts_5',
  Yuzolcum: 'app_yetki_talep_onay_ts_6',
  Ada: 'app_yetki_talep_onay_ts_7',
  Parsel: 'app_yetki_talep_onay_ts_8',
  bbNo: 'app_yetki_talep_onay_ts_9',
  hisseID: 'app_yetki_talep_onay_ts_10',
};

export const columns: ListeKolonu[] = [
  ...estateColumns<YetkiTalepTasinmazModel>(headings),
  { key: 'yetkiBilgi', value: 'app_yetki_talep_onay_ts_11', showOnCardView: false },
  { key: 'Reddet', value: 'app_yetki_talep_onay_ts_12', showOnCardView: false },
  { key: 'Onayla', value: 'app_yetki_talep_onay_ts_13', showOnCardView: false },
];

export const findRequests = shareSearch<YetkiTalepTasinmazModel>({
  numbers: ['zeminId', 'Yuzolcum', 'Ada', 'Parsel', 'hisseID', 'bbNo'],
  words: ['Nitelik', 'Il', 'Ilce', 'Mahalle'],
  block: ['Ada', 'Parsel'],
});

export const printedCells = (row: YetkiTalepTasinmazModel): Id[] => [
  row.zeminId,
  row.Nitelik,
  row.Il,
  row.Ilce,
  row.Mahalle,
  row.Yuzolcum || '',
  row.Ada,
  row.Parsel ?? '',
  row.bbNo ?? '',
  row.hisseID,
];
