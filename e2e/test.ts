import { expect, test as base, type BrowserContext, type Page } from '@playwright/test';
import { stayInOneDay } from '../server/one-day.ts';
import { start, type RunningServer } from '../server/server.ts';
import type { Person } from './people.ts';

export interface Options {
  /** The build to test; `dist/tryout/browser` has the shared parts without their screens. */
  folder: string;
}

interface Fixtures extends Options {
  /** This test's own server, with a world of its own. */
  server: RunningServer;
  /** Opens the portal of somebody who is signed in already, one of `people.ts`. */
  signIn: (who: Person) => Promise<void>;
  /** Signs in and opens a page of that portal: `openAs(elif, 'tasinmazlar-liste')`. */
  openAs: (who: Person, route: string) => Promise<void>;
  /** A page in another browser, where nobody is signed in. */
  stranger: Page;
  /** Waits for an SMS that fits the pattern, and returns the text of the newest one. */
  sms: (pattern: RegExp) => Promise<string>;
  /** Routes requests for the map proxy's port to this test's server. */
  useMapProxy: () => Promise<void>;
}

export const test = base.extend<Fixtures>({
  folder: ['dist/morvela/browser', { option: true }],
  server: async ({ folder }, use) => {
    await stayInOneDay(120_000);
    const server = await start({ folder });
    await use(server);
    server.close();
    if (server.wrong.length) throw new Error(`Wrong requests:\n${server.wrong.join('\n')}`);
  },
  baseURL: ({ server }, use) => use(server.url),
  context: ({ context }, use) => watched(context, () => use(context)),
  stranger: async ({ browser }, use) => {
    const context = await browser.newContext();
    await watched(context, async () => use(await context.newPage()));
    await context.close();
  },
  sms: ({ server }, use) =>
    use(async (pattern) => {
      const newest = () => server.state.sent.findLast(({ text }) => pattern.test(text))?.text;
      await expect.poll(newest, `an SMS with ${pattern}`).toBeDefined();
      return newest() ?? '';
    }),
  signIn: ({ page, server }, use) => use((who) => open(page, server, who)),
  openAs: ({ page, server }, use) => use((who, route) => open(page, server, who, route)),
  useMapProxy: ({ page, server }, use) =>
    use(async () => {
      await page.route('http://localhost:8080/**', async (route) => {
        const url = route.request().url().replace('http://localhost:8080', server.url);
        await route.fulfill({ response: await route.fetch({ url }) });
      });
    }),
});

async function open(
  page: Page,
  { state }: RunningServer,
  { tcKimlikNo, portal }: Person,
  route?: string,
): Promise<void> {
  const user = state.world.userOf(tcKimlikNo, portal);
  if (!user) throw new Error(`No ${portal} ${tcKimlikNo}`);
  const session = JSON.stringify(state.sessions.start(user, true));
  // Any file of the same origin will do, and this one doesn't start the application.
  await page.goto('/assets/img/icon/veno-logo2.png');
  await page.evaluate((text) => {
    // Whoever was signed in earlier in the test must leave nothing behind.
    sessionStorage.clear();
    sessionStorage.setItem('SESSIONID', text);
  }, session);
  await page.goto(`/#/${portal.toLowerCase()}${route ? `/${route}` : ''}`);
}

/** Fails on an exception in any tab, also on one that the framework only writes to the console. */
async function watched(context: BrowserContext, run: () => Promise<void>): Promise<void> {
  const errors: string[] = [];
  context.on('weberror', (thrown) => errors.push(thrown.error().stack ?? thrown.error().message));
  context.on('console', (message) => {
    // The browser itself notes every failed request here.
    if (message.type() === 'error' && !message.text().startsWith('Failed to load resource')) {
      errors.push(message.text());
    }
  });
  await run();
  if (errors.length) throw new Error(`Errors on the page:\n${errors.join('\n')}`);
}

export { expect };
