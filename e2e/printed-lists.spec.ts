/*
 * Prints one list after another and looks for a telling phrase in the registered document. The
 * table supplies user, route and phrase; every round runs in the same page, so it must leave no
 * dialog behind for the next.
 */
import { hasan, irem, osman, sevgi, yusuf, type Person } from './people.ts';
import { download, failOnce, loaded, press } from './steps/common.ts';
import { watchRegistered } from './steps/documents.ts';
import { expect, test } from './test.ts';

/** What a printed list says of its rows, besides its headings. */
const lists: [who: Person, route: string, says: string][] = [
  [hasan, 'ipotek-belgesi', 'İpotekli taşınmazlar'],
  [hasan, 'degerleme-itiraz-et', 'Değerleme talepleri'],
  [osman, 'harc-odeme', 'İşlem türü: Tapu'],
  [hasan, 'harc-odeme', 'İşlem türü: Tapu'],
  [yusuf, 'yetki-talep-onay', 'Emlakçıların yetki istediği taşınmazlar'],
  [irem, 'yetkiverdigim-tasinmazlar', 'Yetki verdiğim taşınmazlar'],
  // The screen cuts a debtor's long name.
  [sevgi, 'haciz-islemleri/haciz-takip', 'Sanayi ve Ticaret Limited Şirketi'],
];

test('a printed list says what it holds, also when its filters could not be loaded', async ({
  page,
  openAs,
}) => {
  for (const [who, route, says] of lists) {
    await test.step(`${who.name}: ${route}`, async () => {
      // Set up before the page opens, since the filters may be requested while it loads.
      await failOnce(page, 'GetirIslemTur');
      await openAs(who, route);
      await loaded(page);
      // On this route the failed request is reported in a dialog, which has to be closed before
      // the print button can be used.
      if (route === 'harc-odeme') await press(page, 'Tamam');
      const registered = watchRegistered(page);
      await press(page, 'Yazdır');
      await download(page, 'Oluştur');
      expect((await registered).printed).toContain(says);
      await expect(page.getByRole('dialog')).toHaveCount(0);
    });
  }
});
