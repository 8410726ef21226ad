import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { lastValueFrom } from 'rxjs';
import { eventually } from '../../../testing/settle';
import { defaultLanguage, LanguagesService } from './languages.service';

it.each([
  [false, 'DE', 'tr'],
  [true, 'TR', 'tr'],
  [true, 'x\ntr', 'tr'],
  [true, 'DE', 'en'],
  [true, undefined, 'en'],
])('begins with the language switch %s in %j with %s', (languageSwitch, place, language) => {
  expect(defaultLanguage(languageSwitch, place)).toBe(language);
});

it('starts in Turkish when the server names no usable language', async () => {
  const started = lastValueFrom(TestBed.inject(LanguagesService).start());
  const answer = (operation: string, body: object) =>
    eventually(() =>
      TestBed.inject(HttpTestingController)
        .expectOne((request) => request.url.endsWith(operation))
        .flush(body),
    );
  await answer('/getIPLocationData', { name: 'DE' });
  await answer('/GetirDil', { Value: { data: [null] } });
  await started;
  expect(TestBed.inject(TranslateService).getCurrentLang()).toBe('tr');
});
