import { inject, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { defaultIfEmpty, map, Observable, switchMap } from 'rxjs';
import { IcerikYonetimService } from '../../core/api/icerik-yonetim.service';
import { IcerikKaydi } from '../../core/api/records-site';
import { IndicatorService } from '../../core/indicator/indicator.service';

interface Answer<T> {
  success: boolean;
  result?: T;
}
/** The value is undefined while it loads, and null when the load failed. */
type Loaded<T> = Signal<T | null | undefined>;

const resultOrNull = <T>(answer: Observable<Answer<T>>): Observable<T | null> =>
  answer.pipe(
    map(({ success, result }) => (success ? (result ?? null) : null)),
    defaultIfEmpty(null),
  );

/** Loads a block of a page without the loading indicator. The block appears when its content arrives. */
export const loadBlock = <T>(answer: Observable<Answer<T>>): Loaded<T> =>
  toSignal(resultOrNull(answer));

/** Loads a page's main content, with the loading indicator. */
export const loadPage = <T>(answer: Observable<Answer<T>>): Loaded<T> =>
  toSignal(resultOrNull(answer).pipe(inject(IndicatorService).whileWaiting()));

/** Loads the record that the route's slug names, and loads again when the slug changes. */
export function loadBySlug(): Loaded<IcerikKaydi> {
  const icerik = inject(IcerikYonetimService);
  const indicator = inject(IndicatorService);
  return toSignal(
    inject(ActivatedRoute).paramMap.pipe(
      switchMap((params) =>
        resultOrNull(icerik.getContentBySlug(params.get('slug') ?? '')).pipe(
          indicator.whileWaiting(),
        ),
      ),
    ),
  );
}
