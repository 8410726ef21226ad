import { Component, inject, input, output } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { IndicatorService } from '../../../core/indicator/indicator.service';

/** Lays out the fields of a search, and offers the query button once they are complete. */
@Component({
  selector: 'app-query-form',
  imports: [MatButton, TranslatePipe],
  template: `
    <div class="form"><ng-content /></div>
    @if (complete()) {
      <div class="actions">
        <button type="button" matButton="filled" (click)="submit()">
          {{ 'app_tasinmaz_ara_component_html_14' | translate }}
        </button>
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--app-space-4);
    }
  `,
})
export class QueryFormComponent {
  readonly complete = input.required<boolean>();
  readonly query = output();

  private readonly indicator = inject(IndicatorService);

  /** The Enter key still works during a read, and the server logs every query. */
  submit(): void {
    if (this.indicator.isRemoved) this.query.emit();
  }
}
