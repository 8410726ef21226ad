import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { CustomService } from './custom.service';

it.each([
  [12, 'app_tarihler_aralik'],
  ['03', 'app_tarihler_mart'],
  [13, '13'],
  ['Ocak', 'Ocak'],
  [null, ''],
])('names the month of a number: %j', (value, expected) => {
  expect(TestBed.inject(CustomService).getLetterFromNumberOfMonth(value)).toBe(expected);
});

it('strips the tags from a translated text', () => {
  TestBed.inject(TranslateService).setTranslation('tr', { key: '<p>Bu <b>sözleşme</b></p>' });
  TestBed.inject(TranslateService).use('tr');
  const service = TestBed.inject(CustomService);
  expect(service.strip('key')).toBe('Bu sözleşme');
  expect(service.getStripHtmlElement('key')?.querySelector('b')?.textContent).toBe('sözleşme');
  expect(service.strip('<i>Metin</i>')).toBe('Metin');
  expect(service.strip(undefined)).toBeUndefined();
});
