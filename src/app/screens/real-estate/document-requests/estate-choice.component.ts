import {
  Component,
  computed,
  inject,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../../core/api/records';
import { GlobalService } from '../../../core/global.service';
import { estateColumns } from '../../../shared/liste/columns';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { Paging } from '../../../shared/liste/paging';
import { isAmong } from '../../../shared/liste/share-check';
import { ticked } from '../../../shared/liste/ticked';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { EstateHeadings } from '../documents/estate-rows';
import { TasinmazModel } from '../models/tasinmaz.model';
import { getNoRecordMessage, sought } from './no-record-message';

/** The page of a document request: real estates to choose from, and the button that goes on. */
@Component({
  selector: 'app-estate-choice',
  imports: [ListeComponent, MatButton, TranslatePipe, YardimComponent],
  templateUrl: './estate-choice.component.html',
  host: { class: 'page' },
})
export class EstateChoiceComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();
  readonly paging = input.required<Paging>();
  readonly items = input.required<TasinmazModel[] | undefined>();
  readonly headings = input.required<EstateHeadings>();
  /** The key of the button's text. */
  readonly action = input.required<string>();
  /** Lets the user choose one real estate, instead of several of one office. */
  readonly single = input(false);
  readonly parked = input(false);
  /** What an empty list says was not found. */
  readonly sought = input(sought.estates);
  readonly chosen = output<TasinmazModel[]>();

  private readonly list = viewChild.required<ListeComponent<TasinmazModel>>(ListeComponent);
  private readonly global = inject(GlobalService);

  protected readonly selectedItemList = signal<TasinmazModel[]>([]);
  protected readonly columns = computed(() => estateColumns(this.headings()));
  protected readonly rows = computed(() => {
    const items = this.items();
    return items && ticked(items, untracked(this.selectedItemList));
  });
  /** Follows the rows, so that it never tells of a search that is still on its way. */
  protected readonly noRecordMessage = computed(
    () =>
      this.items() &&
      getNoRecordMessage(
        this.global.aktifKullanici,
        untracked(this.paging().searchText),
        this.sought(),
      ),
  );

  /** Call it once the documents are ordered. Real estates without one stay chosen for another try. */
  endChoice(failed: readonly Id[] = []): void {
    const isOrdered = ({ zeminId }: TasinmazModel) => !isAmong(failed, zeminId);
    const { selection } = this.list();
    if (failed.length) selection.release(this.selectedItemList().filter(isOrdered));
    else selection.clear();
  }

  protected getCheckedList(selection: TasinmazModel[]): void {
    this.selectedItemList.set(selection);
  }
}
