import { KullaniciMenusu } from '../../core/api/records-site';

/** An entry of the side menu. */
export interface MenuModel extends KullaniciMenusu {
  readonly ID: number;
  /** The entry above; null for those at the top. */
  readonly menuNodeKey: number | null;
  /** Missing where no way leads from the top. */
  Childrens?: MenuModel[];
}

const menuModel = (record: KullaniciMenusu): MenuModel => ({
  ...record,
  ID: Number(record.ID),
  menuNodeKey: record.menuNodeKey ? parseInt(String(record.menuNodeKey), 10) : null,
});

/** The entries at the top, in the server's order, each with all that is below it. */
export function menuTree(records: readonly KullaniciMenusu[]): MenuModel[] {
  const entries = records.map(menuModel);
  const below = (key: number | null): MenuModel[] => {
    const children = entries.filter((entry) => entry.menuNodeKey === key);
    for (const child of children) child.Childrens = below(child.ID);
    return children;
  };
  return below(null);
}

/** The way from the top down to an entry; empty when there is none. */
export function wayTo(id: number | undefined, entries: readonly MenuModel[]): MenuModel[] {
  for (const entry of entries) {
    if (entry.ID === id) return [entry];
    const way = wayTo(id, entry.Childrens ?? []);
    if (way.length) return [entry, ...way];
  }
  return [];
}

/** The entry of a page, or else of the page to which it belongs. An address has no "/" in front. */
export function entryOf(address: string, entries: readonly MenuModel[]): MenuModel | undefined {
  const pages = entries.flatMap(leaves);
  return (
    pages.filter(({ Url }) => Url === address).at(-1) ??
    pages.find(({ Url }) => Url?.includes('/') && address.startsWith(`${Url}/`))
  );
}

const leaves = (entry: MenuModel): MenuModel[] =>
  entry.Childrens?.length ? entry.Childrens.flatMap(leaves) : [entry];
