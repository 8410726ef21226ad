/*
 * Serves the built application, opens one of its addresses in a browser and saves the full page as
 * a picture. A session is started on the server and handed to the page by an init script, which
 * has to be registered before goto.
 */
import { chromium as browser } from '@playwright/test';
import { start } from '../server/server.ts';
import { chromium } from './chromium.ts';

/** Takes a screenshot of the built application: who (or -), portal, address, file, width, height. */
const [who = '-', portal = 'Vatandas', address = '', file = 'look.png', width = 390, height = 844] =
  process.argv.slice(2);

const server = await start({ folder: 'dist/morvela/browser', log: (line) => console.log(line) });
const executablePath = chromium();
const opened = await browser.launch(executablePath ? { executablePath } : {});
/**
 * Arguments arrive as strings and the defaults are numbers, so Number takes both. The default
 * width of 390 gives a picture 780 pixels wide.
 */
const page = await opened.newPage({
  viewport: { width: Number(width), height: Number(height) },
  deviceScaleFactor: 2,
  locale: 'tr-TR',
  reducedMotion: 'reduce',
});
page.on('console', (message) => console.log(message.text()));
const user = server.state.world.userOf(who, portal);
if (user) {
  const pair = JSON.stringify(server.state.sessions.start(user, true));
  await page.addInitScript((text) => sessionStorage.setItem('SESSIONID', text), pair);
}
await page.goto(`${server.url}/${address}`);
await page.waitForLoadState('networkidle');
await page.waitForTimeout(500);
await page.screenshot({ path: file, fullPage: true });
await opened.close();
server.close();
