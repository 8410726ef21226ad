/*
 * Checks that granting and cancelling an authority shows on the owner's side and on the grantee's,
 * and that a bar on a share can be set and lifted. The first test changes between the two accounts
 * and counts rows, so it relies on the authorities that the server's data holds from the start.
 */
import { elif, riza } from './people.ts';
import {
  barShare,
  cancelAuthority,
  elifAsGrantee,
  grantAuthority,
  liftBar,
} from './steps/authority.ts';
import { dialog, listStatus, press, row, rows, search, sent } from './steps/common.ts';
import { expect, test } from './test.ts';

const [first, second, grantedEarlier] = [318503658, 318503729, 318506329];

test('Rıza grants, Elif sees it, and it is gone for both when either cancels', async ({
  page,
  openAs,
}) => {
  const saves = sent(page, 'KaydetHisseYetki');
  await openAs(riza, 'yetki-ver');
  await grantAuthority(page, [first, second], elifAsGrantee);
  // Hour 24 of today is the coming midnight. It is worked out in the browser, whose time zone the
  // page uses as well.
  const midnight = await page.evaluate(() => new Date(new Date().setHours(24, 0, 0, 0)).toJSON());
  const records = (saves as { yetki_data: string }[]).map(
    (one) => JSON.parse(one.yetki_data) as object,
  );
  // Each share is saved by a request of its own, the second one first, and no further request may
  // follow.
  expect(records).toMatchObject(
    [second, first].map((id) => ({
      hisse_id: [id],
      yetki_bitis_tarihi: midnight,
      yetkili_user_telefon: elifAsGrantee.cep,
    })),
  );
  await press(row(page, String(first)), 'Yetki bilgileri');
  await expect(dialog(page)).toContainText(elif.tcKimlikNo);

  await openAs(elif, 'yetkilendirildigim-tasinmazlar');
  // The two new shares and the one granted earlier.
  await expect(rows(page)).toHaveCount(3);
  await cancelAuthority(page, second);
  await expect(rows(page)).toHaveCount(2);

  await openAs(riza, 'yetki-kaldir');
  await expect(rows(page)).toHaveCount(2);
  await cancelAuthority(page, first);

  await openAs(elif, 'yetkilendirildigim-tasinmazlar');
  await expect(rows(page)).toHaveText([new RegExp(String(grantedEarlier))]);
});

test('an owner bars a share that he searched for, and lifts the bar again', async ({
  page,
  openAs,
}) => {
  await openAs(riza, 'islem-yapilmaz-beyan-liste');
  await search(page, String(first));
  await expect(rows(page)).toHaveCount(1);
  await barShare(page, first);
  // Five rows instead of one show that the search no longer filters the list.
  await expect(rows(page)).toHaveCount(5);
  await expect(page.getByRole('textbox', { name: 'Ara', exact: true })).toBeEmpty();

  await openAs(riza, 'islem-yapilmaz-beyan-kaldir');
  await liftBar(page, first);
  await expect(listStatus(page)).toContainText('işlem yapılamaz beyanlı hisse bulunamadı');
});
