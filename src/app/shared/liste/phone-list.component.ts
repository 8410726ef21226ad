import { Component, computed, inject, signal } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatIcon } from '@angular/material/icon';
import { MatMenuModule } from '@angular/material/menu';
import { TranslatePipe } from '@ngx-translate/core';
import { injectGradualRows } from './gradual-rows';
import { LISTE } from './liste';
import { editActions, rowActions } from './row-actions';
import { RowActionsComponent } from './row-actions.component';
import { RowButtonsComponent } from './row-buttons.component';
import { RowChoiceComponent } from './row-choice.component';
import { SwipeDirective } from './swipe.directive';

/** A panel for each row. A swipe uncovers what can be done with it; the three dots say it in words. */
@Component({
  selector: 'app-phone-list',
  imports: [
    MatCheckbox,
    MatIcon,
    MatIconButton,
    MatMenuModule,
    RowActionsComponent,
    RowButtonsComponent,
    RowChoiceComponent,
    SwipeDirective,
    TranslatePipe,
  ],
  templateUrl: './phone-list.component.html',
  styleUrl: './phone-list.component.scss',
})
export class PhoneListComponent {
  protected readonly list = inject(LISTE);
  protected readonly rows = injectGradualRows();
  protected readonly actions = computed(() => rowActions(this.list, 'phone'));
  protected readonly edits = computed(() => editActions(this.list));

  /** The row whose three dots were pressed. */
  protected readonly chosen = signal<object>({});
}
