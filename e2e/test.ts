import { test as base, type Page } from '@playwright/test';
import { start, type RunningServer } from '../server/server.ts';
import type { Portal } from '../server/world/tables.ts';
import type { Person } from './people.ts';

interface Fixtures {
  /** The build that is shown; `dist/tryout/browser` has the shared parts without their screens. */
  folder: string;
  /** This test's own server, with a world of its own. */
  server: RunningServer;
  /** Opens the portal of somebody who is signed in already: one of `people.ts`, or a number with its portal. */
  signIn: (who: Person | string, portal?: Portal) => Promise<void>;
  /** The same, straight at a page of that portal: `openAs(elif, 'tasinmazlar-liste')`. */
  openAs: (who: Person, route: string) => Promise<void>;
  /** From now on, what goes to the map proxy's own port comes to this test's server. */
  useMapProxy: () => Promise<void>;
}

export const test = base.extend<Fixtures>({
  folder: ['dist/morvela/browser', { option: true }],
  server: async ({ folder }, use) => {
    const server = await start({ folder });
    await use(server);
    server.close();
    if (server.wrong.length) throw new Error(`Wrong requests:\n${server.wrong.join('\n')}`);
  },
  baseURL: ({ server }, use) => use(server.url),
  page: async ({ page }, use) => {
    const errors = watch(page);
    await use(page);
    if (errors.length) throw new Error(`Errors on the page:\n${errors.join('\n')}`);
  },
  signIn: ({ page, server }, use) =>
    use(async (who, portal = 'Vatandas') => {
      await open(page, server, typeof who === 'string' ? { tcKimlikNo: who, portal } : who);
    }),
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
  { tcKimlikNo, portal }: Omit<Person, 'name'>,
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

/** Nothing may fail unseen: neither an exception nor what the framework writes of one to the console. */
function watch(page: Page): string[] {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    // the browser itself notes every failed request here
    if (message.type() === 'error' && !message.text().startsWith('Failed to load resource')) {
      errors.push(message.text());
    }
  });
  return errors;
}

export { expect } from '@playwright/test';
