import { Component, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../../core/api/records';
import { injectTellChange } from '../../../shared/forms/tell-change';
import { roleKey, RolSecenegi } from './own-roles';

/** A form field in which several roles are chosen. Its texts are keys. */
@Component({
  selector: 'app-role-select',
  imports: [MatSelectModule, ReactiveFormsModule, TranslatePipe],
  template: `
    <mat-form-field>
      <mat-label>{{ label() | translate }}</mat-label>
      <mat-select multiple [formControl]="control()" (selectionChange)="tellChange()">
        @for (role of roles(); track role.id) {
          <mat-option [value]="role.id">{{ roleKey(role.id) | translate }}</mat-option>
        }
      </mat-select>
      <mat-error>{{ error() | translate }}</mat-error>
    </mat-form-field>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
    }
  `,
})
export class RoleSelectComponent {
  readonly control = input.required<FormControl<Id[]>>();
  readonly roles = input.required<readonly RolSecenegi[]>();
  readonly label = input.required<string>();
  readonly error = input('');

  protected readonly roleKey = roleKey;
  protected readonly tellChange = injectTellChange();
}
