import { HttpTestingController } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CanActivateFn, provideRouter, Router, Routes } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { eventually } from '../../testing/settle';
import { KullaniciKaydi } from '../core/api/records';
import { GlobalService } from '../core/global.service';
import {
  DegerlemeciGuard,
  EmlakciGuard,
  HatvoxGuard,
  KurumGuard,
  SirketGuard,
  VatandasGuard,
} from './portal.guards';

@Component({ template: 'page' })
class Page {}

const guards: Record<string, CanActivateFn> = {
  Vatandas: VatandasGuard,
  Kurum: KurumGuard,
  Hatvox: HatvoxGuard,
  Sirket: SirketGuard,
  Emlakci: EmlakciGuard,
  Degerlemeci: DegerlemeciGuard,
};
const portals: Routes = Object.entries(guards).flatMap(([portal, guard]) => [
  { path: portal.toLowerCase(), component: Page, canActivate: [guard] },
  { path: `${portal.toLowerCase()}/profil-islemleri`, component: Page },
]);
const entries = ['', 'yetkisiz-erisim', 'secim', 'sicil', 'degerlemeci-mersis-sorgula'];

/** Opens a portal as this user, and returns the address that the guards lead to. */
async function open(portal: string, user: Partial<KullaniciKaydi> | null) {
  TestBed.configureTestingModule({
    providers: [provideRouter([...portals, ...entries.map((path) => ({ path, component: Page }))])],
  });
  const harness = await RouterTestingHarness.create();
  const opened = harness.navigateByUrl(`/${portal.toLowerCase()}`);
  const http = TestBed.inject(HttpTestingController);
  const data = { id: 7, portal, telefon: '5990000105', ...user };
  await eventually(() =>
    http
      .expectOne((request) => request.url.endsWith('/GetirAktifKullaniciDetay'))
      .flush(user ? { success: true, data } : { success: false }),
  );
  await opened;
  return TestBed.inject(Router).url;
}

const company = { sirketBilgileri: { sirketAd: 'Ovalı Tarım' } };
const agent = { EmlakciKullaniciBilgileri: { KullaniciID: 7 } };
const appraiser = { DegerlemeciKullaniciBilgileri: { KullaniciID: 7 } };

it.each<[portal: string, who: string, user: Partial<KullaniciKaydi> | null, arrives: string]>([
  ['Vatandas', 'a citizen', {}, '/vatandas'],
  ['Vatandas', 'a visitor', null, '/'],
  ['Kurum', 'a citizen', { portal: 'Vatandas' }, '/yetkisiz-erisim'],
  ['Hatvox', 'an agent without a phone', { telefon: null }, '/hatvox/profil-islemleri'],
  ['Kurum', 'an official with a short number', { telefon: '599000010' }, '/kurum/profil-islemleri'],
  ['Sirket', 'a visitor', null, '/secim'],
  ['Sirket', 'a company', company, '/sirket'],
  ['Sirket', 'a company without a registry entry', {}, '/secim'],
  ['Sirket', 'a company without a phone', { ...company, telefon: '' }, '/sirket/profil-islemleri'],
  ['Sirket', 'a citizen', { ...company, portal: 'Vatandas' }, '/secim'],
  ['Emlakci', 'an estate agent', agent, '/emlakci'],
  ['Emlakci', 'nobody', { EmlakciKullaniciBilgileri: { KullaniciID: 0 } }, '/sicil'],
  ['Degerlemeci', 'an appraiser', appraiser, '/degerlemeci'],
  ['Degerlemeci', 'somebody without a licence', {}, '/degerlemeci-mersis-sorgula'],
])('%s: %s', async (portal, _, user, arrives) => {
  expect(await open(portal, user)).toBe(arrives);
});

it('remembers citizens as the newest answer describes them', async () => {
  await open('Vatandas', { adi: 'Elif' });
  expect(TestBed.inject(GlobalService).aktifKullanici?.Ad).toBe('Elif');
});
