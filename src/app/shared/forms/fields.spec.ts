import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { MatRadioModule } from '@angular/material/radio';
import { MatSelectModule } from '@angular/material/select';
import { FaultComponent } from './fault.component';
import { injectValidate } from './fields';
import { MernisFormValidator } from './mernis-form-validator';

const required = () => new FormControl('', Validators.required);

@Component({
  imports: [MatInputModule, MatRadioModule, MatSelectModule, ReactiveFormsModule],
  template: `
    <section hidden><input [formControl]="otherStep" /></section>
    <form [formGroup]="form">
      <mat-form-field>
        <mat-select formControlName="office" />
        <mat-error>office</mat-error>
      </mat-form-field>
      <mat-radio-group formControlName="kind"><mat-radio-button value="a" /></mat-radio-group>
      <mat-form-field>
        <textarea matInput formControlName="note"></textarea>
        <mat-error>note</mat-error>
      </mat-form-field>
    </form>
  `,
})
class Screen {
  readonly validate = injectValidate();
  readonly otherStep = required();
  readonly form = new FormGroup({ office: required(), kind: required(), note: required() });
}

it.each([
  [{}, 'mat-select', ['office', 'note']],
  [{ office: 'a' }, 'input[type=radio]', ['note']],
  [{ office: 'a', kind: 'a' }, 'textarea', ['note']],
  [{ office: 'a', kind: 'a', note: 'a' }, 'body', []],
])('shows the errors of a group filled with %j and focuses %s', async (values, focused, errors) => {
  const fixture = TestBed.createComponent(Screen);
  const { form, validate } = fixture.componentInstance;
  form.patchValue(values);
  await fixture.whenStable();
  expect(validate(form)).toBe(errors.length === 0);
  await fixture.whenStable();
  expect(document.activeElement).toBe(document.querySelector(focused));
  expect(Array.from(document.querySelectorAll('mat-error'), (e) => e.textContent)).toEqual(errors);
});

it('says what is wrong with a number', async () => {
  const control = new FormControl('', [
    Validators.required,
    Validators.minLength(11),
    MernisFormValidator,
  ]);
  const fixture = TestBed.createComponent(FaultComponent);
  fixture.componentRef.setInput('of', control);
  for (const [typed, text] of [
    ['', 'app_input_wrapper_1'],
    ['9000001024', 'app_fault_1'],
    ['90000010247', 'app_tcno_input_html_4'],
    ['90000010246', ''],
  ] as const) {
    control.setValue(typed);
    await fixture.whenStable();
    expect((fixture.nativeElement as HTMLElement).textContent).toBe(text);
  }
});
