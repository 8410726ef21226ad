import { Component, computed, inject, input } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatTooltip } from '@angular/material/tooltip';
import { TranslatePipe } from '@ngx-translate/core';
import { field, textOf } from './cells';
import { ListeSatirButonu } from './descriptors';
import { LISTE } from './liste';

/** The screen's own buttons in a cell. */
@Component({
  selector: 'app-row-buttons',
  imports: [MatIcon, MatIconButton, MatTooltip, TranslatePipe],
  template: `
    @for (button of shown(); track button.button) {
      <button
        type="button"
        matIconButton
        [matTooltip]="button.name | translate"
        [attr.aria-label]="button.name | translate"
        [disabled]="disabled()"
        (click)="button.button.func(row())"
      >
        <mat-icon [svgIcon]="button.button.icon" />
      </button>
    }
  `,
})
export class RowButtonsComponent {
  readonly row = input.required<object>();
  readonly buttons = input.required<readonly ListeSatirButonu[]>();

  private readonly list = inject(LISTE);

  protected readonly shown = computed(() => {
    const row = this.list.asShown(this.row());
    return this.buttons()
      .filter(
        ({ condition }) => !condition || isAmong(field(row, condition.field), condition.values),
      )
      .map((button) => ({
        button,
        name: button.title || textOf(field(row, button.dynamicTitle)),
      }));
  });
  protected readonly disabled = computed(() => this.list.isDeleted(this.list.asShown(this.row())));
}

const isAmong = (value: unknown, values: readonly unknown[] | string): boolean =>
  typeof values === 'string' ? values.includes(textOf(value)) : values.includes(value);
