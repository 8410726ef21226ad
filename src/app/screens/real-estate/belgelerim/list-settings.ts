import { BelgeTalebiModel } from '../../../core/upload/belge-talebi.model';
import { ListeKolonu, ListeSatirButonu, ListeSecimKutusu } from '../../../shared/liste/descriptors';

/**
 * The payment states in which each column has its button. 2 is paid. In 3 and 4 every fee is open,
 * in 5 only the revolving fund's, and in 6 only the deed fee.
 */
const shownIn = {
  BelgeGoster: [2],
  OdemeLinki: [3, 4, 5],
  TapuHarcLink: [3, 4, 6],
  BasvuruIptal: [3, 4, 6],
};

/** Cards have no row buttons. Without a button of its own such a column would read "none" there. */
const buttonColumn = (key: keyof typeof shownIn, value: string): ListeKolonu => ({
  key,
  value,
  showOnCardView: true,
  isButton: true,
  dynamicButton: `has${key}`,
});

/** Adds the fields by which a card knows which buttons it has. */
export function withCardButtons(row: BelgeTalebiModel): BelgeTalebiModel {
  const fields = Object.entries(shownIn).map(
    ([key, states]) => [`has${key}`, states.includes(row._odenmeDurumu)] as const,
  );
  return Object.assign(row, Object.fromEntries(fields));
}

export const columns: ListeKolonu[] = [
  buttonColumn('BelgeGoster', 'app_belgelerim_component_ts_9'),
  { key: 'tip', value: 'app_belgelerim_component_ts_1', showOnCardView: true, names: true },
  {
    key: 'basvuruTarihi',
    value: 'app_belgelerim_component_ts_2',
    showOnCardView: true,
    isDate: true,
  },
  { key: 'KalanGunSayisi', value: 'Kalan Gün Sayısı', showOnCardView: true },
  {
    key: 'basvuruSiraNo',
    value: 'app_belgelerim_component_ts_21',
    showOnCardView: true,
    names: true,
  },
  { key: 'KurumAdi', value: 'Kurum Adı', showOnCardView: true, names: true },
  { key: 'DonerSermayeOdenmeTarihi', value: 'app_belgelerim_component_ts_22', isDate: true },
  { key: 'TapuHarciOdenmeTarihi', value: 'app_belgelerim_component_ts_23', isDate: true },
  { key: 'odenmeDurumu', value: 'app_belgelerim_component_ts_5' },
  { key: 'ETahsilatNo', value: 'app_belgelerim_component_ts_24' },
  { key: 'zeminId', value: 'app_belgelerim_component_ts_25', names: true },
  buttonColumn('OdemeLinki', 'app_belgelerim_component_ts_26'),
  buttonColumn('TapuHarcLink', 'app_belgelerim_component_ts_27'),
  buttonColumn('BasvuruIptal', 'app_belgelerim_component_ts_38'),
];

type RowActions = Record<
  'show' | 'payRevolvingFund' | 'payDeedFee' | 'cancel',
  (row: BelgeTalebiModel) => void
>;

export const rowButtonsFor = (actions: RowActions): ListeSatirButonu<BelgeTalebiModel>[] => [
  {
    title: 'app_belgelerim_component_ts_45',
    name: 'Belge Göster',
    column: 'BelgeGoster',
    icon: 'icon_tasinmazlar',
    picture: 'icon_document',
    condition: { field: '_odenmeDurumu', values: shownIn.BelgeGoster },
    func: actions.show,
  },
  {
    title: 'app_belgelerim_component_ts_46',
    name: 'Döner Sermaye Ödeme Linki',
    column: 'OdemeLinki',
    icon: 'icon_redirect',
    condition: { field: '_odenmeDurumu', values: shownIn.OdemeLinki },
    func: actions.payRevolvingFund,
  },
  {
    title: 'app_belgelerim_component_ts_47',
    name: 'Tapu Harcı Ödeme Linki',
    column: 'TapuHarcLink',
    icon: 'icon_redirect',
    condition: { field: '_odenmeDurumu', values: shownIn.TapuHarcLink },
    func: actions.payDeedFee,
  },
  {
    title: 'app_belgelerim_component_ts_48',
    name: 'Başvuruyu İptal Et',
    column: 'BasvuruIptal',
    icon: 'icon_cancel',
    condition: { field: '_odenmeDurumu', values: shownIn.BasvuruIptal },
    func: actions.cancel,
  },
];

export const kindBox = 0;

export const selectBoxesFor = (kind: number | undefined): ListeSecimKutusu[] => [
  {
    id: kindBox,
    placeholder: 'app_belgelerim_component_ts_10',
    modelValue: kind,
    items: [
      { key: 0, value: 'app_belgelerim_component_ts_11', all: true },
      { key: 1, value: 'app_belgelerim_component_ts_12' },
      { key: 2, value: 'app_belgelerim_component_ts_13' },
      { key: 3, value: 'app_belgelerim_component_ts_14' },
    ],
  },
  {
    id: 1,
    placeholder: 'app_belgelerim_component_ts_15',
    items: [
      { key: 0, value: 'app_belgelerim_component_ts_16', all: true },
      { key: 2, value: 'app_belgelerim_component_ts_17' },
      { key: 1, value: 'app_belgelerim_component_ts_18' },
      { key: 3, value: 'app_belgelerim_component_ts_19' },
    ],
  },
];
