import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { EdevletpopupComponent } from './edevletpopup.component';

const forget = () => history.replaceState(null, '', '/');

function open() {
  vi.useFakeTimers();
  forget();
  // the only way that the tests' browser can go
  return TestBed.inject(MatDialog).open(EdevletpopupComponent, { data: '#kapi' });
}

afterEach(() => vi.useRealTimers());

it('opens the gateway after five seconds', () => {
  open();
  vi.advanceTimersByTime(4999);
  expect(location.hash).toBe('');
  vi.advanceTimersByTime(1);
  expect(location.hash).toBe('#kapi');
});

it('opens it at once by the picture, and then no more', () => {
  open();
  document.querySelector<HTMLElement>('app-edevletpopup a')?.click();
  expect(location.hash).toBe('#kapi');
  forget();
  vi.advanceTimersByTime(10_000);
  expect(location.hash).toBe('');
});

it('stays here when it is dismissed', () => {
  const dialog = open();
  vi.advanceTimersByTime(4999);
  dialog.close();
  vi.advanceTimersByTime(10_000);
  expect(location.hash).toBe('');
});
