/*
 * Gives a callback a loaded page of the built application, together with its developer tools
 * session and a record of its traffic, and closes page and server afterwards even if the callback
 * throws. The record is live: the list of scripts keeps growing while the callback moves about, so
 * callers remember its length to see what a step fetched.
 */
import { devices, type Browser, type CDPSession, type Page } from '@playwright/test';
import type { Person } from '../../e2e/people.ts';
import { start } from '../../server/server.ts';

export const folder = 'dist/morvela/browser';

export interface Visit {
  page: Page;
  devTools: CDPSession;
  /** The names of the script files that the page has requested so far. */
  scripts: string[];
  /** Waits until no request is under way and nothing is loading. */
  settle: () => Promise<void>;
}

/** Opens an address on a new phone with a server of its own. Animations stay on, as for a user. */
export async function visit<Result>(
  browser: Browser,
  who: Person | undefined,
  address: string,
  use: (visit: Visit) => Promise<Result>,
): Promise<Result> {
  const server = await start({ folder });
  const page = await browser.newPage({
    ...devices['Pixel 7'],
    baseURL: server.url,
    locale: 'tr-TR',
    timezoneId: 'Europe/Istanbul',
  });
  try {
    if (who) {
      const user = server.state.world.userOf(who.tcKimlikNo, who.portal);
      if (!user) throw new Error(`No ${who.portal} ${who.tcKimlikNo}`);
      const session = JSON.stringify(server.state.sessions.start(user, true));
      await page.addInitScript((text) => sessionStorage.setItem('SESSIONID', text), session);
    }
    // Must come before goto, or the scripts of the first page would be missing.
    const traffic = watchTraffic(page);
    await page.goto(`/#/${address}`);
    await page.locator('h1').first().waitFor({ state: 'attached' });
    await traffic.settle();
    // Without this await, the finally block would close the page while the callback still uses it.
    return await use({ page, devTools: await page.context().newCDPSession(page), ...traffic });
  } finally {
    await page.close();
    server.close();
  }
}

function watchTraffic(page: Page): Pick<Visit, 'scripts' | 'settle'> {
  const scripts: string[] = [];
  let [started, ended] = [0, 0];
  page.on('request', (request) => {
    started++;
    // Leaves a name relative to the built folder: "/main.js" becomes "main.js".
    if (request.url().endsWith('.js')) scripts.push(new URL(request.url()).pathname.slice(1));
  });
  // Failed requests count as ended too, or a single one would keep settle waiting until it throws.
  page.on('requestfinished', () => ended++).on('requestfailed', () => ended++);

  const settle = async () => {
    for (let tries = 0; tries < 500; tries++) {
      // Read before the pause and compared with the starts after it, so equality means that all
      // earlier requests had ended and no new one began meanwhile. With 7 ended before and 8
      // started after, it tries again.
      const before = ended;
      await page.waitForTimeout(40);
      const loading = await page.evaluate(async () => {
        await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
        return document.querySelector('app-indicator') !== null;
      });
      if (!loading && started === before) return;
    }
    throw new Error(`${page.url()} doesn't finish loading.`);
  };
  return { scripts, settle };
}
