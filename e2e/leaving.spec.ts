/*
 * Checks that input not yet saved is never dropped without a question, whether the user leaves by
 * the menu, the phone's back button, a button of the page or by signing out. A table of screens
 * runs through one shared test, and three further tests cover ways of their own. They also check
 * the other side: an untouched form, a discarded input and a finished upload let the user go
 * unasked.
 */
import type { Page } from '@playwright/test';
import { belgin, hasan, irem, pinar, riza } from './people.ts';
import {
  button,
  choose,
  dialog,
  field,
  fill,
  findByIdentityNumber,
  hold,
  openTab,
  press,
  rows,
  signOut,
} from './steps/common.ts';
import { chooseLocation, describeDocument, pickTiff } from './steps/institution.ts';
import { onPhone } from './steps/phone.ts';
import { expect, test } from './test.ts';

/**
 * Returns right after the click without waiting for the home page, since a question may stand in
 * the way; the caller checks which of the two happened.
 */
async function goHome(page: Page): Promise<void> {
  await press(page, 'Menü');
  await page.getByRole('navigation').getByRole('button', { name: 'Ana sayfa' }).click();
}

/**
 * Each `enter` makes just one input, because the question has to come from the first one on.
 */
const cases = [
  {
    screen: 'a valuation request',
    who: riza,
    route: 'degerleme-talep-et',
    enter: (page: Page) => rows(page).getByRole('checkbox').first().check(),
  },
  {
    screen: 'a valuation request for somebody else',
    who: irem,
    route: 'degerleme-talep-et',
    enter: (page: Page) => choose(page, /^İl/, 'ANKARA'),
  },
  {
    screen: 'an objection',
    who: hasan,
    route: 'degerleme-itiraz-et',
    enter: (page: Page) => rows(page).getByRole('radio').first().check(),
  },
  {
    screen: 'a valuation form',
    who: irem,
    route: 'tasinmaz-bilgi-formu',
    enter: (page: Page) => choose(page, /^İl/, 'ANKARA'),
  },
  {
    screen: "an appraiser's application",
    who: irem,
    route: 'basvuru-yap',
    // The field lies behind a tab, which has to be opened before anything can be typed.
    enter: async (page: Page) => {
      await openTab(page, 'Taşınmaz Sistem Numarası İle Ekle');
      await fill(page, 'Taşınmaz numarası', '1');
    },
  },
  {
    screen: "an agent's request",
    who: pinar,
    route: 'yetki-talep-et',
    enter: (page: Page) => fill(page, 'Malik kimlik no', '9'),
  },
];

for (const { screen, who, route, enter } of cases) {
  test(`leaving ${screen} asks from the first input on`, async ({ page, openAs }) => {
    const phone = await onPhone(page);
    await openAs(who, route);
    // Nothing has been entered yet, so this must reach the home page without a question.
    await goHome(page);
    // The `$` keeps a deeper page from passing: for the portal 'Kurum' the address has to end in
    // `#/kurum`.
    await expect(page).toHaveURL(new RegExp(`#/${who.portal.toLowerCase()}$`));

    await page.goBack();
    await enter(page);
    // The first press back raises the question and the second only closes it. The form and its
    // input remain, which is why goHome is asked again below.
    await phone.pressBack();
    await expect(dialog(page)).toContainText('Kaydetmediğiniz bilgiler silinir');
    await phone.pressBack();
    await expect(dialog(page)).toHaveCount(0);
    await goHome(page);
    await press(dialog(page), 'Ayrıl');
    await expect(page).toHaveURL(new RegExp(`#/${who.portal.toLowerCase()}$`));
  });
}

test('leaving a new project document asks once its date is picked', async ({ page, openAs }) => {
  await openAs(belgin, 'belge-gonder');
  await chooseLocation(page, 'Ankara', 'Gölbaşı', /Gökçepınar/, '187', '7');
  await press(page, 'Yeni kayıt');
  await field(page, 'Belge tarihi').click();
  // The date is picked in the calendar and not typed, so a click alone has to count as input.
  await page.getByRole('gridcell').getByRole('button').first().click();
  await goHome(page);
  await expect(dialog(page)).toContainText('Kaydetmediğiniz bilgiler silinir');
  await press(dialog(page), 'Kapat');
  await page.keyboard.press('Escape');
  await press(page, 'Geri');
  // Leaves only the new record: the button that began it is there again.
  await press(dialog(page), 'Ayrıl');
  await expect(button(page, 'Yeni kayıt')).toBeVisible();
});

test('the way back to the search asks before it discards an objection, and only once', async ({
  page,
  openAs,
}) => {
  await openAs(irem, 'degerleme-itiraz-et');
  await findByIdentityNumber(page, hasan.tcKimlikNo);
  await rows(page).getByRole('radio').first().check();
  await press(page, 'Sorguya dön');
  await press(dialog(page), 'Kapat');
  // Closing the question must keep the choice that was made.
  await expect(rows(page).getByRole('radio').first()).toBeChecked();
  await press(page, 'Sorguya dön');
  await press(dialog(page), 'Ayrıl');
  await expect(field(page, 'T.C. kimlik numarası')).toBeVisible();
  // The input was given up with the search, so a second question here would keep the address from
  // changing.
  await goHome(page);
  await expect(page).toHaveURL(/#\/degerlemeci$/);
});

test('signing out asks while something typed or a project on its way would be lost', async ({
  page,
  openAs,
}) => {
  await openAs(belgin, 'belge-gonder');
  await chooseLocation(page, 'Ankara', 'Gölbaşı', /Gökçepınar/, '187', '7');
  await press(page, 'Yeni kayıt');
  await describeDocument(page, 'Tadilat Projesi', 'E-1');
  await signOut(page);
  await expect(dialog(page)).toContainText('Kaydetmediğiniz bilgiler silinir');
  await press(dialog(page), 'Kapat');

  await pickTiff(page, 'plan.tif', Buffer.alloc(3000));
  // Has to be in place before the press on Kaydet, or the upload could be over before anybody
  // signs out.
  const release = await hold(page, 'resumable/upload');
  await press(page, 'Kaydet');
  // Going home asks nothing once the project is on its way; only signing out does.
  await goHome(page);
  await expect(page).toHaveURL(/#\/kurum$/);
  await signOut(page);
  await expect(dialog(page)).toContainText('“plan.tif” hâlâ gönderiliyor');
  // Nothing is left to ask once it has arrived.
  release();
  // The question closes by itself, without a press.
  await expect(dialog(page)).toHaveCount(0);
  await signOut(page);
  await expect(page).toHaveURL(/#\/$/);
});
