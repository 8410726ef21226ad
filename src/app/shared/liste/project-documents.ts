import { Location } from '@angular/common';
import { DestroyRef, inject, Injector } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { take } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { rowsIn } from '../../core/api/readable';
import { Id } from '../../core/api/records';
import { MimariProjeDosyasi } from '../../core/api/records-institutions';
import { injectDialogs } from '../../core/dialogs';
import { injectCodeFetcher } from '../../core/fetch-code';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { AuthenticationService } from '../../core/session/authentication.service';
import { environment } from '../../../environments/environment';
import { onCards } from './columns';
import { ListeKolonu } from './descriptors';
import { ESTATE_TOOLS } from './estate-tools';
import { ListDialogs } from './list-dialogs';
import { MimariProjeSecimi, openProjectWindow } from './project-window';

/** The real estate whose projects are wanted. With a `DosyaId`, only that file is asked for. */
export interface ProjectRow {
  zeminId?: Id;
  DosyaId?: Id;
  ada?: unknown;
  parsel?: unknown;
  mahalle?: unknown;
  _IslemId?: unknown;
}

export interface ProjectSettings {
  /** Shows the list of documents even when there is only one. */
  alwaysList?: boolean;
  /** Hands the row's `_IslemId` to the viewer, as appraisers must. */
  IslemId?: boolean;
  /** Tells the viewer that the user acts under another appraiser's authority. */
  withAuthority?: boolean;
  /** The text key for a refusal that gives no reason. */
  failure?: string;
  /** The text keys of the columns in the list of documents. */
  headings?: typeof usualHeadings;
}

/**
 * The architectural projects of a real estate: which there are, the user's consent, and the viewer.
 * Create it as a field of the screen or list that offers them.
 */
export class ProjectDocuments {
  private readonly service = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly session = inject(AuthenticationService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);
  private readonly tools = inject(ESTATE_TOOLS, { optional: true });
  private readonly fetchCode = injectCodeFetcher();
  private readonly questions = injectDialogs();
  private readonly dialogs = new ListDialogs();

  /** True while the list of documents is open; bind it to `parked` of the screen's own list. */
  readonly listIsOpen = this.dialogs.areOpen.asReadonly();

  constructor(private readonly settings: ProjectSettings = {}) {}

  onItemMimariProje(row: ProjectRow): void {
    const { alwaysList, IslemId, withAuthority, failure = 'app_liste_ts_15' } = this.settings;
    const { DosyaId, zeminId = '' } = row;
    if (!DosyaId && !zeminId) {
      this.messages.showError('app_liste_ts_7');
      return;
    }
    this.service
      .GetirMimariProjeDegerleme(DosyaId ? { DosyaId } : { ZeminId: zeminId })
      .pipe(this.indicator.whileWaiting(), takeUntilDestroyed(this.destroyRef))
      .subscribe((answer) => {
        const { success, error, data, zemin } = answer ?? {};
        const show = (document: MimariProjeDosyasi) =>
          this.navigateNewTab(document, {
            DosyaId: document.DosyaId,
            ZeminId: zeminId,
            AdaNo: row.ada,
            ParselNo: row.parsel,
            KurumAdi: zemin?.KurumAdi || ' ',
            MahalleAdi: row.mahalle,
            IslemId: IslemId ? row._IslemId : undefined,
            withAuthority,
          });
        const projects = success ? rowsIn(data) : [];
        const [first] = projects;
        if (!success) this.messages.showRefusal(error, failure);
        else if (!first) this.messages.showError('app_liste_ts_7');
        else if (projects.length === 1 && !alwaysList) show(first);
        else this.showProjects(projects, show);
      });
  }

  private showProjects(documents: MimariProjeDosyasi[], show: (one: MimariProjeDosyasi) => void) {
    const { headings = usualHeadings } = this.settings;
    this.dialogs.open(
      () => import('../dynamic-list/dynamic-list.component').then((m) => m.DynamicListComponent),
      {
        title: 'app_liste_html_15',
        dataSource: documents,
        totalCount: documents.length,
        columns: projectColumns(headings),
        rowButtons: [
          {
            title: headings.ProjeGoster,
            icon: 'icon_tasinmazlar',
            column: 'ProjeGoster',
            func: (one) => show(one as MimariProjeDosyasi),
          },
        ],
      },
      { panelClass: 'mobile-fullscreen' },
    );
  }

  private navigateNewTab({ Durumu }: MimariProjeDosyasi, project: MimariProjeSecimi): void {
    if (Durumu !== 2) {
      this.messages.showInfo(notApproved);
      return;
    }
    this.questions.ask(projectConsent).subscribe((agreed) => {
      if (!agreed) return;
      // A phone's web view has no other windows.
      if (environment.isMobile) this.openHere(project);
      else this.openWindow(project);
    });
  }

  private openWindow(project: MimariProjeSecimi): void {
    const address = this.location.prepareExternalUrl(this.router.url);
    const opened = openProjectWindow(address, project);
    // While it loads, it doesn't yet listen for the end of the session by itself.
    if (opened) this.session.ended.pipe(take(1)).subscribe(() => opened.close());
    else this.messages.showError('app_liste_ts_20');
  }

  private openHere(project: MimariProjeSecimi): void {
    if (!this.tools) return;
    this.fetchCode(this.tools.documents, (documents) => {
      Object.assign(window, project);
      this.injector.get(documents).openMimariProjeDialog?.();
    });
  }
}

const usualHeadings = {
  Duzenleyen: 'app_liste_ts_8',
  BelgeTip: 'app_liste_ts_9',
  BelgeTarih: 'app_liste_ts_10',
  BelgeSayi: 'app_liste_ts_11',
  BelgeKonu: 'app_liste_ts_12',
  BelgeAciklama: 'app_liste_ts_13',
  ProjeGoster: 'app_liste_ts_14',
};

const projectColumns = (headings: typeof usualHeadings): ListeKolonu[] =>
  [
    { key: 'Duzenleyen', value: headings.Duzenleyen, maxLength: 15 },
    { key: 'BelgeTip', value: headings.BelgeTip, maxLength: 15 },
    { key: 'BelgeTarih', value: headings.BelgeTarih, isDate: true },
    { key: 'BelgeSayi', value: headings.BelgeSayi },
    { key: 'BelgeKonu', value: headings.BelgeKonu, maxLength: 15 },
    { key: 'BelgeAciklama', value: headings.BelgeAciklama, maxLength: 15 },
    { key: 'ProjeGoster', value: headings.ProjeGoster },
  ].map(onCards);

const notApproved =
  'Görüntülenmeye çalışan belge Tapu Müdürlüğü tarafından onaylanmamıştır. Lütfen Tapu Müdürlüğü ile İletişime Geçiniz';

const projectConsent = {
  title: 'Mimari Proje Görüntüleme Sözleşmesi',
  confirm: 'Okudum ve Onaylıyorum',
  body: [
    'Görüntülenecek bilgi ve belgelerin, bilgilendirme amacı taşıdığını,',
    'bu bilgi ve belgeleri amacı dışında kullanmayacağımı, bu bilgilerin',
    'kullanımından kaynaklanan işlemlerde tapu ve kadastro müdürlüklerindeki',
    'kayıtların esas alınacağını bilerek her türlü sorumluluğu kabul ettiğimi',
    'beyan ve taahhüt ederim.',
  ].join(' '),
};
