import type { TasinmazKaydi, TasinmazSayfasi } from '../../src/app/core/api/records-land.ts';
import { type Letters, search } from '../../src/app/core/text/search.ts';

/** Returns one page, counted from 1. A null page or size returns all rows. */
export const pageOf = <T>(rows: T[], page: number | null, size: number | null): T[] =>
  page === null || size === null ? rows : rows.slice((page - 1) * size, page * size);

/** Looks for words in kind and place, for whole numbers, and for "block/parcel". */
export function matches(row: TasinmazKaydi, searched: string, letters: Letters): boolean {
  const text = letters(searched.trim());
  const [ada, parsel] = text.split('/').map((part) => part.trim());
  if (parsel !== undefined) {
    return String(row.AdaNo ?? 0) === ada && (!parsel || String(row.ParselNo) === parsel);
  }
  const words = [row.Nitelik, row.IlAdi, row.IlceAdi, row.MahalleAdi];
  const numbers = [row.ZeminID, row.ZeminHisseID, row.AdaNo, row.ParselNo, row.BagimsizBolumNo];
  return (
    words.some((word) => letters(word).includes(text)) ||
    numbers.some((number) => number !== null && String(number) === text)
  );
}

/** The rows with a text that holds the searched one. */
export const rowsWith = <Row>(
  rows: Row[],
  searched: string,
  textsOf: (row: Row) => unknown[],
): Row[] =>
  search((letters) =>
    rows.filter((row) =>
      textsOf(row).some((text) => letters(String(text)).includes(letters(searched.trim()))),
    ),
  );

/** Searches the rows, and returns the requested page with the total number of matches. */
export function searchedPage<Row extends TasinmazKaydi>(
  rows: Row[],
  { sayfadakiKayitSayisi, sayfaNo, aramaMetni }: Paging,
): TasinmazSayfasi<Row> {
  const found = search((letters) => rows.filter((row) => matches(row, aramaMetni, letters)));
  return {
    KayitSayisi: found.length,
    TasinmazList: { Tasinmaz: pageOf(found, sayfaNo, sayfadakiKayitSayisi) },
  };
}

interface Paging {
  sayfadakiKayitSayisi: number;
  sayfaNo: number;
  aramaMetni: string;
}
