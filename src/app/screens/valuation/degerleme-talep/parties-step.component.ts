import { Component, computed, input, output, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ErrorStateMatcher } from '@angular/material/core';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorsOnceTouched, injectValidate } from '../../../shared/forms/fields';
import { PhoneDirective } from '../../../shared/forms/phone.directive';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { ConsentFormComponent } from './consent-form.component';
import { Estate } from './estate-lists';
import { Parties } from './parties';
import { applicantFields, entityFields, personFields } from './party-fields';

/** The step in which the user completes the contact details of applicant and owner. */
@Component({
  selector: 'app-valuation-parties-step',
  imports: [
    ConsentFormComponent,
    MatInputModule,
    NotLoadedComponent,
    PhoneDirective,
    ReactiveFormsModule,
    StepActionsComponent,
    TranslatePipe,
  ],
  providers: [{ provide: ErrorStateMatcher, useClass: ErrorsOnceTouched }],
  templateUrl: './parties-step.component.html',
  styleUrl: './form-panels.scss',
})
export class PartiesStepComponent {
  readonly parties = input.required<Parties>();
  readonly selectedItemList = input.required<readonly Estate[]>();
  /** Whether the owner's signed consent is asked for. */
  readonly portalBazliBelgeKontrolu = input.required<boolean>();
  readonly forward = output();

  private readonly validate = injectValidate();
  private readonly consent = viewChild(ConsentFormComponent);

  protected readonly form = computed(() => this.parties().degerlemeFormGroupSabit);
  protected readonly boxes = computed(() => [
    { title: 'app_ortak_degerleme_talep_component_html_9', fields: applicantFields },
    {
      title: 'app_ortak_degerleme_talep_component_html_17',
      fields: this.parties().isSirketOrKurum() ? entityFields : personFields,
    },
  ]);

  protected goOn(): void {
    const { belgeOnayFormu, ...fields } = this.form().controls;
    if (!this.validate(...Object.values(fields))) return;
    if (belgeOnayFormu.invalid) this.consent()?.focusButton();
    else this.forward.emit();
  }
}
