import { inject, signal, WritableSignal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, defer, map, Observable, of, switchMap } from 'rxjs';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { injectLikeLost } from '../../core/messages/like-lost';
import { MessageService } from '../../core/messages/message.service';
import { lastPage } from '../pager/pager-entries';

export const firstPageSize = 8;

/**
 * The page, page size and search of a list. app-liste and the screen that loads its rows share one
 * instance, so a change by either applies to both.
 */
export class Paging {
  readonly page = signal(1);
  readonly pageSize = signal(firstPageSize);
  /** The text that the user submitted. It is a single space after a search was cleared. */
  readonly searchText = signal('');
  /** The number of records on all pages together. */
  readonly totalCount = signal(0);
  /** The load failed and there are no earlier rows to show, so the list offers to try again. */
  readonly failed = signal(false);
  /** Counts the calls of `load`. */
  readonly asked = signal(0);
  /** The rows on screen belong to another filter, so they go if the next load fails. */
  filterChanged = false;
  /** The rows may show what a save has changed, so they go too, and none kept on the device will do. */
  outdated = false;

  /** Loads the current page. Call it after a save, or when a filter of the screen has changed. */
  load(): void {
    this.asked.update((times) => times + 1);
  }

  /** Loads what the server has by now. Call it after a save when the old rows mustn't stay. */
  renew(): void {
    this.outdated = true;
    this.load();
  }

  /** Loads the first page with the default page size. */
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
 * Returns the rows of a list that the server pages. Call it in a field initialiser. It loads the
 * first page at once, and loads again when the user turns a page or searches, or when the screen
 * calls `paging.load()`. The `load` function requests the page that `paging` describes. If it
 * completes without a value, the previous rows stay and `paging` is set back to match them. A
 * previous empty list doesn't stay, because it would say that nothing was found, and neither do rows
 * of another filter. An exception in `load` is reported and counts as a failed load.
 *
 * After a save that got no answer it loads once the user has read the notice: earlier, the line may
 * still be down. Wizards tell of such a save on their own page, so their lists stay.
 */
export function injectPages<Row extends object>(
  paging: Paging,
  load: () => Observable<Page<Row>>,
): WritableSignal<Row[] | undefined> {
  const rows = signal<Row[] | undefined>(undefined);
  const indicator = inject(IndicatorService);
  const messages = inject(MessageService);
  const likeLost = injectLikeLost();
  let putBack = remember(paging);

  messages.doubtRead.pipe(takeUntilDestroyed()).subscribe(() => paging.renew());
  toObservable(paging.asked)
    .pipe(
      switchMap(() =>
        defer(load).pipe(
          switchMap((page) => (turnBack(paging, page) ? load() : of(page))),
          // Copying fails here when the answer holds no list. The template would only stop drawing.
          map(({ rows, totalCount }) => ({ rows: [...rows], totalCount })),
          likeLost,
          indicator.whileWaiting(),
          defaultIfEmpty(null),
        ),
      ),
      takeUntilDestroyed(),
    )
    .subscribe((page) => {
      const mayStay = !paging.filterChanged && !paging.outdated && !!rows()?.length;
      paging.failed.set(!page && !mayStay);
      if (!page) {
        if (paging.failed()) rows.set(undefined);
        else putBack();
        return;
      }
      paging.filterChanged = paging.outdated = false;
      paging.totalCount.set(page.totalCount);
      rows.set(page.rows);
      putBack = remember(paging);
    });
  return rows;
}

/**
 * A larger page size, or rows withdrawn since, can leave the list on a page that is empty although
 * there are records. The page before it, or the last one that exists, has some.
 */
export function turnBack({ page, pageSize }: Paging, { rows, totalCount }: Page<object>): boolean {
  if (rows.length > 0 || totalCount === 0 || page() === 1) return false;
  page.set(Math.min(page() - 1, lastPage(totalCount, pageSize())));
  return true;
}

/** Returns a function that sets the page, the page size and the search back to what they are now. */
export function remember({ page, pageSize, searchText }: Paging): () => void {
  const [shownPage, shownSize, shownText] = [page(), pageSize(), searchText()];
  return () => {
    page.set(shownPage);
    pageSize.set(shownSize);
    searchText.set(shownText);
  };
}
