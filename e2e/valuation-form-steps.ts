// The steps of the valuation form, for every test that needs an entered one.
import type { Page } from '@playwright/test';
import { choose, fill, press } from './steps.ts';
import type { Place } from './valuation-request-steps.ts';

/** Chooses the real estate and goes on. A parcel without units needs no `unit`. */
export async function chooseEstate(
  page: Page,
  place: Place,
  unit?: string | RegExp,
): Promise<void> {
  const [il, mudurluk, mahalle, ada, parsel] = place;
  await choose(page, /^İl/, il);
  await choose(page, 'Tapu müdürlüğü', mudurluk);
  await choose(page, 'Mahalle', mahalle);
  await choose(page, 'Ada', ada);
  await choose(page, 'Parsel', parsel);
  if (unit) await choose(page, 'Bağımsız bölüm', unit);
  await press(page, 'İleri');
}

/** An appraiser's first section, for a finished flat. */
export async function answerCriteria(page: Page): Promise<void> {
  await choose(page, 'Taşınmazın üzerinde yapı var mı?', 'Var');
  await choose(page, 'Taşınmaz ne için kullanılıyor?', 'Konut');
  await choose(page, 'Yapının inşaatı bitti mi?', 'Evet');
  await fill(page, 'Yapı kullanma izninin tarihi', '15.06.2015');
  await choose(page, 'Taşınmaz yerinde görüldü mü?', 'Evet');
}

/** The required details of a flat. "İleri" then saves the form. */
export async function answerDetails(page: Page): Promise<void> {
  await fill(page, 'Brüt alan (m²)', '125');
  await fill(page, 'Net alan (m²)', '107,5');
  await choose(page, 'Oda sayısı', '3 oda, 1 salon');
  await fill(page, 'Bulunduğu kat (bodrum için eksi)', '-1');
  await choose(page, 'Yapının durumu', 'İyi');
  await choose(page, 'Taşınmaz kirada mı?', 'Hayır');
  await fill(page, 'Taşınmazın değeri (TL)', '6.450.000,50');
  await fill(page, 'Değerin geçerli olduğu tarih', '02.03.2026');
}
