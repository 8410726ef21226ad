import {
  ListeBaslikOnayKutusu,
  ListeKolonu,
  ListeSatirButonu,
  ListeSecimKutusu,
} from '../app/shared/liste/descriptors';

export const columns: ListeKolonu[] = [
  { key: 'zeminId', value: 'Taşınmaz no', showOnCardView: true },
  { key: 'nitelik', value: 'Nitelik', showOnCardView: true, maxLength: 15 },
  { key: 'il', value: 'İl', showOnCardView: true },
  { key: 'ilce', value: 'İlçe', showOnCardView: true },
  { key: 'mahalle', value: 'Mahalle', showOnCardView: true, maxLength: 15 },
  { key: 'yuzolcum', value: 'Yüzölçümü (m²)', showOnCardView: true },
  { key: 'ada', value: 'Ada', showOnCardView: true },
  { key: 'parsel', value: 'Parsel', showOnCardView: true },
  { key: 'tarih', value: 'Tarih', isDate: true },
  { key: 'yetkiInfo', value: 'Yetki' },
  {
    key: 'beyanTesisEt',
    value: 'Beyan tesis et',
    showOnCardView: true,
    isButton: true,
    dynamicButton: 'beyanVar',
  },
];

export const rowButtons: ListeSatirButonu[] = [
  {
    column: 'yetkiInfo',
    title: 'Neden seçilemez?',
    icon: 'icon_tasinmazlar',
    condition: { field: 'secimYapilamasin', values: [true] },
    func: () => history.replaceState(null, '', '#/yetki'),
  },
];

export const secimKutulari: ListeSecimKutusu[] = [
  {
    id: 'durum',
    placeholder: 'Durum',
    items: [
      { key: 0, value: 'Tümü' },
      { key: 1, value: 'İşlemde' },
      { key: 2, value: 'Tamamlandı' },
    ],
  },
  { id: 'yil', placeholder: 'Yıl', items: [{ key: 2026, value: '2026' }], modelValue: 2026 },
];

export const baslikKutulari: ListeBaslikOnayKutusu[] = [
  { id: 'pasif', text: 'Pasif taşınmazlar da' },
  { id: 'yeni', text: 'Yalnız yeniler', modelValue: true },
];
