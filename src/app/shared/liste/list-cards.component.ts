import { Component, computed, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { field, textOf } from './cells';
import { injectGradualRows } from './gradual-rows';
import { ListMapComponent } from './list-map.component';
import { LISTE } from './liste';
import { ListeTarihPipe } from './liste-tarih.pipe';
import { rowActions } from './row-actions';
import { RowActionsComponent } from './row-actions.component';
import { RowChoiceComponent } from './row-choice.component';

/** A card for each row, with its real estate on a small map. */
@Component({
  selector: 'app-list-cards',
  imports: [
    ListeTarihPipe,
    ListMapComponent,
    MatButton,
    RowActionsComponent,
    RowChoiceComponent,
    TranslatePipe,
  ],
  templateUrl: './list-cards.component.html',
  styleUrl: './list-cards.component.scss',
})
export class ListCardsComponent {
  protected readonly list = inject(LISTE);
  protected readonly rows = injectGradualRows();
  protected readonly actions = computed(() => rowActions(this.list, 'cards'));
  protected readonly field = field;
  protected readonly textOf = textOf;
}
