import { Component, computed, inject, signal } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatIcon } from '@angular/material/icon';
import { MatMenuModule } from '@angular/material/menu';
import { MatRadioButton } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { LISTE } from './liste';
import { rowActions } from './row-actions';
import { RowActionsComponent } from './row-actions.component';
import { RowButtonsComponent } from './row-buttons.component';
import { RowEditComponent } from './row-edit.component';
import { SwipeDirective } from './swipe.directive';

/** A panel for each row. A swipe uncovers what can be done with it; the three dots say it in words. */
@Component({
  selector: 'app-phone-list',
  imports: [
    MatCheckbox,
    MatIcon,
    MatIconButton,
    MatMenuModule,
    MatRadioButton,
    RowActionsComponent,
    RowButtonsComponent,
    RowEditComponent,
    SwipeDirective,
    TranslatePipe,
  ],
  templateUrl: './phone-list.component.html',
  styleUrl: './phone-list.component.scss',
})
export class PhoneListComponent {
  protected readonly list = inject(LISTE);
  protected readonly actions = computed(() => rowActions(this.list, 'phone'));
  /** The row whose three dots were pressed. */
  protected readonly chosen = signal<object>({});
}
