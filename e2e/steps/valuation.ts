// Requesting a valuation, following it, objecting to its report, and entering a valuation form.
import { expect, type Download, type Locator, type Page } from '@playwright/test';
import {
  acceptAgreement,
  choose,
  choosePlace,
  dialog,
  download,
  field,
  fill,
  openTab,
  press,
  row,
  rows,
  text,
  type Place,
} from './common.ts';

/** In the search step: finds one real estate. `identity` holds the tab's fields by their labels. */
export async function findEstate(
  page: Page,
  tab: 'Kişi' | 'Şirket' | 'Vekâlet',
  identity: Record<string, string>,
  place: Place,
): Promise<void> {
  await openTab(page, tab);
  const panel = page.getByRole('tabpanel', { name: tab });
  for (const [label, value] of Object.entries(identity)) await fill(panel, label, value);
  await choosePlace(panel, place);
  await press(panel, 'Sorgula');
  await expect(field(panel, Object.keys(identity)[0] ?? '')).toHaveValue('');
}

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
  await acceptAgreement(page);
  await press(page, 'Talebi gönder');
  await expect(text(page, 'Değerleme talebiniz alındı')).toBeVisible();
  return page.getByRole('definition').first().innerText();
}

export async function cancelValuation(page: Page, request: Locator): Promise<void> {
  await press(request, 'Talebi iptal et');
  await press(dialog(page), 'İptal et');
  await expect(text(page, 'Değerleme talebi iptal edildi.')).toBeVisible();
}

/** Saves the report on a request's first property. The dialog of its properties stays open. */
export async function saveReport(page: Page, requestNo: string): Promise<Download> {
  await press(row(page, requestNo), 'Taşınmazları görüntüle');
  return download(rows(dialog(page)).first(), 'Raporu görüntüle');
}

type Reason = 'Değerleme Bedeline İtiraz' | 'Basit Yazım Hatasından Kaynaklı İtiraz';

/** Objects to the first report of a request, up to the press that sends the objection. */
export async function objectTo(page: Page, requestNo: string, reason: Reason): Promise<void> {
  await row(page, requestNo).getByRole('radio').check();
  await press(page, 'İleri');
  await rows(page).getByRole('checkbox').first().check();
  await press(page, 'İleri');
  await choose(page, 'İtiraz nedeni', reason);
  await fill(page, 'Açıklama', 'Rapor taşınmazı doğru anlatmıyor.');
  await press(page, 'İleri');
  await acceptAgreement(page);
  await press(page, 'İtirazı gönder');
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
