import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, forkJoin, map, Observable, Subscription } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { BasvuruBolumu } from '../../../core/api/records-applications';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { Descriptors, readList } from '../rules/descriptors';

/** One thing that the wizard loads. A new request drops the answer to the one before. */
export class Load {
  private readonly indicator = inject(IndicatorService);
  private readonly wizard = inject(DestroyRef);
  private request = Subscription.EMPTY;

  /** The last request brought nothing usable, so its step offers to try again. */
  readonly failed = signal(false);

  /** A request that emits undefined has failed, like one that completes without a value. */
  start<T>(request: Observable<T | undefined>, loaded: (value: T) => void): void {
    this.cancel();
    this.request = request
      .pipe(
        this.indicator.whileWaiting(),
        defaultIfEmpty(undefined),
        takeUntilDestroyed(this.wizard),
      )
      .subscribe((value) => (value === undefined ? this.failed.set(true) : loaded(value)));
  }

  cancel(): void {
    this.request.unsubscribe();
    this.failed.set(false);
  }
}

/** Requests the three lists of a section at once. They count only when all have arrived. */
export function askDescriptors(
  genel: GenelService,
  key: string,
  bolum: BasvuruBolumu,
): Observable<Descriptors | undefined> {
  return forkJoin([
    genel.GetirBilgiListesi(key, bolum, 'servis').pipe(map(readList)),
    genel.GetirBilgiListesi(key, bolum, 'kullanici').pipe(map(readList)),
    genel.GetirBelgeListesi(key, bolum, 'kullanici').pipe(map(readList)),
  ]).pipe(
    map(
      ([servis, kullanici, belgeler]) =>
        servis && kullanici && belgeler && { servis, kullanici, belgeler },
    ),
  );
}
