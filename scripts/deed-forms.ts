// Turns the drawings of the title-deed forms into the pictures that deeds are printed on. It needs
// ImageMagick. Every registered deed carries two of them, so they get few colours, and no
// transparency, which would cost the PDF builder seconds.
import { chromium as browser } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from './chromium.ts';

const font = readFileSync('src/fonts/public-sans.woff2', 'base64');
const styles = `<style>
  @font-face { font-family: 'Public Sans'; font-weight: 100 900; src: url(data:font/woff2;base64,${font}) }
  body { margin: 0 }
  svg { display: block; text-rendering: geometricPrecision }
</style>`;

const scratch = mkdtempSync(join(tmpdir(), 'deed-forms-'));

/** A drawing's own colours, and shades of its ink for smooth edges. The ink is the first it names. */
function paletteOf(drawing: string): string {
  const colours = [...new Set(drawing.match(/#[\da-f]{6}\b/g))];
  const file = join(scratch, 'palette.png');
  const shades = ['-size', '1x6', `gradient:${colours[0]}-white`];
  execFileSync('convert', [
    ...shades,
    ...colours.map((one) => `xc:${one}`),
    '-append',
    '-depth',
    '8',
    file,
  ]);
  return file;
}

const executablePath = chromium();
const opened = await browser.launch(executablePath ? { executablePath } : {});
// Four pixels a point make 288 dots an inch.
const page = await opened.newPage({ viewport: { width: 600, height: 842 }, deviceScaleFactor: 4 });
for (const name of readdirSync('drawings').filter((one) => one.startsWith('tapu-senedi'))) {
  const drawing = readFileSync(`drawings/${name}`, 'utf8');
  await page.setContent(styles + drawing);
  await page.evaluate('document.fonts.ready');
  const picture = `public/assets/img/${name.replace('.svg', '.png')}`;
  const options = '-alpha off -strip -quality 90 -type Palette'.split(' ');
  execFileSync('convert', ['-', '+dither', '-remap', paletteOf(drawing), ...options, picture], {
    input: await page.locator('svg').screenshot(),
  });
}
await opened.close();
rmSync(scratch, { recursive: true });
