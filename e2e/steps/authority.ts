// An owner grants authority, takes it back, or bars a share. Each step expects its page to be open.
import { expect, type Page } from '@playwright/test';
import {
  acceptAgreement,
  dayAhead,
  dialog,
  field,
  fill,
  press,
  row,
  shareBox,
  text,
  tick,
} from './common.ts';

export interface Grantee {
  tcKimlikNo: string;
  ad: string;
  soyad: string;
  babaAd: string;
  cep: string;
}

export const elifAsGrantee: Grantee = {
  tcKimlikNo: '90000010178',
  ad: 'Elif',
  soyad: 'Sarıdal',
  babaAd: 'Rıza',
  cep: '5990000105',
};

const stepShown = (page: Page, name: string) =>
  expect(dialog(page).getByRole('heading', { level: 2, name })).toBeVisible();

/** On 'yetki-ver': ticks the shares and fills in every step, with both rights until tomorrow. */
export async function prepareGrant(page: Page, shareIds: number[], to: Grantee): Promise<void> {
  for (const id of shareIds) await shareBox(page, id).check();
  await press(page.getByRole('main').locator('.actions'), 'Yetki ver');
  const grant = dialog(page);
  await press(grant, 'İleri');
  await tick(grant, 'Vekil');
  await press(grant, 'İleri');

  await fill(grant, 'T.C. kimlik numarası', to.tcKimlikNo);
  await fill(grant, 'Ad', to.ad);
  await fill(grant, 'Soyad', to.soyad);
  await fill(grant, 'Baba adı', to.babaAd);
  await fill(grant, 'Cep telefonu', to.cep);
  await press(grant, 'İleri');

  await tick(grant, 'Başvuru yapabilir');
  await tick(grant, 'Takyidatı görebilir');
  // The field is read-only until it has the focus.
  await field(grant, 'Bitiş tarihi').click();
  await fill(grant, 'Bitiş tarihi', await dayAhead(page, 1));
  await press(grant, 'İleri');
  await stepShown(page, 'Sözleşme');
  await acceptAgreement(grant);
}

/** On 'yetki-ver': makes a person the owner's proxy for these shares. */
export async function grantAuthority(page: Page, shareIds: number[], to: Grantee): Promise<void> {
  await prepareGrant(page, shareIds, to);
  await press(dialog(page), 'Yetki ver');
  await expect(text(page, 'Yetki verildi.')).toBeVisible();
}

async function confirmAndAgree(page: Page, confirm: string): Promise<void> {
  await press(page.getByRole('dialog'), confirm);
  const agreement = page.getByRole('dialog').filter({ has: page.getByRole('checkbox') });
  await agreement.getByRole('checkbox').check();
  await agreement.getByRole('button').last().click();
}

/** On 'yetki-kaldir' as the owner, or on the list of authority received as its holder. */
export async function cancelAuthority(page: Page, shareId: number): Promise<void> {
  await press(row(page, String(shareId)), 'Yetkiyi iptal et');
  await press(dialog(page), 'Yetkiyi iptal et');
  await confirmAndAgree(page, 'İptal et');
  await expect(text(page, 'Yetki iptal edildi.')).toBeVisible();
}

/** On 'islem-yapilmaz-beyan-liste'. */
export async function barShare(page: Page, shareId: number): Promise<void> {
  await press(row(page, String(shareId)), 'Beyan Tesis Et');
  await confirmAndAgree(page, 'Tesis et');
  await expect(text(page, 'İşlem yapılamaz beyanı tesis edildi.')).toBeVisible();
}

/** On 'islem-yapilmaz-beyan-kaldir'. */
export async function liftBar(page: Page, shareId: number): Promise<void> {
  await press(row(page, String(shareId)), 'Beyanı Kaldır');
  await confirmAndAgree(page, 'Kaldır');
  await expect(text(page, 'İşlem yapılamaz beyanı kaldırıldı.')).toBeVisible();
}
