// The steps by which an institution registers, signs and lifts a seizure or a declaration.
import { expect, type Page } from '@playwright/test';
import { choose, fill, findByIdentityNumber, newTab, press, shareBox, text } from './common.ts';

/** Finds a debtor's shares, ticks those with these numbers, and goes on to the debt. */
export async function chooseShares(page: Page, tcKimlikNo: string, ...shares: number[]) {
  await findByIdentityNumber(page, tcKimlikNo);
  for (const share of shares) await shareBox(page, share).check();
  await press(page, 'İleri');
}

/** A declaration has no `kind`. */
export async function enterDebt(page: Page, amount: string, fileNumber: string, kind?: string) {
  if (kind) await choose(page, /^Haciz tipi/, kind);
  await fill(page, 'Borç miktarı (TL)', amount);
  await fill(page, 'Dosya numarası', fileNumber);
}

export interface JournalEntry {
  il: string;
  office: string;
  year: string;
  number: string;
}

export async function findRegistration(page: Page, entry: JournalEntry, kind?: string) {
  await choose(page, /^İl/, entry.il);
  await choose(page, /^Tapu müdürlüğü/, entry.office);
  await fill(page, 'Yevmiye yılı', entry.year);
  await fill(page, 'Yevmiye numarası', entry.number);
  if (kind) await choose(page, /^Haciz tipi/, kind);
  await press(page, 'Sorgula');
}

/** Follows the waiting step's link, and answers in the signing client. Returns the letter's words. */
export async function sign(page: Page, answer: 'İmzala' | 'Reddet' = 'İmzala'): Promise<string> {
  const code = /\d{8}/.exec(await text(page, /^İşlem kodu ?: \d/).innerText())?.[0] ?? '';
  const tab = await newTab(page.getByRole('link', { name: 'buradan indirin' }).first());
  await fill(tab, 'İşlem kodu', code);
  await press(tab, 'Yazıyı getir');
  const letter = await tab.getByRole('article').innerText();
  await press(tab, answer);
  await expect(tab.getByRole('status')).toBeVisible();
  await tab.close();
  return letter;
}

/** Moves the clock to the next poll, and reads the result. Call `page.clock.install()` first. */
export async function journalled(page: Page): Promise<Pick<JournalEntry, 'year' | 'number'>> {
  await page.clock.fastForward(5000);
  const value = (label: string) =>
    page.locator(`app-signing-card dt:text-is("${label}") + dd`).innerText();
  return { year: (await value('Yevmiye tarihi')).slice(6), number: await value('Yevmiye no') };
}
