import { Component, output } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';

/** The two buttons that zoom a map or a drawing. They take their places in the parent's grid. */
@Component({
  selector: 'app-zoom-buttons',
  imports: [MatIcon, MatIconButton, TranslatePipe],
  template: `
    <button
      type="button"
      matIconButton
      [aria-label]="'app_konum_html_4' | translate"
      (click)="zoomIn.emit()"
    >
      <mat-icon svgIcon="add" />
    </button>
    <button
      type="button"
      matIconButton
      [aria-label]="'app_konum_html_5' | translate"
      (click)="zoomOut.emit()"
    >
      <mat-icon svgIcon="remove" />
    </button>
  `,
  styles: `
    :host {
      display: contents;
    }
    :host button {
      border-radius: 12px;
      background: var(--mat-sys-surface);
      box-shadow: var(--app-shadow);
      /* The parent may let touches between its buttons through to the map. */
      pointer-events: auto;
    }
  `,
})
export class ZoomButtonsComponent {
  readonly zoomIn = output();
  readonly zoomOut = output();
}
