import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { AuthenticationService } from '../session/authentication.service';
import { DegerlemeciService } from './degerlemeci.service';
import { EmlakciService } from './emlakci.service';
import { GenelService } from './genel.service';
import { KurumService } from './kurum.service';
import { refusalIn } from './verdict';
import { YetkiKontrolService } from './yetki-kontrol.service';
import { YonetimService } from './yonetim.service';

it.each<[unknown, boolean]>([
  [{ success: false }, true],
  [{ success: true, result: false }, true],
  [{ success: true, data: false }, true],
  [{ data: { KaydetRandevuResult: { success: false, Aciklama: '' } } }, true],
  [{ success: true, data: { a: { b: { islemDurum: false } } } }, true],
  [{ success: true }, false],
  [{ result: true }, false],
  [{ success: true, data: null, result: '' }, false],
  [{ success: true, basvuru: false, uploadSucc: false, hisseKontrol: false }, false],
  [{ success: true, data: [{ success: false }] }, false],
  [null, false],
])('finds an explicit no: %j is one: %s', (answer, isRefusal) => {
  expect(!!refusalIn(answer)).toBe(isRefusal);
});

it.each<[string, () => Observable<unknown>]>([
  ['a check of an identity', () => TestBed.inject(GenelService).FirmaTemsilcisiKontrol('', '')],
  ['a check of shares', () => TestBed.inject(GenelService).getBasvusuVarmiControl([1])],
  ['a check of notes', () => TestBed.inject(GenelService).getSerhBeyanliHisseIds([1])],
  [
    'a search for a stranger’s share',
    () => TestBed.inject(GenelService).DegerlemeciTalepTasinmazSorgu({} as never),
  ],
  [
    'a check of a number',
    () => TestBed.inject(GenelService).GetirTasinmazAndHisseInfoTasinmazIDDen(1),
  ],
  ['a check at sign-in', () => TestBed.inject(AuthenticationService).userexist('', '', '')],
  ['a check of a company', () => TestBed.inject(YetkiKontrolService).YetkiKontrol('')],
  ['a grant', () => TestBed.inject(GenelService).KaydetHisseYetki({})],
  ['a large save', () => TestBed.inject(GenelService).KaydetBasvuru({}, {})],
  ['an answer to an agent', () => TestBed.inject(EmlakciService).TalepOnayla({})],
  ['an appraiser', () => TestBed.inject(DegerlemeciService).YetkiKaldirDegerlemeBasvuru({})],
  ['a user', () => TestBed.inject(YonetimService).KurumKullaniciAktifDegis(1, 2, true)],
  ['a role', () => TestBed.inject(KurumService).KurumKullaniciYetkiVer({} as never)],
])('tells %s of a wrapped refusal and its reason', (_name, call) => {
  let received: unknown;
  call().subscribe((answer) => (received = answer));
  TestBed.inject(HttpTestingController)
    .expectOne(() => true)
    .flush({ success: true, data: { result: false, message: 'Neden' } });
  expect(received).toMatchObject({ success: false, message: 'Neden' });
});

it.each<[object, string | undefined]>([
  [{ message: 'Neden' }, 'Neden'],
  [{ message: '', error: 'Neden' }, 'Neden'],
  [{ error_desc: 'Neden' }, 'Neden'],
  [{ ErrorMessage: ' Neden ' }, 'Neden'],
  [{ err: 'Neden', message: null }, 'Neden'],
  [{ data: 'Neden' }, 'Neden'],
  [{ result: 'Neden', data: 7 }, 'Neden'],
  [{ error: 'Neden', data: { result: false, message: '' } }, 'Neden'],
  [{ data: { KaydetRandevuResult: { No: '', Aciklama: 'Neden' } } }, 'Neden'],
  [{ error: { code: 'ER_DUP', message: 'Duplicate entry' } }, undefined],
  [{ data: '[]', result: '{"a":1}', message: '0' }, undefined],
])('brings the reason in %j into one field', (fields, reason) => {
  let received: unknown;
  TestBed.inject(GenelService)
    .BasvuruIptal(1)
    .subscribe((answer) => (received = answer));
  TestBed.inject(HttpTestingController)
    .expectOne(() => true)
    .flush({ success: false, ...fields });
  expect(received).toMatchObject({ success: false });
  expect(received).toHaveProperty('message', reason);
});

const noRows = { TasinmazList: { Tasinmaz: [] }, KayitSayisi: 0 };

it.each([
  [{ success: true, data: false }, true],
  [{ success: true, result: false }, true],
  [{ success: true, data: null, error: 'Kapalı' }, true],
  [{ success: false, data: [], message: 'Kapalı' }, true],
  [{ success: false, data: noRows, message: 'Kapalı' }, true],
  [{ success: true, data: null }, false],
  [{ success: true, data: [], message: 'Tamam' }, false],
  [{ success: false, data: [], message: '' }, false],
  [{ success: false, data: [{ ID: 1 }], message: 'Eksik' }, false],
])('tells a refused read from an empty list: %j is one: %s', (answer, isRefused) => {
  let received: unknown;
  TestBed.inject(GenelService)
    .GetirAktifKullanicininBasvurulari()
    .subscribe((read) => (received = read));
  TestBed.inject(HttpTestingController)
    .expectOne(() => true)
    .flush(answer);
  expect(received).toEqual(
    isRefused ? { ...answer, success: false, data: undefined, result: undefined } : answer,
  );
});

it.each<[string, () => Observable<unknown>]>([
  ['a seizure', () => TestBed.inject(GenelService).eImzaIslemDurumu('1')],
  ['a declaration', () => TestBed.inject(GenelService).eImzaBeyanIslemDurumu('1')],
])(
  'leaves the state of a signature for %s as it is, so that a failed one ends the wait',
  (_, ask) => {
    const failed = { success: true, islemDurum: 2, data: null, error: 'İmza geçersiz' };
    let received: unknown;
    ask().subscribe((answer) => (received = answer));
    TestBed.inject(HttpTestingController)
      .expectOne(() => true)
      .flush(failed);
    expect(received).toEqual(failed);
  },
);
