import { TasinmazSecimModel } from '../../../screens/real-estate/models/tasinmaz-secim.model';
import { estateColumns } from '../../../shared/liste/columns';
import { ListeKolonu } from '../../../shared/liste/descriptors';

export const foundColumns = estateColumns<TasinmazSecimModel>({
  zeminId: 'app_yetki_talep_et_ts_1',
  nitelik: 'app_yetki_talep_et_ts_2',
  il: 'app_yetki_talep_et_ts_3',
  ilce: 'app_yetki_talep_et_ts_4',
  mahalle: 'app_yetki_talep_et_ts_5',
  yuzolcum: 'app_yetki_talep_et_ts_6',
  ada: 'app_yetki_talep_et_ts_7',
  parsel: 'app_yetki_talep_et_ts_8',
  bbNo: 'app_yetki_talep_et_ts_9',
  zeminHisseId: 'app_yetki_talep_et_ts_10',
  yetkiliUserTcNo: 'app_yetki_talep_et_ts_11',
});

export const chosenColumns: ListeKolonu[] = [
  ...foundColumns,
  // Cards have no row buttons. Every chosen share has an `ID`, so each card gets a button of its own.
  {
    key: 'BelgeYukle',
    value: 'app_yetki_talep_et_ts_12',
    showOnCardView: true,
    dynamicButton: 'ID',
    // The border marks the shares that have a document.
    status: {
      field: 'SelectRowBorderPaint',
      set: { text: 'app_yetki_talep_et_ts_31', icon: 'check_circle', kind: 'success' },
      unset: { text: 'app_yetki_talep_et_ts_32', icon: 'warning', kind: 'waiting' },
    },
  },
];
