import { Location } from '@angular/common';
import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { GenelService } from '../../core/api/genel.service';
import { Id } from '../../core/api/records';
import { MimariProjeDosyasi } from '../../core/api/records-institutions';
import { injectDialogs } from '../../core/dialogs';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { environment } from '../../../environments/environment';
import { ListeKolonu } from './descriptors';
import { ListDialogs } from './list-dialogs';
import { MimariProjeSecimi, openProjectWindow } from './project-window';
import type { RowOperations } from './row-operations';

/** Fields that tell of the real estate in a row. */
interface EstateRow {
  zeminId?: Id;
  DosyaId?: Id;
  ada?: unknown;
  parsel?: unknown;
  mahalle?: unknown;
}

/** The architectural projects of a real estate: which there are, the user's consent, and the viewer. */
export class ProjectDocuments {
  private readonly service = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly destroyRef = inject(DestroyRef);
  private readonly questions = injectDialogs();

  constructor(
    private readonly dialogs: ListDialogs,
    private readonly operations: RowOperations<object>,
  ) {}

  onItemMimariProje(row: object): void {
    const { DosyaId, zeminId = '', ada, parsel, mahalle } = row as EstateRow;
    this.service
      .GetirMimariProjeDegerleme(DosyaId ? { DosyaId } : { ZeminId: zeminId })
      .pipe(this.indicator.whileWaiting(), takeUntilDestroyed(this.destroyRef))
      .subscribe(({ success, error, data = [], zemin }) => {
        const show = (document: MimariProjeDosyasi) =>
          this.navigateNewTab(document, {
            DosyaId: document.DosyaId,
            ZeminId: zeminId,
            AdaNo: ada,
            ParselNo: parsel,
            KurumAdi: zemin?.KurumAdi || ' ',
            MahalleAdi: mahalle,
          });
        const [first, ...others] = data;
        if (!success) this.messages.showRefusal(error, 'app_liste_ts_15');
        else if (!first) this.messages.showError('app_liste_ts_7');
        else if (others.length === 0) show(first);
        else this.showProjects(data, show);
      });
  }

  private showProjects(documents: MimariProjeDosyasi[], show: (one: MimariProjeDosyasi) => void) {
    this.dialogs.open(
      () => import('../dynamic-list/dynamic-list.component').then((m) => m.DynamicListComponent),
      {
        title: 'app_liste_html_15',
        dataSource: documents,
        totalCount: documents.length,
        columns: projectColumns,
        rowButtons: [
          {
            title: 'app_liste_ts_14',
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
      // a phone's web view has no other windows
      if (environment.isMobile) {
        Object.assign(window, { IslemId: null, withAuthority: null }, project);
        this.operations.withDocuments((documents) => documents.openMimariProjeDialog?.());
      } else if (!openProjectWindow(this.location.prepareExternalUrl(this.router.url), project)) {
        this.messages.showError('app_liste_ts_20');
      }
    });
  }
}

const projectColumns: ListeKolonu[] = [
  { key: 'Duzenleyen', value: 'app_liste_ts_8', maxLength: 15 },
  { key: 'BelgeTip', value: 'app_liste_ts_9', maxLength: 15 },
  { key: 'BelgeTarih', value: 'app_liste_ts_10', isDate: true },
  { key: 'BelgeSayi', value: 'app_liste_ts_11' },
  { key: 'BelgeKonu', value: 'app_liste_ts_12', maxLength: 15 },
  { key: 'BelgeAciklama', value: 'app_liste_ts_13', maxLength: 15 },
  { key: 'ProjeGoster', value: 'app_liste_ts_14' },
].map((column) => ({ ...column, showOnCardView: true }));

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
