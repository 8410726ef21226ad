import { hasan, riza } from './people.ts';
import { row } from './steps/common.ts';
import { expect, test } from './test.ts';

test('fades a marked row without making its text transparent', async ({ page, openAs }) => {
  await openAs(riza, 'yetki-ver');
  const [plain, marked] = [row(page, '318503658'), row(page, '318506329')];
  await expect(plain.getByRole('definition').first()).toHaveCSS('color', 'rgb(0, 56, 148)');
  await expect(marked.getByRole('definition').first()).toHaveCSS('color', 'rgb(89, 101, 122)');
  await expect(marked.locator('.enableBorderPaint')).toHaveCSS('opacity', '1');
});

test('keeps the circle of a radio button centred at large text', async ({ page, openAs }) => {
  await openAs(hasan, 'degerleme-talep-et');
  const radio = page.getByRole('radio').first();
  await expect(radio).toBeAttached();
  const offset = await radio.evaluate((input) => {
    document.documentElement.style.fontSize = '200%';
    const middle = (box?: DOMRect) => (box ? box.y + box.height / 2 : NaN);
    const circle = input.nextElementSibling?.getBoundingClientRect();
    return middle(circle) - middle(input.getBoundingClientRect());
  });
  expect(offset).toBeCloseTo(0, 0);
});
