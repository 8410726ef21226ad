import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { defaultIfEmpty, Subject, switchMap } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { ApiCevabi } from '../../../../core/api/records';
import { MimariProjeKaydi } from '../../../../core/api/records-institutions';
import { GlobalService } from '../../../../core/global.service';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { MessageService } from '../../../../core/messages/message.service';
import {
  injectProjectViewer,
  MimariProjeDialogVerisi,
} from '../../../../screens/real-estate/mimari-proje-dialog/project-viewer';
import { injectProjectWindow } from '../../../../screens/real-estate/mimari-proje-dialog/project-window-host';
import { NotLoadedComponent } from '../../../../shared/not-loaded.component';
import { injectShowStart } from '../../../../shared/show-start';
import { YardimComponent } from '../../../../shared/yardim/yardim.component';
import { ChosenLocation } from '../ada-parsel-ile-sorgu/parcel-location';
import { BelgeGonderAyrintiComponent } from '../belge-gonder-ayrinti/belge-gonder-ayrinti.component';
import {
  BelgeGonderSorgulaComponent,
  ProjectQuery,
} from '../belge-gonder-sorgula/belge-gonder-sorgula.component';
import { AktarilanDeger, ProjectRecord, ProjectScreen } from '../project-screen';
import { RecordListComponent } from './record-list.component';
import { checkRouteParams, getRouteParams, newLocation, queryRecord } from './records';
import { RejectedRecordsComponent } from './rejected-records.component';

/** Finds the records of architectural projects, and leads to a record's documents or to a new one. */
@Component({
  selector: 'app-belge-gonder',
  imports: [
    BelgeGonderAyrintiComponent,
    BelgeGonderSorgulaComponent,
    NotLoadedComponent,
    RecordListComponent,
    RejectedRecordsComponent,
    YardimComponent,
  ],
  host: { class: 'page', tabindex: '-1' },
  templateUrl: './belge-gonder.component.html',
  styleUrl: './belge-gonder.component.scss',
})
export class BelgeGonderComponent {
  private readonly genelService = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly injector = inject(Injector);
  private readonly showProject = injectProjectViewer();
  private readonly isProjectWindow = injectProjectWindow();
  private readonly showStart = injectShowStart();
  private readonly result = viewChild<unknown, ElementRef<HTMLElement>>('result', {
    read: ElementRef,
  });

  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'mimariProjeBelgeGonder' };
  protected readonly notRequiredButtons = [
    'mahalle',
    'ada',
    'parsel',
    'baslangicTarihi',
    'bitisTarihi',
  ];

  private readonly screen = signal<ProjectScreen>('sorguForm');
  protected readonly currentScreen = computed(() =>
    this.isProjectWindow() ? 'projeGoster' : this.screen(),
  );
  protected readonly selectedItem = signal<ProjectRecord>({});
  protected readonly importedItems = signal<AktarilanDeger[]>([]);
  /** The rows of the last query, if it succeeded. */
  protected readonly sorguSonucuKayitlar = signal<MimariProjeKaydi[] | undefined>(undefined);
  /** The last query got no answer. */
  protected readonly failed = signal(false);

  private readonly queries = new Subject<ProjectQuery>();
  private lastQuery?: ProjectQuery;

  constructor() {
    const params = getRouteParams(inject(ActivatedRoute).snapshot.paramMap);
    if (checkRouteParams(params) && !this.isProjectWindow()) this.openProjeDialog(params);
    this.queries
      .pipe(
        switchMap((query) =>
          this.genelService
            .MimariProjeSorguSonuc(queryRecord(query))
            .pipe(this.indicator.whileWaiting(), defaultIfEmpty(null)),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((answer) => this.showResult(answer));
  }

  protected onSorgula(query: ProjectQuery): void {
    this.lastQuery = query;
    this.onGetData();
  }

  protected readonly onGetData = (): void => {
    if (this.lastQuery) this.queries.next(this.lastQuery);
  };

  protected onYeniKayit(form: ChosenLocation): void {
    // The list that the user returns to then shows the parcel of the new record.
    this.lastQuery &&= { ...this.lastQuery, form1: form };
    this.open('yeniKayit', newLocation(form));
  }

  protected onclickBKYeniKayit(row: MimariProjeKaydi): void {
    this.open('yeniKayit', row, [{ field: 'BelgeKarsilamaRef', val: row.ID }]);
  }

  protected onclickAyrintilar(row: MimariProjeKaydi): void {
    const user = this.global.aktifKullanici;
    this.open('ayrinti', row, [
      { field: 'portal', val: user?.Portal },
      { field: 'duzenleyen', val: user?.Kurum?.KurumAdi },
    ]);
  }

  protected onBackButton(screen: ProjectScreen): void {
    this.screen.set(screen);
    this.showStart();
    if (this.sorguSonucuKayitlar()) this.onGetData();
  }

  private open(screen: ProjectScreen, item: ProjectRecord, imported: AktarilanDeger[] = []): void {
    this.selectedItem.set(item);
    this.importedItems.set(imported);
    this.screen.set(screen);
  }

  private showResult(answer: ApiCevabi<MimariProjeKaydi[]> | null): void {
    this.failed.set(!answer);
    this.sorguSonucuKayitlar.set(answer?.success ? (answer.data ?? []) : undefined);
    if (answer && !answer.success)
      this.messages.showRefusal(answer.error, 'app_belge_gonder_ts_19');
    // On a phone the result stands below the form and the cards, out of sight.
    const reveal = () => {
      const result = this.result()?.nativeElement;
      if (answer) result?.focus({ preventScroll: true });
      result?.scrollIntoView();
    };
    afterNextRender(reveal, { injector: this.injector });
  }

  private openProjeDialog(project: MimariProjeDialogVerisi): void {
    this.screen.set('projeGoster');
    this.showProject(
      { parentComp: this, ...project },
      {
        panelClass: ['no-padding-dialog', 'mobile-fullscreen'],
        closed: () => this.screen.set('sorguForm'),
      },
    );
  }
}
