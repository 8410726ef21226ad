// The steps of the application wizard, for every test that needs a filed application.
import { expect, type Page } from '@playwright/test';
import {
  acceptAgreement,
  button,
  choose,
  loaded,
  pdf,
  press,
  radio,
  shareBox,
  text,
  tick,
} from './common.ts';

export const step = (page: Page) => page.getByRole('main').getByRole('heading', { level: 2 });

/** Presses "İleri" and waits for the step of this name. */
export async function goOn(page: Page, to: string | RegExp): Promise<void> {
  await press(page, 'İleri');
  await expect(step(page)).toContainText(to);
}

export async function chooseTransaction(page: Page, name: string, kind = 'Tapu'): Promise<void> {
  await radio(page, kind).click();
  await radio(page, 'Diğer').click();
  await choose(page, /^İşlem$/, name);
}

/** Selects the row that shows this text, such as a share's number. */
export async function selectShare(page: Page, containing: string): Promise<void> {
  await shareBox(page, containing).check();
  await loaded(page);
}

export const attach = (page: Page, document: string, file: ReturnType<typeof pdf>) =>
  page.getByRole('group', { name: document }).locator('input[type=file]').setInputFiles(file);

/** Attaches a file to every required document of the step. */
export async function attachRequired(page: Page): Promise<void> {
  const required = page.getByRole('group').filter({ hasText: 'Zorunlu' });
  for (const [index, document] of (await required.all()).entries()) {
    await document.locator('input[type=file]').setInputFiles(pdf(`belge-${index + 1}.pdf`));
  }
}

/** Sample values by the input type in a field's id. Every other type gets the number. */
const samples: Record<string, string> = {
  adsoyad: 'Kerem Ballıca',
  tcno: '90000010246',
  telefon: '5320001122',
  tarih: '15/06/2021',
  vergino: '1234567890',
  malikvergino: '1234567890',
  text: 'Örnek bilgi',
};

/** Fills every field of the party on screen, attaches its required documents and saves it. */
export async function saveParty(page: Page): Promise<void> {
  await expect(text(page, /^\s*(Kaydet|Belgeler)\s*$/).first()).toBeVisible();
  for (const input of await page.locator('app-input-wrapper input:enabled').all()) {
    const type = (await input.getAttribute('id'))?.split('_')[2] ?? '';
    await input.fill(samples[type] ?? '12');
  }
  await attachRequired(page);
  if (await button(page, 'Kaydet').isVisible()) await press(page, 'Kaydet');
  await expect(text(page, 'kaydedildi.')).toBeVisible();
}

/** Accepts the agreement, sends the application and returns its sequence number. */
export async function send(page: Page): Promise<string> {
  await acceptAgreement(page);
  await press(page, 'Başvuruyu gönder');
  await expect(text(page, 'Başvurunuz kaydedildi.')).toBeVisible();
  return page.getByRole('definition').first().innerText();
}

/** From the office on, with one selected share: fills in a sale to a person who acts for himself. */
export async function enterSale(page: Page): Promise<void> {
  await goOn(page, 'Başvuran');
  await loaded(page);
  await attachRequired(page);
  await goOn(page, 'Taraflar');
  await tick(page, 'Alıcı (kişi)');
  await tick(page, 'Kendisi');
  await saveParty(page);
}

/** The same from the choice of the share, and files it. */
export async function finishSale(page: Page): Promise<string> {
  await goOn(page, 'Müdürlük');
  await enterSale(page);
  await goOn(page, 'Sözleşme');
  return send(page);
}

/** On the open wizard: files a sale of the share whose row shows this text. `basis` are radio buttons. */
export async function fileSale(page: Page, share: string, ...basis: string[]): Promise<string> {
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  for (const name of basis) await tick(page, name);
  await selectShare(page, share);
  return finishSale(page);
}
