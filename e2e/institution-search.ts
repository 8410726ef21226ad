// The steps of an institution's search, which also begins its seizures and declarations.
import type { Page } from '@playwright/test';
import { choose, fill, press } from './steps.ts';

/**
 * The order counts, because choosePlace takes the parts by position.
 */
export type Place = [il: string, mudurluk: string, mahalle: string, ada: string, parsel: string];

/**
 * Playwright matches a string name as a case-insensitive part of the label.
 */
export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

export async function findByIdentityNumber(page: Page, tcKimlikNo: string): Promise<void> {
  await fill(page, 'T.C. kimlik numarası', tcKimlikNo);
  await press(page, 'Sorgula');
}

/**
 * The choices run one after another from the widest to the narrowest, and each pattern is tied
 * only to the start of its label.
 */
export async function choosePlace(page: Page, [il, mudurluk, mahalle, ada, parsel]: Place) {
  await choose(page, /^İl/, il);
  await choose(page, /^Tapu müdürlüğü/, mudurluk);
  await choose(page, /^Mahalle/, mahalle);
  await choose(page, /^Ada/, ada);
  await choose(page, /^Parsel/, parsel);
}
