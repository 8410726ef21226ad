import { Component, computed, input, signal, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { DegerlemeTalepDetaySatiri } from '../requests/request-rows';
import {
  RaporlarinIcindeAramaYap,
  printIcinRaporListeIcerikDoldur,
} from '../requests/request-tables';
import { ObjectionDraft } from './objection-draft';

/** The reports of the chosen request, of which the user ticks those that the objection is about. */
@Component({
  selector: 'app-objection-reports-step',
  imports: [ListeComponent, StepActionsComponent, TranslatePipe],
  template: `
    <h3>{{ 'app_ortak_degerleme_itiraz_et_html_4' | translate }}</h3>
    <app-liste
      [columns]="columns()"
      [rowButtons]="rowButtons()"
      [dataSource]="RaporItems()"
      [totalCount]="RaporTotalCount()"
      [_listeIcerik]="RaporListeleIcerik()"
      [showCheckboxes]="true"
      [showInfoIcon]="false"
      [showLocationIcon]="false"
      [showMiniLocation]="false"
      (searchTextChange)="RaporOnSearch($event)"
      (getCheckedPersistentItemList)="getcheckedItemList($event)"
    />
    <app-step-actions
      back="app_ortak_degerleme_itiraz_et_html_5"
      next="app_ortak_degerleme_itiraz_et_html_6"
      [disabled]="!draft().selectedRaporList().length"
      (forward)="draft().steps.next()"
    />
  `,
})
export class ReportsStepComponent {
  readonly draft = input.required<ObjectionDraft>();
  readonly columns = input.required<readonly ListeKolonu[]>();
  readonly rowButtons = input.required<readonly ListeSatirButonu[]>();

  private readonly list = viewChild.required(ListeComponent);
  private readonly RaporAllItems = computed(
    () => this.draft().request()?.DegerlemeTalepDetayList ?? [],
  );

  private readonly searchText = signal('');
  protected readonly RaporItems = computed(() =>
    RaporlarinIcindeAramaYap(this.RaporAllItems(), this.searchText()),
  );
  protected readonly RaporTotalCount = computed(() => this.RaporItems().length);
  protected readonly RaporListeleIcerik = computed(() =>
    printIcinRaporListeIcerikDoldur(this.RaporItems()),
  );

  protected RaporOnSearch(text: string): void {
    this.searchText.set(text);
  }

  protected getcheckedItemList(selection: DegerlemeTalepDetaySatiri[]): void {
    this.draft().selectedRaporList.set(selection);
  }

  /** The list keeps its selection, search and page when its rows change. */
  clear(): void {
    const list = this.list();
    list.selection.clear();
    list.search.onClearSearch();
    list.page = 1;
  }
}
