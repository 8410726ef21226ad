import type { Content, TableCell, TDocumentDefinitions } from 'pdfmake/interfaces';
import type { CbsTasinmazKaydi } from '../../../core/api/records-land';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { heading, pageFrame } from '../documents/page-frame';
import { Fact, locationFacts } from './location';

interface PrintedLocation {
  code: string;
  /** The map as it was shown, and its width by its height. */
  map: { image: string; ratio: number };
  /** Without it only the map is printed. */
  record?: CbsTasinmazKaydi;
  translate: (key: string) => string;
}

/** The map of a real estate, with what the register says of where it is. */
export function locationDocument(location: PrintedLocation): TDocumentDefinitions {
  const { code, map, record, translate } = location;
  const today = UtilityFunctions.formatDateJustDate(new Date());
  const title = translate('app_konum_ts_13');
  // The facts and the verification block fill the first page, and the map gets the second.
  // Without facts, a smaller map takes their place.
  const content = record
    ? factTables(record, translate)
    : [...heading(title, 20), mapOnPage(map.ratio, 210)];
  const annex = record
    ? [...heading(title, 20, { pageBreak: 'before' }), mapOnPage(map.ratio, 450)]
    : [];
  const definition = pageFrame(
    {
      code,
      date: `${translate('app_konum_ts_3')}: ${today}`,
      verification: [
        translate('app_konum_ts_22'),
        translate('app_konum_ts_23'),
        translate('app_konum_ts_24'),
        translate('app_konum_ts_25'),
      ],
      header: (pages) => `${translate('app_konum_ts_1')}${pages}${translate('app_konum_ts_26')}`,
      watermark: translate('app_konum_ts_2'),
    },
    content,
    annex,
  );
  return { ...definition, images: { ...definition.images, location_map: map.image } };
}

function factTables(record: CbsTasinmazKaydi, translate: (key: string) => string): Content[] {
  const [left, right] = locationFacts(record);
  // A long description is written smaller, or it would push the verification block off the page.
  const isLong = right.some(([, value]) => (value?.length ?? 0) > 60);
  const table = (labelWidth: number, facts: Fact[], label: object = {}): Content => ({
    style: 'tableExample',
    ...(isLong && { fontSize: 10 }),
    table: {
      widths: [labelWidth, '*'],
      body: facts.map(([key, value]): TableCell[] => [
        { text: translate(key), fillColor: '#dddddd', ...label },
        { text: value ?? '' },
      ]),
    },
  });
  return [
    { text: translate('app_konum_ts_4'), margin: [0, 8, 0, 0] },
    {
      columns: [table(130, left), table(170, right, { border: [false, true, true, true] })],
      margin: [0, 12, 0, 8],
    },
  ];
}

/** In the middle below the rule, which is 764 wide. A phone's map is nearly square: it may not pass the page's end. */
function mapOnPage(ratio: number, maxHeight: number): Content {
  const width = Math.min(560, maxHeight * ratio);
  return { image: 'location_map', width, margin: [(764 - width) / 2, 0, 0, 0] };
}
