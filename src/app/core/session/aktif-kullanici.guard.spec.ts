import { HttpTestingController } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { eventually } from '../../../testing/settle';
import { environment } from '../../../environments/environment';
import { GlobalService } from '../global.service';
import { signedIn } from './signed-in';

@Component({ template: 'page' })
class Page {}

const who = `${environment.apihost}/genel/api/GetirAktifKullaniciDetay`;
const parameters = `${environment.apihost}/genel/api/GetirGenelParametrelerByPortal`;

async function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: '', component: Page },
        { path: 'haberler', component: Page },
        { path: 'secim', component: Page, canActivate: [signedIn] },
      ]),
    ],
  });
  const harness = await RouterTestingHarness.create();
  const http = TestBed.inject(HttpTestingController);
  const open = async (path: string, answer: (http: HttpTestingController) => void) => {
    const opened = harness.navigateByUrl(path).catch(() => null);
    await eventually(() => answer(http));
    await opened;
    return TestBed.inject(Router).url;
  };
  return { harness, http, open, global: TestBed.inject(GlobalService) };
}

it('admits a signed-in user, and stores the user and the parameters', async () => {
  const { harness, http, open, global } = await setUp();
  const data = { id: 7, adi: 'Elif', soyadi: 'Sarıdal', portal: 'Vatandas', telefon: '5990000105' };
  const url = await open('/secim', () => http.expectOne(who).flush({ success: true, data }));
  expect(url).toBe('/secim');
  expect(global.aktifKullanici).toMatchObject({ ID: 7, Ad: 'Elif', Kurum: null, Firma: null });
  http.expectOne(parameters).flush({ success: false, data: [{ KOD: 'A', DEGER: '1' }] });
  expect(global.GetirParametreByKod('A')?.DEGER).toBe('1');
  await harness.navigateByUrl('/haberler');
  await open('/secim', () => http.expectOne(who).flush({ success: true, data }));
  http.expectOne(parameters).flush({ success: false, message: 'Bakım.' });
  expect(global.GetirParametreByKod('A')?.DEGER).toBe('1');
});

it('sends visitors without a session home, and leaves the page alone when no answer comes', async () => {
  const { harness, http, open } = await setUp();
  const fail = () => http.expectOne(who).error(new ProgressEvent('error'));
  expect(await open('/secim', fail)).toBe('/');
  await harness.navigateByUrl('/haberler');
  expect(await open('/secim', fail)).toBe('/haberler');
  expect(await open('/secim', () => http.expectOne(who).flush({ success: false }))).toBe('/');
});
