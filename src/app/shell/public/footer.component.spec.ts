import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { openScreen } from '../../../testing/open';
import { unanswered } from '../../../testing/server';
import { FooterComponent } from './footer.component';

it('stops waiting for its menu when the visitor leaves the public pages', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([])] });
  const footer = await openScreen(FooterComponent);
  expect(unanswered()).toEqual(['MenuGetir']);
  footer.destroy();
  expect(unanswered()).toEqual([]);
});
