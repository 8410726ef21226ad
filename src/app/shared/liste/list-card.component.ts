import { Component, inject, input } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { field, textOf } from './cells';
import { ShownRow } from './gradual-rows';
import { ListMapComponent } from './list-map.component';
import { LISTE } from './liste';
import { ListeTarihPipe } from './liste-tarih.pipe';
import { RowAction } from './row-actions';
import { RowActionsComponent } from './row-actions.component';
import { RowChoiceComponent } from './row-choice.component';

/** The card of a row, with its real estate on a small map. */
@Component({
  selector: 'app-list-card',
  imports: [
    ListeTarihPipe,
    ListMapComponent,
    MatButton,
    RowActionsComponent,
    RowChoiceComponent,
    TranslatePipe,
  ],
  templateUrl: './list-card.component.html',
  styleUrl: './list-card.component.scss',
})
export class ListCardComponent {
  readonly shown = input.required<ShownRow>();
  readonly actions = input.required<readonly RowAction[]>();

  protected readonly list = inject(LISTE);
  protected readonly field = field;
  protected readonly textOf = textOf;
}
