import { computed, inject, linkedSignal, signal, Signal } from '@angular/core';
import { EMPTY, filter, map, Observable, tap } from 'rxjs';
import { rowsIn } from '../../../core/api/readable';
import { ApiCevabi } from '../../../core/api/records';
import { DegerlemeTalepKaydi, FiltreData } from '../../../core/api/records-valuation';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { injectPages, Paging } from '../../../shared/liste/paging';
import { askedFor } from '../talep-filtresi/filter-tabs';
import { DegerlemeTalepSatiri } from './request-rows';

interface RequestSource {
  Portal: Signal<string>;
  hatvoxMi: Signal<boolean>;
  ask(tckn: string, filtreData: FiltreData | null): Observable<ApiCevabi<DegerlemeTalepKaydi[]>>;
  group(rows: DegerlemeTalepKaydi[]): DegerlemeTalepSatiri[];
}

export type Requests = ReturnType<typeof injectRequests>;

/**
 * The requests of a screen. A user's own load at once. Appraisers and the call centre first say in
 * the filter whose requests they mean.
 */
export function injectRequests(source: RequestSource) {
  const global = inject(GlobalService);
  const messages = inject(MessageService);

  const filtreVarMi = computed(
    () => source.Portal() === 'Degerlemeci' || (source.Portal() === 'Kurum' && source.hatvoxMi()),
  );
  const filtreAktif = linkedSignal(() => filtreVarMi());
  const filtreData = signal<FiltreData | null>(null);
  const text = injectText();
  const restrictedTo = computed(() => {
    const record = filtreData();
    return record ? askedFor(record).map(([label, value]) => `${text(label)}: ${value}`) : [];
  });

  // The server sends all rows at once. The list has a paging of its own, so that its search asks nothing.
  const loading = new Paging();
  const paging = new Paging();
  const AllItems = injectPages(loading, () => {
    if (filtreAktif()) return EMPTY;
    return source.ask(global.aktifKullanici?.TcKimlikNo ?? '', filtreData()).pipe(
      tap(({ success, message }) => {
        if (!success) messages.showRefusal(message, 'app_ortak_degerleme_takip_component_ts_22');
      }),
      filter(({ success }) => success),
      map(({ data }) => source.group(rowsIn(data))),
      map((rows) => ({ rows, totalCount: rows.length })),
    );
  });

  return {
    AllItems,
    paging,
    filtreVarMi,
    filtreAktif: filtreAktif.asReadonly(),
    /** Whose requests they are, for a list that may be empty or printed. */
    restrictedTo,
    failed: loading.failed.asReadonly(),
    onGetData: (): void => loading.load(),
    renew: (): void => loading.renew(),
    TalepFiltreSonuc(record: FiltreData): void {
      filtreData.set(record);
      // If the load fails, the former caller's requests must not pass for this one's.
      AllItems.set(undefined);
      loading.failed.set(false);
      paging.searchText.set('');
      paging.restart();
      filtreAktif.set(false);
      loading.load();
    },
    FiltreEkraninaDon: (): void => filtreAktif.set(true),
  };
}
