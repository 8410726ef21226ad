import { Component, computed, inject } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatRadioButton } from '@angular/material/radio';
import { translate, TranslatePipe } from '@ngx-translate/core';
import { LISTE } from './liste';
import { editActions, rowActions } from './row-actions';
import { RowActionsComponent } from './row-actions.component';
import { RowButtonsComponent } from './row-buttons.component';

/** A line for each row; what is too wide scrolls sideways in its own panel. */
@Component({
  selector: 'app-list-table',
  imports: [MatCheckbox, MatRadioButton, RowActionsComponent, RowButtonsComponent, TranslatePipe],
  templateUrl: './list-table.component.html',
  styleUrl: './list-table.component.scss',
  // The keyboard must reach a region that scrolls, and a focusable region needs a name.
  host: {
    class: 'panel',
    tabindex: '0',
    role: 'region',
    '[attr.aria-label]': 'name()',
    '[style.--pinned-columns]': 'pinnedColumns()',
  },
})
export class ListTableComponent {
  protected readonly list = inject(LISTE);
  protected readonly actions = computed(() => rowActions(this.list, 'table'));
  protected readonly edits = computed(() => editActions(this.list));
  /** Columns of buttons at the end, which stay there while the values scroll. */
  protected readonly pinnedColumns = computed(() => {
    const holdButtons = this.list.view.cellColumns().map(({ buttons }) => buttons.length > 0);
    if (this.edits().length) holdButtons.push(true);
    return holdButtons.length - 1 - holdButtons.lastIndexOf(false);
  });
  protected readonly name = translate('app_liste_html_27');
}
