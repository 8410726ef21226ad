import { KullaniciMenusu } from '../../core/api/records-site';

/** An entry of the side menu. */
export interface MenuModel extends KullaniciMenusu {
  readonly ID: number;
  /** The id of the parent entry, or null at the top level. */
  readonly menuNodeKey: number | null;
  /** Missing when the entry can't be reached from the top level. */
  Childrens?: MenuModel[];
}

const menuModel = (record: KullaniciMenusu): MenuModel => ({
  ...record,
  ID: Number(record.ID),
  menuNodeKey: record.menuNodeKey ? parseInt(String(record.menuNodeKey), 10) : null,
});

/** Returns the top-level entries in the server's order, each with its descendants. */
export function menuTree(records: readonly KullaniciMenusu[]): MenuModel[] {
  const entries = records.map(menuModel);
  const below = (key: number | null): MenuModel[] => {
    const children = entries.filter((entry) => entry.menuNodeKey === key);
    for (const child of children) child.Childrens = below(child.ID);
    return children;
  };
  return below(null);
}

/** Returns the path from the top level to an entry, or an empty array when it isn't found. */
export function wayTo(id: number | undefined, entries: readonly MenuModel[]): MenuModel[] {
  for (const entry of entries) {
    if (entry.ID === id) return [entry];
    const way = wayTo(id, entry.Childrens ?? []);
    if (way.length) return [entry, ...way];
  }
  return [];
}

/** Finds the entry of a page, or else of its parent page. Give the address without a leading "/". */
export function entryOf(address: string, entries: readonly MenuModel[]): MenuModel | undefined {
  const pages = entries.flatMap(leaves);
  return (
    pages.filter(({ Url }) => Url === address).at(-1) ??
    pages.find(({ Url }) => Url?.includes('/') && address.startsWith(`${Url}/`))
  );
}

const leaves = (entry: MenuModel): MenuModel[] =>
  entry.Childrens?.length ? entry.Childrens.flatMap(leaves) : [entry];
