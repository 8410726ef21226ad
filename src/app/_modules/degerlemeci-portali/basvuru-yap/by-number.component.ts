import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { MessageService } from '../../../core/messages/message.service';
import { injectValidate } from '../../../shared/forms/fields';
import { KeysDirective } from '../../../shared/forms/keys.directive';
import { ChosenEstates } from './chosen-estates';

/** Adds a real estate by its system number. */
@Component({
  selector: 'app-by-number',
  imports: [KeysDirective, MatInputModule, ReactiveFormsModule, TranslatePipe],
  template: `
    <form class="form" [formGroup]="byTasinmazNoFormGroup" (ngSubmit)="tasinmazEkle()">
      <mat-form-field>
        <mat-label>{{ 'app_tasinmaz_ara_component_html_29' | translate }}</mat-label>
        <input
          matInput
          formControlName="zeminId"
          appKeys="digits"
          autocomplete="off"
          [placeholder]="'app_tasinmaz_ara_component_html_30' | translate"
        />
        <mat-error>{{ 'app_tasinmaz_ara_component_html_31' | translate }}</mat-error>
      </mat-form-field>
    </form>
  `,
})
export class ByNumberComponent {
  private readonly messages = inject(MessageService);
  private readonly estates = inject(ChosenEstates);
  private readonly validate = injectValidate();

  protected readonly byTasinmazNoFormGroup = new FormGroup({
    // With more digits the number that is sent would be rounded.
    zeminId: new FormControl('', [Validators.required, Validators.pattern(/^\d{1,15}$/)]),
  });

  readonly canAdd = signal(true).asReadonly();

  tasinmazEkle(): void {
    const form = this.byTasinmazNoFormGroup;
    if (this.validate(form)) this.estates.addByNumber(Number(form.value.zeminId));
    else this.messages.showInfo('app_basvuru_yap_degerlemeci_ts_15');
  }
}
