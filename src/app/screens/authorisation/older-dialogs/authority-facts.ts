import { HisseYetkisi } from '../../../core/api/records-authorities';
import { dateParts, isReadable } from '../../../core/text/dates';
import { Fact } from '../../../shared/facts.component';

/** 2024-05-02 09:30 */
function moment(text: string | null): string {
  const date = new Date(text ?? '');
  if (!isReadable(date)) return '';
  const { year, month, day, time } = dateParts(date);
  return `${year}-${month}-${day} ${time}`;
}

/** What the older popup shows of an authority: a person, an estate agent, or nothing. */
export function authorityFacts(record: HisseYetkisi, isHolder: boolean): Fact[] {
  const period = [
    { label: 'Yetki Başlangıç Tarihi:', value: moment(record.yetki_baslangic_tarihi) },
    { label: 'Yetki Bitiş Tarihi:', value: moment(record.yetki_bitis_tarihi) },
  ];
  if (record.emlakci === true && !isHolder) {
    return [
      { label: 'Emlakçı Adı:', value: record.Ad },
      { label: 'Emlakçı İl/İlçe:', value: [record.Il, record.Ilce].join('/') },
      ...period,
    ];
  }
  if (record.emlakci !== false) return [];

  const party = isHolder ? 'Malik' : 'Yetkili';
  const isPerson = record.MalikTip === 'GercekKisi';
  return [
    {
      label: `${party} ${isPerson ? 'TC Kimlik Numarası:' : 'Vergi Numarası:'}`,
      value: record.TCKimlikNo,
    },
    { label: `${party} Adı:`, value: record.Ad },
    ...(isPerson ? [{ label: `${party} Soyadı:`, value: record.Soyad }] : []),
    { label: `${party} Telefon:`, value: record.GSMNo },
    ...period,
  ];
}
