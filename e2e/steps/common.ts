// The steps that every subject shares. They find only what is shown, never a wizard's hidden steps.
import { expect, type Download, type Locator, type Page } from '@playwright/test';

/** The whole page, or a part of it such as `dialog(page)` or `row(page, …)`. */
type Scope = Page | Locator;
/** A text must be the whole name; a pattern may match a part of it. */
type Name = string | RegExp;

const pageOf = (scope: Scope): Page => ('page' in scope ? scope.page() : scope);

export const title = (page: Page) => page.getByRole('heading', { level: 1 });

/** The dialog on top. */
export const dialog = (page: Page) => page.getByRole('dialog').last();

/** Whatever shows this text, also as a part of a longer one: a message, a notice, a cell. */
export const text = (scope: Scope, shown: Name) => scope.getByText(shown).filter({ visible: true });

export const button = (scope: Scope, name: Name) =>
  scope.getByRole('button', { name, exact: true });

export const radio = (scope: Scope, name: Name) => scope.getByRole('radio', { name, exact: true });

export const field = (scope: Scope, label: Name) =>
  scope.getByLabel(label, { exact: true }).filter({ visible: true });

/** The rows of the list on the page, or in the given part of it. The web build's are a table's. */
export function rows(scope: Scope): Locator {
  const part = 'page' in scope ? scope : scope.getByRole('main');
  return part.getByRole('listitem').or(part.locator('app-list-table tbody').getByRole('row'));
}

export const row = (scope: Scope, containing: Name) => rows(scope).filter({ hasText: containing });

/** What the list says of itself: which rows it shows, or that it found none. */
export const listStatus = (page: Page) =>
  page.getByRole('main').locator('[role=status]:not(app-list-unseen *)').filter({ hasText: /./ });

/** Presses a button and waits until the page has drawn what it did. */
export async function press(scope: Scope, name: Name): Promise<void> {
  await button(scope, name).click();
  // The next step's button may have the same name. Looking too early would find the old one, and
  // wait for it in vain once it is hidden.
  await pageOf(scope).waitForFunction(() => new Promise(requestAnimationFrame));
}

export async function fill(scope: Scope, label: Name, value: string): Promise<void> {
  // Some date fields are read-only until their first focus.
  await field(scope, label).focus();
  await field(scope, label).fill(value);
}

/** Ticks a check box or a radio button. */
export async function tick(scope: Scope, name: Name): Promise<void> {
  const checkBox = scope.getByRole('checkbox', { name, exact: true });
  await checkBox.or(radio(scope, name)).waitFor();
  // A radio button is always clicked. `check` would read its state a frame too early: it may be
  // a button toggle that isn't drawn anew yet, or still belong to the form that was shown before.
  if (await checkBox.isVisible()) await checkBox.check();
  else await radio(scope, name).click();
}

/** Chooses an option of a select that takes one, and waits until the options have gone. */
export async function choose(scope: Scope, label: Name, option: Name): Promise<void> {
  await scope.getByRole('combobox', { name: label }).click();
  const options = pageOf(scope).getByRole('listbox');
  await options.getByRole('option', { name: option, exact: true }).click();
  await expect(options).toHaveCount(0);
}

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

export const acceptAgreement = (scope: Scope) => tick(scope, 'Sözleşmeyi okudum, onaylıyorum');

export type Place = [il: Name, mudurluk: Name, mahalle: Name, ada: Name, parsel: Name, unit?: Name];

/** Chooses a parcel, or a unit of it, from the province down. */
export async function choosePlace(scope: Scope, place: Place): Promise<void> {
  const [il, mudurluk, mahalle, ada, parsel, unit] = place;
  await choose(scope, /^İl/, il);
  await choose(scope, /^Tapu müdürlüğü/, mudurluk);
  await choose(scope, /^Mahalle/, mahalle);
  await choose(scope, /^Ada/, ada);
  await choose(scope, /^Parsel/, parsel);
  if (unit) await choose(scope, /^Bağımsız bölüm/, unit);
}

export async function findByIdentityNumber(page: Page, tcKimlikNo: string): Promise<void> {
  await fill(page, 'T.C. kimlik numarası', tcKimlikNo);
  await press(page, 'Sorgula');
}

/** The check box of the row that shows this number. */
export const shareBox = (page: Page, id: number | string) =>
  row(page, String(id)).getByRole('checkbox');

/** A day counted from the browser's today, as "31.12.2030". */
export const dayAhead = (page: Page, days: number): Promise<string> =>
  page.evaluate((ahead) => {
    const date = new Date();
    date.setDate(date.getDate() + ahead);
    return date.toLocaleDateString('tr-TR');
  }, days);

/** A file for an upload field. */
export const pdf = (name: string, buffer: Buffer = Buffer.alloc(2000, name)) => ({
  name,
  mimeType: 'application/pdf',
  buffer,
});

export async function search(scope: Scope, words: string): Promise<void> {
  const box = scope.getByRole('textbox', { name: 'Ara', exact: true });
  await box.fill(words);
  // Enter presses nothing while the page is covered.
  await loaded(pageOf(scope));
  await box.press('Enter');
}

/** Picks an entry of the menu behind a button, such as a row's "İşlemler". */
export async function pickFromMenu(scope: Scope, opener: Name, entry: Name): Promise<void> {
  await press(scope, opener);
  await pageOf(scope).getByRole('menuitem', { name: entry, exact: true }).click();
}

/** Goes to a page by the side menu: name its groups, then its entry. */
export async function goByMenu(page: Page, ...path: string[]): Promise<void> {
  await unfold(button(page, 'Menü'));
  let part = page.getByRole('navigation').filter({ has: page.locator('app-menu-item') });
  for (const group of path.slice(0, -1)) {
    const name = page
      .getByRole('button', { name: group, exact: true })
      .and(page.locator('[aria-expanded]'));
    await unfold(part.locator(name));
    part = part.getByRole('listitem').filter({ has: name }).getByRole('list').first();
  }
  await press(part, path.at(-1) ?? '');
}

async function unfold(opener: Locator): Promise<void> {
  if ((await opener.getAttribute('aria-expanded')) === 'false') await opener.click();
}

/** Waits until the loading indicator has gone. */
export const loaded = (page: Page) => expect(page.locator('app-indicator')).toHaveCount(0);

/** Playwright keeps every tab visible, so it never tells a page that the user is back. */
export const comeBack = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

/** Presses a button, and waits for the tab or window that it opens. */
export async function newTab(opener: Locator): Promise<Page> {
  const [tab] = await Promise.all([opener.page().context().waitForEvent('page'), opener.click()]);
  return tab;
}

/** Presses a button, and waits for the file that it gives. */
export async function download(scope: Scope, name: Name): Promise<Download> {
  const [file] = await Promise.all([pageOf(scope).waitForEvent('download'), press(scope, name)]);
  return file;
}

/** The bodies that go to an operation from now on. The list fills as they are sent. */
export function sent(page: Page, operation: string): unknown[] {
  const bodies: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith(`/${operation}`)) bodies.push(request.postDataJSON());
  });
  return bodies;
}

/** The next request of an operation loses its connection. */
export const failOnce = (page: Page, operation: string) =>
  page.route(`**/${operation}`, (route) => route.abort(), { times: 1 });

/** The next request of an operation gets this answer instead of the server's. */
export const answerOnce = (page: Page, operation: string, json: object) =>
  page.route(`**/${operation}`, (route) => route.fulfill({ json }), { times: 1 });

/** The server does what the next request of an operation asks, but its answer gets lost. */
export const loseAnswer = (page: Page, operation: string) =>
  page.route(
    `**/${operation}`,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

/** Requests of an operation wait until the returned function is called. */
export async function hold(page: Page, operation: string): Promise<() => void> {
  const line = Promise.withResolvers<undefined>();
  await page.route(`**/${operation}`, async (route) => {
    await line.promise;
    await route.continue();
  });
  return () => line.resolve(undefined);
}

export async function signOut(page: Page): Promise<void> {
  await page.getByRole('banner').getByRole('button').last().click();
  await page.getByRole('menuitem', { name: 'Çıkış yap' }).click();
}
