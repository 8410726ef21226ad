import { Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DateFieldComponent } from '../../../shared/forms/date-field.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { Rights } from './grant-forms';
import { GrantSteps } from './grant-steps';

export type RightsTexts = Record<keyof Rights | 'endDate' | 'noRight' | 'back' | 'next', string>;

/** What the grantee may do, and until when. */
@Component({
  selector: 'app-rights-step',
  imports: [
    DateFieldComponent,
    MatCheckbox,
    MatIcon,
    ReactiveFormsModule,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './rights-step.component.html',
  styles: `
    .rights {
      display: flex;
      flex-wrap: wrap;
      gap: var(--app-space-2) var(--app-space-6);
      margin-bottom: var(--app-space-4);
    }
  `,
})
export class RightsStepComponent {
  readonly grant = input.required<GrantSteps>();
  readonly texts = input.required<RightsTexts>();
  readonly min = input<Date>();
  readonly max = input<Date>();

  protected readonly lacksRight = computed(
    () => this.grant().firstClickNextStepyetkiBilgiForm() && !this.grant().forms.hasRight(),
  );

  protected onBasvuruYapabilirCheckboxChange(granted: boolean): void {
    this.grant().forms.yetkiBilgiContol('basvuru_yapabilir', granted);
  }

  protected onTakyidatGorebilirCheckboxChange(granted: boolean): void {
    this.grant().forms.yetkiBilgiContol('takyidat_gorebilir', granted);
  }
}
