import { Component, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogContent,
  MatDialogRef,
} from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { finalize } from 'rxjs';
import { Id } from '../../core/api/records';
import { BelgeTalepKalemi } from '../../core/api/records-applications';
import { DialogScreen } from '../../core/dialogs';
import { injectText } from '../../core/translation/text';
import { DialogHeaderComponent } from '../dialog-header/dialog-header.component';
import { injectDocumentOrder, OrderedShare, orderItem } from '../document-order/document-order';
import { onCards } from '../liste/columns';
import { ListeKolonu } from '../liste/descriptors';
import { ListeComponent } from '../liste/liste.component';
import { rowNames } from '../liste/row-view';

/** A mortgage, its texts as they are shown. */
export interface RehinSatiri {
  RehinID: Id;
  Alacakli: string;
  Borc: string;
  MiktarBirim: string;
  Faiz: string | null;
  BaslamaSekilAd: string;
  YevmiyeTarihi: string;
}

export interface RehinListesiVerisi {
  items: RehinSatiri[];
  /** The share for which a document is ordered. */
  selectedTasinmaz: OrderedShare;
  /** Names the real estate, as a question does. */
  about?: string;
  portal?: string;
}

/**
 * The mortgages of a real estate, also on other owners' shares. Their documents can be ordered.
 * `success`: the user goes on to his documents.
 */
@Component({
  selector: 'app-hisserehin-list-dialog',
  imports: [
    DialogHeaderComponent,
    ListeComponent,
    MatButton,
    MatDialogActions,
    MatDialogContent,
    TranslatePipe,
  ],
  templateUrl: './hisserehin-list-dialog.component.html',
})
export class HisserehinListDialogComponent implements DialogScreen<
  RehinListesiVerisi,
  { success: boolean }
> {
  readonly data = inject<RehinListesiVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, { success: boolean }>>(MatDialogRef);

  private readonly text = injectText();
  private readonly order = injectDocumentOrder();

  /** The list tells rows apart by their `ID`. */
  protected readonly items = this.data.items.map((row) => ({ ...row, ID: row.RehinID }));
  protected readonly selected = signal<RehinSatiri[]>([]);

  protected readonly columns: ListeKolonu[] = [
    { key: 'RehinID', value: 'app_hisserehin_list_dialog_ts_1', names: true },
    { key: 'Alacakli', value: 'app_hisserehin_list_dialog_ts_2', names: true },
    { key: 'Borc', value: 'app_hisserehin_list_dialog_ts_3', names: true },
    { key: 'MiktarBirim', value: 'app_hisserehin_list_dialog_ts_4' },
    { key: 'Faiz', value: 'app_hisserehin_list_dialog_ts_5' },
    { key: 'BaslamaSekilAd', value: 'app_hisserehin_list_dialog_ts_6' },
    { key: 'YevmiyeTarihi', value: 'app_hisserehin_list_dialog_ts_7', isDate: true },
  ].map(onCards);

  protected pdfRequestDialog(): void {
    if (this.dialogRef.disableClose) return;
    // Keep the dialog open until the answer comes, because its opener needs the result.
    this.dialogRef.disableClose = true;
    this.order(
      this.selected().map((mortgage) => this.documentOf(mortgage)),
      {
        title: 'app_hisserehin_list_dialog_ts_9',
        about: [this.data.about, this.chosen()].filter(Boolean).join('\n'),
        body: 'app_hisserehin_list_dialog_ts_10',
        confirm: 'app_hisserehin_list_dialog_ts_11',
      },
      { title: 'app_hisserehin_list_dialog_ts_12', confirm: 'app_hisserehin_list_dialog_ts_13' },
    )
      .pipe(finalize(() => (this.dialogRef.disableClose = false)))
      .subscribe(({ goesOn }) => this.dialogRef.close({ success: goesOn }));
  }

  private chosen(): string {
    return rowNames(this.selected(), this.columns, this.text, 'app_hisserehin_list_dialog_ts_14');
  }

  private documentOf({ RehinID }: RehinSatiri): BelgeTalepKalemi {
    return { ...orderItem(3, this.data.selectedTasinmaz), RehinID };
  }
}
