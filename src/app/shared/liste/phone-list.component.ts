import { Component, computed, inject } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { MatMenuModule } from '@angular/material/menu';
import { TranslatePipe } from '@ngx-translate/core';
import { injectGradualRows } from './gradual-rows';
import { LISTE } from './liste';
import { PhoneRowComponent } from './phone-row.component';
import { editActions, rowActions } from './row-actions';

/** A panel for each row, and the one menu that their three dots open. */
@Component({
  selector: 'app-phone-list',
  imports: [MatIcon, MatMenuModule, PhoneRowComponent, TranslatePipe],
  templateUrl: './phone-list.component.html',
  styleUrl: './phone-list.component.scss',
})
export class PhoneListComponent {
  protected readonly list = inject(LISTE);
  protected readonly rows = injectGradualRows();
  protected readonly actions = computed(() => rowActions(this.list, 'phone'));
  protected readonly edits = computed(() => editActions(this.list));
}
