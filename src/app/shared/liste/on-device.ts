import { Signal, signal } from '@angular/core';
import { defer, map, Observable, of, tap } from 'rxjs';
import { Page, Paging } from './paging';

/** Keeps the rows that match a search text. */
export type RowSearch<Row> = (rows: readonly Row[], text: string) => Row[];

export interface RowsOnDevice<Row> {
  /** For `injectPages`. Emits every row that matches the search; `app-liste` pages them itself. */
  load(): Observable<Page<Row>>;
  /** Makes the next `load` ask the server again: after a save, or when a filter has changed. */
  forget(): void;
  /** The rows of the last answer, whatever is searched. */
  readonly all: Signal<readonly Row[]>;
}

/**
 * A list that the server sends whole: it is requested once, then searched and paged on the device.
 * When `ask` completes without a value, the next `load` asks again, as after a save without an
 * answer. `find` is never called with a blank text.
 */
export function onDevice<Row>(
  paging: Paging,
  ask: () => Observable<Row[]>,
  find: RowSearch<NoInfer<Row>>,
): RowsOnDevice<Row> {
  const all = signal<readonly Row[]>([]);
  // forget() replaces this object, so an answer still on its way can't mark the list as fresh.
  let current = { answered: false };

  const rows = defer(() => {
    const asked = current;
    if (asked.answered && !paging.outdated) return of(all());
    return ask().pipe(
      tap((answer) => {
        asked.answered = true;
        all.set(answer);
      }),
    );
  });

  const pageOf = (loaded: readonly Row[]): Page<Row> => {
    const text = paging.searchText();
    const found = text.trim() ? find(loaded, text) : [...loaded];
    return { rows: found, totalCount: found.length };
  };

  return {
    all: all.asReadonly(),
    load: () => rows.pipe(map(pageOf)),
    forget: () => {
      current = { answered: false };
    },
  };
}
