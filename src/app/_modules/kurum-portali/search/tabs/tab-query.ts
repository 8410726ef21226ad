import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, Observable, Subject, switchMap, takeUntil } from 'rxjs';
import { TasinmazAraBilesenService } from '../../../../core/api/tasinmaz-ara-bilesen.service';
import { GlobalService } from '../../../../core/global.service';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { injectLikeLost } from '../../../../core/messages/like-lost';
import { SearchResult } from '../results';

export interface TabQuery {
  /** Publishes the query's result. A query without one leaves the list as it is. */
  run: (query: Observable<SearchResult | null>) => void;
  /** The user has changed the fields: what was found for the earlier ones must not show. */
  edited: () => void;
}

export function injectTabQuery(): TabQuery {
  const bus = inject(TasinmazAraBilesenService);
  const indicator = inject(IndicatorService);
  const global = inject(GlobalService);
  const likeLost = injectLikeLost();
  const queries = new Subject<Observable<SearchResult | null>>();
  const edits = new Subject<void>();
  queries
    .pipe(
      switchMap((query) =>
        query.pipe(likeLost, indicator.whileWaiting(), takeUntil(edits), defaultIfEmpty(null)),
      ),
      takeUntilDestroyed(),
    )
    .subscribe((result) => (result ? bus.getDataList(result) : bus.pageMissed()));
  return {
    run: (query) => queries.next(query),
    edited: () => {
      // `injectUnsaved` would lower it with the tab, though the wizard around the search goes on.
      global.changed = true;
      edits.next();
    },
  };
}
