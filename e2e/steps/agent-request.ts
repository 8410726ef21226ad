// An estate agent's request for authority and the owner's answer. Each step expects its page to be open.
import { expect, type Page } from '@playwright/test';
import { riza } from '../people.ts';
import {
  choosePlace,
  dialog,
  fill,
  pdf,
  press,
  row,
  shareBox,
  text,
  type Place,
} from './common.ts';

export interface WantedShare {
  shareId: number;
  /** The owner's identity number. */
  tcKimlikNo: string;
  place: Place;
}

export const rizasPlot: WantedShare = {
  shareId: 318503658,
  tcKimlikNo: riza.tcKimlikNo,
  place: ['İSTANBUL', /Kadıköy/, /Fenerardı/, '918', '4'],
};
export const rizasFlat: WantedShare = {
  ...rizasPlot,
  shareId: 318507670,
  place: ['İSTANBUL', /Kadıköy/, /Fenerardı/, '918', '1', /No : 7$/],
};

/** On the first step of 'yetki-talep-et': searches for the share and ticks it. */
export async function findShare(page: Page, wanted: WantedShare): Promise<void> {
  await fill(page, 'Malik kimlik no', wanted.tcKimlikNo);
  await choosePlace(page, wanted.place);
  await press(page, 'Sorgula');
  await shareBox(page, wanted.shareId).check();
}

export async function addContract(page: Page, shareId: number): Promise<void> {
  await press(row(page, String(shareId)), 'Belge ekle');
  const file = pdf('sozlesme.pdf');
  await dialog(page).locator('input[type=file]').setInputFiles(file);
  await expect(row(dialog(page), file.name)).toBeVisible();
  await press(dialog(page), 'Kapat');
}

/** On 'yetki-talep-et': asks for these shares in one request. */
export async function requestAuthority(page: Page, shares: WantedShare[]): Promise<void> {
  for (const [index, share] of shares.entries()) {
    if (index) await press(page, 'Geri');
    await findShare(page, share);
  }
  await press(page, 'İleri');
  for (const { shareId } of shares) await addContract(page, shareId);
  await press(page, 'Talebi gönder');
  await press(dialog(page), 'Gönder');
  await expect(text(page, 'Yetki istediğiniz taşınmazlar aşağıdadır.')).toBeVisible();
}

/** On 'yetki-talep-onay', as the owner. */
export async function approveRequest(page: Page, shareId: number): Promise<void> {
  await press(row(page, String(shareId)), 'Talebi onayla');
  await press(dialog(page), 'Onayla');
  await expect(text(page, 'Yetki talebi onaylandı.')).toBeVisible();
}

export async function rejectRequest(page: Page, shareId: number): Promise<void> {
  await press(row(page, String(shareId)), 'Talebi reddet');
  await press(dialog(page), 'Reddet');
  await expect(text(page, 'Yetki talebi reddedildi.')).toBeVisible();
}
