import { computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, filter, merge, Subject, switchMap } from 'rxjs';
import { PortalAdi } from '../../../core/aktif-kullanici.model';
import { GenelService } from '../../../core/api/genel.service';
import { GlobalService } from '../../../core/global.service';

/** A count may come as a text, and the sum of no rows as null. */
const countOf = (figure: unknown): number => Number(figure ?? 0);

/** Loads how many real estates, authorities and applications the user has. */
export class PanelCounts {
  private readonly genelService = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly askedAgain = new Subject<void>();

  readonly tasinmaz_sayisi = signal(0);
  readonly yetkili_tasinmaz_sayisi = signal(0);
  readonly bekleyen_islemler = signal(0);
  readonly yapilmis_islemler = signal(0);
  readonly iptal_islemler = signal(0);
  readonly _servistenDondu = signal(false);
  /** The figures are not known; zeros would say that the user has nothing. */
  readonly notCounted = signal(false);

  /** How many days a paid fee stays valid. */
  private readonly OdemeGecerlilikGunSayisi = computed(
    () => Number(this.global.GetirParametreByKod('OdemeGecerlilikGunSayisi')?.DEGER) || 0,
  );

  /** Appraisers count what they paid for, which is nothing as long as nobody knows the term. */
  readonly termKnown = computed(
    () =>
      this.global.aktifKullanici?.Portal !== PortalAdi.Degerlemeci ||
      !!this.global.genelParametreler,
  );

  constructor() {
    this.GetDashboardData();
  }

  private GetDashboardData(): void {
    const days = toObservable(this.OdemeGecerlilikGunSayisi).pipe(
      // The figures depend on the parameters, which may arrive after the page opens.
      filter((days, time) => time === 0 || days > 0),
    );
    merge(days, this.askedAgain)
      .pipe(
        switchMap(() =>
          this.genelService
            .GetirDashboardData(this.OdemeGecerlilikGunSayisi())
            .pipe(defaultIfEmpty(undefined)),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((answer) => {
        const figures = answer?.success ? answer.DashboardData : undefined;
        const { TasinmazData, BasvuruData } = figures ?? {};
        this._servistenDondu.set(true);
        this.notCounted.set(!TasinmazData || !BasvuruData);
        if (!TasinmazData || !BasvuruData) return;
        this.tasinmaz_sayisi.set(countOf(TasinmazData.ToplamTasinmaz));
        this.yetkili_tasinmaz_sayisi.set(countOf(TasinmazData.ToplamYetki));
        this.bekleyen_islemler.set(countOf(BasvuruData.islemde));
        this.yapilmis_islemler.set(countOf(BasvuruData.tamamlandi));
        this.iptal_islemler.set(countOf(BasvuruData.iptal));
      });
  }

  readonly askAgain = () => {
    this.askedAgain.next();
  };
}
