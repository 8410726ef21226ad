/*
 * Follows one user of an institution through three stages: a role is granted, the roles are
 * exchanged, and the account is switched off. After each change belgin makes, the test signs in as
 * kerem and reads the menu he gets. The stages share one test because each starts from the records
 * the one before it left.
 */
import { belgin, kerem } from './people.ts';
import {
  button,
  choose,
  dialog,
  download,
  failOnce,
  fill,
  press,
  row,
  text,
} from './steps/common.ts';
import { pagesOf } from './steps/documents.ts';
import { grantRoles, toggleRoles } from './steps/institution.ts';
import { expect, test } from './test.ts';

test('a person is granted roles, edited and switched off, and his menu follows', async ({
  page,
  openAs,
  signIn,
}) => {
  const menu = page.getByRole('navigation');
  // Waits for a first button because the counts of zero below would also pass on a menu not yet
  // drawn.
  const openKeremsMenu = async () => {
    await signIn({ ...kerem, portal: 'Kurum' });
    await press(page, 'Menü');
    await expect(menu.getByRole('button').first()).toBeVisible();
  };
  await openAs(belgin, 'yetki-ver');
  await grantRoles(page, kerem, 'Mimari proje gönderme');
  await expect(row(page, 'Ballıca')).toContainText('İmar Müdürlüğü');
  await openKeremsMenu();
  await expect(button(menu, 'Mimari proje')).toBeVisible();

  await openAs(belgin, 'yetki-duzenle-kaldir');
  await press(row(page, 'Ballıca'), /Düzenle/);
  await fill(dialog(page), 'Unvan', 'Başmimar');
  // The first role was granted above, so toggling takes it away, while the second is added.
  await toggleRoles(page, 'Mimari proje gönderme', 'Kullanıcı yönetimi');
  await press(page, 'Kaydet');
  await expect(row(page, 'Ballıca')).toContainText('Başmimar');
  await openKeremsMenu();
  await expect(button(menu, /Kullanıcı/)).toBeVisible();
  await expect(button(menu, 'Mimari proje')).toHaveCount(0);

  await openAs(belgin, 'yetki-duzenle-kaldir');
  const active = row(page, 'Ballıca').getByRole('checkbox');
  // The first attempt fails, so the box must still be checked afterwards; the second goes through.
  await failOnce(page, 'KurumKullaniciAktifDegis');
  await active.click();
  await press(page, 'Değiştir');
  await expect(text(page, 'kaydedilmiş olabilir')).toBeVisible();
  await press(page, 'Tamam');
  await expect(active).toBeChecked();
  await active.click();
  await press(page, 'Değiştir');
  await expect(row(page, 'Ballıca')).toHaveCount(0);
  // The switched-off user is back only under this choice, and `active` finds the row anew.
  await choose(page, 'Durum', 'Tümü');
  await expect(active).not.toBeChecked();
  await press(page, /Yazdır/i);
  expect(await pagesOf(await download(dialog(page), /oluştur|yazdır/i))).toBe(1);
  await openKeremsMenu();
  await expect(button(menu, /Kullanıcı/)).toHaveCount(0);
});
