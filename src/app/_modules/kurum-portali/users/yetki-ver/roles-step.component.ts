import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { injectControlState } from '../../../../shared/forms/control-state';
import { DateFieldComponent } from '../../../../shared/forms/date-field.component';
import { PhoneDirective } from '../../../../shared/forms/phone.directive';
import { StepActionsComponent } from '../../../../shared/wizard/step-actions.component';
import { RolSecenegi } from '../own-roles';
import { dateErrors, endBounds } from '../role-period';
import { RoleSelectComponent } from '../role-select.component';
import { RolesForm } from './grant-forms';

/** Asks for the person's unit, title and contact data, and for the roles and their period. */
@Component({
  selector: 'app-roles-step',
  imports: [
    DateFieldComponent,
    MatInputModule,
    PhoneDirective,
    ReactiveFormsModule,
    RoleSelectComponent,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './roles-step.component.html',
})
export class RolesStepComponent {
  readonly form = input.required<RolesForm>();
  readonly roles = input.required<readonly RolSecenegi[]>();
  readonly submitted = output();

  private readonly start = injectControlState(computed(() => this.form().controls.yetkiBaslangic));

  protected readonly startErrors = dateErrors('app_yetki_ver_component_html_24');
  protected readonly endErrors = dateErrors('app_yetki_ver_component_html_26');
  protected readonly yetkiMinTarihi = new Date();
  private readonly countsFrom = linkedSignal<Date | null, Date>({
    source: () => (this.start().valid ? this.start().value : null),
    computation: (start, previous) => this.onYetkiTarihiDegisimi(start, previous?.value),
  });
  protected readonly bounds = computed(() => endBounds(this.countsFrom()));

  /** The period counts from the last valid start date, and from today before there is one. */
  private onYetkiTarihiDegisimi(start: Date | null, earlier = this.yetkiMinTarihi): Date {
    return start ?? earlier;
  }
}
