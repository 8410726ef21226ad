import {
  createEnvironmentInjector,
  EnvironmentInjector,
  runInInjectionContext,
} from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { catchError, concat, Observable, Subject, switchMap } from 'rxjs';
import { IndicatorService } from './indicator.service';
import { injectOneAtATime } from './one-at-a-time';

function setUp() {
  const once = TestBed.runInInjectionContext(injectOneAtATime);
  const isFree = () => {
    const tap = new Subject<void>();
    const subscription = once(tap).subscribe();
    const sent = tap.observed;
    subscription.unsubscribe();
    return sent;
  };
  return { once, isFree, first: new Subject<void>(), second: new Subject<void>() };
}

type Link = Observable<void>;
const chains: [string, (a: Link, b: Link) => Link, (first: Subject<void>) => void][] = [
  ['an answer', (a, b) => a.pipe(switchMap(() => b)), (first) => first.next()],
  ['an end without a value', (a, b) => concat(a, b), (first) => first.complete()],
  ['an error', (a, b) => a.pipe(catchError(() => b)), (first) => first.error('failed')],
];

it.each(chains)('sends the request that follows %s, and stays locked for it', (_, chain, end) => {
  const { once, isFree, first, second } = setUp();
  const indicator = TestBed.inject(IndicatorService);
  chain(once(first), once(second)).subscribe();
  end(first);
  first.complete();
  expect([second.observed, isFree(), indicator.isRemoved]).toEqual([true, false, false]);
  second.complete();
  expect([isFree(), indicator.isRemoved]).toEqual([true, true]);
});

it('stays locked until a request of several answers has completed', () => {
  const { once, isFree, first } = setUp();
  once(first).subscribe();
  expect(isFree()).toBe(false);
  first.next();
  expect(isFree()).toBe(false);
  first.complete();
  expect(isFree()).toBe(true);
});

it('ignores typing and Escape during a save but not during a read or a check, and never a shortcut', () => {
  const { once, first: save, second: read } = setUp();
  const passes = (init: KeyboardEventInit) =>
    document.body.dispatchEvent(new KeyboardEvent('keydown', { ...init, cancelable: true }));
  const keys = [{ key: 'Enter' }, { key: 'a' }, { key: 'Escape' }, { key: 'r', ctrlKey: true }];

  read.pipe(TestBed.inject(IndicatorService).whileWaiting()).subscribe();
  expect(keys.map(passes)).toEqual([false, true, true, true]);
  once(save).subscribe();
  expect(keys.map(passes)).toEqual([false, false, false, true]);
  save.complete();
  const check = new Subject<void>();
  once(check, { saves: false }).subscribe();
  expect(keys.map(passes)).toEqual([false, true, true, true]);
  check.complete();
  read.complete();
});

it('ends a search with its screen, but never a save', () => {
  const screen = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  const [search, save] = [new Subject<void>(), new Subject<void>()];
  const heard: string[] = [];
  for (const [request, saves] of [
    [search, false],
    [save, true],
  ] as const) {
    const once = runInInjectionContext(screen, injectOneAtATime);
    once(request, { saves }).subscribe({ complete: () => heard.push(saves ? 'save' : 'search') });
  }
  screen.destroy();
  expect([search.observed, save.observed]).toEqual([false, true]);
  save.complete();
  expect(heard).toEqual(['save']);
  expect(TestBed.inject(IndicatorService).isRemoved).toBe(true);
});
