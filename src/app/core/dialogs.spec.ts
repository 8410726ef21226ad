import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DateAdapter } from '@angular/material/core';
import { MAT_DIALOG_DATA, MatDialog, MatDialogRef } from '@angular/material/dialog';
import { MAT_FORM_FIELD_DEFAULT_OPTIONS } from '@angular/material/form-field';
import { Router } from '@angular/router';
import { eventually } from '../../testing/settle';
import { injectDialogs } from './dialogs';
import { AuthenticationService } from './session/authentication.service';

@Component({ template: '' })
class WithFields {
  readonly data = inject<null>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, void>>(MatDialogRef);
  readonly look = inject(MAT_FORM_FIELD_DEFAULT_OPTIONS);
  readonly dates = inject(DateAdapter);
}

it('gives the field defaults to a dialog that is opened outside the portals', () => {
  TestBed.configureTestingModule({
    providers: [
      { provide: MAT_FORM_FIELD_DEFAULT_OPTIONS, useValue: null },
      { provide: DateAdapter, useValue: null },
    ],
  });
  const opened = TestBed.runInInjectionContext(injectDialogs).open(WithFields, null);
  const { look, dates } = opened.componentInstance as unknown as WithFields;
  expect(look).toMatchObject({ appearance: 'outline' });
  expect(dates.parse('01022026', null)).toEqual(new Date(2026, 1, 1));
});

it.each<[string, (session: AuthenticationService) => void]>([
  ['sign-out', (session) => session.logout()],
  ['sign-in', (session) => session.setToken({ token: 'can', refreshToken: 'c' })],
])('tells the opener of a dialog that closes, but not when a %s closes it', async (_, end) => {
  const dialogs = TestBed.runInInjectionContext(injectDialogs);
  const told = vi.fn();
  dialogs.open(WithFields, null).afterClosed().subscribe(told);
  TestBed.inject(MatDialog).closeAll();
  await eventually(() => expect(told).toHaveBeenCalledOnce());

  dialogs.open(WithFields, null).afterClosed().subscribe(told);
  dialogs.ask({ title: 'Soru', confirm: 'Evet' }).subscribe(told);
  end(TestBed.inject(AuthenticationService));
  await eventually(() => expect(document.querySelector('mat-dialog-container')).toBeNull());
  expect(told).toHaveBeenCalledOnce();
});

it('takes a dialog that opened while the next page was on its way off that page', async () => {
  const router = TestBed.inject(Router);
  router.resetConfig([{ path: '**', children: [] }]);
  await router.navigateByUrl('/search');
  const dialogs = TestBed.runInInjectionContext(injectDialogs);
  const told = vi.fn();

  const leaving = router.navigateByUrl('/next');
  dialogs.ask({ title: 'Soru', confirm: 'Evet' }).subscribe(told);
  await leaving;
  await eventually(() => expect(told).toHaveBeenCalledExactlyOnceWith(false));

  dialogs.open(WithFields, null);
  await router.navigateByUrl('/next', { onSameUrlNavigation: 'reload' });
  expect(document.querySelector('mat-dialog-container')).not.toBeNull();
});
