import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { IndicatorService } from '../indicator/indicator.service';
import { injectOneAtATime } from '../indicator/one-at-a-time';
import { HurriedTaps } from './hurried-taps';

type Device = 'finger' | 'mouse' | 'key';
const devices: Device[] = ['finger', 'mouse', 'key'];

const heard: string[] = [];
let now = 0;
let clicks = 0;

/** The tests' DOM has no layout: its elements lie above each other, the latest uppermost. */
const pile = () => [...document.querySelectorAll<HTMLElement>('*')].reverse();

function put(name: string, markup = '<button></button>'): HTMLElement {
  document.body.insertAdjacentHTML('beforeend', markup);
  const element = document.body.lastElementChild as HTMLElement;
  element.addEventListener('click', () => heard.push(name));
  return element;
}

/** Presses what is uppermost, so many milliseconds after the last press. */
function press(device: Device, after = 1000, meanwhile?: () => void): void {
  vi.setSystemTime((now += after));
  clicks = after < 500 ? clicks + 1 : 1;
  const [on] = pile();
  const init = { bubbles: true, cancelable: true, detail: clicks };
  if (device === 'key') {
    on?.focus();
    if (on?.dispatchEvent(new KeyboardEvent('keydown', { ...init, key: 'Enter' }))) on.click();
    return;
  }
  const pointerType = device === 'finger' ? 'touch' : 'mouse';
  on?.dispatchEvent(new PointerEvent('pointerdown', { ...init, pointerType }));
  on?.dispatchEvent(new MouseEvent('mousedown', init));
  meanwhile?.();
  on?.dispatchEvent(new MouseEvent('click', init));
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
  document.elementsFromPoint = pile;
  TestBed.inject(HurriedTaps);
});

afterEach(() => {
  vi.useRealTimers();
  document.body.replaceChildren();
  heard.length = 0;
});

it.each(devices)('lets a %s press what was there, but not what has just come', (device) => {
  put('tick');
  press(device);
  for (const after of [100, 300, 400]) press(device, after);
  expect(heard).toEqual(['tick', 'tick', 'tick', 'tick']);
  put('question');
  // A lost press doesn't start the half second anew.
  for (const after of [200, 200]) press(device, after);
  expect(heard).toHaveLength(4);
  press(device, 200);
  expect(heard.at(-1)).toBe('question');
});

const between: [string, Device, first: string, then: () => void, second: string | undefined][] = [
  ['what lay below a list', 'finger', '<p role="option"></p>', () => pile()[0]?.remove(), 'below'],
  [
    'nothing that lay below a dialog',
    'finger',
    '<p class="cdk-overlay-dark-backdrop"><button></button></p>',
    () => pile()[1]?.remove(),
    undefined,
  ],
  [
    'a field that was disabled',
    'finger',
    '<mat-form-field></mat-form-field>',
    () => pile()[0]?.append(document.createElement('input')),
    'first',
  ],
  [
    'what the user has scrolled to',
    'mouse',
    '<button></button>',
    () => document.dispatchEvent(new Event('wheel')) && put('new'),
    'new',
  ],
  [
    'what a finger has swiped to',
    'finger',
    '<button></button>',
    () => document.dispatchEvent(new PointerEvent('pointercancel')) && put('new'),
    'new',
  ],
  [
    'what the user has typed for',
    'key',
    '<input>',
    () => document.dispatchEvent(new InputEvent('input')) && put('new'),
    'new',
  ],
];
it.each(between)('reaches %s', (_, device, first, then, second) => {
  put('below');
  put('first', first);
  press(device);
  then();
  press(device, 300);
  expect(heard).toEqual(second ? ['first', second] : ['first']);
});

it.each(['finger', 'key'] as const)('holds a %s back until a load could be seen', (device) => {
  const indicator = TestBed.inject(IndicatorService);
  put('find');
  press(device);
  indicator.show();
  press('finger', 2000);
  put('question');
  vi.setSystemTime((now += 1000));
  indicator.hide();
  press(device, 300);
  expect(heard).toEqual(['find']);
  press(device, 300);
  expect(heard).toEqual(['find', 'question']);
});

it.each(devices)('sends once for the quick second press of one button by %s', (device) => {
  const oneAtATime = TestBed.runInInjectionContext(injectOneAtATime);
  const sent: string[] = [];
  put('save').onclick = () => oneAtATime(of('save')).subscribe((saved) => sent.push(saved));
  const option = put('option', '<p role="option"></p>');
  press(device);
  option.remove();
  for (const after of [300, 300, 600]) press(device, after);
  expect(sent).toEqual(['save', 'save']);
});

it('lets code click meanwhile, which saves a file', () => {
  const link = put('file', '<a></a>');
  put('ask');
  press('finger');
  put('answer');
  press('finger', 300, () => {
    link.click();
  });
  expect(heard).toEqual(['ask', 'file']);
});
