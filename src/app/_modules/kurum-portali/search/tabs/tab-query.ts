import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, Observable, Subject, switchMap } from 'rxjs';
import { TasinmazAraBilesenService } from '../../../../core/api/tasinmaz-ara-bilesen.service';
import { GlobalService } from '../../../../core/global.service';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { SearchResult } from '../results';

/** Runs a tab's queries and publishes their results. A query without one leaves the list as it is. */
export function injectTabQuery(): (query: Observable<SearchResult | null>) => void {
  const bus = inject(TasinmazAraBilesenService);
  const indicator = inject(IndicatorService);
  const queries = new Subject<Observable<SearchResult | null>>();
  queries
    .pipe(
      switchMap((query) => query.pipe(indicator.whileWaiting(), defaultIfEmpty(null))),
      takeUntilDestroyed(),
    )
    .subscribe((result) => (result ? bus.getDataList(result) : bus.pageMissed()));
  return (query) => queries.next(query);
}

/**
 * Raises the unsaved-changes flag. `injectUnsaved` would also lower it when the tab is destroyed,
 * though the wizard around the search goes on.
 */
export function injectOnChange(): () => void {
  const global = inject(GlobalService);
  return () => {
    global.changed = true;
  };
}
