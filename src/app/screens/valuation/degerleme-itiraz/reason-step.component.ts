import { Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { itirazSebepleri } from './objection';
import { ObjectionDraft } from './objection-draft';

@Component({
  selector: 'app-objection-reason-step',
  imports: [
    MatInputModule,
    MatSelectModule,
    ReactiveFormsModule,
    StepActionsComponent,
    TranslatePipe,
  ],
  template: `
    <h3>{{ 'app_ortak_degerleme_itiraz_et_html_8' | translate }}</h3>
    <div class="panel" [formGroup]="draft().degerlemeItirazSebebiFormGroup">
      <div class="form">
        <mat-form-field hideRequiredMarker>
          <mat-label>{{ 'app_ortak_degerleme_itiraz_et_html_9' | translate }}</mat-label>
          <mat-select formControlName="itirazSebebi">
            @for (reason of itirazSebepleri; track reason.value) {
              <mat-option [value]="reason.value">{{ reason.text }}</mat-option>
            }
          </mat-select>
          <mat-error>{{ 'app_search_select_2' | translate }}</mat-error>
        </mat-form-field>
        <mat-form-field hideRequiredMarker>
          <mat-label>{{ 'app_ortak_degerleme_itiraz_et_html_10' | translate }}</mat-label>
          <textarea matInput rows="5" formControlName="aciklama"></textarea>
          <mat-error>{{ 'app_input_wrapper_1' | translate }}</mat-error>
        </mat-form-field>
      </div>
    </div>
    <app-step-actions
      back="app_ortak_degerleme_itiraz_et_html_11"
      next="app_ortak_degerleme_itiraz_et_html_12"
      [disabled]="!draft().hasReason()"
      (forward)="draft().steps.next()"
    />
  `,
  styles: `
    mat-form-field {
      grid-column: 1 / -1;
    }
  `,
})
export class ReasonStepComponent {
  readonly draft = input.required<ObjectionDraft>();

  protected readonly itirazSebepleri = itirazSebepleri;
}
