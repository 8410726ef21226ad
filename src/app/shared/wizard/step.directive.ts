import { computed, Directive, inject, input } from '@angular/core';
import { StepperComponent } from './stepper.component';

/**
 * The body of a step, on an element or a component inside `app-stepper`. While another step is shown
 * it is only hidden, so its lists keep their selection.
 */
@Directive({
  selector: '[appStep]',
  host: { class: 'step', '[hidden]': '!shown()' },
})
export class StepDirective {
  private readonly stepper = inject<StepperComponent<string>>(StepperComponent);

  readonly appStep = input.required<string>();

  readonly shown = computed(() => {
    const steps = this.stepper.steps();
    if (!steps.all.some(({ name }) => name === this.appStep())) {
      throw new Error(`The wizard has no step named "${this.appStep()}".`);
    }
    return steps.current() === this.appStep();
  });
}
