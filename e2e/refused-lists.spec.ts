/*
 * Each row of the table becomes a step in one test: a person opens a list screen whose first
 * request is answered with a refusal. Where the screen reports this in a dialog, the dialog is
 * closed first. The retry button must then bring at least one row and disappear.
 */
import { belgin, irem, nurten, okan, type Person } from './people.ts';
import { answerOnce, button, dialog, press, rows } from './steps/common.ts';
import { expect, test } from './test.ts';

/** The last entry says whether a dialog reports the refusal. */
const lists: [who: Person, route: string, operation: string, tells: boolean][] = [
  [nurten, 'basvuru-takip', 'GetirAktifKullaniciMorvelaBasvuru', true],
  [nurten, 'harc-odeme', 'GetirAktifKullanicininBasvurulari', true],
  [nurten, 'belgelerim', 'BelgeSorgula', false],
  [irem, 'basvuru-takip', 'GetirBasvuruListDegerlemeci', true],
  [irem, 'doner-sermaye-harci-odeme', 'GetirBasvuruListDegerlemeci', true],
  [irem, 'tasinmaz-sorgula', 'GetirDegerlemeciTasinmazSorgula', true],
  [belgin, 'yetki-duzenle-kaldir', 'GetirKurumKullanici', true],
  [okan, 'beyan-islemleri/beyan-yapilan-islemler', 'BeyanIslemiSorgula', true],
];

test('a refused list offers another try, and never says that nothing was found', async ({
  page,
  openAs,
}) => {
  for (const [who, route, operation, tells] of lists) {
    await test.step(`${who.portal}: ${route}`, async () => {
      // Set up before the screen opens, because opening it already sends the request; set later,
      // the refusal would miss it.
      await answerOnce(page, operation, { success: false });
      await openAs(who, route);
      if (tells) await press(dialog(page), 'Tamam');
      await press(page, 'Yeniden dene');
      await expect(rows(page).first()).toBeVisible();
      await expect(button(page, 'Yeniden dene')).toBeHidden();
    });
  }
});
