import { defineConfig, devices } from '@playwright/test';
import { availableParallelism } from 'node:os';
import type { Options } from './e2e/test.ts';
import { chromium } from './scripts/chromium.ts';

export default defineConfig<Options>({
  testDir: 'e2e',
  fullyParallel: true,
  workers: Math.min(4, availableParallelism()),
  reporter: 'list',
  // The limits are for a slow, busy machine. A test that passes never waits for them.
  timeout: 240_000,
  expect: { timeout: 30_000 },
  use: {
    actionTimeout: 60_000,
    contextOptions: { reducedMotion: 'reduce' },
    locale: 'tr-TR',
    timezoneId: 'Europe/Istanbul',
    launchOptions: { executablePath: chromium() },
  },
  projects: [
    { name: 'phone', use: { ...devices['Pixel 7'], viewport: { width: 390, height: 844 } } },
    {
      name: 'web',
      grep: /@web/,
      use: { folder: 'dist/web/browser', viewport: { width: 1280, height: 800 } },
    },
  ],
});
