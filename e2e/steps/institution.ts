// An institution's steps: granting roles, and sending project documents.
import { expect, type Page } from '@playwright/test';
import type { Person } from '../people.ts';
import { choose, dayAhead, field, fill, press, title } from './common.ts';

/** The date fields are read-only until they have the focus. */
async function fillDate(page: Page, label: string, day: string): Promise<void> {
  await field(page, label).focus();
  await fill(page, label, day);
}

/** Ticks or unticks roles in the select of the wizard or the edit dialog. */
export async function toggleRoles(page: Page, ...roles: string[]): Promise<void> {
  await page.getByRole('combobox', { name: 'Yetkiler' }).click();
  for (const name of roles) await page.getByRole('option', { name, exact: true }).click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('listbox')).toHaveCount(0);
}

/** Walks the wizard `yetki-ver` for somebody whose contact data is known. The roles last until tomorrow. */
export async function grantRoles(page: Page, to: Person, ...roles: string[]): Promise<void> {
  const names = to.name.split(' ');
  await fill(page, 'T.C. kimlik numarası', to.tcKimlikNo);
  await fill(page, 'Ad', names.slice(0, -1).join(' '));
  await fill(page, 'Soyad', names.at(-1) ?? '');
  await press(page, 'Sorgula');
  await fill(page, 'Birim', 'İmar Müdürlüğü');
  await fill(page, 'Unvan', 'Mimar');
  await fillDate(page, 'Başlangıç tarihi', await dayAhead(page, 0));
  await fillDate(page, 'Bitiş tarihi', await dayAhead(page, 1));
  await toggleRoles(page, ...roles);
  await press(page, 'Kontrol et');
  await press(page, 'Yetki ver');
  await expect(title(page)).toHaveText('Kullanıcı yetkileri');
}

/** Chooses province, district, neighbourhood, block and parcel, as far as they are given. */
export async function chooseLocation(page: Page, ...places: (string | RegExp)[]): Promise<void> {
  const labels = [/^İl( |$)/, /^İlçe/, /^Mahalle/, /^Ada/, /^Parsel/];
  for (const [at, place] of places.entries()) await choose(page, labels[at] ?? '', place);
}

export async function describeDocument(page: Page, type: string, number: string): Promise<void> {
  await choose(page, 'Düzenleyen türü', 'Kamu Kuruluşu');
  await choose(page, 'Belge türü', type);
  await fillDate(page, 'Belge tarihi', '02032021');
  await fill(page, 'Belge numarası', number);
  await fill(page, 'Açıklama', 'Asıl nüsha');
  await fill(page, 'Konu', 'Yeni yapı');
}

export async function pickTiff(page: Page, name: string, buffer: Buffer): Promise<void> {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, 'Dosya seç')]);
  await chooser.setFiles({ name, mimeType: 'image/tiff', buffer });
}
