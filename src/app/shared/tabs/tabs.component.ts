import { Component, ElementRef, input, model, viewChildren } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

let nextId = 0;

/**
 * Tabs above their content, which the screen changes by `selected`. They wrap, because a phone
 * would show only part of Material's single line.
 */
@Component({
  selector: 'app-tabs',
  imports: [TranslatePipe],
  template: `
    <div role="tablist">
      @for (label of labels(); track label) {
        <button
          #tab
          type="button"
          role="tab"
          [id]="id + '-' + $index"
          [attr.aria-controls]="id"
          [attr.aria-selected]="$index === selected()"
          [tabindex]="$index === selected() ? 0 : -1"
          (click)="selected.set($index)"
          (keydown.arrowLeft)="focus($index - 1)"
          (keydown.arrowRight)="focus($index + 1)"
        >
          {{ label | translate }}
        </button>
      }
    </div>
    <div role="tabpanel" [id]="id" [attr.aria-labelledby]="id + '-' + selected()">
      <ng-content />
    </div>
  `,
  styleUrl: './tabs.component.scss',
})
export class TabsComponent {
  /** Keys or finished texts. */
  readonly labels = input.required<readonly string[]>();
  readonly selected = model(0);

  private readonly tabs = viewChildren<ElementRef<HTMLElement>>('tab');
  protected readonly id = `tabs-${nextId++}`;

  /** The arrow keys only move the focus, because opening a tab may clear a form or load a list. */
  protected focus(index: number): void {
    this.tabs()
      .at(index % this.tabs().length)
      ?.nativeElement.focus();
  }
}
