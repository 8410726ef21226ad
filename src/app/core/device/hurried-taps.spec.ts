import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { injectOneAtATime } from '../indicator/one-at-a-time';
import { HurriedTaps } from './hurried-taps';

function setUp() {
  TestBed.inject(HurriedTaps);
  const oneAtATime = TestBed.runInInjectionContext(injectOneAtATime);
  // The first indicator takes longer to make than two taps may be apart.
  oneAtATime(of('')).subscribe();
  const done: string[] = [];
  const button = (name: string) => {
    const element = document.createElement('button');
    element.onclick = () => oneAtATime(of(name)).subscribe((sent) => done.push(sent));
    document.body.append(element);
    return element;
  };
  const touch = (element: HTMLElement, clientY = 300) =>
    element.dispatchEvent(
      new PointerEvent('pointerdown', { bubbles: true, clientY, pointerType: 'touch' }),
    );
  const tap = (element: HTMLElement, clientY?: number) => {
    touch(element, clientY);
    element.click();
  };
  const click = (element: Element, detail: number) => {
    const init = { bubbles: true, cancelable: true, detail };
    element.dispatchEvent(new PointerEvent('pointerdown', { ...init, pointerType: 'mouse' }));
    element.dispatchEvent(new MouseEvent('mousedown', init));
    element.dispatchEvent(new MouseEvent('click', init));
  };
  return { done, button, touch, tap, click };
}

const type = () => document.dispatchEvent(new InputEvent('input'));

afterEach(() => {
  document.body.replaceChildren();
  type();
});

it('sends once for a double tap, however quick the answer', () => {
  const { done, button, tap } = setUp();
  const save = button('save');
  tap(save);
  tap(save);
  expect(done).toEqual(['save']);
  type();
  tap(save);
  expect(done).toEqual(['save', 'save']);
});

it('blocks a second tap only when another element has appeared under it', () => {
  const { done, button, touch, tap } = setUp();
  // a swipe that uncovers the button
  touch(document.body);
  tap(button('ask'));
  tap(button('agree'));
  tap(button('elsewhere'), 400);
  expect(done).toEqual(['ask', 'elsewhere']);
});

it('blocks the second click of a double click on what has appeared under the mouse', () => {
  const { done, button, click } = setUp();
  click(button('save'), 1);
  const backdrop = document.createElement('div');
  backdrop.onclick = () => done.push('closed');
  document.body.append(backdrop);
  click(backdrop, 2);
  expect(done).toEqual(['save']);
  // two separate clicks, however quick
  click(backdrop, 1);
  click(button('next'), 1);
  expect(done).toEqual(['save', 'closed', 'next']);
});

it("presses a record's button once, whose place the next record may have taken", () => {
  const { done, tap, click } = setUp();
  document.body.innerHTML =
    '<ul><li><button><mat-icon role="img"></mat-icon></button></li></ul><button>+</button>';
  const [remove, more] = document.querySelectorAll('button');
  if (remove) remove.onclick = () => done.push('remove');
  if (more) more.onclick = () => done.push('more');
  for (const pressed of [remove, more]) {
    const hit = pressed?.firstElementChild ?? pressed;
    if (!(hit instanceof HTMLElement)) throw new Error('Nothing to press');
    tap(hit);
    tap(hit);
    type();
    click(hit, 1);
    click(hit, 2);
    type();
  }
  expect(done).toEqual(['remove', 'remove', 'more', 'more', 'more', 'more']);
});
