import { Component, computed, inject } from '@angular/core';
import { injectGradualRows } from './gradual-rows';
import { ListCardComponent } from './list-card.component';
import { LISTE } from './liste';
import { rowActions } from './row-actions';

/** A card for each row, tracked as in the phone list. */
@Component({
  selector: 'app-list-cards',
  imports: [ListCardComponent],
  template: `
    @for (shown of rows(); track list.showDeleteIcon() ? shown.row : $index) {
      <article><app-list-card [shown]="shown" [actions]="actions()" /></article>
    }
  `,
  styleUrl: './list-cards.component.scss',
})
export class ListCardsComponent {
  protected readonly list = inject(LISTE);
  protected readonly rows = injectGradualRows();
  protected readonly actions = computed(() => rowActions(this.list, 'cards'));
}
