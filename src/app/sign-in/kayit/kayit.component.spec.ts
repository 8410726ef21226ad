import { TestBed } from '@angular/core/testing';
import { Navigation, Router } from '@angular/router';
import { messages } from '../../../testing/messages';
import { openScreen } from '../../../testing/open';
import { answer } from '../../../testing/server';
import { press, type } from '../../../testing/user';
import { KayitComponent } from './kayit.component';

it('says that the account was created when the answer brings no session', async () => {
  const router = TestBed.inject(Router);
  const fromGateway = { extras: { info: { token: 'edk', state: '' } } } as unknown as Navigation;
  vi.spyOn(router, 'currentNavigation').mockReturnValue(fromGateway);
  const open = vi.spyOn(router, 'navigateByUrl').mockResolvedValue(true);
  await openScreen(KayitComponent);
  const person = { tcKimlikNo: '90000017894', Adi: 'Emre', Soyadi: 'Tan' };
  await answer('checksignupredirectvatandas', { success: true, data: person });
  await type('app_kayit_html_6', '5321112233');
  await type('app_kayit_html_9', 'emre@example.org');
  await type('app_kayit_html_12', 'yeni12');
  await type('app_kayit_html_17', 'yeni12');
  await press('app_kayit_html_21');
  await answer('signupandauthenticate', { success: true });
  expect(messages()).toEqual(['success: app_kayit_ts_3']);
  expect(open).toHaveBeenCalledExactlyOnceWith('/giris', { replaceUrl: true });
});
