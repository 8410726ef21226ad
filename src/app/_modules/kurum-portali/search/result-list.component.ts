import { afterNextRender, Component, computed, input, output, viewChild } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { estateRows, usualHeadings } from '../../../screens/real-estate/documents/estate-rows';
import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { Paging } from '../../../shared/liste/paging';
import { resultColumns } from './columns';

const printHeadings = { ...usualHeadings, zeminTapuBolumDurum: 'Kayıt Durumu' };

/** What an institution's search found, with the way back to its form. */
@Component({
  selector: 'app-result-list',
  imports: [ListeComponent, MatButton, TranslatePipe],
  templateUrl: './result-list.component.html',
  styleUrl: './result-list.component.scss',
})
export class ResultListComponent {
  readonly paging = input.required<Paging>();
  readonly items = input.required<TasinmazModel[]>();
  readonly columns = input<readonly ListeKolonu[]>(resultColumns);
  readonly noRecordMessage = input('');
  readonly restrictedTo = input<readonly string[]>([]);
  readonly printDataTableBaslik = input('app_liste_ts_2');
  readonly showCheckboxes = input(true);
  readonly showPrintIcon = input(true);

  readonly pageChange = output<number>();
  readonly pageSizeChange = output<number>();
  readonly searchTextChange = output<string>();
  readonly selectionChange = output<TasinmazModel[]>();
  readonly back = output();

  /** An owner's former real estates are found too, and must not read as current on paper. */
  protected readonly printed = computed(() => estateRows(printHeadings, this.items()));
  private readonly list = viewChild.required<ListeComponent<TasinmazModel>>(ListeComponent);

  constructor() {
    // Rows that arrive ticked must be in the list's selection, or its next report would drop them.
    afterNextRender(() => {
      this.list().persistentSelectedItemList = this.items().filter(({ seciliMi }) => seciliMi);
    });
  }
}
