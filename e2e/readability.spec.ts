/*
 * Measures the layout in the browser instead of comparing screenshots: computed colours, the
 * middle of boxes, the room left for text and the place of buttons. Large text is simulated by
 * doubling the root font size, so only sizes that depend on it grow. The small helpers inside the
 * tests are used again for other windows, dialogs or steps.
 */
import { elif, hasan, riza, yusuf } from './people.ts';
import { goOn, selectShare } from './steps/application.ts';
import { dialog, press, row, shareBox, tick } from './steps/common.ts';
import { expect, test } from './test.ts';

test('fades a marked row without making its text transparent', async ({ page, openAs }) => {
  await openAs(riza, 'yetki-ver');
  const [plain, marked] = [row(page, '318503658'), row(page, '318506329')];
  await expect(plain.getByRole('definition').first()).toHaveCSS('color', 'rgb(0, 56, 148)');
  // The marked row is paler through a solid colour of its own; with opacity below 1 the contrast
  // would depend on what lies behind the text.
  await expect(marked.getByRole('definition').first()).toHaveCSS('color', 'rgb(89, 101, 122)');
  await expect(marked.locator('.enableBorderPaint')).toHaveCSS('opacity', '1');
});

test('keeps the circle of a radio button centred at large text', async ({ page, openAs }) => {
  await openAs(hasan, 'degerleme-talep-et');
  const radio = page.getByRole('radio').first();
  await expect(radio).toBeAttached();
  // The distance between the middle of the drawn circle and that of the real input. Without a
  // circle it is NaN, which fails the check below.
  const offset = await radio.evaluate((input) => {
    document.documentElement.style.fontSize = '200%';
    const middle = (box?: DOMRect) => (box ? box.y + box.height / 2 : NaN);
    const circle = input.nextElementSibling?.getBoundingClientRect();
    return middle(circle) - middle(input.getBoundingClientRect());
  });
  // Zero decimal places allow a difference of less than half a pixel.
  expect(offset).toBeCloseTo(0, 0);
});

test('a question keeps a third of the screen for its text at large text', async ({
  page,
  openAs,
}) => {
  const expectText = async (words: string) => {
    const content = dialog(page).locator('mat-dialog-content', { hasText: words });
    await expect(content).toBeVisible();
    // The visible height of the text area as a share of the window. In a window 568 high, 0.32
    // asks for more than 181.76 pixels.
    const room = await content.evaluate(({ clientHeight }) => clientHeight / innerHeight);
    expect(room).toBeGreaterThan(0.32);
  };
  await openAs(yusuf, 'yetki-talep-onay');
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await press(row(page, '318507063'), 'Talebi onayla');
  await expectText('yetki veriyorum');

  await page.setViewportSize({ width: 320, height: 568 });
  await openAs(elif, 'tapu-senedi');
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await shareBox(page, 318506282).check();
  await press(page, 'Başvur');
  await expectText('TL');
});

test('an agreement can be accepted at large text in a wide window', async ({ page, openAs }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await openAs(riza, 'islem-yapilmaz-beyan-liste');
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await press(row(page, '318503658'), 'Beyan Tesis Et');
  await press(dialog(page), 'Tesis et');
  await dialog(page).getByRole('checkbox').check();
  // The whole button has to be in view, not just its edge; otherwise the agreement couldn't be
  // accepted without scrolling.
  await expect(dialog(page).getByRole('button').last()).toBeInViewport({ ratio: 1 });
});

test("keeps a wizard's buttons at the bottom of the screen, in a long and in a short step", async ({
  page,
  openAs,
}) => {
  const height = page.viewportSize()?.height ?? 0;
  const checkButtons = async () => {
    const bar = page.locator('app-step-actions').filter({ visible: true });
    await expect
      .poll(async () => {
        // There is no box while the bar isn't rendered; the null then differs from the height and
        // the poll tries again.
        const box = await bar.boundingBox();
        return box && Math.round(box.y + box.height);
      })
      .toBe(height);
    // Chromium may draw the buttons elsewhere than it reports while a hidden step has a layout.
    const displays = await page
      .locator('.step[hidden]')
      .evaluateAll((steps) => steps.map((step) => getComputedStyle(step).display));
    // Comparing sets takes any number of hidden steps, but fails if there is none, because an
    // empty set isn't the one expected.
    expect(new Set(displays)).toEqual(new Set(['none']));
  };
  await openAs(elif, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318506263');
  await checkButtons();
  // Scrolls within the long step, to see that the bar doesn't move along with the list.
  await row(page, '318506308').scrollIntoViewIfNeeded();
  await checkButtons();
  await goOn(page, 'Müdürlük');
  await goOn(page, 'Başvuran');
  await checkButtons();
});
