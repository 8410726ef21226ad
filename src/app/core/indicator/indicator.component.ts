import { Component } from '@angular/core';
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
    </div>
  `,
})
export class IndicatorComponent {
  protected readonly colours = [
    ...['blue', 'blue', 'blue'],
    ...['orange', 'orange', 'blue'],
    ...['orange', 'orange', 'blue'],
  ];
}
