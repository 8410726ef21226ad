import { TestBed } from '@angular/core/testing';
import { GenelParametre } from './api/records';
import { GlobalService } from './global.service';

const row = (KOD: string, DEGER: string, GUNCELLEME_TARIHI: string | null): GenelParametre => ({
  ADI: '',
  KOD,
  DEGER,
  ACIKLAMA: '',
  SILINDI: 0,
  GUNCELLEME_TARIHI,
});

it('finds the newest parameter of a code, and none before they have come', () => {
  const global = TestBed.inject(GlobalService);
  expect(global.GetirParametreByKod('A')).toBeUndefined();
  global.genelParametreler = [
    row('A', '15', '2025-01-02'),
    row('A', '30', '2026-03-02'),
    row('A', '45', '2026-03-02'),
    row('A', '5', null),
    row('A', '7', null),
    row('B', '60', '2026-09-01'),
  ];
  expect(global.GetirParametreByKod('A')?.DEGER).toBe('30');
  expect(global.GetirParametreByKod('a')).toBeUndefined();
});

it('reads the token for uploads when it is asked for', () => {
  const global = TestBed.inject(GlobalService);
  expect(global.UploaderSettings.authToken).toBe('');
  sessionStorage.setItem('SESSIONID', '{"refreshToken":"r","token":"yeni"}');
  expect(global.UploaderSettings.authToken).toBe('yeni');
});
