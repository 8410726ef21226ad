import { DestroyRef, DOCUMENT, inject, Injectable } from '@angular/core';
import { cancel, presses } from '../indicator/keys';

/** A press as close as this comes before anybody has read what the first one brought. */
const close = { milliseconds: 500, pixels: 24 };

/** These are pressed as a whole. A disabled field takes no press, but its frame is there. */
const wholes =
  'button, a, [role=button], [role=option], mat-checkbox, mat-radio-button, mat-form-field';
/** What lies below these can't be pressed. */
const covers = '.cdk-overlay-dark-backdrop, mat-sidenav';

interface Press {
  event: MouseEvent | KeyboardEvent;
  time: number;
  there: readonly unknown[];
}

/**
 * A press that follows another within half a second reaches only what was there at that other press.
 * What has come since, as a question, the next step or the next record of a list, doesn't get it.
 * The layouts load it, which keeps it out of the first download.
 */
@Injectable({ providedIn: 'root' })
export class HurriedTaps {
  /** True while the quick second press of one button is handled. Its request must not be sent again. */
  isSecond = false;

  private readonly document = inject(DOCUMENT);
  private byTouch = false;
  /** The last press that counted. */
  private last?: Press;
  private repeats = false;
  private stray = false;

  constructor() {
    const listening = new AbortController();
    const { signal } = listening;
    inject(DestroyRef).onDestroy(() => listening.abort());
    const listen = <Type extends keyof DocumentEventMap>(
      type: Type,
      hear: (event: DocumentEventMap[Type]) => unknown,
    ): void => {
      this.document.addEventListener(type, hear, { capture: true, signal });
    };
    const forget = () => (this.last = undefined);
    listen('pointerdown', ({ pointerType }) => (this.byTouch = pointerType === 'touch'));
    // A swipe has no mousedown.
    listen('mousedown', (event) => {
      this.judge(event);
    });
    listen('click', (event) => {
      // Keys, screen readers and code click without a count.
      if (this.stray && event.detail) cancel(event);
      else this.handle();
    });
    // Whoever types or scrolls between two presses means both.
    listen('keydown', (event) => {
      if (presses(event)) this.judge(event);
      else forget();
    });
    listen('input', (event) => event instanceof InputEvent && forget());
    listen('wheel', forget);
    listen('pointercancel', forget); // A finger scrolls.
    // Nobody could read what a load has brought before its indicator went.
    const restart = ({ timeStamp }: Event) => {
      if (this.last) this.last.time = timeStamp;
    };
    this.document.addEventListener('loaded', restart, { signal });
  }

  private judge(event: MouseEvent | KeyboardEvent): void {
    const there = this.at(event);
    const [pressed] = there;
    const first = this.last && follows(event, this.last, this.byTouch) ? this.last : undefined;
    // The second tap may hit a neighbour, which was there too if nothing has come over the first place.
    const isNew =
      !!first && !first.there.includes(pressed) && this.at(first.event)[0] !== first.there[0];
    this.stray = isNew || !!closest(event, '.loading-indicator');
    if (this.stray) {
      // Cancel mousedown too, or the stray press moves the focus.
      cancel(event);
      return;
    }
    this.repeats = !!first && first.there[0] === pressed && first.event.type === event.type;
    this.last = { event, time: event.timeStamp, there };
    // Enter acts at once, and clicks only on buttons.
    if (event.type === 'keydown') this.handle();
  }

  private handle(): void {
    this.isSecond = this.repeats;
    setTimeout(() => (this.isSecond = false));
  }

  /** What lies under the finger or the mouse, the uppermost first. For a key, what has the focus. */
  private at(event: MouseEvent | KeyboardEvent): readonly unknown[] {
    const { document } = this;
    if (!isPointer(event)) return [wholeOf(document.activeElement)];
    const under = document.elementsFromPoint(event.clientX, event.clientY);
    const end = under.findIndex((element) => element.matches(covers));
    return under.slice(0, end < 0 ? undefined : end).map(wholeOf);
  }
}

const isPointer = (event: Event): event is MouseEvent => event instanceof MouseEvent;

const wholeOf = (element: Element | null) => element?.closest(wholes) ?? element;

function follows(event: MouseEvent | KeyboardEvent, last: Press, byTouch: boolean): boolean {
  if (event.timeStamp - last.time > close.milliseconds) return false;
  if (!isPointer(event)) {
    // After a tap, only what has opened over the page is new to a key.
    const opened = closest(event, '.cdk-overlay-pane');
    return !isPointer(last.event) || (!!opened && !last.there.includes(opened));
  }
  // The browser counts a mouse's clicks by the user's own settings.
  if (!byTouch) return event.detail > 1;
  const first = last.event;
  return (
    isPointer(first) &&
    Math.hypot(event.clientX - first.clientX, event.clientY - first.clientY) < close.pixels
  );
}

const closest = ({ target }: Event, selector: string) => (target as Element).closest(selector);
