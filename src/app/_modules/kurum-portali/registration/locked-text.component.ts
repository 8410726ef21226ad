import { CdkTextareaAutosize } from '@angular/cdk/text-field';
import { afterNextRender, Component, input, viewChild } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';

/** A field that can't be changed. It wraps, because nobody can scroll a disabled input to its end. */
@Component({
  selector: 'app-locked-text',
  imports: [CdkTextareaAutosize, MatInputModule, ReactiveFormsModule, TranslatePipe],
  template: `
    <mat-form-field>
      <mat-label>{{ label() | translate }}</mat-label>
      <textarea
        matInput
        cdkTextareaAutosize
        [formControl]="control()"
        [required]="false"
      ></textarea>
    </mat-form-field>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
    }
    /* The measured height would cut the text off when the user changes the text size. */
    @supports (field-sizing: content) {
      textarea {
        field-sizing: content;
        height: auto !important;
      }
    }
  `,
})
export class LockedTextComponent {
  readonly control = input.required<FormControl<string>>();
  readonly label = input.required<string>();

  private readonly autosize = viewChild.required(CdkTextareaAutosize);

  constructor() {
    // Its first measurement can happen while the wizard's step is still hidden.
    afterNextRender(() => this.autosize().resizeToFitContent(true));
  }
}
