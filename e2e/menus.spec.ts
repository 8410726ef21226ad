/*
 * Walks the menu that the data files describe and checks that the chosen entries open pages of
 * their own. The tests are generated while the file loads: one per portal for the entries without
 * a role, and one per role for those of Kurum. Both kinds end in openEntries, which filters the
 * portal's menu, clicks along the path from pathTo and collects the page titles. The role tests
 * rewrite the user's memberships on the server before they sign in.
 */
import type { Page } from '@playwright/test';
import type { Portal } from '../server/world/tables.ts';
import { read } from '../server/world/world.ts';
import { belgin, derya, elif, irem, nihal, okan, pinar, seda, sevgi } from './people.ts';
import { button, goByMenu, loaded, title } from './steps/common.ts';
import { expect, test } from './test.ts';

interface Entry {
  ID: number;
  menuNodeKey: string | null;
  Baslik: string;
  Url: string;
  YetkiID: number | null;
}

const { menuler } = read<{ menuler: Record<Portal, Entry[]> }>('contents/menus.json');
const { roller } = read<{ roller: { ID: number }[] }>('contents/roles.json');

/** The names on the path to an entry, starting with its top-level group. */
function pathTo(entry: Entry, menu: Entry[]): string[] {
  // Number(null) is 0, so the recursion ends at an entry without a parent as long as no entry has
  // ID 0.
  const group = menu.find(({ ID }) => ID === Number(entry.menuNodeKey));
  return [...(group ? pathTo(group, menu) : []), entry.Baslik];
}

/** Opens the entries that need this role, or those that need none. No two may show the same page. */
async function openEntries(page: Page, portal: Portal, role: number | null): Promise<void> {
  const menu = menuler[portal];
  const entries = menu.filter(({ Url, YetkiID }) => Url && YetkiID === role);
  const titles: string[] = [];
  // Without this, a role that matches no entry would pass with an empty loop.
  expect(entries).not.toEqual([]);
  for (const entry of entries) {
    await test.step(entry.Url, async () => {
      await goByMenu(page, ...pathTo(entry, menu));
      await expect(page).toHaveURL(`/#/${entry.Url}`);
      await expect(title(page)).toHaveText(/^[^_]+$/);
      // Waits until the previous page's title is gone, so that its text isn't collected twice.
      await expect(title(page)).not.toHaveText(titles.at(-1) ?? '');
      await loaded(page);
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(button(page, 'Yeniden dene')).toHaveCount(0);
      titles.push(await title(page).innerText());
    });
  }
  // The check in the loop compares neighbours only; this one also finds a title that returns
  // later.
  expect(titles).toEqual([...new Set(titles)]);
}

for (const who of [elif, derya, belgin, pinar, irem, seda]) {
  test(`every menu entry of ${who.portal} opens its own page`, async ({ page, signIn }) => {
    await signIn(who);
    await openEntries(page, who.portal, null);
  });
}

/** A municipality can't give these roles. */
const holders = new Map([
  [4, sevgi],
  [5, okan],
  [8, nihal],
]);

for (const { ID: role } of roller) {
  test(`the role ${role} alone opens its pages of Kurum`, async ({ page, signIn, server }) => {
    const { world } = server.state;
    const who = holders.get(role) ?? belgin;
    const user = world.userOf(who.tcKimlikNo, who.portal);
    for (const membership of world.table('memberships')) {
      if (membership.kullaniciId === user?.id) membership.roller = [role];
    }
    await signIn(who);
    await openEntries(page, who.portal, role);
  });
}
