// What a hurried user does: presses twice, presses before an answer is there, goes back and on again.
import type { Locator, Page } from '@playwright/test';
import { belgin, elif, irem, nurten, osman, pinar } from './people.ts';
import { findShare, rizasFlat, rizasPlot } from './steps/agent-request.ts';
import {
  attach,
  chooseTransaction,
  enterSale,
  goOn,
  selectShare,
  step,
} from './steps/application.ts';
import {
  button,
  choose,
  choosePlace,
  dialog,
  fill,
  loaded,
  openTab,
  pdf,
  press,
  rows,
  sent,
  shareBox,
  text,
  tick,
} from './steps/common.ts';
import { expect, test } from './test.ts';

/** Touches the place where something is now, each time that the result is called. */
async function tapsOn(page: Page, pressed: Locator): Promise<() => Promise<void>> {
  // Scrolling comes first, because the box is measured against the visible part of the window and
  // the taps use the same coordinates. Later scrolling would make them wrong.
  await pressed.scrollIntoViewIfNeeded();
  const box = await pressed.boundingBox();
  // There is no box for an element that isn't visible.
  if (!box) throw new Error('Nothing to tap');
  // The middle of the box: with x 100 and width 40 the tap lands at 120. The numbers stay as
  // measured, even if something else stands there by then.
  return () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
}

/** Two touches at one place, whatever stands there by the second. */
async function doubleTap(page: Page, pressed: Locator): Promise<void> {
  // Measured once for both taps. Finding the element again before the second would follow it to
  // its new place, which a finger doesn't do.
  const tap = await tapsOn(page, pressed);
  await tap();
  await tap();
}

/** Holds back the answers to an operation. Call the result to let them through. */
async function slow(page: Page, operation: string): Promise<() => void> {
  // All held requests wait for the same promise. Once it is resolved, later ones pass without
  // waiting, though the route stays in place.
  const { promise, resolve } = Promise.withResolvers<undefined>();
  await page.route(`**/${operation}`, async (route) => {
    await promise;
    // Unlike continue, fallback hands the request to routes that were registered earlier, so this
    // can be combined with them.
    await route.fallback();
  });
  return () => {
    resolve(undefined);
  };
}

test('a double tap on a bin removes one share, and a double click too', async ({
  page,
  openAs,
}) => {
  await openAs(pinar, 'yetki-talep-et');
  // Looked up again at each use, so it is the bin of whichever row is first at that moment.
  const bin = button(rows(page).first(), 'Sil');
  for (const pressTwice of [() => doubleTap(page, bin), () => bin.dblclick()]) {
    // Both shares are put on the list in each round. In the second round one is still there from
    // the first, and the list must hold two again, not three.
    for (const share of [rizasPlot, rizasFlat]) {
      await findShare(page, share);
      await press(page, 'Geri');
    }
    await findShare(page, rizasFlat);
    await press(page, 'İleri');
    await expect(rows(page)).toHaveCount(2);
    // When the first row goes, the next one moves up under the finger or the mouse, and the second
    // press must not remove it as well.
    await pressTwice();
    await expect(rows(page)).toHaveCount(1);
    await press(page, 'Geri');
    await press(page, 'Geri');
  }
});

test('a double tap on a bin removes one file, also where the page moves up', async ({
  page,
  openAs,
}) => {
  // Narrow as a phone, but high enough at first to leave room for the files; the height is cut
  // further down to make the page scroll.
  const high = { width: 360, height: 1400 };
  await page.setViewportSize(high);
  await openAs(belgin, 'basvuru-yap');
  await chooseTransaction(page, 'Genel dilekçe');
  await goOn(page, 'Müdürlük');
  await choose(page, /^İl$/, 'ANKARA');
  await choose(page, /^Müdürlük/, 'Polatlı');
  await goOn(page, 'Başvuran');
  // Phones call every photo the same.
  for (const name of ['a.pdf', 'b.pdf', 'c.pdf', 'c.pdf']) await attach(page, 'Dilekçe', pdf(name));
  const bins = button(page, /\.pdf/);
  // The second of four files. Its neighbour takes its place after the first tap, so three must
  // remain, not two.
  await doubleTap(page, bins.nth(1));
  await expect(bins).toHaveCount(3);
  await page.setViewportSize({ ...high, height: 740 });
  // At the end of its scroll range a page that gets shorter has to shift, which can bring another
  // bin under the finger from the other side.
  await page.locator('mat-sidenav-content').evaluate((pane) => {
    pane.scrollTop = pane.scrollHeight;
  });
  await doubleTap(page, bins.last());
  await expect(bins).toHaveCount(2);
});

test('every tap on a box counts', async ({ page, openAs }) => {
  await openAs(elif, 'tapu-senedi');
  const box = rows(page).first().getByRole('checkbox');
  await box.waitFor();
  await loaded(page);
  // Here both taps must work: the first ticks the box and the second clears it. Protection against
  // double taps, as on the bins, would leave it ticked.
  await doubleTap(page, box);
  await expect(box).not.toBeChecked();
  await box.dblclick();
  await expect(box).not.toBeChecked();
  // A single tap shows that the box does react; a dead one would have passed the two checks above.
  await box.tap();
  await expect(box).toBeChecked();
});

test('whoever goes on tapping gets on', async ({ page, openAs }) => {
  await openAs(elif, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318506263');
  await goOn(page, 'Müdürlük');
  await goOn(page, 'Başvuran');
  await press(page, '1. İşlem');
  // Measured on the first step, to which the line above has returned. The taps keep to this place
  // while the steps change beneath them.
  const tap = await tapsOn(page, button(page, 'İleri'));
  // Taps again and again until a step from 4 on is reached. Each round gives the page 300
  // milliseconds to show it, and the next round follows after one more.
  await expect(async () => {
    await tap();
    // A slow machine may see the step only after the next tap.
    await expect(step(page)).toContainText(/Adım [4-7]/, { timeout: 300 });
  }).toPass({ intervals: [1] });
});

test('two quick presses answer no question, by finger, mouse or key', async ({ page, openAs }) => {
  // Functions, not actions already begun: each must start when the loop below calls it, after the
  // dialog of the one before has closed.
  const pressTwice = (on: Locator) => [
    () => doubleTap(page, on),
    () => on.dblclick(),
    async () => {
      await on.press('Space');
      // The second press has to come after the dialog has opened, or it would go to the button
      // beneath and not to the question.
      await dialog(page).waitFor();
      await page.keyboard.press('Space');
    },
  ];
  const asks = async (on: Locator) => {
    await on.waitFor();
    // Each way of pressing must leave the question open and unanswered. It is closed afterwards,
    // so that the next way starts from the same page.
    for (const twice of pressTwice(on)) {
      await loaded(page);
      await twice();
      await expect(dialog(page)).toBeVisible();
      await press(dialog(page), 'Kapat');
      await expect(dialog(page)).toHaveCount(0);
    }
  };
  await openAs(nurten, 'belgelerim');
  await asks(button(page, 'Başvuruyu iptal et').first());
  await openAs(belgin, 'yetki-duzenle-kaldir');
  // A checkbox can ask a question too, so the same rule is tried on one.
  await asks(rows(page).first().getByRole('checkbox'));
});

test('the field below an open list takes the next tap', async ({ page, openAs }) => {
  await openAs(belgin, 'yetki-duzenle-kaldir');
  await loaded(page);
  await page.getByRole('combobox', { name: 'Durum' }).tap();
  const chosen = page.getByRole('option', { name: 'Aktif' });
  await chosen.waitFor();
  // The first tap picks the option and closes the list. The second falls on the field that was
  // beneath it, whose own list must open.
  await doubleTap(page, chosen);
  await expect(page.getByRole('listbox', { name: 'Yetki' })).toBeVisible();
});

test('a double click on "Kaydet" leaves the dialog open that asks for the code', async ({
  page,
  openAs,
  server,
}) => {
  await openAs(elif, 'profil-islemleri');
  await fill(page, 'Cep telefonu', '0532 111 22 33');
  // The first click already sends the code, so the second may meet the dialog as it opens; it must
  // neither close it nor ask for another code.
  await button(page, 'Kaydet').dblclick();
  await expect(page.getByRole('timer')).toHaveText(/^\d\d$/);
  await expect(text(page, 'Kod doğrulama işlemi başarısız')).toHaveCount(0);
  // Exactly one message has gone out, although the button was clicked twice.
  expect(server.state.sent).toHaveLength(1);
});

test('keys go no further than taps while the units of another parcel load', async ({
  page,
  openAs,
}) => {
  await openAs(irem, 'tasinmaz-bilgi-formu');
  await choosePlace(page, ['ANKARA', 'Çankaya', 'Selvili Tepe', '1245', '1', /No: 5$/]);
  // Enabled while the first parcel's unit is chosen, so the disabled state further down comes from
  // the new choice.
  const next = button(page, 'İleri');
  await expect(next).toBeEnabled();
  // Held back from here on, after the first units have come, so that the delay affects just those
  // of the other parcel.
  const answer = await slow(page, 'GetirBagimsizBolum');
  const parcel = page.getByRole('combobox', { name: /^Parsel/ });
  await parcel.click();
  const options = page.getByRole('option');
  // Leaves out the parcel that is already chosen. The pattern covers the whole text, so a parcel
  // 11 or 21 could still be taken.
  await options
    .filter({ hasNotText: /^\s*1\s*$/ })
    .last()
    .click();
  await expect(next).toBeDisabled();
  // Focus is set by script because a click can't stand for it here: the point is what the keys do
  // when the focus is already on a button or a field that is blocked.
  await next.focus();
  for (const key of ['Enter', 'Space']) await page.keyboard.press(key);
  await parcel.focus();
  await page.keyboard.press('ArrowDown');
  // An arrow key would normally open the list of this field.
  await expect(page.getByRole('listbox')).toHaveCount(0);
  // Tab has to go on working during the load, or keyboard users would be stuck in the field.
  await page.keyboard.press('Tab');
  await expect(parcel).not.toBeFocused();
  // The release of a key that went down before the load presses nothing either.
  answer();
  await loaded(page);
  // The form is still at the same step, so none of the keys has been kept and carried out late.
  await expect(next).toBeVisible();
  await expect(page.getByRole('combobox', { name: /^Parsel/ })).toBeVisible();
});

test('the parties of a sale stay until other shares or another office are chosen, which is then told', async ({
  page,
  openAs,
}) => {
  await openAs(elif, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318506263');
  await goOn(page, 'Müdürlük');
  await enterSale(page);
  const lost = text(page, 'taraf bilgileri ve belgeleri silindi');

  // Going back to the office and on through the steps changes nothing, so the agreement can be
  // reached without entering anything again.
  await press(page, '3. Müdürlük');
  for (const name of ['Başvuran', 'Taraflar', 'Sözleşme']) await goOn(page, name);
  await press(page, '2. Taşınmaz');
  // Without a share the agreement is out of reach. Once the same share is ticked again, the
  // parties are still there, and no message speaks of a loss.
  await shareBox(page, '318506263').uncheck();
  await loaded(page);
  await expect(button(page, '6. Sözleşme')).toBeDisabled();
  await selectShare(page, '318506263');
  for (const name of ['Müdürlük', 'Başvuran', 'Taraflar', 'Sözleşme']) await goOn(page, name);
  await expect(text(page, 'silindi')).toHaveCount(0);

  await press(page, '3. Müdürlük');
  // Another office does cost the parties. The message comes on moving on, after the choice itself
  // has already closed the later step.
  await tick(page, /Farklı|Başka/);
  await choose(page, /^Müdürlük/, 'Polatlı');
  // The parties must be entered again before the agreement.
  await expect(button(page, '6. Sözleşme')).toBeDisabled();
  await press(page, 'İleri');
  await expect(lost).toBeVisible();
  await press(dialog(page), 'Tamam');
  await goOn(page, 'Taraflar');
  // The parties' step is open but can't be left, as what was entered there is gone.
  await expect(button(page, 'İleri')).toHaveClass(/passive/);
});

test('a share added later keeps the cadastre office that was found', async ({ page, openAs }) => {
  await openAs(osman, 'basvuru-yap');
  await chooseTransaction(page, 'Parsel ayırma (ifraz)', 'Kadastro');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318500118');
  await goOn(page, 'Müdürlük');
  // The same locator serves before and after the second share, so the check is repeated on
  // whatever the page shows then.
  const office = page.getByRole('heading', { name: /Kadastro Müdürlüğü/ });
  await expect(office).toBeVisible();
  await press(page, '2. Taşınmaz');
  await selectShare(page, '318500124');
  await goOn(page, 'Müdürlük');
  await expect(office).toBeVisible();
  // Being able to go on shows that the office still counts as chosen, beyond its heading being
  // visible.
  await goOn(page, 'Başvuran');
});

test("an estate agent's choice is dropped with the list that it was made in", async ({
  page,
  openAs,
}) => {
  await openAs(pinar, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  // The two lists are told apart by the order of their radio buttons, so a new button before them
  // would change what this test does.
  const [fromCitizens, fromMinistry] = await page.getByRole('main').getByRole('radio').all();
  await fromCitizens?.click();
  await selectShare(page, '318507207');
  // Checked first, so that the disabled button at the end can be put down to the change of list.
  await expect(button(page, 'İleri')).toBeEnabled();
  await fromMinistry?.click();
  await loaded(page);
  await expect(button(page, 'İleri')).toBeDisabled();
});

test('who types the next number during a search keeps it whole', async ({ page, openAs }) => {
  await openAs(irem, 'basvuru-yap');
  await openTab(page, 'Taşınmaz Sistem Numarası İle Ekle');
  const number = page.getByRole('textbox', { name: /numarası/ });
  await number.fill('20405260');
  // Set up just before the search, so that its answer stays out until the next number has been
  // typed.
  const answer = await slow(page, 'GetirTasinmazAndHisseInfoTasinmazIDDen');
  await number.press('Enter');
  // The indicator shows that the search is running; typing before that would test nothing.
  await expect(page.locator('app-indicator')).toBeAttached();
  // Selecting everything first makes the new number replace the old one. It must survive both the
  // running search and the arrival of its answer.
  await number.press('ControlOrMeta+a');
  await page.keyboard.type('20405291');
  answer();
  await loaded(page);
  await expect(number).toHaveValue('20405291');
});

test('Enter searches a list also while it loads', async ({ page, openAs }) => {
  await openAs(osman, 'tasinmazlar-liste');
  await loaded(page);
  // Collected once the page has loaded, so the first, unfiltered request isn't counted.
  const bodies = sent(page, 'AktifKullanicininTasinmazlari');
  const answer = await slow(page, 'AktifKullanicininTasinmazlari');
  const box = page.getByRole('textbox', { name: 'Ara', exact: true });
  for (const words of ['118', '124']) {
    await box.fill(words);
    await box.press('Enter');
  }
  // Two requests before any answer has come: the second Enter was neither ignored nor put off
  // until the first search ended.
  await expect.poll(() => bodies.length).toBe(2);
  answer();
  await loaded(page);
  // The late answers must not put the earlier words back into the box.
  await expect(box).toHaveValue('124');
});
