import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, signal, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatTooltip } from '@angular/material/tooltip';
import { NavigationExtras, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, filter, merge, Subject, switchMap, tap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { ApiCevabi } from '../../../core/api/records';
import { PortalPuani } from '../../../core/api/records-site';
import { GlobalService } from '../../../core/global.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { LAYOUT } from '../../../shell/layout';

interface Puanlama {
  /** The user may still rate the portal. */
  enable: boolean;
  degerlendirmeSonucu: PortalPuani | null;
}

/** Where a portal counts something else, or its button leads elsewhere. */
interface PortalTexts {
  own: string;
  ownButton?: string;
  authorised?: string;
}
const portalTexts: Partial<Record<string, PortalTexts>> = {
  vatandas: { own: 'app_panel_ts_3' },
  kurum: { own: 'app_panel_ts_4' },
  sirket: { own: 'app_panel_ts_5' },
  emlakci: { own: 'app_panel_ts_6', authorised: 'app_panel_ts_8' },
  degerlemeci: { own: 'app_panel_ts_3', ownButton: 'app_panel_ts_11' },
};

/** A count may come as a text, and the sum of no rows as null. */
const countOf = (figure: unknown): number => Number(figure ?? 0);

/** The first page of a portal: what the user has, what is under way, and the ways to both. */
@Component({
  selector: 'app-panel',
  imports: [
    MatButton,
    MatIcon,
    MatIconButton,
    MatTooltip,
    NgTemplateOutlet,
    NotLoadedComponent,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './panel.component.html',
  styleUrl: './panel.component.scss',
  // These styles must reach the numbers inside the translated markup.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'page' },
})
export class PanelComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();
  // These addresses have no leading "/".
  readonly BasvuruYapRouterLink = input('');
  readonly TumBasvurularRouterLink = input('');
  /** Estate agents have no such list. */
  readonly TasinmazlariListeleRouterLink = input('');
  readonly YetkiliTasinmazListeleRouterLink = input('');
  readonly YetkiliTasinmazText = input('app_panel_ts_7');
  readonly YetkiliListeleButtonText = input('app_panel_ts_9');
  /** Without effect. */
  readonly BelgeAlRouterLink = input('');
  /** Without effect. */
  readonly YetkiliTasinmazListeleRouterParameter = input<NavigationExtras>();

  private readonly genelService = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly layout = inject(LAYOUT);
  private readonly router = inject(Router);
  private readonly oneAtATime = injectOneAtATime();
  private readonly askedAgain = new Subject<void>();

  protected readonly tasinmaz_sayisi = signal(0);
  protected readonly yetkili_tasinmaz_sayisi = signal(0);
  protected readonly bekleyen_islemler = signal(0);
  protected readonly yapilmis_islemler = signal(0);
  protected readonly iptal_islemler = signal(0);
  protected readonly _servistenDondu = signal(false);
  /** The figures are not known; zeros would say that the user has nothing. */
  protected readonly notCounted = signal(false);
  protected readonly resultBiziDegerlendir = signal<Puanlama>({
    enable: false,
    degerlendirmeSonucu: null,
  });

  private readonly texts = computed(() => portalTexts[this.yardimKutusu().portal]);
  protected readonly TasinmazBulunmaktaText = computed(() => this.texts()?.own);
  protected readonly TasinmazListeleButonText = computed(
    () => this.texts()?.ownButton ?? 'app_panel_html_10',
  );
  protected readonly yetkiliText = computed(
    () => this.texts()?.authorised ?? this.YetkiliTasinmazText(),
  );

  protected readonly faces: { value: PortalPuani; icon: string; name: string }[] = [
    { value: 2, icon: 'icon_iyi', name: 'app_panel_html_7' },
    { value: 1, icon: 'icon_orta', name: 'app_panel_html_8' },
    { value: 0, icon: 'icon_vasat', name: 'app_panel_html_9' },
  ];

  /** How many days a paid fee stays valid. */
  private readonly OdemeGecerlilikGunSayisi = computed(
    () => Number(this.global.GetirParametreByKod('OdemeGecerlilikGunSayisi')?.DEGER) || 0,
  );

  constructor() {
    this.genelService
      .GetirPortalDegerlendir()
      .pipe(takeUntilDestroyed())
      .subscribe((answer) => this.showRating(answer));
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

  protected readonly askAgain = () => {
    this.askedAgain.next();
  };

  private showRating({ success, data }: ApiCevabi<Puanlama>): void {
    if (success && data) this.resultBiziDegerlendir.set(data);
  }

  protected PortalDegerlendir(value: PortalPuani): void {
    const rated = this.genelService.PortalDegerlendir(value).pipe(
      tap(({ success }) => {
        if (success) this.messages.showSuccess('app_panel_ts_1');
        else this.messages.showError('app_panel_ts_2');
      }),
      filter(({ success }) => success),
      switchMap(() => this.genelService.GetirPortalDegerlendir()),
    );
    this.oneAtATime(rated).subscribe((answer) => this.showRating(answer));
  }

  /** What the texts of the two cards put in. */
  protected getTasinmazBulunmaktaTextParams(authorised: boolean) {
    if (this.notCounted()) return { tasinmaz_sayisi: '–' };
    const count = this.yetkili_tasinmaz_sayisi();
    if (!authorised) return { tasinmaz_sayisi: this.tasinmaz_sayisi() };
    return { tasinmaz_sayisi: count && `<span class="number">${count}</span>` };
  }

  protected BasvuruYap(): void {
    this.open(this.BasvuruYapRouterLink());
  }

  protected BasvuruTakip(): void {
    this.open(this.TumBasvurularRouterLink());
  }

  protected TasinmazListele(): void {
    this.open(this.TasinmazlariListeleRouterLink());
  }

  protected YetkiliTasinmazListele(): void {
    this.open(this.YetkiliTasinmazListeleRouterLink());
  }

  protected TumBasvurular(): void {
    // Appraisers have their own tracking page, which lacks these check boxes.
    if (this.global.aktifKullanici?.Portal.toLowerCase() !== 'degerlemeci') {
      window.checboxes = 'checkAll';
    }
    this.open(this.TumBasvurularRouterLink());
  }

  private open(address: string): void {
    this.layout.markInMenu(address);
    void this.router.navigateByUrl(`/${address}`);
  }
}
