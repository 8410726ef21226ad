import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { read } from '../../world/world.ts';

test('every entry of a menu leads to a page of its portal', () => {
  const { menuler } = read<{ menuler: Record<string, { Url: string }[]> }>('contents/menus.json');
  for (const [portal, entries] of Object.entries(menuler)) {
    const root = portal.toLowerCase();
    const table = `../../../src/app/_modules/${root}-portali/${root}-portali-routing.module.ts`;
    const source = readFileSync(new URL(table, import.meta.url), 'utf8');
    const missing = entries
      .map(({ Url }) => Url)
      .filter((url) => url && url !== root)
      .filter((url) => !source.includes(`path: '${url.replace(`${root}/`, '')}'`));
    assert.deepEqual(missing, [], portal);
  }
});
