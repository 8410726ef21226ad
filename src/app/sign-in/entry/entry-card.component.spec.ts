import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { openScreen, signIn } from '../../../testing/open';
import { text } from '../../../testing/shown';
import { MersisSorgulaComponent } from './entry-pages';

it("shows a name as it is written, also inside a text's markup", async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([])] });
  const translate = TestBed.inject(TranslateService);
  const subtitle = 'Sayın <b>{{adSoyad}}</b>';
  translate.setTranslation('tr', { app_mersis_sorgula_html_2: subtitle }, true);
  translate.use('tr');
  signIn({ Ad: 'Elif <a href="https://a.example">', Soyad: 'S & D' });
  await openScreen(MersisSorgulaComponent);
  expect(text()).toContain('Sayın Elif <a href="https://a.example"> S & D');
});
