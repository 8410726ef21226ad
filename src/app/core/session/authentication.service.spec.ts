import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AktifKullaniciModel } from '../aktif-kullanici.model';
import { RandevuKaydi } from '../api/records';
import { GlobalService } from '../global.service';
import { AuthenticationService } from './authentication.service';

function signedIn() {
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  const session = TestBed.inject(AuthenticationService);
  session.setToken({ token: 'elif', refreshToken: 'r' });
  const global = TestBed.inject(GlobalService);
  global.aktifKullanici = new AktifKullaniciModel(1, 'Elif', 'Kaya', '90000010178', 'Vatandas');
  global.genelParametreler = [];
  global.randevuData = { Ad: 'Elif' } as RandevuKaydi;
  global.changed = true;
  for (const key of ['Menu', 'SirketBilgileri', 'HatvoxSession']) sessionStorage.setItem(key, '{}');
  window.queryParams = { item: '{}', active: 1 };
  const ended = vi.fn();
  session.ended.subscribe(ended);
  return { session, global, ended };
}

it.each<[string, (session: AuthenticationService) => void, string[]]>([
  ['sign-out', (session) => session.logout(), ['HatvoxSession']],
  ['sign-in', (session) => session.setToken({ token: 'can', refreshToken: 'c' }), ['SESSIONID']],
])('forgets the user and ends his background work at %s', (_, act, stored) => {
  const { session, global, ended } = signedIn();
  act(session);
  expect(Object.keys(sessionStorage)).toEqual(stored);
  expect(global).toMatchObject({
    aktifKullanici: null,
    genelParametreler: undefined,
    randevuData: undefined,
    changed: false,
  });
  expect(window.queryParams).toBeNull();
  expect(ended).toHaveBeenCalledOnce();
});

it('keeps both through a refresh', () => {
  const { session, global, ended } = signedIn();
  session.refreshToken().subscribe();
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.endsWith('/access-token'))
    .flush({ token: 'yeni', refreshToken: 'r2' });
  expect([session.getToken(), global.aktifKullanici?.Ad]).toEqual(['yeni', 'Elif']);
  expect(ended).not.toHaveBeenCalled();
});
