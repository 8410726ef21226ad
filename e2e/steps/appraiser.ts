// An appraiser's steps, for tests that go through several portals.
import { expect, type Page } from '@playwright/test';
import { acceptAgreement, dialog, fill, openTab, press, row, search, text } from './common.ts';

/** On the wizard's first step. */
export async function addByNumber(page: Page, zeminId: number): Promise<void> {
  await openTab(page, 'Taşınmaz Sistem Numarası İle Ekle');
  await fill(page, 'Taşınmaz numarası', String(zeminId));
  await press(page, 'Ekle');
}

/** Goes from the wizard's first step to its result, and returns the e-collection number. */
export async function sendApplication(page: Page, estates = 1): Promise<string> {
  await expect(text(page, `Eklenen taşınmaz: ${estates}`)).toBeVisible();
  await press(page, 'İleri');
  await expect(page.getByRole('heading', { level: 2, name: 'Eklenenler' })).toBeVisible();
  await press(page, 'İleri');
  await acceptAgreement(page);
  await press(page, 'İleri');
  await expect(page.getByRole('heading', { name: 'Başvurunuz alındı' })).toBeVisible();
  return /E-tahsilat no: (\d+)/.exec(await text(page, 'E-tahsilat no').innerText())?.[1] ?? '';
}

export interface Receiver {
  tcKimlikNo: string;
  mersisNo: string;
  telefon: string;
}

/** On the page "yetki-ver": passes a real estate on until the end of a day, typed as 31.12.2030. */
export async function passOn(page: Page, zeminId: number, to: Receiver, lastDay: string) {
  await search(page, String(zeminId));
  await press(row(page, String(zeminId)), /^Yetki ver/);
  await fill(dialog(page), 'Yetki bitiş tarihi', lastDay);
  await fill(dialog(page), 'T.C. kimlik numarası', to.tcKimlikNo);
  await fill(dialog(page), 'Mersis numarası', to.mersisNo);
  await fill(dialog(page), 'Cep telefonu', to.telefon);
  await press(dialog(page), 'Yetki ver');
  await expect(text(page, /Yetki verildi\.\s*$/)).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** In either list of authorities. */
export async function removeAuthority(page: Page, zeminId: number): Promise<void> {
  await press(row(page, String(zeminId)), 'Yetkiyi iptal et');
  await press(dialog(page), 'İptal et');
  await expect(text(page, 'Yetki iptal edildi.')).toBeVisible();
}
