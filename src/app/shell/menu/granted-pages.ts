import { computed, DestroyRef, inject, Injectable, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, map, Observable, of } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { KullaniciMenusu } from '../../core/api/records-site';
import { inBackground } from '../../core/api/in-background';
import { menuTree } from './menu.model';

/**
 * The pages that the server grants the user. They are requested once per sign-in and kept in the
 * session storage.
 */
@Injectable()
export class GrantedPages {
  private readonly genelService = inject(GenelService);
  private readonly destroyRef = inject(DestroyRef);

  /** This is null when the server sent no list. */
  private readonly records = signal<KullaniciMenusu[] | null | undefined>(undefined);
  readonly known = computed(() => !!this.records());
  readonly missing = computed(() => this.records() === null);
  readonly tree = computed(() => menuTree(this.records() ?? []));

  load(): void {
    this.records.set(undefined);
    const stored = sessionStorage.getItem('Menu');
    const records = stored ? of(JSON.parse(stored) as KullaniciMenusu[]) : this.ask();
    records
      .pipe(defaultIfEmpty(null), takeUntilDestroyed(this.destroyRef))
      .subscribe((rows) => this.records.set(rows));
  }

  private ask(): Observable<KullaniciMenusu[] | null> {
    return this.genelService.quiet.GetirKullaniciMenu().pipe(
      inBackground(),
      map(({ error, message, result }) => {
        if (error) return null;
        if (!Array.isArray(result)) return message ? null : [];
        sessionStorage.setItem('Menu', JSON.stringify(result));
        return result;
      }),
    );
  }
}
