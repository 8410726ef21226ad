import { AfterViewInit, Component, input, output, viewChild } from '@angular/core';
import { ListeComponent } from '../../../../shared/liste/liste.component';
import { columns } from './columns';
import { ShareRow } from './seizure-removal';

/** The shares under a seizure, of which the user chooses those to release. */
@Component({
  selector: 'app-share-choice',
  imports: [ListeComponent],
  template: `
    <app-liste
      [dataSource]="items()"
      [totalCount]="items().length"
      [columns]="columns"
      [showCheckboxes]="true"
      [showHeader]="false"
      [showSearchBox]="false"
      [showPrintIcon]="false"
      (getCheckedPersistentItemList)="chosenChange.emit($event)"
    />
  `,
})
export class ShareChoiceComponent implements AfterViewInit {
  readonly items = input.required<ShareRow[]>();
  readonly chosen = input.required<ShareRow[]>();
  readonly chosenChange = output<ShareRow[]>();

  private readonly list = viewChild.required<ListeComponent<ShareRow>>(ListeComponent);
  protected readonly columns = columns;

  /** The rows keep their ticks from an earlier visit, so the new list must know them as chosen. */
  ngAfterViewInit(): void {
    this.list().persistentSelectedItemList = this.chosen();
  }
}
