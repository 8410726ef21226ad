import { test as base, type Page } from '@playwright/test';
import { start, type RunningServer } from '../server/server.ts';
import type { Portal } from '../server/world/tables.ts';

interface Fixtures {
  /** The build that is shown; `dist/tryout/browser` has the shared parts without their screens. */
  folder: string;
  /** This test's own server, with a world of its own. */
  server: RunningServer;
  /** Opens the application as somebody who is signed in already. */
  signIn: (tcKimlikNo: string, portal?: Portal) => Promise<void>;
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
    use(async (tcKimlikNo, portal = 'Vatandas') => {
      const user = server.state.world.userOf(tcKimlikNo, portal);
      if (!user) throw new Error(`No ${portal} ${tcKimlikNo}`);
      const session = JSON.stringify(server.state.sessions.start(user, true));
      // any file of the same origin will do, and this one doesn't start the application
      await page.goto('/assets/img/icon/veno-logo2.png');
      await page.evaluate((text) => sessionStorage.setItem('SESSIONID', text), session);
      await page.goto(`/#/${portal.toLowerCase()}`);
    }),
  useMapProxy: ({ page, server }, use) =>
    use(async () => {
      await page.route('http://localhost:8080/**', async (route) => {
        const url = route.request().url().replace('http://localhost:8080', server.url);
        await route.fulfill({ response: await route.fetch({ url }) });
      });
    }),
});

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
