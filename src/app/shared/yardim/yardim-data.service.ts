import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { YardimKaydi } from '../../core/api/records';
import { YardimKutusu } from './yardim-kutusu';

export interface YardimGirdisi extends YardimKutusu {
  data: YardimKaydi;
}

export interface YardimVerisi {
  menuYardim: YardimGirdisi[];
}

/** Remembers help texts. Each portal module provides its own, so that its screens ask once for each. */
@Injectable({ providedIn: 'root' })
export class YardimDataService {
  private readonly item = new BehaviorSubject<YardimVerisi | undefined>(undefined);
  readonly item$ = this.item.asObservable();

  change(value: YardimVerisi | undefined): void {
    this.item.next(value);
  }

  add(entry: YardimGirdisi): void {
    this.change({ menuYardim: [...(this.item.value?.menuYardim ?? []), entry] });
  }
}
