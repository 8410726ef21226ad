import { Component, computed, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { HacizTipi } from './records';

export interface KindTexts {
  label: string;
  placeholder: string;
  options: Partial<Record<HacizTipi, string>>;
}

/** The choice between the kinds of a seizure. */
@Component({
  selector: 'app-kind-select',
  imports: [MatSelectModule, ReactiveFormsModule, TranslatePipe],
  template: `
    <mat-form-field>
      <mat-label>{{ texts().label | translate }}</mat-label>
      <mat-select
        [formControl]="control()"
        [placeholder]="texts().placeholder | translate"
        (selectionChange)="picked.emit()"
      >
        @for (option of options(); track option.kind) {
          <mat-option [value]="option.kind">{{ option.name | translate }}</mat-option>
        }
      </mat-select>
      <mat-error>{{ texts().placeholder | translate }}</mat-error>
    </mat-form-field>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
    }
  `,
})
export class KindSelectComponent {
  readonly control = input.required<FormControl<HacizTipi | ''>>();
  readonly texts = input.required<KindTexts>();
  readonly picked = output();

  protected readonly options = computed(() =>
    Object.entries(this.texts().options).map(([kind, name]) => ({ kind, name })),
  );
}
