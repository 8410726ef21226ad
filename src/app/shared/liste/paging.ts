import { ErrorHandler, inject, signal, WritableSignal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { catchError, defaultIfEmpty, defer, EMPTY, Observable, of, switchMap } from 'rxjs';
import { failureText } from '../../core/failure-text';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { lastPage } from '../pager/pager-entries';

const firstPageSize = 8;

/**
 * Where a list stands. The list, whose user turns pages and searches, and the screen, which loads
 * the rows, share one: whoever changes it, changes it for both.
 */
export class Paging {
  readonly page = signal(1);
  readonly pageSize = signal(firstPageSize);
  /** As the user sent it; one blank after a search was cleared. */
  readonly searchText = signal('');
  /** Records on all pages together. */
  readonly totalCount = signal(0);
  /** No answer came, and there are no earlier rows to show instead; the list lets the user try again. */
  readonly failed = signal(false);
  /** Counts the calls of `load`. */
  readonly asked = signal(0);

  /** Asks for the page that is set here: after a save, or when a filter of the screen has changed. */
  load(): void {
    this.asked.update((times) => times + 1);
  }

  /** Asks for the first page, in the size in which lists begin. */
  restart(): void {
    this.page.set(1);
    this.pageSize.set(firstPageSize);
    this.load();
  }
}

export interface Page<Row> {
  rows: Row[];
  totalCount: number;
}

/**
 * The rows of a list whose pages the server holds; a field of the screen. Loads the first page at
 * once, and another whenever the user turns to it, searches, or `paging.load()` asks.
 *
 * `load` asks the server by what stands in `paging`, and makes a page of the answer. Where it ends
 * without one, the former rows stay, and the paging is theirs again. An empty list doesn't stay: it
 * would say that nothing was found. An exception in `load` is reported and counts as a failed load.
 */
export function injectPages<Row extends object>(
  paging: Paging,
  load: () => Observable<Page<Row>>,
): WritableSignal<Row[] | undefined> {
  const rows = signal<Row[] | undefined>(undefined);
  const indicator = inject(IndicatorService);
  const messages = inject(MessageService);
  const errors = inject(ErrorHandler);
  let putBack = remember(paging);

  toObservable(paging.asked)
    .pipe(
      switchMap(() =>
        defer(load).pipe(
          switchMap((page) => (turnToLastPage(paging, page) ? load() : of(page))),
          catchError((error: unknown) => {
            errors.handleError(error);
            messages.showError(failureText(error));
            return EMPTY;
          }),
          indicator.whileWaiting(),
          defaultIfEmpty(null),
        ),
      ),
      takeUntilDestroyed(),
    )
    .subscribe((page) => {
      paging.failed.set(!page && !rows()?.length);
      if (!page) {
        if (paging.failed()) rows.set(undefined);
        else putBack();
        return;
      }
      paging.totalCount.set(page.totalCount);
      rows.set(page.rows);
      putBack = remember(paging);
    });
  return rows;
}

/** A larger page size, or rows deleted since, can leave the list on a page that no longer exists. */
function turnToLastPage(paging: Paging, { rows, totalCount }: Page<object>): boolean {
  const last = lastPage(totalCount, paging.pageSize());
  if (rows.length > 0 || totalCount === 0 || paging.page() <= last) return false;
  paging.page.set(last);
  return true;
}

function remember({ page, pageSize, searchText }: Paging): () => void {
  const [shownPage, shownSize, shownText] = [page(), pageSize(), searchText()];
  return () => {
    page.set(shownPage);
    pageSize.set(shownSize);
    searchText.set(shownText);
  };
}
