import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, ViewEncapsulation } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { NavigationExtras, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { GlobalService } from '../../../core/global.service';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { LAYOUT } from '../../../shell/layout';
import { PanelCounts } from './panel-counts';
import { PortalRatingComponent } from './portal-rating.component';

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

/** The first page of a portal: what the user has, what is under way, and the ways to both. */
@Component({
  selector: 'app-panel',
  imports: [
    MatButton,
    MatIcon,
    NgTemplateOutlet,
    NotLoadedComponent,
    PortalRatingComponent,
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

  private readonly global = inject(GlobalService);
  private readonly layout = inject(LAYOUT);
  private readonly router = inject(Router);

  protected readonly counts = new PanelCounts();

  private readonly texts = computed(() => portalTexts[this.yardimKutusu().portal]);
  protected readonly TasinmazBulunmaktaText = computed(() => this.texts()?.own);
  protected readonly TasinmazListeleButonText = computed(
    () => this.texts()?.ownButton ?? 'app_panel_html_10',
  );
  protected readonly yetkiliText = computed(
    () => this.texts()?.authorised ?? this.YetkiliTasinmazText(),
  );

  /** What the texts of the two cards put in. */
  protected getTasinmazBulunmaktaTextParams(authorised: boolean) {
    const isCounted = !this.counts.notCounted() && (authorised || this.counts.termKnown());
    if (!isCounted) return { tasinmaz_sayisi: '–' };
    const count = this.counts.yetkili_tasinmaz_sayisi();
    if (!authorised) return { tasinmaz_sayisi: this.counts.tasinmaz_sayisi() };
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
