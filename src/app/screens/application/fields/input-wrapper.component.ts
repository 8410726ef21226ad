import { Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatInput } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { injectControlState } from '../../../shared/forms/control-state';
import { DecimalFieldComponent } from '../../../shared/forms/decimal-field.component';
import { KeysDirective } from '../../../shared/forms/keys.directive';
import { PhoneDirective } from '../../../shared/forms/phone.directive';
import { Field, FieldGroup } from '../rules/descriptors';
import { inputOf } from '../rules/input-types';

/** The input of a field that the server describes. A type that is not known shows nothing. */
@Component({
  selector: 'app-input-wrapper',
  imports: [
    DecimalFieldComponent,
    KeysDirective,
    MatFormFieldModule,
    MatInput,
    PhoneDirective,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './input-wrapper.component.html',
  styleUrl: './input-wrapper.component.scss',
})
export class InputWrapperComponent {
  readonly frmGrp = input.required<FieldGroup>();
  readonly frmControlName = input.required<string>();
  readonly input_type = input.required<string | null>();
  readonly controlconfig = input.required<Field['controlconfig']>();

  protected readonly type = computed(() => inputOf(this.input_type()));
  protected readonly ActiveFormControl = computed(() => {
    const control = this.frmGrp().controls[this.frmControlName()];
    if (!control) throw new Error(`The group has no control "${this.frmControlName()}".`);
    return control;
  });
  private readonly state = injectControlState(this.ActiveFormControl);
  protected readonly hataMesaji = computed(() => {
    const { errors } = this.state();
    // An empty field fails its other checks too.
    const faults = errors?.['required'] ? ['required'] : Object.keys(errors ?? {});
    const lines = Object.entries({ required: 'app_input_wrapper_1', ...this.type()?.errors });
    return lines.find(([fault]) => faults.includes(fault))?.[1];
  });
  /** Material hides the hint of an invalid field, so one without an error line repeats it there. */
  protected readonly invalidLine = computed(
    () => this.hataMesaji() ?? this.controlconfig().infotext,
  );
}
