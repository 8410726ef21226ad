// Finds everything that the server answers. A file anywhere under areas/ takes part by exporting
// `operations` or `pages`, so there is no list to add it to.
import { readdirSync } from 'node:fs';
import type { Operations, Pages } from './operation.ts';

interface AreaFile {
  file: string;
  operations?: Operations;
  pages?: Pages;
}

/** Joins the files' addresses, and throws when two of them would answer the same request. */
export function joinAddresses(files: AreaFile[]): { operations: Operations; pages: Pages } {
  const claims = files.flatMap(({ file, operations = {}, pages = {} }) => [
    ...Object.keys(operations).map((address) => ({ file, address, isPrefix: false })),
    ...Object.keys(pages).map((address) => ({ file, address, isPrefix: true })),
  ]);
  for (const claim of claims) {
    const rival = claims.find(
      (other) =>
        other !== claim &&
        (claim.isPrefix
          ? other.address.startsWith(claim.address)
          : other.address === claim.address),
    );
    if (rival) {
      throw new Error(`${rival.address} is answered twice: in ${claim.file} and in ${rival.file}`);
    }
  }
  return {
    operations: Object.fromEntries(files.flatMap((one) => Object.entries(one.operations ?? {}))),
    pages: Object.fromEntries(files.flatMap((one) => Object.entries(one.pages ?? {}))),
  };
}

const areas = new URL('areas/', import.meta.url);

const load = async (file: string): Promise<AreaFile> => ({
  ...((await import(new URL(file, areas).href)) as Omit<AreaFile, 'file'>),
  file,
});

export const { operations, pages } = joinAddresses(
  await Promise.all(
    readdirSync(areas, { recursive: true, encoding: 'utf8' })
      .filter((file) => /(?<!\.test)\.ts$/.test(file))
      .map(load),
  ),
);
