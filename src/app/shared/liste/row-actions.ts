import type { ListeComponent } from './liste.component';

export type ListView = 'table' | 'phone' | 'cards';

export interface RowAction {
  icon: string;
  /** Key of what it is called. */
  name: string;
  run: (row: object) => unknown;
}

/** What the list does with the real estate of a row, in the order in which a view offers it. */
export function rowActions(list: ListeComponent<object>, view: ListView): RowAction[] {
  const operations = list.rowOperations;
  const download = list.showDownloadIconToolTip();
  // A view offers only the actions for which it has a label.
  const all: (Omit<RowAction, 'name'> & {
    shown: boolean;
    names: Partial<Record<ListView, string>>;
  })[] = [
    {
      shown: list.showInfoIcon(),
      icon: view === 'cards' ? 'icon_info_white' : 'icon_info',
      names: { table: 'app_liste_html_13', phone: 'app_liste_html_7', cards: 'app_liste_html_7' },
      run: (row) => operations.onItemInfo(row),
    },
    {
      shown: list.showInfoIconAll(),
      icon: 'icon_info_black',
      names: { table: 'app_liste_html_17', phone: 'app_liste_html_17' },
      run: (row) => operations.onItemInfo(row, true),
    },
    {
      shown: list.showDownloadIcon(),
      icon: 'icon_fileImport',
      names: { table: download, phone: download, cards: download },
      run: (row) => operations.onItemDownload(row),
    },
    {
      shown: list.showLocationIcon(),
      icon: 'icon_marker',
      names: { table: 'app_liste_html_14', phone: 'app_liste_html_8', cards: 'app_liste_html_8' },
      run: (row) => operations.onItemLocation(row),
    },
    {
      shown: list.showMimariProjeIcon(),
      icon: 'icon_tasinmazlar',
      names: { table: 'app_liste_html_15', phone: 'app_liste_html_15' },
      run: (row) => list.projects.onItemMimariProje(row),
    },
    {
      shown: list.showPassiveTasinmazIcon(),
      icon: 'icon_info_black',
      names: { table: 'app_liste_html_16', phone: 'app_liste_html_16' },
      run: (row) => operations.onItemPassiveTasinmaz(row),
    },
  ];
  if (!operations.available) return [];
  return all.flatMap(({ shown, icon, names, run }) => {
    const name = names[view];
    return shown && name ? [{ icon, name, run }] : [];
  });
}

/** To edit and to delete a row, as far as the screen allows it. */
export function editActions(list: ListeComponent<object>): RowAction[] {
  const edit: RowAction = {
    icon: 'open_in_new',
    name: 'app_liste_html_5',
    run: (row) => list.onItemEdit(row),
  };
  const remove: RowAction = {
    icon: 'delete',
    name: list.deleteText(),
    run: (row) => list.onItemDelete(row),
  };
  return [...(list.showEditIcon() ? [edit] : []), ...(list.showDeleteIcon() ? [remove] : [])];
}
