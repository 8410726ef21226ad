import { estateColumns } from '../../../shared/liste/columns';
import { TasinmazHisseModel } from '../../real-estate/models/tasinmaz-hisse.model';
import { PersonHeadings } from '../yetki-veren-alan-dialog/headings';

export const columns = estateColumns<TasinmazHisseModel>({
  ID: 'app_ortak_yetki_bilgi_popup_ts_1',
  Nitelik: 'app_ortak_yetki_bilgi_popup_ts_2',
  Il: 'app_ortak_yetki_bilgi_popup_ts_3',
  Ilce: 'app_ortak_yetki_bilgi_popup_ts_4',
  Mahalle: 'app_ortak_yetki_bilgi_popup_ts_5',
  Yuzolcum: 'app_ortak_yetki_bilgi_popup_ts_6',
  Ada: 'app_ortak_yetki_bilgi_popup_ts_7',
  Parsel: 'app_ortak_yetki_bilgi_popup_ts_8',
  bbNo: 'app_ortak_yetki_bilgi_popup_ts_9',
  hisseID: 'app_ortak_yetki_bilgi_popup_ts_10',
});

export const grantee: PersonHeadings = {
  BaslikTC: 'app_ortak_yetki_bilgi_popup_ts_15',
  BaslikAd: 'app_ortak_yetki_bilgi_popup_ts_16',
  BaslikSoyad: 'app_ortak_yetki_bilgi_popup_ts_17',
  BaslikTelefon: 'app_ortak_yetki_bilgi_popup_ts_18',
};

export const agent: PersonHeadings = {
  BaslikTC: 'app_ortak_yetki_bilgi_popup_ts_19',
  BaslikAd: 'app_ortak_yetki_bilgi_popup_ts_20',
  BaslikSoyad: 'app_ortak_yetki_bilgi_popup_ts_21',
  BaslikTelefon: 'app_ortak_yetki_bilgi_popup_ts_18',
  isAgent: true,
};

export const grantor: PersonHeadings = {
  BaslikTC: 'app_ortak_yetki_bilgi_popup_ts_22',
  BaslikAd: 'app_ortak_yetki_bilgi_popup_ts_23',
  BaslikSoyad: 'app_ortak_yetki_bilgi_popup_ts_24',
  BaslikTelefon: 'app_ortak_yetki_bilgi_popup_ts_25',
};
