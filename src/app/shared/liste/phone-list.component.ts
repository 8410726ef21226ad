import { Component, computed, effect, inject, PendingTasks, signal } from '@angular/core';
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

const atOnce = 8;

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

  /** The last long page that stood here whole. */
  private readonly former = signal<readonly object[]>([]);
  /**
   * A long page comes in two steps, so that a slow phone answers at once: what fits on its screen,
   * and a frame later the rest. The former rows stand there until then.
   */
  protected readonly rows = computed(
    () => {
      const rows = this.list.shownRows();
      return rows.length <= atOnce || rows === this.former()
        ? rows
        : [...rows.slice(0, atOnce), ...this.former().slice(atOnce, rows.length)];
    },
    { equal: () => false },
  );

  constructor() {
    const tasks = inject(PendingTasks);
    effect((onCleanup) => {
      const rows = this.list.shownRows();
      if (rows.length <= atOnce) return;
      const done = tasks.add();
      const frame = requestAnimationFrame(() =>
        setTimeout(() => {
          this.former.set(rows);
          done();
        }),
      );
      onCleanup(() => {
        cancelAnimationFrame(frame);
        done();
      });
    });
  }

  /** The row whose three dots were pressed. */
  protected readonly chosen = signal<object>({});
}
