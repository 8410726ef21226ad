import { Component, computed, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogScreen } from '../../core/dialogs';
import { ListeKolonu } from '../liste/descriptors';
import { ListeComponent } from '../liste/liste.component';
import { AranabilirTasinmaz, GelenVeriIcindeAramaYap } from './estate-search';

/** Lists real estates that its opener holds: former records of one, or those of an application. */
@Component({
  selector: 'app-tasinmaz-dialog',
  imports: [
    ListeComponent,
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    TranslatePipe,
  ],
  template: `
    <h2 mat-dialog-title>Taşınmaz Listesi</h2>
    <mat-dialog-content class="panels">
      <app-liste
        class="tasinmaz-listesi"
        [columns]="columns"
        [dataSource]="items()"
        [totalCount]="items().length"
        (searchTextChange)="aramaMetni.set($event)"
      />
    </mat-dialog-content>
    <mat-dialog-actions>
      <button type="button" matButton="outlined" mat-dialog-close="">
        {{ 'app_tasinmaz_dialog_html_1' | translate }}
      </button>
    </mat-dialog-actions>
  `,
})
export class TasinmazDialogComponent implements DialogScreen<readonly AranabilirTasinmaz[], ''> {
  readonly data = inject<readonly AranabilirTasinmaz[]>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  protected readonly aramaMetni = signal('');
  protected readonly items = computed(() => GelenVeriIcindeAramaYap(this.data, this.aramaMetni()));

  protected readonly columns: ListeKolonu[] = [
    { key: 'ID', value: 'app_tasinmaz_dialog_component_ts_1' },
    { key: 'nitelik', value: 'app_tasinmaz_dialog_component_ts_2', maxLength: 15 },
    { key: 'il', value: 'app_tasinmaz_dialog_component_ts_3' },
    { key: 'ilce', value: 'app_tasinmaz_dialog_component_ts_4' },
    { key: 'mahalle', value: 'app_tasinmaz_dialog_component_ts_5', maxLength: 15 },
    { key: 'yuzolcum', value: 'app_tasinmaz_dialog_component_ts_6' },
    { key: 'ada', value: 'app_tasinmaz_dialog_component_ts_7' },
    { key: 'parsel', value: 'app_tasinmaz_dialog_component_ts_8' },
    { key: 'bbNo', value: 'app_tasinmaz_dialog_component_ts_9' },
    { key: 'zeminHisseId', value: 'app_tasinmaz_dialog_component_ts_10' },
  ].map((column) => ({ ...column, showOnCardView: true }));
}
