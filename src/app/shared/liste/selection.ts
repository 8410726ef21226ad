import { computed, DestroyRef, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { endWith } from 'rxjs';
import { Id } from '../../core/api/records';
import { MessageService } from '../../core/messages/message.service';
import { injectTellChange } from '../forms/tell-change';
import { ListRow } from './cells';
import { keptAmong, selectedPart, withoutRows, withRows } from './kept-selection';
import type { ListeComponent } from './liste.component';
import { Judgement, secimKuralKontrol, secimKuralKontrolMesaj } from './selection-rules';
import { injectShareCheck, isAmong } from './share-check';

/** The change of a check box or radio button: it is cleared again when its row is refused. */
export interface BoxChange {
  source: { checked: boolean };
}

/** Which rows of a list are selected, on all its pages. Rows join through the rules that the screen sets. */
export class Selection<Row extends object> {
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly checkShares = injectShareCheck();
  private readonly tellChange = injectTellChange();

  private readonly rows = signal<Row[]>([]);
  private readonly changes = signal(1);
  /** The selection as the screen knows it. */
  private reported: readonly Row[] = [];
  /** The box for the whole page. */
  readonly isChecked = signal(false);
  readonly isIndeterminate = signal(false);

  /** The selected rows that a search, a filter or a page turn has taken off the screen. */
  readonly outOfSight = computed(() => withoutRows(this.rows(), this.list.shownRows()));

  constructor(private readonly list: ListeComponent<Row>) {
    effect(() => {
      const gone = this.outOfSight();
      // Nothing on the screen would tell what is chosen, and a new search seems to start anew.
      if (gone.length && this.list.showRadioButton()) untracked(() => this.release(gone));
    });
  }

  get persistentSelectedItemList(): Row[] {
    return this.rows();
  }
  set persistentSelectedItemList(rows: Row[]) {
    this.rows.set(rows);
    this.reported = rows;
    this.selectAllIconControl();
  }

  /**
   * Whether the radio button of a row is marked. Marked is another number after each change: a button
   * that lost its mark to a refused row gets it back only by a new value.
   */
  radioMark(row: Row): number | false {
    return keptAmong([row], this.rows()).length > 0 && this.changes();
  }

  /**
   * Ends the choice: the boxes, the selection and the screen's own copy. Call it after each save that
   * was made from the choice, or the next one would take the same rows along.
   */
  clear(): void {
    if (this.destroyRef.destroyed) return;
    this.drop(this.rows());
    this.selectAllIconControl();
    this.reported = [];
    this.list.getCheckedPersistentItemList.emit([]);
  }

  /** Unselects these rows, whether or not they are on the screen, and tells the screen. */
  release(rows: readonly Row[]): void {
    if (this.destroyRef.destroyed) return;
    this.drop(rows);
    this.selectAllIconControl();
    this.report();
  }

  onItemChange(row: Row, selected: boolean, box?: BoxChange): void {
    this.change([row], selected, () => {
      // By the time a late answer comes, this check box may belong to another row.
      if (box && this.list.shownRows().includes(row)) {
        box.source.checked = this.list.view.isSelected(row);
      }
      this.selectAllIconControl();
    });
  }

  /** All rows given: those of the page, or all there are when the list pages them itself. */
  selectAll(selected: boolean, box?: BoxChange): void {
    const rows = this.list.dataSource ?? [];
    const showBoxes = () => {
      this.selectAllIconControl(box);
    };
    if (rows.length > 0) this.change(rows, selected, showBoxes);
    else showBoxes();
  }

  /** Works out the box for the whole page; the one that was pressed is cleared when nothing is selected. */
  selectAllIconControl(box?: BoxChange): void {
    const part = selectedPart(this.list.dataSource ?? [], this.rows());
    this.isIndeterminate.set(part === 'some');
    if (part !== 'some') this.isChecked.set(part === 'all');
    if (box && part === 'none') box.source.checked = false;
  }

  private change(rows: readonly Row[], selected: boolean, showBoxes: () => void): void {
    const report = () => {
      this.changes.update((count) => count + 1);
      this.report();
      showBoxes();
    };
    const judgement = selected ? this.judge(rows) : undefined;
    if (!judgement) {
      this.drop(rows);
      report();
      if (selected) this.messages.showError('Seçim kontrolü yaparken hata alınmıştır.');
      return;
    }
    const { accepted, dropped, shares, refusals } = judgement;
    this.drop(dropped);
    this.keep(accepted);
    let unchecked = false;
    this.checkShares(shares as Id[], this.rules(), refusals)
      .pipe(endWith(null), takeUntilDestroyed(this.destroyRef))
      .subscribe((verdict) => {
        if (verdict) {
          const { refused } = verdict;
          unchecked ||= !!verdict.unchecked;
          this.drop(accepted.filter((row) => isAmong(refused, (row as ListRow).zeminHisseId)));
          return;
        }
        report();
        // After a failed check nothing was selected, so the reasons of single rows don't matter.
        if (!unchecked) this.messages.showWarning(secimKuralKontrolMesaj(refusals));
      });
  }

  /** A refused row changes nothing, and must not cost what the screen clears with the selection. */
  private report(): void {
    const [before, rows] = [this.reported, this.rows()];
    if (rows.length === before.length && rows.every((row, at) => row === before[at])) return;
    this.reported = rows;
    this.tellChange();
    this.list.getCheckedPersistentItemList.emit(rows);
  }

  /** Nothing when the rows can't be judged. */
  private judge(rows: readonly Row[]): Judgement<Row> | undefined {
    try {
      return secimKuralKontrol(rows, this.rows(), this.rules());
    } catch (error) {
      console.warn('The rows could not be judged', error);
      return undefined;
    }
  }

  private rules() {
    return {
      checkFarkliMudurluk: this.list.checkFarkliMudurluk(),
      checkFarkliMalik: this.list.checkFarkliMalik(),
      checkSerhBeyanli: this.list.checkSerhBeyanli(),
      checkBasvurusuVarMi: this.list.checkBasvurusuVarMi(),
    };
  }

  private keep(rows: readonly Row[]): void {
    // With radio buttons, a new choice replaces the previous one.
    if (rows.length > 0 && this.list.showRadioButton()) this.drop(this.rows());
    for (const row of rows) (row as ListRow).seciliMi = true;
    this.rows.update((kept) => withRows(kept, rows));
    this.list.view.showTicks();
  }

  private drop(rows: readonly Row[]): void {
    const shown = keptAmong(this.list.dataSource ?? [], rows);
    for (const row of [...rows, ...shown]) (row as ListRow).seciliMi = false;
    this.rows.update((kept) => withoutRows(kept, rows));
    this.list.view.showTicks();
  }
}
