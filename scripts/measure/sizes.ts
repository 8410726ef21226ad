import type { Browser } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { brotliCompressSync } from 'node:zlib';
import type { Figure } from './figures.ts';
import { folder, visit } from './visit.ts';

const read = (file: string) => readFileSync(`${folder}/${file}`, 'utf8');
const sizes = new Map<string, number>();

/** The compressed size of built files, in kB. The build's own estimate uses Brotli too. */
export function weigh(files: Iterable<string>): number {
  let bytes = 0;
  for (const file of files) {
    const size = sizes.get(file) ?? brotliCompressSync(read(file)).length;
    sizes.set(file, size);
    bytes += size;
  }
  return bytes / 1000;
}

/** These files and all that they can't run without, whether or not the browser has it already. */
export function withImports(files: string[]): Set<string> {
  const all = new Set(files);
  for (const file of all) {
    for (const [, name = ''] of read(file).matchAll(/(?:from|import)\s*["']\.\/([\w-]+\.js)/g)) {
      all.add(name);
    }
  }
  return all;
}

export async function firstDownload(browser: Browser): Promise<Figure[]> {
  const initial = withImports(read('index.html').match(/[\w-]+\.(js|css)(?=")/g) ?? []);
  const home = await visit(browser, undefined, '', ({ scripts }) => Promise.resolve(scripts));
  return [
    { what: 'first download: scripts and styles', value: weigh(initial), unit: 'kB', limit: 150 },
    {
      what: '  with the public home page, which is fetched next',
      value: weigh(initial.union(new Set(home))),
      unit: 'kB',
    },
  ];
}
