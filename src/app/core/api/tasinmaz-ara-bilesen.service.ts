import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

export type TasinmazAramaTipi =
  | 'TCKNileSorgu'
  | 'VKNileSorgu'
  | 'ZeminIDileSorgu'
  /** This search returns all rows at once, so it isn't paged. */
  | 'TasinmazBilgiIleSorgu';

/** What a search form found, for the list that all forms share. */
export interface TasinmazAramaOlayi<Tasinmaz = unknown> {
  data: Tasinmaz[];
  message: string;
  success: boolean;
  printDataTableBaslik: string;
  totalCount: number;
  type: TasinmazAramaTipi;
}

/** What the list asks the search form to load. A missing field keeps its previous value. */
export interface TasinmazAramaFiltresi {
  page?: number;
  pageSize?: number;
  aramaMetni?: string;
  hacizTesisMi?: boolean;
}

/**
 * Connects a portal's search forms with their one result list, which don't know each other. Events
 * aren't replayed to late subscribers. Each portal provides its own instance.
 */
@Injectable()
export class TasinmazAraBilesenService {
  private readonly dataList = new Subject<TasinmazAramaOlayi>();
  private readonly triggerSetTCKNFilter = new Subject<TasinmazAramaFiltresi>();
  private readonly triggerSetVKNFilter = new Subject<TasinmazAramaFiltresi>();
  private readonly triggerSetZeminFilter = new Subject<TasinmazAramaFiltresi>();
  private readonly missed = new Subject<void>();

  readonly dataListObservable$ = this.dataList.asObservable();
  readonly tcknFilterObservable$ = this.triggerSetTCKNFilter.asObservable();
  readonly vknFilterObservable$ = this.triggerSetVKNFilter.asObservable();
  readonly zeminFilterObservable$ = this.triggerSetZeminFilter.asObservable();
  readonly pageMissedObservable$ = this.missed.asObservable();

  getDataList(event?: TasinmazAramaOlayi | null): void {
    if (event) this.dataList.next(event);
  }

  /** A query ended without a result, so the list still holds the page that it had. */
  pageMissed(): void {
    this.missed.next();
  }

  setTCKNFilter(filter?: TasinmazAramaFiltresi | null): void {
    if (filter) this.triggerSetTCKNFilter.next(filter);
  }

  setVKNFilter(filter?: TasinmazAramaFiltresi | null): void {
    if (filter) this.triggerSetVKNFilter.next(filter);
  }

  setZeminIDFilter(filter?: TasinmazAramaFiltresi | null): void {
    if (filter) this.triggerSetZeminFilter.next(filter);
  }
}
