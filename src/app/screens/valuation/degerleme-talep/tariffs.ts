import { computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, Subscription } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn, wrapperIn } from '../../../core/api/readable';
import { Id } from '../../../core/api/records';
import { DegerlemeAmaci, Tarifeler, TarifeGruplari } from '../../../core/api/records-valuation';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../../core/messages/unless-refused';
import { Load } from '../../../shared/load';

export type TariffGroup = NonNullable<
  TarifeGruplari['TarifeGrubuListesiResult']
>['TarifeGrubu'][number];
export type Tariff = NonNullable<Tarifeler['TarifeListesiResult']>['Tarife'][number];

/** The options of the details step. Create it in a field initialiser. */
export class Tariffs {
  private readonly genel = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);

  readonly TalepTurleri = signal<DegerlemeAmaci[]>([]);
  readonly Gruplar = signal<TariffGroup[]>([]);
  readonly Tarifeler = signal<Tariff[]>([]);

  private tariffRequest = Subscription.EMPTY;

  private readonly purposesLoad = new Load();
  private readonly groupsLoad = new Load();
  readonly missing = computed(() => this.purposesLoad.failed() || this.groupsLoad.failed());

  /** Requests the purposes and the groups, unless they are here already. */
  readonly loadMissing = (): void => {
    if (!this.TalepTurleri().length) this.getirDegerlemeTalepAmac();
    if (!this.Gruplar().length) this.doldurGruplar();
  };

  /** The former group's tariffs go at once, so that none can be chosen under the new group. */
  getirTarifeleri(grupId: Id, failed: () => void): void {
    this.Tarifeler.set([]);
    this.tariffRequest.unsubscribe();
    this.tariffRequest = this.genel
      .GetirTarifeListesibyGrupId(grupId)
      .pipe(
        this.indicator.whileWaiting(),
        defaultIfEmpty(null),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((answer) => {
        if (answer?.success) {
          this.Tarifeler.set(answer.data?.TarifeListesiResult?.Tarife ?? []);
          return;
        }
        if (answer) this.messages.showInfo('Tarife bilgisi alınamadı', true, true);
        failed();
      });
  }

  private getirDegerlemeTalepAmac(): void {
    const answer = this.genel.GetirDegerlemeTalepAmac().pipe(unlessRefused(this.messages, saysWhy));
    this.purposesLoad.start(answer, ({ success, result }) => {
      if (success) this.TalepTurleri.set(rowsIn(result));
    });
  }

  private doldurGruplar(): void {
    const answer = this.genel.GetirTarifeGrubuListesi().pipe(unlessRefused(this.messages, saysWhy));
    this.groupsLoad.start(answer, ({ success, data }) => {
      if (success) this.Gruplar.set(rowsIn(wrapperIn(data)?.TarifeGrubuListesiResult?.TarifeGrubu));
    });
  }
}
