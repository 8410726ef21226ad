/*
 * Checks contents/menus.json against two other sources that it has to agree with. The first test
 * reads the source text of each portal's routing module and looks for a path for each menu
 * address. The second goes through the Turkish notices that quote a page by its title. Both
 * collect the offenders in a list and compare it with an empty one, so a failure prints the
 * entries at fault.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { read } from '../../world/world.ts';

test('every entry of a menu leads to a page of its portal', () => {
  const { menuler } = read<{ menuler: Record<string, { Url: string }[]> }>('contents/menus.json');
  for (const [portal, entries] of Object.entries(menuler)) {
    const root = portal.toLowerCase();
    // The file name follows from the portal's key: 'Vatandas' gives
    // vatandas-portali/vatandas-portali-routing.module.ts. A portal without such a file fails
    // here, in readFileSync.
    const table = `../../../src/app/_modules/${root}-portali/${root}-portali-routing.module.ts`;
    const source = readFileSync(new URL(table, import.meta.url), 'utf8');
    // Entries without an address and the portal's own root are skipped. For the others the root is
    // cut off, so 'vatandas/x' is looked up as path: 'x'. The search is textual and depends on
    // single quotes and one space in the routing module.
    const missing = entries
      .map(({ Url }) => Url)
      .filter((url) => url && url !== root)
      .filter((url) => !source.includes(`path: '${url.replace(`${root}/`, '')}'`));
    assert.deepEqual(missing, [], portal);
  }
});

test('the notice after a lost answer names the group of a page that a menu has twice', () => {
  const { menuler } = read<{ menuler: Record<string, { Baslik: string }[]> }>(
    'contents/menus.json',
  );
  const notices = Object.values(read<Record<string, string>>('texts/tr/app_where_to_look_ts.json'));
  for (const entries of Object.values(menuler)) {
    const names = entries.map(({ Baslik }) => Baslik);
    // indexOf gives the first place of a title, so only its later occurrences pass the filter. A
    // notice that quotes such a title must also contain 'altındaki “', the words that put it under
    // a group.
    const unclear = names
      .filter((name, at) => names.indexOf(name) !== at)
      .flatMap((name) => notices.filter((text) => text.includes(`“${name}”`)))
      .filter((text) => !text.includes('altındaki “'));
    assert.deepEqual(unclear, []);
  }
});
