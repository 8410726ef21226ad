import { Id } from '../../../../core/api/records';
import { KurumKullaniciKaydi } from '../../../../core/api/records-institutions';
import { printBody } from '../../../../screens/real-estate/documents/tables';
import { onCards } from '../../../../shared/liste/columns';
import { ListeSecimKutusu } from '../../../../shared/liste/descriptors';
import { ListeTarihPipe } from '../../../../shared/liste/liste-tarih.pipe';
import { roleKey } from '../own-roles';

export const columns = [
  { key: 'Adi', value: 'app_yetki_duzenle_kaldir_component_html_1', names: true },
  { key: 'Soyadi', value: 'app_yetki_duzenle_kaldir_component_html_2', names: 'surname' as const },
  { key: 'birim', value: 'app_yetki_duzenle_kaldir_component_html_3', names: true },
  { key: 'unvan', value: 'app_yetki_duzenle_kaldir_component_html_4', names: true },
  { key: 'yetkiBitis', value: 'app_yetki_duzenle_kaldir_component_html_5', isDate: true },
].map(onCards);

export const printAnahtarListesi = columns.map(({ value }) => value);

export function printKurumYetkiKullanicilariIcerikDoldur(rows: readonly KurumKullaniciKaydi[]) {
  const dates = new ListeTarihPipe();
  return printBody(['Aktif', ...printAnahtarListesi], rows, (row) => [
    String(row.Silindi) === '0' ? 'Aktif' : 'Pasif',
    row.Adi,
    row.Soyadi,
    row.birim,
    row.unvan,
    dates.transform(row.yetkiBitis),
  ]);
}

export const stateBox = 0;
const roleBox = 1;

export const getirSelectBoxes = (kurumYetkiListe: readonly { ID: Id }[]): ListeSecimKutusu[] => [
  {
    id: stateBox,
    placeholder: 'app_yetki_duzenle_kaldir_component_html_9',
    items: [
      { key: 0, value: 'app_yetki_duzenle_kaldir_component_html_6' },
      { key: 1, value: 'app_yetki_duzenle_kaldir_component_html_7' },
      { key: 2, value: 'app_yetki_duzenle_kaldir_component_html_8', all: true },
    ],
    modelValue: 0,
  },
  {
    id: roleBox,
    placeholder: 'app_yetki_duzenle_kaldir_component_html_10',
    items: kurumYetkiListe.map(({ ID }) => ({ key: ID, value: roleKey(ID) })),
    modelValue: 0,
  },
];
