import { Component, computed, inject, input } from '@angular/core';
import { field, textOf } from './cells';
import { ListeSatirButonu } from './descriptors';
import { LISTE } from './liste';
import { RowAction } from './row-actions';
import { RowActionsComponent } from './row-actions.component';

/** The screen's own buttons in a cell. */
@Component({
  selector: 'app-row-buttons',
  imports: [RowActionsComponent],
  template: `
    <app-row-actions
      [row]="row()"
      [actions]="shown()"
      [disabled]="disabled()"
      [inWords]="inWords()"
    />
  `,
  // Among the row's values a grey icon wouldn't look like a button.
  styles: `
    @use '@angular/material' as mat;

    :host {
      @include mat.icon-button-overrides(
        (
          icon-color: var(--mat-sys-primary),
        )
      );
    }
  `,
})
export class RowButtonsComponent {
  readonly row = input.required<object>();
  readonly buttons = input.required<readonly ListeSatirButonu[]>();
  readonly inWords = input(false);

  private readonly list = inject(LISTE);

  protected readonly shown = computed(() => {
    const row = this.list.asShown(this.row());
    return this.buttons()
      .filter(
        ({ condition }) => !condition || isAmong(field(row, condition.field), condition.values),
      )
      .map((button): RowAction => ({
        icon: button.picture ?? button.icon,
        name: button.title || textOf(field(row, button.dynamicTitle)),
        run: (pressed) => button.func(pressed),
      }));
  });
  protected readonly disabled = computed(() =>
    this.list.view.isDeleted(this.list.asShown(this.row())),
  );
}

const isAmong = (value: unknown, values: readonly unknown[] | string): boolean =>
  typeof values === 'string' ? values.includes(textOf(value)) : values.includes(value);
