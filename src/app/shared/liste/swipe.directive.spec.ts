import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SwipeDirective } from './swipe.directive';

@Component({
  imports: [SwipeDirective],
  template: `<div [appSwipe]="row()" [enabled]="enabled()" (onSlide)="slides.push($event)"></div>`,
})
class Screen {
  readonly row = signal<object>({});
  readonly enabled = signal(true);
  readonly slides: boolean[] = [];
}

async function setUp() {
  const fixture = TestBed.createComponent(Screen);
  await fixture.whenStable();
  const row = (fixture.nativeElement as HTMLElement).querySelector('div') as HTMLElement;
  row.setPointerCapture = () => undefined;
  const point = (type: string, x: number, y: number) => {
    const event = new MouseEvent(type, { clientX: x, clientY: y });
    row.dispatchEvent(Object.assign(event, { isPrimary: true, pointerId: 1 }));
  };
  return {
    screen: fixture.componentInstance,
    settled: () => fixture.whenStable(),
    left: () => row.style.left,
    /** Goes through these displacements, and tells where the row was before the finger left. */
    pan: (...moves: [x: number, y?: number][]) => {
      point('pointerdown', 200, 200);
      for (const [x, y = 0] of moves) point('pointermove', 200 + x, 200 + y);
      const held = row.style.left;
      point('pointerup', 0, 0);
      return held;
    },
  };
}

it('opens and closes beyond two thirds of the way', async () => {
  const { screen, left, pan } = await setUp();
  expect(pan([-10], [-56])).toBe('-66px');
  expect([left(), screen.slides]).toEqual(['0px', []]);
  pan([-10], [-57]);
  expect([left(), screen.slides]).toEqual(['-70px', [true]]);
  pan([-60]);
  expect(pan([20])).toBe('0px');
  expect(left()).toBe('-70px');
  pan([40]);
  expect([left(), screen.slides]).toEqual(['0px', [true, false]]);
});

it('ignores vertical drags, and rows without actions', async () => {
  const { screen, settled, left, pan } = await setUp();
  pan([-5, 10], [-80, 20]);
  pan([-12], [-80, 41]);
  expect(left()).toBe('0px');
  screen.enabled.set(false);
  await settled();
  pan([-12], [-80]);
  expect(screen.slides).toEqual([]);
});

it('closes when it is given another record', async () => {
  const { screen, settled, left, pan } = await setUp();
  pan([-10], [-80]);
  screen.row.set({});
  await settled();
  expect(left()).toBe('');
  pan([-10], [-80]);
  expect(screen.slides).toEqual([true, true]);
});
