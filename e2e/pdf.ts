import { expect, type Download } from '@playwright/test';
import { readFileSync } from 'node:fs';

/** How many pages a saved PDF has. */
export const pagesOf = async (file: Download): Promise<number> => {
  const pdf = readFileSync(await file.path(), 'latin1');
  expect(pdf.slice(0, 5)).toBe('%PDF-');
  return Number(/\/Type \/Pages\s[^>]*\/Count (\d+)/.exec(pdf)?.[1]);
};
