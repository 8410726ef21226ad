import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

export interface Fact {
  /** A key or a text. */
  label: string;
  /** Shown as it is, never translated. */
  value: string | number | null | undefined;
  /** Takes a whole line, as an address needs. */
  wide?: boolean;
}

/** Labelled values in two columns, as on a result card or a summary. */
@Component({
  selector: 'app-facts',
  imports: [TranslatePipe],
  template: `
    <dl class="facts">
      @for (fact of facts(); track $index) {
        <div [class.wide]="fact.wide">
          <dt>{{ fact.label | translate }}</dt>
          <dd>{{ fact.value }}</dd>
        </div>
      }
    </dl>
  `,
  styles: `
    :host {
      display: block;
    }
    .wide {
      grid-column: 1 / -1;
    }
  `,
})
export class FactsComponent {
  readonly facts = input.required<readonly Fact[]>();
}
