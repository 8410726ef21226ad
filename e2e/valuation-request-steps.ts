// The steps of the valuation-request wizard, for every test that needs a new request.
import { expect, type Page } from '@playwright/test';
import { choose, field, fill, press, row, text, tick } from './steps.ts';

export type Place = [il: string, mudurluk: string, mahalle: string, ada: string, parsel: string];

/** In the search step: finds one real estate. `identity` holds the tab's fields by their labels. */
export async function findEstate(
  page: Page,
  tab: 'Kişi' | 'Şirket' | 'Vekâlet',
  identity: Record<string, string>,
  [il, mudurluk, mahalle, ada, parsel]: Place,
): Promise<void> {
  await page.getByRole('tab', { name: tab }).click();
  const panel = page.getByRole('tabpanel', { name: tab });
  for (const [label, value] of Object.entries(identity)) await fill(panel, label, value);
  await choose(panel, /^İl/, il);
  await choose(panel, 'Tapu müdürlüğü', mudurluk);
  await choose(panel, 'Mahalle', mahalle);
  await choose(panel, 'Ada', ada);
  await choose(panel, 'Parsel', parsel);
  await press(panel, 'Sorgula');
  await expect(field(panel, Object.keys(identity)[0] ?? '')).toHaveValue('');
}

export const shareBox = (page: Page, shareId: number) =>
  row(page, String(shareId)).getByRole('checkbox');

export const partyBox = (page: Page, name: 'Başvuran' | 'Malik') =>
  page.getByRole('region', { name, exact: true });

/** Fills in the contact details of applicant and owner, once both have been looked up. */
export async function fillContacts(page: Page): Promise<void> {
  for (const box of [partyBox(page, 'Başvuran'), partyBox(page, 'Malik')]) {
    await expect(box.getByRole('textbox').first()).toHaveValue(/\d{10}/);
    await fill(box, 'Sabit telefon', '3120000101');
    await fill(box, 'Cep telefonu', '5990000101');
    await fill(box, 'E-posta', 'ad-soyad@posta24.example.org');
    await fill(box, 'Adres', 'Pafta Sokak No: 1, Çankaya / Ankara');
  }
}

/** Picks a real estate in the details step and fills in its form. Give `area` where it has none. */
export async function fillDetails(
  page: Page,
  estate: RegExp,
  group: string,
  tariff: string,
  area?: string,
): Promise<void> {
  await page.getByRole('radio', { name: estate }).click();
  await choose(page, 'Tarife grubu', group);
  await expect(page.getByRole('combobox', { name: /^Tarife(?! grubu)/ })).toHaveAttribute(
    'aria-disabled',
    'false',
  );
  await choose(page, /^Tarife(?! grubu)/, tariff);
  if (area) {
    await fill(page, 'Brüt alan (m²)', area);
    await fill(page, 'Net alan (m²)', area);
  }
  await fill(page, 'Açıklama', 'Güncel değer istenmektedir.');
  await choose(page, 'Amaç', 'Satış');
}

/** In the contract step: accepts, sends, and returns the fee's e-collection number. */
export async function sendRequest(page: Page): Promise<string> {
  await tick(page, 'Sözleşmeyi okudum, onaylıyorum');
  await press(page, 'Talebi gönder');
  await expect(text(page, 'Değerleme talebiniz alındı')).toBeVisible();
  return page.getByRole('definition').first().innerText();
}
