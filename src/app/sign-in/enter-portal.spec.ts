import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { AuthenticationService } from '../core/session/authentication.service';
import { NAMES_IN_TRANSFER } from '../core/upload/names-in-transfer';
import { settle } from '../../testing/settle';
import { press } from '../../testing/user';
import { injectEnterPortal } from './enter-portal';

it('asks before a new sign-in stops the transfer of an earlier session', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', children: [] }])] });
  const session = TestBed.inject(AuthenticationService);
  const enterPortal = TestBed.runInInjectionContext(injectEnterPortal);
  const signIn = async (token: string) => {
    enterPortal({ success: true, token, refreshToken: 'r' }, 'Kurum');
    await settle();
  };
  await signIn('first');
  TestBed.inject(NAMES_IN_TRANSFER).set(['plan.tif']);
  await signIn('second');
  await press('app_confirm_dialog_html_1');
  expect(session.getToken()).toBe('first');
  await signIn('second');
  await press('app_arayuz_panel_html_6');
  expect(session.getToken()).toBe('second');
});
