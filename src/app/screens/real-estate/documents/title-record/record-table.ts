/*
 * Pairs labels with values from the record and sets them in two nested tables of eight rows each.
 * Both tables share one list of heights, so row n on the left stands level with row n on the
 * right. A row added to one side therefore needs a counterpart on the other.
 */
import type { Content, TableCell } from 'pdfmake/interfaces';
import type { TapuBilgisi } from '../../../../core/api/records-title';
import { rowHeight, share, withDecimals } from './values';

type Row = [label: string, value: string | null | undefined];

/** What identifies a real estate, in two tables side by side. */
export function recordTable(record: TapuBilgisi, withLocality: boolean): Content {
  const { AnaTasinmaz: parcel, BagimsizBolum: part } = record;
  // Filled only if the record itself is of a unit; the rows that depend on it stay empty
  // otherwise.
  const unit = record.Tip === 'BagimsizBolum' ? part : undefined;
  const place = [record.Il, record.Ilce].join('/');
  const left: Row[] = [
    ['Zemin Tipi:', unit ? unit.ZeminTip : record.Tip],
    ['Taşınmaz Kimlik No:', record.zeminID],
    ['İl/İlçe:', place],
    ['Kurum Adı:', record.Kurum],
    ['Mahalle/Köy Adı:', record.Mahalle],
    ['Mevkii:', (withLocality && record.Mevkii) || '-'],
    ['Cilt/Sayfa No:', `${record.CiltNo ?? ''}/${record.SayfaNo ?? ''}`],
    ['Kayıt Durum:', record.TapuBolumDurum],
  ];
  // A missing parcel part is written as 0, so no Ada and Parsel 4 give "0/4". The area may arrive
  // already formatted, and 1250.50 stays 1250.50.
  const right: Row[] = [
    ['Ada/Parsel:', `${record.Ada || '0'}/${record.Parsel || '0'}`],
    ['AT Yüzölçüm(m2):', withDecimals(parcel ? parcel.Yuzolcum : record.Yuzolcum)],
    ['Bağımsız Bölüm Nitelik:', part && record.Nitelik],
    ['Bağımsız Bölüm Brüt YüzÖlçümü:', ''],
    ['Bağımsız Bölüm Net YüzÖlçümü:', ''],
    [
      'Blok/Kat/Giriş/BBNo:',
      unit && [unit.Blok, unit.Kat, unit.Giris, unit.No].map((text) => text ?? '').join('/'),
    ],
    ['Arsa Pay/Payda:', unit && share(unit.ArsaPay, unit.ArsaPayda)],
    ['Ana Taşınmaz Nitelik:', parcel ? parcel.Nitelik : record.Nitelik],
  ];

  // Fix the row heights, so both tables stay aligned when a text wraps.
  const heights: (number | 'auto')[] = left.map(() => 'auto');
  // Indexes 2 and 7 are positions in the lists above and must move along when rows are inserted
  // before them.
  heights[2] = pointsOf(rowHeight(place, record.Nitelik));
  heights[7] = pointsOf(rowHeight(record.TapuBolumDurum, parcel?.Nitelik));
  const table = (widths: number[], rows: Row[]): TableCell => ({
    table: {
      widths,
      heights,
      body: rows.map(([label, value]) => [
        { text: label, fillColor: '#dddddd' },
        { text: value ?? '' },
      ]),
    },
    border: [false, false, false, false],
  });
  // Each inner pair of widths adds up to 355, which leaves 15 of the 370 points for padding.
  return {
    table: { widths: [370, 370], body: [[table([130, 225], left), table([150, 205], right)]] },
  };
}

/**
 * pdfmake takes a number or "auto" as a row height, but not "*".
 */
const pointsOf = (height: number | '*'): number | 'auto' => (height === '*' ? 'auto' : height);
