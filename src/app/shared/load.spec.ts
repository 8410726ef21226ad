import { TestBed } from '@angular/core/testing';
import { config, map, of } from 'rxjs';
import { settle } from '../../testing/settle';
import { Load } from './load';

const { onUnhandledError } = config;
afterEach(() => {
  config.onUnhandledError = onUnhandledError;
});

const answer = { ID: 1 } as unknown as number[];
const read = (rows: number[]) => rows.map((row) => row);

it.each([
  ['the request', () => of(answer).pipe(map(read)), vi.fn()],
  ['the screen', () => of(answer), read],
])('offers another try after an answer that %s can’t read', async (_, ask, loaded) => {
  const unread = vi.fn();
  config.onUnhandledError = unread;
  const load = TestBed.runInInjectionContext(() => new Load());
  load.start(ask(), loaded);
  await settle();
  expect(unread).toHaveBeenCalledOnce();
  expect(load.failed()).toBe(true);
});
