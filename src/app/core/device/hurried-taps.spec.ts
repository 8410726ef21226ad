import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { injectOneAtATime } from '../indicator/one-at-a-time';
import { HurriedTaps } from './hurried-taps';

function setUp() {
  TestBed.inject(HurriedTaps);
  const oneAtATime = TestBed.runInInjectionContext(injectOneAtATime);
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
  return { done, button, touch, tap };
}

const type = () => document.dispatchEvent(new Event('input'));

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
