import { TestBed } from '@angular/core/testing';
import { NEVER, Subject } from 'rxjs';
import { IndicatorService } from './indicator.service';

const shown = () => document.querySelectorAll('body > app-indicator').length;

it('does not count its show and hide calls', () => {
  const indicator = TestBed.inject(IndicatorService);
  indicator.hide();
  indicator.show();
  indicator.show();
  expect(shown()).toBe(1);
  indicator.hide();
  expect(shown()).toBe(0);
  indicator.show();
  indicator.hideAll();
  expect([shown(), indicator.isRemoved]).toEqual([0, true]);
});

it('shows the loading indicator until the last request has ended, however it ends', () => {
  const indicator = TestBed.inject(IndicatorService);
  const [first, second] = [new Subject<void>(), new Subject<void>()];
  first.pipe(indicator.whileWaiting()).subscribe({ error: () => undefined });
  second.pipe(indicator.whileWaiting()).subscribe();
  const left = NEVER.pipe(indicator.whileWaiting()).subscribe();
  left.unsubscribe();
  first.error('failed');
  indicator.release();
  expect(shown()).toBe(1);
  second.complete();
  expect(shown()).toBe(0);
});

it('does not wait for calls that were under way when the session ended', () => {
  const indicator = TestBed.inject(IndicatorService);
  NEVER.pipe(indicator.whileWaiting()).subscribe();
  indicator.hide();
  const next = new Subject<void>();
  next.pipe(indicator.whileWaiting()).subscribe();
  expect(shown()).toBe(1);
  next.complete();
  expect(shown()).toBe(0);
});
