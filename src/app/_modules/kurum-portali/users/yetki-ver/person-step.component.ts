import { Component, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { KeysDirective } from '../../../../shared/forms/keys.directive';
import { StepActionsComponent } from '../../../../shared/wizard/step-actions.component';
import { PersonForm } from './grant-forms';

/** Asks for the identity number and the name of the person who gets the roles. */
@Component({
  selector: 'app-person-step',
  imports: [
    KeysDirective,
    MatInputModule,
    ReactiveFormsModule,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './person-step.component.html',
})
export class PersonStepComponent {
  readonly form = input.required<PersonForm>();
  readonly typed = output();
  readonly submitted = output();

  protected onChange({ target }: Event): void {
    if ((target as HTMLInputElement).value) this.typed.emit();
  }
}
