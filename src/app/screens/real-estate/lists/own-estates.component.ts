import { Component, computed, inject, input, signal } from '@angular/core';
import { MatSelectChange } from '@angular/material/select';
import { Router } from '@angular/router';
import { filter, map, Observable, of } from 'rxjs';
import { estatesIn } from '../../../core/api/readable';
import { TasinmazListesiCevabi } from '../../../core/api/records-land';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { estateColumns } from '../../../shared/liste/columns';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { estateRows } from '../documents/estate-rows';
import { CreateTasinmazModel, TasinmazModel } from '../models/tasinmaz.model';
import { EstateQuery, OwnEstatesSettings } from './own-estates.settings';

const nothing: Page<TasinmazModel> = { rows: [], totalCount: 0 };

/** Lists the real estates of the user, or of the company or institution that the user acts for. */
@Component({
  selector: 'app-own-estates',
  imports: [ListeComponent, YardimComponent],
  templateUrl: './own-estates.component.html',
  host: { class: 'page' },
})
export class OwnEstatesComponent {
  readonly settings = input.required<OwnEstatesSettings>();

  private readonly text = injectText();
  private readonly messages = inject(MessageService);
  private readonly router = inject(Router);

  protected readonly paging = new Paging();
  private readonly rows = injectPages(this.paging, () => this.load());
  private readonly type = signal<EstateQuery['type']>(undefined);
  /** The query that the rows on screen belong to. */
  private readonly answered = signal<EstateQuery | undefined>(undefined);
  /** The query that the text for an empty list is about. Without one the default text shows. */
  private readonly explained = signal<EstateQuery | undefined>(undefined);

  /** Undefined until the server answers, because an empty list would say that the user owns nothing. */
  protected readonly items = computed(() => this.answered() && this.rows());

  protected readonly columns = computed(() => estateColumns(this.settings().headings));
  protected readonly noRecordMessage = computed(() => {
    const query = this.explained();
    const [key, values] = (query && this.settings().noRecordText(query)) ?? [];
    return key && this.text(key, values);
  });
  protected readonly listeIcerik = computed(() => {
    const headings = this.settings().print?.headings;
    return headings ? estateRows(headings, this.items() ?? [], this.text) : [];
  });

  protected onLehtarTipiSelectChange({ value }: MatSelectChange): void {
    const type = this.settings().types?.find(({ key }) => key === value);
    this.type.set(type && { key: type.key, name: this.text(type.value) });
    // Clear the rows, or those of the previous type would show under the new type's name.
    this.rows.set(undefined);
    this.paging.load();
  }

  private load(): Observable<Page<TasinmazModel>> {
    const { types, ask } = this.settings();
    const { pageSize, page, searchText } = this.paging;
    const query = {
      pageSize: pageSize(),
      page: page(),
      searchText: searchText(),
      type: this.type(),
    };
    if (types && !query.type) return of(nothing);

    return ask(query).pipe(
      map((answer) => {
        const found = this.read(answer);
        if (found) this.remember(query, !!answer.data?.TasinmazList);
        return found;
      }),
      filter((found) => found !== undefined),
    );
  }

  private remember(query: EstateQuery, hasList: boolean): void {
    this.answered.set(query);
    if (!hasList || !this.settings().explainsOnlyMissingList) {
      this.explained.set(query);
      return;
    }
    // An earlier text stays, unless it would name another search or type than the one on screen.
    this.explained.update((earlier) =>
      earlier?.searchText.trim() === query.searchText.trim() &&
      earlier.type?.key === query.type?.key
        ? earlier
        : undefined,
    );
  }

  private read(answer: TasinmazListesiCevabi): Page<TasinmazModel> | undefined {
    const { differs, refusal, errorClearsRows } = this.settings();
    const { success, data, error, message } = answer;
    // With a reason the user stays, and can load the list again.
    const givesReason = !!error || (!success && !!message);
    if (!givesReason && refusal && !(success && data)) {
      this.messages.showError(success ? refusal.withoutData : refusal.refused);
      void this.router.navigateByUrl(refusal.leadsTo);
      return undefined;
    }
    if (error || !(success || data)) {
      this.messages.showRefusal(error || message);
      if (errorClearsRows) this.rows.set(undefined);
      return undefined;
    }
    return {
      totalCount: data?.KayitSayisi ?? 0,
      rows: estatesIn(data).map((row) => ({
        ...CreateTasinmazModel(row),
        ...differs?.(row),
      })),
    };
  }
}
