/*
 * Plays the native side of Capacitor for a page in an ordinary browser. Init scripts install a
 * fake androidBridge and the library's real bridge script, so the application's plugin calls end
 * up in an array on window. The returned helpers read that array to count exit requests and answer
 * its listeners to simulate the back button.
 */
import type { Page } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const script = createRequire(import.meta.url).resolve(
  '@capacitor/android/capacitor/src/main/assets/native-bridge.js',
);

interface Call {
  callbackId: string;
  pluginId: string;
  methodName: string;
  options: { eventName?: string };
}
interface Bridged {
  androidBridge: { postMessage: (call: string) => void };
  Capacitor: { PluginHeaders: object[]; fromNative?: (answer: object) => void };
  calls: Call[];
}

/** Lets the page believe that it runs on an Android phone; call it before the page opens. */
export async function onPhone(page: Page) {
  await page.addInitScript(() => {
    const phone = window as unknown as Bridged;
    // Init scripts run again on each page load, so the record, and with it the count of exits,
    // starts anew after a reload.
    phone.calls = [];
    phone.androidBridge = { postMessage: (call) => phone.calls.push(JSON.parse(call) as Call) };
    const methods = [{ name: 'addListener' }, { name: 'exitApp', rtype: 'promise' }];
    phone.Capacitor = { PluginHeaders: [{ name: 'App', methods }] };
  });
  await page.addInitScript(readFileSync(script, 'utf8'));

  const calls = () => page.evaluate(() => (window as unknown as Bridged).calls);
  return {
    /** How often the application has asked to be closed. */
    exits: async () => (await calls()).filter((call) => call.methodName === 'exitApp').length,

    async pressBack() {
      // A press before the application has registered its listener would reach nobody.
      await page.waitForFunction(() =>
        (window as unknown as Bridged).calls.some((c) => c.options.eventName === 'backButton'),
      );
      await page.evaluate(() => {
        const phone = window as unknown as Bridged;
        for (const call of phone.calls.filter((c) => c.options.eventName === 'backButton')) {
          const data = { canGoBack: history.length > 1 };
          // The copied callbackId leads the bridge to the right listener, and save keeps that
          // listener for the next press.
          phone.Capacitor.fromNative?.({ ...call, save: true, success: true, data });
        }
      });
    },
  };
}
