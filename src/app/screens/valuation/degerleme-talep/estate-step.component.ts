import { Component, computed, input, output, signal, viewChild } from '@angular/core';
import { MatRadioModule } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { map, Observable, of } from 'rxjs';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { ticked } from '../../../shared/liste/ticked';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { ownerNumberOf } from '../tasinmaz-ara/found-estate';
import { authorisedEstates, EstateChoice, ownEstates, Source } from './estate-choice';
import { columns, Estate, injectEstateLists } from './estate-lists';

/** The step in which the user ticks the real estates to be valued. */
@Component({
  selector: 'app-valuation-estate-step',
  imports: [ListeComponent, MatRadioModule, StepActionsComponent, TranslatePipe],
  templateUrl: './estate-step.component.html',
  styleUrl: './estate-step.component.scss',
})
export class EstateStepComponent {
  readonly choice = input.required<EstateChoice>();
  readonly tasinmazAramaVarMi = input.required<boolean>();
  readonly yetkiDivIsVisible = input.required<boolean>();
  readonly selected = output<Estate[]>();
  readonly forward = output();

  private readonly liste = viewChild.required<ListeComponent<Estate>>(ListeComponent);

  protected readonly columns = columns;
  protected readonly sources = { ownEstates, authorisedEstates };
  protected readonly tasinmazYetkilendirmeTuru = [
    { basvuranKisiTip: '12', basvuranAdi: 'VEKİL ' },
    { basvuranKisiTip: '13', basvuranAdi: 'İŞLEMİN TARAFI ALICI' },
  ];
  protected readonly paging = new Paging();
  private readonly lists = injectEstateLists(this.paging);
  protected readonly items = injectPages(this.paging, () =>
    this.load().pipe(
      map((page) => ({ ...page, rows: ticked(page.rows, this.choice().selectedItemList()) })),
    ),
  );
  protected readonly showSearchBox = signal(false);
  /** Until the user has picked a kind of authority, the list has looked for nothing. */
  protected readonly awaitsKind = computed(() => this.choice().yetkiTip() === authorisedEstates);
  protected readonly noRecordMessage = computed(() => {
    if (this.awaitsKind()) return 'app_ortak_degerleme_talep_component_html_68';
    const ofInstitution = this.choice().yetkiTip() === ownEstates && this.lists.noRecordMessage();
    return ofInstitution || 'app_ortak_degerleme_talep_component_ts_29';
  });
  protected readonly restrictedTo = computed(() =>
    this.tasinmazYetkilendirmeTuru
      .filter(({ basvuranKisiTip }) => basvuranKisiTip === this.choice().yetkiTip())
      .map(({ basvuranAdi }) => basvuranAdi),
  );

  /** Shows the rows that the search has handed over. */
  reload(): void {
    this.paging.load();
  }

  protected onYetkiChange(source: Source): void {
    const { yetkiTip, baslik } = this.choice();
    yetkiTip.set(source);
    baslik.set(
      source === ownEstates
        ? 'app_ortak_degerleme_talep_component_ts_25'
        : 'app_ortak_degerleme_talep_component_ts_26',
    );
    this.showSearchBox.set(source !== authorisedEstates);
    // Kept ticks would send own and authorised shares under one owner.
    this.liste().selection.clear();
    this.items.set(undefined);
    this.authorised()?.forget();
    this.paging.page.set(1);
    this.paging.load();
  }

  protected onSearch(text: string): void {
    this.authorised()?.forget();
    if (this.authorised() && text.trim()) this.paging.restart();
  }

  protected onPage(): void {
    if (!this.paging.searchText().trim()) this.authorised()?.forget();
  }

  private authorised() {
    const source = this.choice().yetkiTip();
    return typeof source === 'string' ? this.lists.authorised[source] : undefined;
  }

  private load(): Observable<Page<Estate>> {
    const { yetkiTip, TasinmazAraGelenBilgileri } = this.choice();
    if (this.tasinmazAramaVarMi()) {
      // By `malikId` the list refuses a row of another owner than those already ticked.
      const rows = TasinmazAraGelenBilgileri().map((found) => ({
        ...found.Tasinmaz,
        malikId: ownerNumberOf(found),
      }));
      return of({ rows, totalCount: rows.length });
    }
    if (yetkiTip() === ownEstates) return this.lists.own();
    return this.authorised()?.load() ?? of({ rows: [], totalCount: 0 });
  }
}
