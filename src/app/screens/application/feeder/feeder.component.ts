import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { filter, map, Observable, of } from 'rxjs';
import { fullNameOf } from '../../../core/aktif-kullanici.model';
import { GenelService } from '../../../core/api/genel.service';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { GlobalService } from '../../../core/global.service';
import { nameOfCompany } from '../../../core/session/company';
import { injectText } from '../../../core/translation/text';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { ticked } from '../../../shared/liste/ticked';
import { Load } from '../../../shared/load';
import { injectAuthorityDetails } from '../../authorisation/yetki-veren-alan-dialog/authority-details';
import { BasvuruYapComponent } from '../basvuru-yap.component';
import { readList, rowsOf } from '../rules/descriptors';
import { BasvuranKisiTipModel, Share } from '../rules/share';
import { IslemTip } from '../state/host';
import { FeederSettings } from './feeder-settings';
import { fromCitizens, throughMinistry, wholePage } from './sources';

const ownShares = 'aktifKullanicininTasinmazlari';

/** Hosts the application wizard and loads the shares that it offers. */
@Component({
  selector: 'app-application-feeder',
  imports: [BasvuruYapComponent],
  templateUrl: './feeder.component.html',
})
export class FeederComponent {
  readonly settings = input.required<FeederSettings>();

  private readonly genel = inject(GenelService);
  private readonly text = injectText();
  private readonly user = inject(GlobalService).aktifKullanici;
  private readonly onYetkiVerenAlanBilgiGoster = injectAuthorityDetails();
  private readonly kinds = new Load();

  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.load());
  private readonly selectedItemList = signal<Share[]>([]);
  protected readonly tasinmazYetkilendirmeTuru = signal<BasvuranKisiTipModel[]>([]);
  protected readonly position = signal(1);

  private readonly yetkiTip = signal(ownShares);
  private readonly source = linkedSignal(() => this.settings().own?.(this.paging));
  /** "Authorised" is picked but no applicant kind yet, so there is nothing to list. */
  private readonly awaitsKind = signal(false);
  /** Until the user has picked a source, the list has looked for nothing. */
  protected readonly awaitsChoice = computed(() => this.awaitsKind() || !this.source());
  /** The source that an estate agent has picked. */
  private readonly agentsSource = computed(() =>
    this.settings().portal_tip === 'emlakci' && this.source() ? this.yetkiTip() : undefined,
  );
  /** An empty list is no proof of anything when nothing was looked for. */
  protected readonly looked = computed(
    () => !this.awaitsChoice() && this.agentsSource() !== throughMinistry,
  );
  /** The kind of authority that the listed shares are held by. */
  protected readonly restrictedTo = computed(() => {
    if (this.agentsSource() === fromCitizens) return ['app_basvuru_yap_component_html_20'];
    const kind = this.tasinmazYetkilendirmeTuru().find(
      ({ basvuranKisiTip }) => basvuranKisiTip === this.yetkiTip(),
    );
    return kind ? [kind.basvuranAdi] : [];
  });
  /** The next load is for a search, and not for the pager. */
  protected searched = false;

  protected readonly yardimKutusu = computed(() => ({
    portal: this.settings().portal,
    icerikKod: `basvuruYap_${this.position()}`,
  }));
  protected readonly noRecordMessage = computed(() => {
    if (this.awaitsKind()) {
      const lost = this.kinds.failed() && !this.tasinmazYetkilendirmeTuru().length;
      return this.text(
        lost ? 'app_basvuru_yap_component_ts_43' : 'app_basvuru_yap_component_ts_42',
      );
    }
    if (this.awaitsChoice()) return this.text('app_basvuru_yap_component_ts_45');
    if (!this.looked()) return this.text('app_basvuru_yap_component_ts_48');
    if (this.yetkiTip() !== ownShares) {
      const isCompany = this.settings().portal_tip === 'sirket';
      const ad = isCompany ? nameOfCompany(this.user) : fullNameOf(this.user);
      return this.text('app_basvuru_yap_component_ts_44', { ad });
    }
    const [key, values] = this.settings().noRecordText?.(this.paging.searchText()) ?? [];
    return key && this.text(key, values);
  });
  protected readonly rowButtons = computed((): ListeSatirButonu<Share>[] => {
    const { details } = this.settings();
    if (!details) return [];
    const own = this.yetkiTip() === ownShares;
    const { column, title, dialog } = details;
    return [
      {
        column,
        title,
        name: title,
        icon: 'icon_tasinmazlar',
        picture: 'person',
        // Of the own shares, only those on which an authority was given have details.
        condition: own ? { field: 'secimYapilamasin', values: [true] } : undefined,
        func: (item) =>
          this.onYetkiVerenAlanBilgiGoster({ item, tip: own ? ' ' : 'YetkiVeren' }, dialog),
      },
    ];
  });

  protected onPageSize(): void {
    this.searched = false;
    if (this.settings().portal_tip !== 'emlakci' || this.paging.searchText().trim()) return;
    this.paging.page.set(1);
  }

  protected getCheckedItems(shares: Share[]): void {
    this.selectedItemList.set(shares);
  }

  /** The kinds of the earlier transaction must not stay on offer if the next request fails. */
  protected onIslemTuru(): void {
    this.tasinmazYetkilendirmeTuru.set([]);
  }

  protected yetkiTipEmlakciChange(source: 1 | 2): void {
    this.onClickYetkiTip(String(source));
  }

  protected onClickIslemTip([basis, KOD]: IslemTip): void {
    if (basis === 11) {
      this.onClickYetkiTip(ownShares);
      return;
    }
    this.awaitsKind.set(true);
    this.restart();
    this.getDataBasvuranTipPortalAdindan(KOD);
  }

  protected clearAllSelectedItems(): void {
    this.items.update((rows) => rows && ticked([...rows], []));
    const { own, authorised } = this.settings();
    if (own && authorised) this.onClickYetkiTip(ownShares);
  }

  /** Lists the shares of an applicant kind, of an estate agent's source, or the own ones. */
  protected onClickYetkiTip(yetkiTip: string): void {
    const { own, authorised } = this.settings();
    // Rows of another source must not stay selectable, even if the next load fails.
    if (yetkiTip !== this.yetkiTip() || !this.items()?.length) this.items.set(undefined);
    this.yetkiTip.set(yetkiTip);
    this.source.set(
      yetkiTip === ownShares ? own?.(this.paging) : authorised?.(this.paging, yetkiTip),
    );
    this.awaitsKind.set(false);
    this.restart();
  }

  private restart(): void {
    this.searched = false;
    this.paging.searchText.set('');
    this.paging.restart();
  }

  private load(): Observable<Page<Share>> {
    const source = this.source();
    if (!source || this.awaitsChoice()) return of(wholePage([]));
    return source(this.searched).pipe(
      map((page) => ({ ...page, rows: ticked(page.rows, this.selectedItemList()) })),
    );
  }

  private getDataBasvuranTipPortalAdindan(KOD: string): void {
    const request = this.genel.GetirBasvuranTipPortalAdindan(
      KOD,
      this.settings().kindsPortal ?? '',
    );
    // After a refusal the list must not say that no applicant kind is allowed.
    const granted = request.pipe(filter(({ success, data }) => success || !!data));
    this.kinds.start(granted, ({ data }) => {
      if (!data) return;
      this.tasinmazYetkilendirmeTuru.set(
        rowsOf(readList({ success: true, data })).map((kind) => ({
          basvuranKisiTip: kind.BASVURAN_KISI_TIP || '',
          basvuranAdi: UtilityFunctions.capitalLetterForBasvuruYap(kind.BASVURAN_ADI),
        })),
      );
    });
  }
}
