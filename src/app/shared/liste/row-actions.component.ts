import { Component, computed, inject, input } from '@angular/core';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatTooltip } from '@angular/material/tooltip';
import { TranslatePipe } from '@ngx-translate/core';
import { LISTE } from './liste';
import { RowAction } from './row-actions';

/** What can be done with a row: icons with tooltips, or buttons that show their words. */
@Component({
  selector: 'app-row-actions',
  imports: [MatButton, MatIcon, MatIconButton, MatTooltip, TranslatePipe],
  template: `
    @for (action of actions(); track $index) {
      @if (inWords()) {
        <button
          type="button"
          matButton="tonal"
          [attr.aria-description]="name()"
          [disabled]="disabled()"
          (click)="action.run(row())"
        >
          <mat-icon [svgIcon]="action.icon" />
          {{ action.name | translate }}
        </button>
      } @else {
        <button
          type="button"
          matIconButton
          [matTooltip]="action.name | translate"
          [attr.aria-label]="action.name | translate"
          [attr.aria-description]="name()"
          [disabled]="disabled()"
          (click)="action.run(row())"
        >
          <mat-icon [svgIcon]="action.icon" />
        </button>
      }
    }
  `,
  styleUrl: './row-actions.component.scss',
})
export class RowActionsComponent {
  readonly row = input.required<object>();
  readonly actions = input.required<readonly RowAction[]>();
  readonly disabled = input(false);
  /** For a phone, which has no pointer to rest on an icon until its tooltip shows. */
  readonly inWords = input(false);

  private readonly list = inject(LISTE);
  /** Several rows have the same buttons. */
  protected readonly name = computed(() => this.list.view.nameOf(this.list.asShown(this.row())));
}
