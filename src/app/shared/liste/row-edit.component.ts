import { Component, computed, inject, input } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatTooltip } from '@angular/material/tooltip';
import { TranslatePipe } from '@ngx-translate/core';
import { LISTE } from './liste';

/** The buttons to edit and to delete a row. */
@Component({
  selector: 'app-row-edit',
  imports: [MatIcon, MatIconButton, MatTooltip, TranslatePipe],
  template: `
    @if (list.showEditIcon()) {
      <button
        type="button"
        matIconButton
        [matTooltip]="'app_liste_html_5' | translate"
        [attr.aria-label]="'app_liste_html_5' | translate"
        [disabled]="deleted()"
        (click)="list.onItemEdit(row())"
      >
        <mat-icon svgIcon="open_in_new" />
      </button>
    }
    @if (list.showDeleteIcon()) {
      <button
        type="button"
        matIconButton
        [matTooltip]="'app_liste_html_6' | translate"
        [attr.aria-label]="'app_liste_html_6' | translate"
        [disabled]="deleted()"
        (click)="list.onItemDelete(row())"
      >
        <mat-icon svgIcon="delete" />
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
    }
  `,
})
export class RowEditComponent {
  readonly row = input.required<object>();
  protected readonly list = inject(LISTE);
  protected readonly deleted = computed(() => this.list.isDeleted(this.list.asShown(this.row())));
}
