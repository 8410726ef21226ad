import { Component, computed, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogConfig,
  MatDialogModule,
  MatDialogRef,
} from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { EMPTY, Observable } from 'rxjs';
import { injectDialogs } from '../../../core/dialogs';
import { MessageService } from '../../../core/messages/message.service';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { DegerlemeTalepDetaySatiri } from '../requests/request-rows';
import {
  RaporlarinIcindeAramaYap,
  printIcinRaporListeIcerikDoldur,
} from '../requests/request-tables';

interface PropertyList {
  dataList: DegerlemeTalepDetaySatiri[];
  columnsTemp: readonly ListeKolonu[];
  rowButtonsTemp: readonly ListeSatirButonu<DegerlemeTalepDetaySatiri>[];
}

/** The properties of one request. The buttons of their rows act in the screen that opened it. */
@Component({
  selector: 'app-degerleme-talep-detay-dialog',
  imports: [ListeComponent, MatButton, MatDialogModule, TranslatePipe],
  template: `
    <h2 mat-dialog-title>Değerleme Taşınmaz Listesi</h2>
    <mat-dialog-content class="panels">
      <app-liste
        [columns]="data.columnsTemp"
        [rowButtons]="data.rowButtonsTemp"
        [dataSource]="items()"
        [totalCount]="items().length"
        [_listeIcerik]="listeIcerik()"
        [rightUnknown]="true"
        (searchTextChange)="onSearch($event)"
      />
    </mat-dialog-content>
    <mat-dialog-actions>
      <button type="button" matButton="filled" mat-dialog-close>
        {{ 'app_tasinmaz_dialog_html_1' | translate }}
      </button>
    </mat-dialog-actions>
  `,
})
export class DegerlemeTalepDetayDialogComponent {
  readonly data = inject<PropertyList>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  /** Without `zeminId`, the list would take a row's `ID` for the number of its real estate. */
  private readonly rows = this.data.dataList.map((row) => ({ ...row, zeminId: row.ZeminID }));

  private readonly aramaMetni = signal('');
  protected readonly items = computed(() => RaporlarinIcindeAramaYap(this.rows, this.aramaMetni()));
  protected readonly listeIcerik = computed(() => printIcinRaporListeIcerikDoldur(this.items()));

  protected onSearch(text: string): void {
    this.aramaMetni.set(text);
  }
}

/** Opens the dialog, or says that there are no properties. The result completes when no dialog is open. */
export function injectPropertyDialog(size: Pick<MatDialogConfig, 'width' | 'maxWidth'> = {}) {
  const dialogs = injectDialogs();
  const messages = inject(MessageService);
  return (list: PropertyList): Observable<unknown> => {
    if (!list.dataList.length) {
      messages.showInfo('app_ortak_degerleme_takip_component_ts_1');
      return EMPTY;
    }
    return dialogs
      .open(DegerlemeTalepDetayDialogComponent, list, { ...size, panelClass: 'mobile-fullscreen' })
      .afterClosed();
  };
}
