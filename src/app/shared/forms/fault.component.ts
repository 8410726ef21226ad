import { Component, computed, input } from '@angular/core';
import { AbstractControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { injectControlState } from './control-state';

const texts: Partial<Record<string, string>> = {
  required: 'app_input_wrapper_1',
  minlength: 'app_fault_1',
  maxlength: 'app_fault_1',
  validMernis: 'app_tcno_input_html_4',
};

/** Says in a `mat-error` what is wrong with a field that the screen has no words of its own for. */
@Component({
  selector: 'app-fault',
  imports: [TranslatePipe],
  template: `{{ fault().text | translate: fault().bounds }}`,
})
export class FaultComponent {
  readonly of = input.required<AbstractControl>();

  private readonly control = injectControlState(this.of);
  protected readonly fault = computed(() => {
    const [name, bounds] = Object.entries(this.control().errors ?? {}).at(0) ?? [];
    return { text: texts[name ?? ''] ?? '', bounds: bounds as object };
  });
}
