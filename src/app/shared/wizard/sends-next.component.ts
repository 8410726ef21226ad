import { Component, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands above a next button that reads like those of the earlier steps, but files something. */
@Component({
  selector: 'app-sends-next',
  imports: [MatIcon, TranslatePipe],
  host: { class: 'notice info' },
  template: `
    <mat-icon svgIcon="info" />
    <span>
      {{ text() | translate }}
      @if (about(); as name) {
        <b>{{ name }}</b>
      }
    </span>
  `,
  styles: `
    b {
      display: block;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }
  `,
})
export class SendsNextComponent {
  /** Key of the sentence that says what is filed. */
  readonly text = input.required<string>();
  /** Names the record, as a question's `about` does. */
  readonly about = input<string>();
}
