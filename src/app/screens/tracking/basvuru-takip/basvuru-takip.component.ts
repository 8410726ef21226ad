import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, map, Observable } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { saysNo, unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { ListeBaslikOnayKutusu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { TabsComponent } from '../../../shared/tabs/tabs.component';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { BasvuruModel } from '../../real-estate/models/basvuru.model';
import { RowButtons } from './row-buttons';
import {
  columns,
  fromLumo,
  fromMorvela,
  printBasvuruTakipTasinmazListeIcerikDoldur,
} from './tracked-rows';

const channels = ['Morvela', 'LUMO'] as const;

const noRows = (): Page<BasvuruModel> => ({ rows: [], totalCount: 0 });

/** Lists the user's applications by process kind, channel and status. */
@Component({
  selector: 'app-basvuru-takip',
  imports: [ListeComponent, NotLoadedComponent, TabsComponent, YardimComponent],
  templateUrl: './basvuru-takip.component.html',
  host: { class: 'page' },
})
export class BasvuruTakipComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly genelService = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly text = injectText();

  /** The tabs. `undefined` while they load, and null when they couldn't be loaded. */
  protected readonly basvuruIslemTipi = signal<{ key: string; value: string }[] | null | undefined>(
    undefined,
  );
  protected readonly SeciliIslemTuru = signal('Tapu');
  private readonly kinds = computed(() => this.basvuruIslemTipi() ?? []);
  protected readonly kindLabels = computed(() => this.kinds().map(({ value }) => value));
  protected readonly kindIndex = computed(() =>
    this.kinds().findIndex(({ key }) => key === this.SeciliIslemTuru()),
  );
  protected readonly channelLabels = ['Morvela Başvuruları', 'LUMO Başvuruları'];
  protected readonly channelIndex = signal(0);
  private readonly TapuBasvuruTipi = computed(() => channels[this.channelIndex()]);
  protected readonly hasChannels = computed(() => this.SeciliIslemTuru() === 'Tapu');
  private readonly isLumo = computed(() => this.hasChannels() && this.TapuBasvuruTipi() === 'LUMO');
  /** The open tabs. Of the LUMO channel only applications in progress are asked for. */
  protected readonly shownPart = computed(() => [
    this.kindLabels()[this.kindIndex()] ?? '',
    ...(this.hasChannels() ? [this.channelLabels[this.channelIndex()] ?? ''] : []),
    ...(this.isLumo() ? ['app_basvuru_takip_component_ts_13'] : []),
  ]);

  // The list writes the user's ticks into these boxes.
  private readonly checkAll = window.checboxes === 'checkAll';
  private readonly status = {
    completed: { id: 0, text: 'app_basvuru_takip_component_ts_12', modelValue: this.checkAll },
    inProgress: { id: 1, text: 'app_basvuru_takip_component_ts_13', modelValue: true },
    cancelled: { id: 4, text: 'app_basvuru_takip_component_ts_16', modelValue: this.checkAll },
  };
  protected readonly headerCheckBoxes = computed((): ListeBaslikOnayKutusu[] =>
    this.isLumo() ? [] : Object.values(this.status),
  );

  /** With no status ticked nothing was looked for, so nothing can be said to be missing. */
  protected readonly awaitsStatus = signal(false);

  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.filterList());
  protected readonly columns = columns;
  protected readonly buttons = new RowButtons(() => this.restart());
  protected readonly listeIcerik = computed(() =>
    printBasvuruTakipTasinmazListeIcerikDoldur(this.items() ?? [], this.text),
  );

  protected readonly askAgain = () => {
    this.getirIslemBasvuruTuruListesi();
    if (this.paging.failed()) this.paging.load();
  };

  constructor() {
    window.checboxes = null;
    this.getirIslemBasvuruTuruListesi();
  }

  protected onTabChanged(index: number): void {
    const kind = this.kinds()[index]?.key;
    if (kind === undefined) return;
    this.SeciliIslemTuru.set(kind);
    this.restart();
  }

  protected onTapuTabChanged(index: number): void {
    this.channelIndex.set(index);
    this.restart();
  }

  protected onHeaderCheckBoxChange(): void {
    this.restart();
  }

  protected onPageSizeChange(): void {
    this.paging.page.set(1);
  }

  /** Drops the rows first: if the load fails, they must not stay under another tab or status. */
  private restart(): void {
    this.items.set(undefined);
    this.paging.failed.set(false);
    this.paging.restart();
  }

  private getirIslemBasvuruTuruListesi(): void {
    this.basvuruIslemTipi.set(undefined);
    this.genelService
      .GetirIslemTur()
      .pipe(
        this.indicator.whileWaiting(),
        defaultIfEmpty(null),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((answer) => {
        // It stays so where the answer can't be read.
        this.basvuruIslemTipi.set(null);
        if (!answer?.success) {
          if (answer) this.messages.showError('app_basvuru_takip_component_ts_40');
          return;
        }
        const tabs = (answer.result ?? []).map(({ turKOD, turADI }) => ({
          key: turKOD,
          value: `${turADI} Başvuruları`,
        }));
        this.basvuruIslemTipi.set(tabs);
        // The rows must belong to a tab that exists.
        if (this.kindIndex() < 0) this.onTabChanged(0);
      });
  }

  private filterList(): Observable<Page<BasvuruModel>> {
    const ticked = Object.values(this.status).some(({ modelValue }) => modelValue);
    this.awaitsStatus.set(!this.isLumo() && !ticked);
    return this.isLumo() ? this.onGetDataLUMOBasvuru() : this.onGetDataMorvelaBasvuru();
  }

  private onGetDataMorvelaBasvuru(): Observable<Page<BasvuruModel>> {
    return this.genelService
      .GetirAktifKullaniciMorvelaBasvuru({
        IslemDevamEdiyor: this.status.inProgress.modelValue,
        IslemTamamlandi: this.status.completed.modelValue,
        IslemIptalEdildi: this.status.cancelled.modelValue,
        ...this.wantedPage(),
        islemTipi: this.SeciliIslemTuru(),
      })
      .pipe(
        unlessRefused(this.messages, saysNo),
        map(({ success, data, totalCount }) =>
          success && data
            ? { rows: rowsIn(data).map(fromMorvela), totalCount: totalCount ?? 0 }
            : noRows(),
        ),
      );
  }

  private onGetDataLUMOBasvuru(): Observable<Page<BasvuruModel>> {
    return this.genelService
      .GetirBasvuruListeByKimlikNo(
        { DevamEdiyor: 1, Tamamlandi: 0, IptalEdilen: 0 },
        this.wantedPage(),
      )
      .pipe(
        unlessRefused(this.messages, saysNo),
        map(({ success, data, ToplamKayitSayisi }) =>
          success && data
            ? { rows: rowsIn(data).map(fromLumo), totalCount: ToplamKayitSayisi ?? 0 }
            : noRows(),
        ),
      );
  }

  private wantedPage() {
    return { page: this.paging.page(), pageSize: this.paging.pageSize(), aramaMetni: '' };
  }
}
