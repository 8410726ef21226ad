import { DOCUMENT, inject, Injectable } from '@angular/core';

/** Two taps as close as this are meant as one; in milliseconds and pixels. */
const together = { time: 500, distance: 24 };

const pressable = 'button, a, label, input, textarea, [role]:not(mat-icon), [tabindex]';
/** Lists draw the next record with the elements of one that was removed. */
const ofRecord = ':is(li, tr, article) :is(button, label, [type=checkbox], [type=radio])';

interface Press {
  event: MouseEvent;
  pressed: EventTarget | null;
}

/**
 * The second press of a double tap or double click is meant for the element that the first one
 * pressed. What takes its place meanwhile, as the button of the next step, the next record of a list
 * or the answer to a question, doesn't get it.
 */
@Injectable({ providedIn: 'root' })
export class HurriedTaps {
  /** True while such a second press is handled. Its request must not be sent again. */
  isSecond = false;

  private byMouse = false;
  private latest?: Press;
  /** The last touch or click that pressed something: others were swipes. */
  private first?: Press;
  private second = false;
  private stray = false;

  constructor() {
    const document = inject(DOCUMENT);
    document.addEventListener('pointerdown', (event) => this.touch(event), true);
    document.addEventListener('mousedown', (event) => this.click(event), true);
    document.addEventListener('click', (event) => this.press(event), true);
    // Two presses with typing between them are not a double one.
    document.addEventListener('keydown', () => this.forget(), true);
    document.addEventListener(
      'input',
      (event) => event instanceof InputEvent && this.forget(),
      true,
    );
  }

  private touch(event: PointerEvent): void {
    this.byMouse = event.pointerType !== 'touch';
    if (!this.byMouse) this.start(event, !!this.first && areTogether(this.first.event, event));
  }

  private click(event: MouseEvent): void {
    // The browser counts a mouse's clicks by the user's own settings.
    if (this.byMouse) this.start(event, event.detail > 1);
    // Cancel mousedown too, or the stray press moves the focus.
    this.refuse(event);
  }

  private start(event: MouseEvent, isClose: boolean): void {
    const { target } = event;
    const element = target instanceof Element ? target.closest(pressable) : null;
    const pressed = element ?? target;
    this.second = !!this.first && isClose;
    const meant = this.second ? (this.first?.pressed ?? null) : pressed;
    this.stray = meant !== pressed || (this.second && !!element?.matches(ofRecord));
    this.latest = { event, pressed: meant };
  }

  private press(event: MouseEvent): void {
    this.refuse(event);
    this.first = this.latest;
    this.isSecond = this.second && !this.stray;
    this.second = this.stray = false;
    if (this.isSecond) setTimeout(() => (this.isSecond = false));
  }

  private refuse(event: Event): void {
    if (!this.stray) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }

  private forget(): void {
    this.latest = this.first = undefined;
    this.second = this.stray = false;
  }
}

const areTogether = (one: MouseEvent, other: MouseEvent): boolean =>
  other.timeStamp - one.timeStamp < together.time &&
  Math.hypot(other.clientX - one.clientX, other.clientY - one.clientY) < together.distance;
