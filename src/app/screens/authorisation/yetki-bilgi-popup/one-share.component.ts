import { Component, computed, input } from '@angular/core';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';

/** The share that a popup is about, as a list of one row without tools. */
@Component({
  selector: 'app-one-share',
  imports: [ListeComponent],
  template: `
    <app-liste
      [dataSource]="dataSource()"
      [columns]="columns()"
      [showHeader]="showHeader()"
      [showSelectAllIcon]="false"
      [showPrintIcon]="false"
      [showGridIcon]="false"
      [showInfoIcon]="false"
      [showLocationIcon]="false"
      [showSearchBox]="false"
      [showFooterGosterilecekKayitSayisi]="false"
      [showFooter]="false"
    />
  `,
})
export class OneShareComponent {
  readonly share = input.required<object>();
  readonly columns = input.required<readonly ListeKolonu[]>();
  readonly showHeader = input(false);

  /** A copy, because the list writes into its rows and the opener's list holds the same one. */
  protected readonly dataSource = computed(() => [{ ...this.share() }]);
}
