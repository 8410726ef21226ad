// Steps on the pages that follow a valuation request, show its reports and object to them.
import { expect, type Download, type Locator, type Page } from '@playwright/test';
import { choose, dialog, download, fill, press, row, rows, text, tick } from './steps.ts';

/** Appraisers and the call centre first say whose requests they mean. */
export async function nameCaller(page: Page, tcKimlikNo: string): Promise<void> {
  await fill(page, 'T.C. kimlik numarası', tcKimlikNo);
  await press(page, 'Sorgula');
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
  await tick(page, 'Sözleşmeyi okudum, onaylıyorum');
  await press(page, 'İtirazı gönder');
}
