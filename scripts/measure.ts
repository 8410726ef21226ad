import { chromium as launcher } from '@playwright/test';
import { execSync } from 'node:child_process';
import { globSync, statSync } from 'node:fs';
import { loadavg } from 'node:os';
import { chromium } from './chromium.ts';
import { misses, table } from './measure/figures.ts';
import { portalFigures } from './measure/portals.ts';
import { firstDownload } from './measure/sizes.ts';
import { timeFigures } from './measure/times.ts';
import { folder } from './measure/visit.ts';

/** Prints how light the application is, and fails when a figure misses its limit. */
const changedAt = (file: string) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;

const builtAt = changedAt(`${folder}/index.html`);
const sources = globSync(['src/**', 'public/**', 'angular.json', 'package-lock.json']);
if (sources.some((file) => changedAt(file) > builtAt)) {
  execSync('npm run build', { stdio: 'inherit' });
}

const browser = await launcher.launch({ executablePath: chromium() });
try {
  // The times come first, because the portals are walked side by side and leave the machine busy.
  const times = await timeFigures(browser);
  const load = loadavg()[0]?.toFixed(1) ?? '';
  const { scripts, growth } = await portalFigures(browser);
  const figures = [...(await firstDownload(browser)), ...scripts, ...times, ...growth];
  console.log(table(figures));
  console.log(`\nTimes are medians of three runs on a processor slowed four times (load ${load}).`);
  console.log('A busy machine inflates them. Sizes are compressed with Brotli.');
  if (figures.some(misses)) process.exitCode = 1;
} finally {
  await browser.close();
}
