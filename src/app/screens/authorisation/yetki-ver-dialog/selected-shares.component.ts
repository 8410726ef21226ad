import { Component, computed, input } from '@angular/core';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';

/** The shares of a grant, only to be read. */
@Component({
  selector: 'app-selected-shares',
  imports: [ListeComponent],
  template: `
    <app-liste
      [dataSource]="rows()"
      [totalCount]="rows().length"
      [columns]="columns()"
      [pageSize]="defaultPageSize"
      [showHeader]="false"
      [showInfoIcon]="false"
      [showLocationIcon]="false"
      [showFooterGosterilecekKayitSayisi]="false"
    />
  `,
})
export class SelectedSharesComponent {
  readonly shares = input.required<readonly object[]>();
  readonly columns = input.required<readonly ListeKolonu[]>();

  protected readonly defaultPageSize = 3;
  /** Copies, because the list writes into its rows and the opener's list holds the same ones. */
  protected readonly rows = computed(() =>
    this.shares().map((row) => ({ ...row, seciliMi: false })),
  );
}
