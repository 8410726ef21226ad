import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogContent, MatDialogRef } from '@angular/material/dialog';
import { DialogScreen } from '../../core/dialogs';
import { DialogHeaderComponent } from '../dialog-header/dialog-header.component';
import { ListeKolonu, ListeSatirButonu } from '../liste/descriptors';
import { ListeComponent } from '../liste/liste.component';
import { YardimKutusu } from '../yardim/yardim-kutusu';
import { YardimComponent } from '../yardim/yardim.component';

/** What the list gets, by the names of its inputs. Switches that are left out are off. */
export interface DinamikListeVerisi {
  /** The name of the dialog; a help box brings its own. */
  title?: string;
  yardimKutusu?: YardimKutusu;
  dataSource?: object[];
  columns?: ListeKolonu[];
  rowButtons?: ListeSatirButonu[];
  totalCount?: number;
  noRecordMessage?: string;
  /** The rows as they are printed. */
  listeIcerik?: unknown[][];
  printDataTableBaslik?: string;
  showCheckboxes?: boolean;
  showPrintIcon?: boolean;
  showInfoIcon?: boolean;
  showSearchBox?: boolean;
  showMiniLocation?: boolean;
  showGridIcon?: boolean;
  showSelectAllIcon?: boolean;
  showLocationIcon?: boolean;
  showHeaderBox?: boolean;
  showHeader?: boolean;
}

/** Shows the records that its opener hands over; their buttons do the rest. */
@Component({
  selector: 'app-dynamic-list',
  imports: [DialogHeaderComponent, ListeComponent, MatDialogContent, YardimComponent],
  templateUrl: './dynamic-list.component.html',
})
export class DynamicListComponent implements DialogScreen<DinamikListeVerisi, ''> {
  readonly data = inject<DinamikListeVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);
}
