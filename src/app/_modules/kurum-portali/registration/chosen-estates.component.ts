import { Component, computed, input } from '@angular/core';
import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';

/** The shares that the first step of a registration chose. */
@Component({
  selector: 'app-chosen-estates',
  imports: [ListeComponent],
  template: `
    <app-liste
      [dataSource]="tasinmazlar()"
      [totalCount]="tasinmazlar().length"
      [columns]="columns()"
      [showFooter]="needsPager()"
      [showHeader]="false"
      [showSearchBox]="false"
      [showPrintIcon]="false"
    />
  `,
})
export class ChosenEstatesComponent {
  readonly tasinmazlar = input.required<readonly TasinmazModel[]>();
  readonly columns = input.required<readonly ListeKolonu[]>();

  /** The pager would stand between the shares and the form, so it shows only beyond one page. */
  protected readonly needsPager = computed(() => this.tasinmazlar().length > 8);
}
