import { Component, DestroyRef, ElementRef, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogRef, MatDialogTitle } from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { MatTooltip } from '@angular/material/tooltip';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, of } from 'rxjs';
import { environment } from '../../../../environments/environment';
import { settings } from '../../../../environments/settings';
import { GenelService } from '../../../core/api/genel.service';
import { ProxyService } from '../../../core/api/proxy.service';
import { Id } from '../../../core/api/records';
import { HaritaKatmani } from '../../../core/api/records-institutions';
import { DialogScreen } from '../../../core/dialogs';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { ZoomButtonsComponent } from '../map/zoom-buttons.component';
import { encipher } from './encipher';
import { ProjectLayer, ProjectMap } from './project-map';
import type { MimariProjeDialogVerisi } from './project-viewer';

/** Shows an architectural drawing, which the map server publishes on request. */
@Component({
  selector: 'app-mimari-proje-dialog',
  imports: [
    MatButton,
    MatDialogTitle,
    MatIcon,
    MatIconButton,
    MatTooltip,
    TranslatePipe,
    ZoomButtonsComponent,
  ],
  templateUrl: './mimari-proje-dialog.component.html',
  styleUrl: './mimari-proje-dialog.component.scss',
})
export class MimariProjeDialogComponent implements DialogScreen<
  MimariProjeDialogVerisi,
  undefined
> {
  readonly data = inject<MimariProjeDialogVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, undefined>>(MatDialogRef);

  private readonly genelService = inject(GenelService);
  private readonly proxyService = inject(ProxyService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly destroyRef = inject(DestroyRef);
  private readonly area = viewChild.required<ElementRef<HTMLElement>>('area');

  protected readonly map = signal<ProjectMap | undefined>(undefined);
  protected readonly facts = [
    { label: 'app_mimari_proje_dialog_html_5', value: this.data.kurum ?? '' },
    { label: 'app_mimari_proje_dialog_html_6', value: this.data.mahalle ?? '' },
    { label: 'app_mimari_proje_dialog_html_7', value: this.data.adaNo ?? '' },
    { label: 'app_mimari_proje_dialog_html_8', value: this.data.parselNo ?? '' },
  ];

  constructor() {
    this.addToGeoServer((project) => this.initializeMap(project));
    this.destroyRef.onDestroy(() => this.map()?.dispose());
  }

  protected rotateRight(): void {
    this.map()?.turnBy(Math.PI / 2);
  }

  protected rotateLeft(): void {
    this.map()?.turnBy(-Math.PI / 2);
  }

  protected getFit(): void {
    this.map()?.fit();
  }

  protected onClose(): void {
    this.dialogRef.close();
    // A phone shows the viewer over its page, and its only window is the application.
    if (!environment.isMobile) window.close();
  }

  private addToGeoServer(next: (project: ProjectLayer) => void): void {
    const { DosyaId, ZeminId, IslemId, withAuthority } = this.data;
    this.genelService.quiet
      .AddToGeoserver({
        DosyaId: positive(DosyaId),
        ZeminId: positive(ZeminId),
        IslemId: positive(IslemId),
        withAuthority,
      })
      .pipe(
        // Without a drawing the viewer is of no use, so a failed request closes it too.
        catchError(() => of<HaritaKatmani>({ success: false })),
        this.indicator.whileWaiting(),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(({ success, error, bounds, workspace, coverage }) => {
        if (!success || !bounds) {
          const reason = typeof error === 'string' && error ? `${error} ` : '';
          this.messages.showError(reason + this.text(refusalText(error)), true, false, () =>
            this.onClose(),
          );
          return;
        }
        const { minx, miny, maxx, maxy } = bounds;
        next({
          bounds: [Number(minx), Number(miny), Number(maxx), Number(maxy)],
          layer: `${workspace}:${coverage}`,
        });
      });
  }

  private initializeMap(project: ProjectLayer): void {
    const area = this.area().nativeElement;
    this.map.set(new ProjectMap(area, project, (query, show) => this.loadPicture(query, show)));
  }

  private loadPicture(query: string, show: (picture: Blob) => void): void {
    this.proxyService
      .WmsProxy(encipher(query, settings.mapPassphrase))
      .pipe(this.indicator.whileWaiting(), takeUntilDestroyed(this.destroyRef))
      .subscribe(({ success, data, message }) => {
        if (success && data?.length) show(new Blob([new Uint8Array(data)], { type: 'image/png' }));
        else if (!success || message) this.messages.showRefusal(message);
      });
  }
}

const positive = (id: Id | null | undefined): Id | null => (id && Number(id) > 0 ? id : null);

function refusalText(error: unknown): string {
  if (!error) return 'app_mimari_proje_dialog_ts_2';
  return typeof error === 'string'
    ? 'app_mimari_proje_dialog_ts_3'
    : 'app_mimari_proje_dialog_ts_1';
}
