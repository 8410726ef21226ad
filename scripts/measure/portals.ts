import type { Browser } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { belgin, derya, irem, nurten, pinar, seda, type Person } from '../../e2e/people.ts';
import type { Figure } from './figures.ts';
import { weigh, withImports } from './sizes.ts';
import { visit, type Visit } from './visit.ts';

/** Walks three times through all pages of each portal, for the heaviest page and for leaks. */
export async function portalFigures(browser: Browser) {
  const portals = await Promise.all(
    [nurten, derya, belgin, pinar, irem, seda].map((who) => measurePortal(browser, who)),
  );
  return {
    scripts: portals.map(({ script }) => script),
    growth: portals.flatMap(({ growth }) => growth),
  };
}

function measurePortal(browser: Browser, who: Person) {
  const portal = who.portal.toLowerCase();
  const pages = pagesOf(portal);

  return visit(browser, who, portal, async (phone) => {
    const firstPage = new Set(phone.scripts);
    const fetched = await goRound(phone, portal, pages);
    const first = await memory(phone);
    await goRound(phone, portal, pages);
    await goRound(phone, portal, pages);
    const third = await memory(phone);

    const heaviest = [...fetched]
      .map(([page, files]) => ({ page, size: weigh(withImports(files).difference(firstPage)) }))
      .reduce((one, other) => (other.size > one.size ? other : one));
    const script: Figure = {
      what: `script that a page adds, at most: ${heaviest.page}`,
      value: heaviest.size,
      unit: 'kB',
      limit: 120,
    };
    const growth = (['heap', 'listeners'] as const).map((kind): Figure => ({
      what: `growth of ${kind}, round 1 to 3: ${portal}, ${pages.length} pages`,
      value: (third[kind] / first[kind] - 1) * 100,
      unit: '%',
      limit: 10,
    }));
    return { script, growth };
  });
}

/** The addresses in a portal's route table, without its first page and those with a parameter. */
function pagesOf(portal: string): string[] {
  const table = `src/app/_modules/${portal}-portali/${portal}-portali-routing.module.ts`;
  const paths = readFileSync(table, 'utf8').match(/(?<=path: ')[^':]+(?=')/g);
  if (!paths) throw new Error(`${table} has no routes that this script can read.`);
  return paths.map((path) => `${portal}/${path}`);
}

/** Opens each page and ends on the first page. Returns the scripts that each of them fetched. */
async function goRound({ page, scripts, settle }: Visit, portal: string, pages: string[]) {
  const fetched = new Map<string, string[]>();
  for (const address of [...pages, portal]) {
    const known = scripts.length;
    await page.evaluate((hash) => (location.hash = hash), `#/${address}`);
    await settle();
    fetched.set(address, scripts.slice(known));
    if (!page.url().includes(`#/${portal}`)) throw new Error(`${address} led to ${page.url()}.`);
  }
  return fetched;
}

async function memory({ page, devTools }: Visit) {
  // Timers hold the last page for a moment, and the browser frees some nodes only a while after
  // a first collection. Without the pauses, the count of listeners swings by a tenth.
  for (let pass = 0; pass < 3; pass++) {
    await page.waitForTimeout(1000);
    await devTools.send('HeapProfiler.collectGarbage');
  }
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const { jsEventListeners } = await devTools.send('Memory.getDOMCounters');
  return { heap: usedSize, listeners: jsEventListeners };
}
