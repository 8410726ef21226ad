import { estateColumns } from '../../../shared/liste/columns';
import { TasinmazSecimModel } from '../../real-estate/models/tasinmaz-secim.model';
import { GrantStep } from './grant-steps';
import { RightsTexts } from './rights-step.component';

export const stepLabels: Record<GrantStep, string> = {
  shares: 'app_ortak_yetki_ver_dialog_html_1',
  kind: 'app_ortak_yetki_ver_dialog_html_6',
  grantee: 'app_ortak_yetki_ver_dialog_html_8',
  rights: 'app_ortak_yetki_ver_dialog_html_25',
  agreement: 'app_ortak_yetki_ver_dialog_html_30',
};

/** The first step has no help of its own. */
export const stepHelp: Partial<Record<GrantStep, string>> = {
  kind: 'taraf_bilgi_asama_1',
  grantee: 'taraf_bilgi_asama_2',
  rights: 'taraf_bilgi_asama_3',
  agreement: 'taraf_bilgi_asama_4',
};

export const columns = estateColumns<TasinmazSecimModel>({
  zeminId: 'app_ortak_yetki_ver_dialog_ts_1',
  nitelik: 'app_ortak_yetki_ver_dialog_ts_2',
  il: 'app_ortak_yetki_ver_dialog_ts_3',
  ilce: 'app_ortak_yetki_ver_dialog_ts_4',
  mahalle: 'app_ortak_yetki_ver_dialog_ts_5',
  yuzolcum: 'app_ortak_yetki_ver_dialog_ts_6',
  ada: 'app_ortak_yetki_ver_dialog_ts_7',
  parsel: 'app_ortak_yetki_ver_dialog_ts_8',
  bbNo: 'app_ortak_yetki_ver_dialog_ts_9',
  zeminHisseId: 'app_ortak_yetki_ver_dialog_ts_10',
});

export const rightsTexts: RightsTexts = {
  basvuru_yapabilir: 'app_ortak_yetki_ver_dialog_html_26',
  takyidat_gorebilir: 'app_ortak_yetki_ver_dialog_html_27',
  endDate: 'app_ortak_yetki_ver_dialog_html_28',
  noRight: 'app_ortak_yetki_ver_dialog_html_29',
  back: 'app_ortak_yetki_ver_dialog_html_3',
  next: 'app_ortak_yetki_ver_dialog_html_2',
};
