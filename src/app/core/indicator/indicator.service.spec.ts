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

describe('while the page is covered', () => {
  const elements = {
    button: '<button></button>',
    link: '<a href="#"></a>',
    tick: '<input type="checkbox">',
    radio: '<input type="radio">',
    toggle: '<button role="radio"></button>',
    select: '<div role="combobox" tabindex="0"></div>',
    field: '<input>',
    text: '<textarea></textarea>',
    heading: '<h2 tabindex="-1"></h2>',
  };
  type On = keyof typeof elements;

  /** Whether the key still reaches the element. */
  function reaches(on: On, key: string, init: KeyboardEventInit = {}): boolean {
    document.body.innerHTML = elements[on];
    const heard = vi.fn();
    document.body.firstElementChild?.addEventListener('keydown', heard);
    const event = new KeyboardEvent('keydown', { ...init, key, bubbles: true, cancelable: true });
    document.body.firstElementChild?.dispatchEvent(event);
    expect(event.defaultPrevented).toBe(!heard.mock.calls.length);
    return !event.defaultPrevented;
  }

  function cover() {
    const cubes = document.createElement('div');
    cubes.className = 'loading-indicator';
    document.documentElement.append(cubes);
    return cubes;
  }

  const pressing: [On, string][] = [
    ['button', 'Enter'],
    ['button', ' '],
    ['link', 'Enter'],
    ['tick', ' '],
    ['radio', 'ArrowDown'],
    ['toggle', 'ArrowDown'],
    ['select', 'ArrowDown'],
    ['select', 'a'],
    ['field', 'Enter'],
  ];
  const free: [On, string][] = [
    ['field', 'a'],
    ['field', ' '],
    ['field', 'ArrowLeft'],
    ['text', 'Enter'],
    ['text', ' '],
    ['button', 'Tab'],
    ['select', 'Tab'],
    ['select', 'Escape'],
    ['button', 'F5'],
    ['heading', ' '],
  ];

  it('holds the keys that press or choose, and lets the user type and leave', () => {
    TestBed.inject(IndicatorService);
    const reached = (keys: [On, string][]) => keys.filter(([on, key]) => reaches(on, key));
    expect(reached(pressing)).toEqual(pressing);
    const cubes = cover();
    expect(reached(pressing)).toEqual([]);
    expect(reached(free)).toEqual(free);
    cubes.remove();
    expect(reached(pressing)).toEqual(pressing);
  });

  it('lets Enter search a list anew', () => {
    TestBed.inject(IndicatorService);
    document.body.innerHTML = '<form role="search"><input></form>';
    const enter = () =>
      document
        .querySelector('input')
        ?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', cancelable: true }));
    const cubes = cover();
    expect(enter()).toBe(true);
    cubes.remove();
  });

  it('lets a held key press once, however quick the load that it began', () => {
    TestBed.inject(IndicatorService);
    const held = { repeat: true };
    const again = [reaches('button', 'Enter', held), reaches('field', 'Enter', held)];
    expect(again).toEqual([false, false]);
    const typed = [reaches('field', 'a', held), reaches('text', 'Enter', held)];
    expect([...typed, reaches('select', 'ArrowDown', held)]).toEqual([true, true, true]);
  });
});
