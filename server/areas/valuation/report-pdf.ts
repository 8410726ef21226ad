/*
 * Draws the report on one item of a valuation as a PDF: a title, three tables of facts and a
 * closing note. reportPdf collects the facts from the world, `section` lays out each table, and
 * renderPdf turns the whole into a buffer.
 */
import type { Content } from 'pdfmake/interfaces.js';
import { renderPdf } from '../../pdf.ts';
import { dayText } from '../../world/calendar.ts';
import { placeOf } from '../../world/land.ts';
import { nameOf } from '../../world/parties.ts';
import type { Valuation, ValuationItem } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

/**
 * Turkish format puts a dot between thousands and a comma before decimals: 1234.5 with 'm²'
 * becomes "1.234,5 m²".
 */
const amount = (value: number, unit: string): string => `${value.toLocaleString('tr')} ${unit}`;

/**
 * A heading with a table of two columns. Null and undefined are printed as '-', but 0 and an empty
 * string stay as they are.
 */
const section = (title: string, facts: [string, string | number | null | undefined][]): Content => [
  { text: title, bold: true, fontSize: 13, margin: [0, 20, 0, 6] },
  {
    layout: {
      vLineWidth: () => 0,
      hLineWidth: () => 0.5,
      hLineColor: '#d6dde8',
      // Without left padding the labels line up with the heading above them.
      paddingLeft: () => 0,
    },
    table: {
      widths: [130, '*'],
      body: facts.map(([label, value]) => [
        { text: label, color: '#465266' },
        String(value ?? '-'),
      ]),
    },
  },
];

/**
 * `report` can't be null, so the caller has to check item.rapor first and pass it separately.
 */
export function reportPdf(
  world: World,
  valuation: Valuation,
  item: ValuationItem,
  report: NonNullable<ValuationItem['rapor']>,
): Promise<Buffer> {
  // The item is followed through its share to the property, and from there to the place and
  // parcel.
  const share = world.row('shares', item.hisseId);
  const estate = world.row('estates', share.tasinmazId);
  const { il, ilce, mahalle, parcel } = placeOf(world, estate);
  const tariff = world.row('tariffs', item.tarifeId);
  // There may be no expert or firm. Both then reach `section` as undefined and show as '-'.
  const expert = world.find('users', valuation.uzmanKullaniciId);
  // A parcel without an `ada` is shown with 0 and one without a `parsel` with '-', so parcel 7
  // alone reads "0 / 7".
  const content: Content = [
    { text: 'Taşınmaz Değerleme Raporu', bold: true, fontSize: 18, color: '#003894' },
    section('Talep', [
      ['Talep no', valuation.talepNo],
      ['Talep tarihi', dayText(valuation.tarih, '.')],
      ['Başvuran', nameOf(world, valuation.basvuranId)],
      ['Tarife', `${tariff.grupAdi} / ${tariff.ad}`],
    ]),
    section('Taşınmaz', [
      ['Taşınmaz no', estate.id],
      ['Yeri', `${il.ad} / ${ilce.ad} / ${mahalle.ad}`],
      ['Ada / parsel', `${parcel.ada ?? 0} / ${parcel.parsel ?? '-'}`],
      ['Bağımsız bölüm', estate.bagimsizBolum?.no],
      ['Nitelik', estate.nitelik],
      ['Malik', nameOf(world, valuation.malikId)],
      ['Hisse', `${share.pay}/${share.payda}`],
      ['Brüt / net alan', `${amount(item.brut, 'm²')} / ${amount(item.net, 'm²')}`],
    ]),
    section('Sonuç', [
      ['Takdir edilen değer', amount(report.deger, 'TL')],
      ['Rapor tarihi', dayText(report.tarih, '.')],
      ['Değerleme uzmanı', expert && nameOf(world, expert.kisiId)],
      ['Değerleme firması', world.find('organisations', valuation.firmaId)?.unvan],
    ]),
    { text: 'Bu rapor örnek verilerle üretilmiştir.', fontSize: 9, margin: [0, 28, 0, 0] },
  ];
  return renderPdf({ content, pageMargins: 56, defaultStyle: { fontSize: 11 } });
}
