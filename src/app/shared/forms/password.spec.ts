import { FormControl, FormGroup, Validators } from '@angular/forms';
import { emailValidator } from './email-validator';
import { PasswordValidation } from './password-validation';
import { SifreIcerikValidator } from './sifre-icerik-validator';

it.each([
  ['abc123', null],
  ['Iİ1', { Num: false, Letter: false, Tr: true }],
  ['Iinsan 1!', null],
  ['şifre', { Num: true, Letter: false, Tr: true }],
  ['123456', { Num: false, Letter: true, Tr: false }],
  ['', { Num: true, Letter: true, Tr: false }],
])('finds in the new password %j: %j', (text, faults) => {
  expect(SifreIcerikValidator(new FormControl(text))).toEqual(faults);
});

it('compares the passwords whichever is typed last, and gives fields their own errors back', () => {
  const form = new FormGroup(
    {
      oldPasswordFormGroup: new FormControl(''),
      passwordFormGroup: new FormControl('', Validators.minLength(6)),
      confirmPasswordFormGroup: new FormControl('', Validators.minLength(6)),
    },
    PasswordValidation.MatchPassword,
  );
  const { oldPasswordFormGroup, passwordFormGroup, confirmPasswordFormGroup } = form.controls;
  const mismatch = { matchPassword: true };

  confirmPasswordFormGroup.setValue('abc12');
  expect(confirmPasswordFormGroup.errors).toEqual(mismatch);
  passwordFormGroup.setValue('abc12');
  expect(confirmPasswordFormGroup.errors).toHaveProperty('minlength');
  form.patchValue({ passwordFormGroup: 'abc123', confirmPasswordFormGroup: 'abc123' });
  expect(form.valid).toBe(true);

  oldPasswordFormGroup.setValue('abc123');
  expect(passwordFormGroup.errors).toEqual(mismatch);
  expect(form.invalid).toBe(true);
  oldPasswordFormGroup.setValue('abc124');
  expect(form.valid).toBe(true);
});

it.each([
  ['', true],
  ['elif.saridal@example.org', true],
  ['ELIF@posta.example.org', true],
  ['"elif sarıdal"@example.org', true],
  ['elif@[10.0.0.1]', true],
  ['elif@example', false],
  ['elif..s@example.org', false],
  ['elif@example.org ', false],
  ['elif@exa_mple.org', false],
  ['a@b@example.org', false],
])('holds %j for a possible e-mail address: %s', (text, passes) => {
  expect(emailValidator(new FormControl(text))).toEqual(passes ? null : { validEmail: true });
});
