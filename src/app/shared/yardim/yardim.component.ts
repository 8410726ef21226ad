import { Component, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { MatExpansionModule } from '@angular/material/expansion';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, finalize, map, mergeMap, switchMap, tap } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { inBackground } from '../../core/api/in-background';
import { ApiCevabi, YardimKaydi } from '../../core/api/records';
import { YardimDataService, YardimVerisi } from './yardim-data.service';
import { YardimKutusu } from './yardim-kutusu';

/** The top of a screen: its name, a sentence about it, and the longer help folded away. */
@Component({
  selector: 'app-yardim',
  imports: [MatExpansionModule, MatIcon, TranslatePipe],
  templateUrl: './yardim.component.html',
  styleUrl: './yardim.component.scss',
})
export class YardimComponent {
  readonly portal = input<string | null>();
  readonly icerikKod = input<string | null>();

  private readonly genelService = inject(GenelService);
  private readonly cache = inject(YardimDataService);

  private readonly record = signal<YardimKaydi | undefined>(undefined);
  protected readonly baslik = this.keyOf('baslik');
  protected readonly aciklama = this.keyOf('aciklama');
  protected readonly renkliAciklama = this.keyOf('renkliAciklama');
  protected readonly icerik = this.keyOf('icerik');
  private readonly waits = signal(true);
  /** The box keeps its place while it waits. Without a text it would stay a frame with an arrow. */
  protected readonly isShown = computed(
    () =>
      this.waits() ||
      !!(this.baslik() || this.aciklama() || this.renkliAciklama() || this.icerik()),
  );

  private readonly wanted = computed<YardimKutusu | undefined>(() => {
    const [portal, icerikKod] = [this.portal(), this.icerikKod()];
    return portal == null || icerikKod == null ? undefined : { portal, icerikKod };
  });
  /** Asked for and not answered yet, or refused: not to be asked for again. */
  private readonly pending = new Set<string>();

  constructor() {
    toObservable(this.wanted)
      .pipe(
        filter((pair) => pair !== undefined),
        switchMap((pair) =>
          this.cache.item$.pipe(map((cached) => ({ pair, data: find(cached, pair)?.data }))),
        ),
        tap(({ data }) => data && this.record.set(data)),
        filter(({ pair, data }) => !data && !this.pending.has(nameOf(pair))),
        // Earlier requests are not cancelled, because a late answer is still worth caching.
        mergeMap(({ pair }) => {
          this.pending.add(nameOf(pair));
          // The page works without its help, so a failure must not cover it with a message.
          return this.genelService.quiet.GetirMenuYardim(pair.portal, pair.icerikKod).pipe(
            inBackground(),
            map((answer) => ({ pair, answer })),
            finalize(() => this.waits.set(false)),
          );
        }),
        takeUntilDestroyed(),
      )
      .subscribe(({ pair, answer }) => this.take(pair, answer));
  }

  private take(pair: YardimKutusu, { success, data }: ApiCevabi<YardimKaydi>): void {
    if (success && data) {
      const { kod, portal } = data;
      if (kod && portal) this.pending.delete(nameOf({ portal, icerikKod: kod }));
      this.cache.add({ ...pair, data });
    } else if (pair === this.wanted()) {
      this.record.update((shown) => shown && { ...shown, aciklama: '' });
    }
  }

  private keyOf(text: 'baslik' | 'aciklama' | 'renkliAciklama' | 'icerik') {
    return computed(() => {
      const record = this.record();
      return record?.[text] ? `yardim_${record.ID}_${text}` : '';
    });
  }
}

const nameOf = ({ portal, icerikKod }: YardimKutusu) => `${portal.toLowerCase()}/${icerikKod}`;

const find = (cached: YardimVerisi | undefined, { portal, icerikKod }: YardimKutusu) =>
  cached?.menuYardim.find((entry) => entry.portal === portal && entry.icerikKod === icerikKod);
