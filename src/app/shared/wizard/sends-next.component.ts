import { Component, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';

/** Stands above a next button that reads like those of the earlier steps, but files something. */
@Component({
  selector: 'app-sends-next',
  imports: [MatIcon, TranslatePipe],
  host: { class: 'notice info' },
  template: `<mat-icon svgIcon="info" />{{ text() | translate }}`,
})
export class SendsNextComponent {
  /** Key of the sentence that says what is filed. */
  readonly text = input.required<string>();
}
