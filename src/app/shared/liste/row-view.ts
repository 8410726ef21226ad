import { computed, signal } from '@angular/core';
import { injectText, Translate } from '../../core/translation/text';
import { breakable, cellText, field, ListRow, statusOf, text_to_Class, textOf } from './cells';
import { ListeKolonu } from './descriptors';
import { ListeTarihPipe } from './liste-tarih.pipe';
import type { ListeComponent } from './liste.component';

const dates = new ListeTarihPipe();

/**
 * The words that tell a row from its neighbours, from the columns that are marked with `names`, or
 * else from the first that holds something: "Yalı, Ada 121, Parsel 14, Taşınmaz No 20407308". A
 * question about the row shows them as its `about`.
 */
export function rowName(row: object, columns: readonly ListeKolonu[], text: Translate): string {
  // Every row of a long page asks for its name, so the other columns are looked at only without these.
  const marked = rowWords(
    row,
    columns.filter(({ names }) => names),
    text,
  );
  return (marked.length ? marked : rowWords(row, columns, text).slice(0, 1))
    .sort((one, other) => effort(one.words) - effort(other.words))
    .reduce((name, { names, words }) => `${name}${names === 'surname' ? ' ' : ', '}${words}`, '')
    .replace(/^,? /, '');
}

function rowWords(row: object, columns: readonly ListeKolonu[], text: Translate) {
  return columns
    .map((column) => {
      const value = field(row, column.key);
      const words = column.isDate
        ? dates.transform(value)
        : cellText({ ...column, maxLength: undefined }, row, text).trim();
      // A number alone doesn't say what it counts, nor does one on a line of its own.
      const named =
        /\d/.test(words) && column.value ? `${text(column.value)}\u00a0${words}` : words;
      return { names: column.names, words: named };
    })
    .filter(
      ({ names, words }, index, all) =>
        words &&
        // Kind and subject of a document are often the same.
        index === all.findIndex((one) => one.names === names && one.words === words),
    );
}

/** People know a record by words first, and who only hears it needn't wait for the end of a number. */
const effort = (words: string): number => (/\d{6}/.test(words) ? 2 : /\d/.test(words) ? 1 : 0);

/**
 * What a question about several rows shows as its `about`: how many there are, or the name of the only
 * one. `count` is a key whose text takes `count`.
 */
export const rowNames = (
  rows: readonly object[],
  columns: readonly ListeKolonu[],
  text: Translate,
  count: string,
): string =>
  rows.length === 1 && rows[0]
    ? rowName(rows[0], columns, text)
    : text(count, { count: rows.length });

/** What the table, the phone list and the cards show of a row: its texts, classes and boxes. */
export class RowView<Row extends object> {
  private readonly text = injectText();

  /** The columns with all that doesn't change from row to row. */
  readonly cellColumns = computed(() =>
    (this.list.columns() ?? []).map((column) => ({
      title: this.text(column.value || '-'),
      className: `${text_to_Class(column.value ?? '')} column`,
      buttons: (this.list.rowButtons() ?? []).filter((button) => button.column === column.key),
      status: (row: Row) => statusOf(column, row),
      text: (row: Row) =>
        column.isDate ? dates.transform(field(row, column.key)) : this.getCroppedText(column, row),
      /** The whole value, where its text may have been cut. */
      hint: (row: Row) =>
        column.isDate ? dates.transform(field(row, column.key)) : this.wholeText(column, row),
    })),
  );

  /** Active or not, as the user left the boxes; the next rows tell what became of it. */
  private readonly switched = new Map<Row, boolean>();
  private readonly ticks = signal(0);

  constructor(private readonly list: ListeComponent<Row>) {}

  getCardColumns(): readonly ListeKolonu[] {
    return (this.list.columns() ?? []).filter(
      (column) => column.showOnCardView && (column.dynamicButton || !this.holdsButtons(column)),
    );
  }

  /** Such a column has no value, so a card would say that there is none. */
  holdsButtons({ isButton, key }: ListeKolonu): boolean {
    return !!isButton || !!this.list.rowButtons()?.some(({ column }) => column === key);
  }

  getCroppedText(column: ListeKolonu, row: Row): string {
    return breakable(cellText(column, row, this.text));
  }

  kartDegerKontroluYapVeAta(key: string, row: Row): string {
    const value = field(row, key);
    if (value) return textOf(value);
    return key === 'ada' ? '0' : this.text('app_liste_ts_6');
  }

  getRowClass(row: Row): string {
    if (!this.list.showActives()) return 'table-pelmox-row';
    return field(row, this.list.activeColumn()) === 0 ? 'active' : 'deactive';
  }

  /** Ticked for whatever counts as 0, while the row's class wants the number itself. */
  isActive(row: Row): boolean {
    const value = field(row, this.list.activeColumn());
    const active = value !== null && value !== undefined && Number(value) === 0;
    return this.switched.get(row) ?? active;
  }

  /** Drawn faded, and only to be looked at. */
  isDeleted(row: Row): boolean {
    return this.list.showDeletedOpaque() && Number((row as ListRow).Silindi) === 1;
  }

  /** Tells a row's boxes and buttons apart for those who only hear them. */
  nameOf(row: Row): string {
    return rowName(row, this.list.columns() ?? [], this.text);
  }

  isSelected(row: Row): boolean {
    this.ticks();
    return !!(row as ListRow).seciliMi;
  }

  /** Call it after changing `seciliMi`. Only the rows whose tick differs are drawn again. */
  showTicks(): void {
    this.ticks.update((count) => count + 1);
  }

  getRowMarks(row: Row): string {
    const { SelectRowBorderPaint, BoldRow } = row as ListRow;
    return [
      SelectRowBorderPaint ? 'enableBorderPaint' : '',
      BoldRow ? 'enableBoldRow' : '',
      this.isDeleted(row) ? 'opaque' : '',
    ].join(' ');
  }

  onActiveChange(row: Row, active: boolean): void {
    (row as ListRow).seciliMi = active;
    this.switched.set(row, active);
    this.list.refresh();
    this.list.activeChange.emit(row);
  }

  forgetSwitched(): void {
    this.switched.clear();
  }

  /** A state arrives as a key, which must not show in the cell's tooltip. */
  private wholeText({ key }: ListeKolonu, row: Row): string {
    const value = textOf(field(row, key));
    return value && this.text(value);
  }
}
