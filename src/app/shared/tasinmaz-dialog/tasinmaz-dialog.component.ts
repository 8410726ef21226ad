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
import { estateColumns } from '../liste/columns';
import { ListeComponent } from '../liste/liste.component';
import { AranabilirTasinmaz, GelenVeriIcindeAramaYap } from './estate-search';

const isCurrent = ({ zeminTapuBolumDurum }: AranabilirTasinmaz) => zeminTapuBolumDurum !== 'Pasif';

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
  // A printed "none found" couldn't say of what, because the dialog doesn't know whose rows it shows.
  template: `
    <h2 mat-dialog-title>Taşınmaz Listesi</h2>
    <mat-dialog-content class="panels">
      <app-liste
        class="tasinmaz-listesi"
        [columns]="columns"
        [dataSource]="items()"
        [totalCount]="items().length"
        [printDataTableBaslik]="title"
        [restrictedTo]="restrictedTo"
        [showPrintIcon]="data.length > 0"
        [rightUnknown]="ofApplication"
        (searchTextChange)="aramaMetni.set($event)"
      />
    </mat-dialog-content>
    <mat-dialog-actions>
      <button type="button" matButton="filled" mat-dialog-close="">
        {{ 'app_tasinmaz_dialog_html_1' | translate }}
      </button>
    </mat-dialog-actions>
  `,
})
export class TasinmazDialogComponent implements DialogScreen<readonly AranabilirTasinmaz[], ''> {
  readonly data = inject<readonly AranabilirTasinmaz[]>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  /** Only an application has current ones. A list of former records must not read as if they were. */
  protected readonly ofApplication = this.data.some(isCurrent);
  protected readonly title = this.ofApplication
    ? 'app_tasinmaz_dialog_component_ts_11'
    : 'app_liste_ts_2';
  protected readonly restrictedTo = this.ofApplication ? [] : ['app_liste_html_16'];
  protected readonly aramaMetni = signal('');
  protected readonly items = computed(() => GelenVeriIcindeAramaYap(this.data, this.aramaMetni()));

  protected readonly columns = estateColumns({
    ID: 'app_tasinmaz_dialog_component_ts_1',
    nitelik: 'app_tasinmaz_dialog_component_ts_2',
    il: 'app_tasinmaz_dialog_component_ts_3',
    ilce: 'app_tasinmaz_dialog_component_ts_4',
    mahalle: 'app_tasinmaz_dialog_component_ts_5',
    yuzolcum: 'app_tasinmaz_dialog_component_ts_6',
    ada: 'app_tasinmaz_dialog_component_ts_7',
    parsel: 'app_tasinmaz_dialog_component_ts_8',
    bbNo: 'app_tasinmaz_dialog_component_ts_9',
    zeminHisseId: 'app_tasinmaz_dialog_component_ts_10',
  });
}
