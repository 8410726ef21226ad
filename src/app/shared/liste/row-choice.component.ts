import { Component, computed, inject, input } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatRadioButton } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { LISTE } from './liste';

/** Selects a row: a check box, or a radio button where only one may be chosen. */
@Component({
  selector: 'app-row-choice',
  imports: [MatCheckbox, MatRadioButton, TranslatePipe],
  template: `
    @let text = 'app_liste_html_31' | translate;
    @if (list.showCheckboxes()) {
      <mat-checkbox
        [aria-label]="text + ' ' + name()"
        [checked]="selected()"
        (change)="list.selection.onItemChange(row(), $event.checked, $event)"
      >
        {{ text }}
      </mat-checkbox>
    }
    @if (list.showRadioButton()) {
      <mat-radio-button
        name="secilenBilgilerRb"
        [aria-label]="text + ' ' + name()"
        [checked]="list.selection.radioMark(row())"
        (change)="list.selection.onItemChange(row(), true, $event)"
      >
        {{ text }}
      </mat-radio-button>
    }
  `,
})
export class RowChoiceComponent {
  readonly row = input.required<object>();

  protected readonly list = inject(LISTE);
  protected readonly name = computed(() => this.list.view.nameOf(this.list.asShown(this.row())));
  protected readonly selected = computed(() =>
    this.list.view.isSelected(this.list.asShown(this.row())),
  );
}
