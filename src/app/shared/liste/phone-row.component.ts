import { Component, computed, inject, input } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatIcon } from '@angular/material/icon';
import { MatMenu, MatMenuTrigger } from '@angular/material/menu';
import { TranslatePipe } from '@ngx-translate/core';
import { ShownRow } from './gradual-rows';
import { LISTE } from './liste';
import { RowAction } from './row-actions';
import { RowActionsComponent } from './row-actions.component';
import { RowButtonsComponent } from './row-buttons.component';
import { RowChoiceComponent } from './row-choice.component';
import { SwipeDirective } from './swipe.directive';

/**
 * A row's panel. A swipe uncovers what can be done with it; the three dots say it in words.
 * As a component of its own, it is the only row that a tick draws again.
 */
@Component({
  selector: 'app-phone-row',
  imports: [
    MatCheckbox,
    MatIcon,
    MatIconButton,
    MatMenuTrigger,
    RowActionsComponent,
    RowButtonsComponent,
    RowChoiceComponent,
    SwipeDirective,
    TranslatePipe,
  ],
  templateUrl: './phone-row.component.html',
  styleUrl: './phone-row.component.scss',
})
export class PhoneRowComponent {
  readonly shown = input.required<ShownRow>();
  readonly actions = input.required<readonly RowAction[]>();
  readonly edits = input.required<readonly RowAction[]>();
  readonly menu = input.required<MatMenu>();

  protected readonly list = inject(LISTE);
  protected readonly selected = computed(() => this.list.view.isSelected(this.shown().row));
}
