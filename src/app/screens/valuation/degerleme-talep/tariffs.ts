import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, filter, Subscription } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { DegerlemeAmaci, Tarifeler, TarifeGruplari } from '../../../core/api/records-valuation';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';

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

  /** Requests the purposes and the groups, unless they are here already. */
  loadMissing(): void {
    if (!this.TalepTurleri().length) this.getirDegerlemeTalepAmac();
    if (!this.Gruplar().length) this.doldurGruplar();
  }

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
    this.genel
      .GetirDegerlemeTalepAmac()
      .pipe(
        filter(({ success }) => success),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(({ result }) => this.TalepTurleri.set(result ?? []));
  }

  private doldurGruplar(): void {
    this.genel
      .GetirTarifeGrubuListesi()
      .pipe(
        filter(({ success }) => success),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(({ data }) => this.Gruplar.set(data?.TarifeGrubuListesiResult?.TarifeGrubu ?? []));
  }
}
