import { search } from '../app/core/text/search';

const places = [
  ['Ankara', 'Çankaya', 'Kızılırmak'],
  ['Çankırı', 'Ilgaz', 'Aşağıdere'],
  ['İzmir', 'Karşıyaka', 'Bostanlı'],
  ['Iğdır', 'Merkez', 'Söğütlü'],
  ['Şanlıurfa', 'Eyyübiye', 'Yeşildirek Osmangazi'],
] as const;
const kinds = ['Mesken', 'Tarla', 'Dükkân', 'Arsa', 'Betonarme karkas apartman ve arsası'];

/** Shares of three thousand real estates; what their numbers end in says what is special about them. */
export const records = Array.from({ length: 3000 }, (_, place) => {
  const [il, ilce, mahalle] = places[place % places.length] ?? places[0];
  const last = place % 10;
  return {
    ID: 30_000_000 + place,
    zeminHisseId: 30_000_000 + place,
    zeminId: 84_000_000 + place,
    nitelik: kinds[place % kinds.length] ?? '',
    il,
    ilce,
    mahalle,
    yuzolcum: ((place * 137) % 9000) / 10 + 40,
    ada: last === 1 ? 0 : 100 + place,
    parsel: (place % 40) + 1,
    bbNo: last < 5 ? `B Blok / ${last + 1}` : '',
    tarih: new Date(2021, 2, 5 + (place % 300), 9, 7, 30).toISOString(),
    kurum: `${ilce} Tapu Müdürlüğü`,
    malikId: last === 4 ? 2 : 1,
    secimYapilamasin: last === 6,
    yetkiInfo: '',
    kapali: last === 8 ? 1 : 0,
    Silindi: last === 8 ? 1 : 0,
    BoldRow: last === 2,
    SelectRowBorderPaint: last === 9,
    beyanVar: last === 3,
    zeminTapuBolumDurum: last === 5 ? 'Pasif' : 'Aktif',
  };
});

export type TriedRecord = (typeof records)[number];

export function find(text: string): TriedRecord[] {
  const wanted = text.trim();
  return search((letters) =>
    records.filter((record) =>
      [record.il, record.ilce, record.mahalle, record.nitelik, record.zeminId].some((value) =>
        letters(String(value)).startsWith(letters(wanted)),
      ),
    ),
  );
}
