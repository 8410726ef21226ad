import { Component, ElementRef, viewChild } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatIconButton } from '@angular/material/button';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatInput } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { formFieldDefaults } from '../../core/kit/form-field-defaults';
import { required } from '../../shared/forms/controls';
import { injectOpenDocument } from './open-document';

/** The header's field in which anybody can check a document by the code printed on it. */
@Component({
  selector: 'app-document-search',
  imports: [
    MatFormFieldModule,
    MatIcon,
    MatIconButton,
    MatInput,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  providers: [formFieldDefaults],
  template: `
    <form [formGroup]="belgeFormGroup" (ngSubmit)="onQuery()">
      <mat-form-field hideRequiredMarker>
        <mat-label>{{ 'app_header_html_6' | translate }}</mat-label>
        <input
          #code
          matInput
          type="search"
          autocomplete="off"
          autocapitalize="off"
          spellcheck="false"
          enterkeyhint="search"
          formControlName="belgeNoFormControl"
          [placeholder]="'app_header_html_5' | translate"
        />
        <button matIconButton matSuffix [attr.aria-label]="'app_header_html_7' | translate">
          <mat-icon svgIcon="icon_search" />
        </button>
        <mat-error>{{ 'app_header_html_8' | translate }}</mat-error>
      </mat-form-field>
    </form>
  `,
  styles: `
    mat-form-field {
      width: 100%;
    }
  `,
})
export class DocumentSearchComponent {
  private readonly openDocument = injectOpenDocument();
  private readonly codeField = viewChild.required<ElementRef<HTMLInputElement>>('code');

  protected readonly belgeNoFormControl = required('', Validators.pattern(/\S/));
  protected readonly belgeFormGroup = new FormGroup({
    belgeNoFormControl: this.belgeNoFormControl,
  });

  protected onQuery(): void {
    // A long code is easily typed in groups.
    const code = this.belgeNoFormControl.value.replace(/\s/g, '');
    if (this.belgeFormGroup.valid) this.openDocument(code);
    else this.codeField().nativeElement.focus();
  }
}
