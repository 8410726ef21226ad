import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { map, of } from 'rxjs';
import { messages, watchMessages } from '../../testing/messages';
import { Load } from './load';

const answer = { ID: 1 } as unknown as number[];
const read = (rows: number[]) => rows.map((row) => row);

it.each([
  ['the request', () => of(answer).pipe(map(read)), vi.fn()],
  ['the screen', () => of(answer), read],
])('tells of an answer that %s can’t read, and offers another try', (_, ask, loaded) => {
  const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
  watchMessages();
  const load = TestBed.runInInjectionContext(() => new Load());
  load.start(ask(), loaded);
  expect(reported).toHaveBeenCalledOnce();
  expect(messages()).toEqual(['error: app_api_interceptor_ts_5']);
  expect(load.failed()).toBe(true);

  load.start(of([1]), read);
  expect(load.failed()).toBe(false);
});
