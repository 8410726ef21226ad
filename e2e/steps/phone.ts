/*
 * Makes a browser page pass for an Android shell, so that Capacitor's own bridge script talks to a
 * fake native side. Init scripts set up that side and load the bridge; messages the bridge posts
 * are parsed and collected in `calls` on the window. The returned helpers read that record, or
 * answer the listeners found in it through `fromNative`.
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
  options?: { eventName?: string; url?: string };
}
interface Bridged {
  androidBridge: { postMessage: (call: string) => void };
  Capacitor: { PluginHeaders: object[]; fromNative?: (answer: object) => void };
  calls: Call[];
}

/** Simulates an Android phone. Call it before the page opens. */
export async function onPhone(page: Page) {
  // Runs again on every page load, so `calls` and the count from `exits` start from nothing after
  // a reload.
  await page.addInitScript(() => {
    const phone = window as unknown as Bridged;
    phone.calls = [];
    phone.androidBridge = { postMessage: (call) => phone.calls.push(JSON.parse(call) as Call) };
    // Methods marked `promise` settle once; `addListener` goes without the mark because its
    // callback is answered again for each event.
    const method = (name: string) => ({ name, rtype: 'promise' });
    phone.Capacitor = {
      PluginHeaders: [
        { name: 'App', methods: [{ name: 'addListener' }, method('exitApp')] },
        { name: 'Browser', methods: [method('open'), method('close')] },
      ],
    };
  });
  await page.addInitScript(readFileSync(script, 'utf8'));

  const calls = () => page.evaluate(() => (window as unknown as Bridged).calls);
  const tell = async (event: string, data: object) => {
    // An event sent before the application has added its listener would reach nobody.
    await page.waitForFunction(
      (name) => (window as unknown as Bridged).calls.some((c) => c.options?.eventName === name),
      event,
    );
    await page.evaluate(
      ([name, data]) => {
        const phone = window as unknown as Bridged;
        for (const call of phone.calls.filter((c) => c.options?.eventName === name)) {
          // Spreading the recorded call returns its `callbackId`, which leads the bridge to the
          // right listener. `save` keeps that listener for later events.
          phone.Capacitor.fromNative?.({ ...call, save: true, success: true, data });
        }
      },
      [event, data] as const,
    );
  };
  return {
    /** How often the application has asked to be closed. */
    exits: async () => (await calls()).filter((call) => call.methodName === 'exitApp').length,

    /** The page that is open in the phone's browser. */
    browser: async () =>
      (await calls()).findLast((call) => call.pluginId === 'Browser')?.options?.url,

    async pressBack() {
      await tell('backButton', { canGoBack: await page.evaluate(() => history.length > 1) });
    },

    /** Simulates another application opening one of our links. */
    openLink: (url: string) => tell('appUrlOpen', { url }),
  };
}
