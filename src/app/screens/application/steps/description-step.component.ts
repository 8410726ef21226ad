import { Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatInput } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { ApplicationState } from '../state/application-state';

@Component({
  selector: 'app-description-step',
  imports: [MatFormFieldModule, MatInput, ReactiveFormsModule, StepActionsComponent, TranslatePipe],
  template: `
    <div class="panel">
      <mat-form-field>
        <mat-label>{{ 'app_basvuru_yap_component_html_25' | translate }}</mat-label>
        <textarea
          matInput
          rows="7"
          [placeholder]="'app_basvuru_yap_component_html_77' | translate"
          [formControl]="state.basvuru2.tasinmazsizAciklamaCtrl"
        ></textarea>
        <mat-error>{{ 'app_input_wrapper_1' | translate }}</mat-error>
      </mat-form-field>
    </div>
    <app-step-actions
      back="app_basvuru_yap_component_html_22"
      next="app_basvuru_yap_component_html_23"
      [disabled]="!state.basvuru2.isDescribed()"
      (forward)="state.steps.next()"
    />
  `,
  styleUrl: './step.scss',
})
export class DescriptionStepComponent {
  protected readonly state = inject(ApplicationState);
}
