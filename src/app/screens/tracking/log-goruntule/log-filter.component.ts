import { Component, input, output } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { KullaniciAdiKaydi, LogSorgusu } from '../../../core/api/records-institutions';
import { control } from '../../../shared/forms/controls';
import { DateFieldComponent } from '../../../shared/forms/date-field.component';
import { UserSelectComponent } from './user-select.component';

/** The form's value is the query, and `reset` returns to the values given here. */
export const setForm = (portal: string, organisation: object | null | undefined) =>
  new FormGroup({
    portal: control(portal),
    institution: control(organisation ? [organisation] : []),
    user: control<LogSorgusu['user']>(null),
    startDate: control<Date | null>(null),
    endDate: control<Date | null>(null),
    groupInstitution: control(true),
    groupUser: control(false),
    groupDate: control<LogSorgusu['groupDate']>(false),
  });

/** The card that asks for users, days and grouping. */
@Component({
  selector: 'app-log-filter',
  imports: [
    DateFieldComponent,
    MatButton,
    MatCheckbox,
    MatSelectModule,
    ReactiveFormsModule,
    TranslatePipe,
    UserSelectComponent,
  ],
  templateUrl: './log-filter.component.html',
  host: { class: 'panel' },
})
export class LogFilterComponent {
  readonly form = input.required<ReturnType<typeof setForm>>();
  /** Null when the users couldn't be loaded. The projected content then stands in their place. */
  readonly users = input.required<readonly KullaniciAdiKaydi[] | null>();
  readonly maxDate = input.required<Date>();
  readonly query = output();

  protected resetFilter(): void {
    this.form().reset();
  }
}
