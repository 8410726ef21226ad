import { Component, DOCUMENT, inject, input, OnDestroy } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The full-screen loading indicator. Its styles are in index.html, which shows the same indicator
 * before any script has run.
 */
@Component({
  selector: 'app-indicator',
  imports: [TranslatePipe],
  template: `
    <div class="loading-indicator" role="status">
      <span class="cdk-visually-hidden">{{ 'app_indicator_html_1' | translate }}</span>
      <div class="sk-cube-grid">
        @for (colour of colours; track $index) {
          <div [class]="'sk-cube sk-cube' + ($index + 1) + ' sk-cube-' + colour"></div>
        }
      </div>
      @if (saving()) {
        <p>{{ 'app_indicator_html_2' | translate }}</p>
      }
    </div>
  `,
  // A quick save needs no words.
  styles: `
    p {
      position: absolute;
      inset: 50% var(--app-space-4) auto;
      justify-self: center;
      max-width: 240px;
      padding: var(--app-space-3) var(--app-space-4);
      border-radius: 8px;
      background: var(--mat-sys-surface);
      font: var(--mat-sys-title-medium);
      text-align: center;
      text-wrap: balance;
      animation: saving 2s;
    }
    @keyframes saving {
      0%,
      60% {
        visibility: hidden;
        opacity: 0;
      }
    }
  `,
})
export class IndicatorComponent implements OnDestroy {
  /** Says that a save is under way. The indicator covers all messages, so no other place could. */
  readonly saving = input(false);

  private readonly document = inject(DOCUMENT);

  protected readonly colours = [
    ...['blue', 'blue', 'blue'],
    ...['orange', 'orange', 'blue'],
    ...['orange', 'orange', 'blue'],
  ];

  ngOnDestroy(): void {
    // HurriedTaps hears this. Calling it would bring it into the first download.
    this.document.dispatchEvent(new Event('loaded'));
  }
}
