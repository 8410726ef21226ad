import { DOCUMENT, inject, Injectable } from '@angular/core';

/** Two taps as close as this are meant as one; in milliseconds and pixels. */
const together = { time: 300, distance: 24 };

const pressable = 'button, a, label, input, textarea, [role], [tabindex]';

interface Tap {
  event: PointerEvent;
  pressed: Element | null;
}

/**
 * The second tap of a double tap is meant for the element that the first one pressed. What takes its
 * place meanwhile, as the button of the next step or the answer to a question, doesn't get it.
 */
@Injectable({ providedIn: 'root' })
export class HurriedTaps {
  /** True while such a second tap is handled. Its request must not be sent again. */
  isSecond = false;

  private touch?: Tap;
  /** The last touch that pressed something: others were swipes. */
  private first?: Tap;
  private second = false;
  private stray = false;

  constructor() {
    const document = inject(DOCUMENT);
    document.addEventListener('pointerdown', (event) => this.start(event), true);
    // Cancel mousedown too, or the stray tap moves the focus.
    document.addEventListener('mousedown', (event) => this.refuse(event), true);
    document.addEventListener('click', (event) => this.press(event), true);
    // Two taps with typing between them are not a double tap.
    document.addEventListener('keydown', () => this.forget(), true);
    document.addEventListener('input', () => this.forget(), true);
  }

  private start(event: PointerEvent): void {
    // Only touches count: mouse clicks are never refused.
    if (event.pointerType !== 'touch') {
      this.forget();
      return;
    }
    const pressed = event.target instanceof Element ? event.target.closest(pressable) : null;
    this.second = !!this.first && areTogether(this.first.event, event);
    const meant = this.second ? (this.first?.pressed ?? null) : pressed;
    this.stray = meant !== pressed;
    this.touch = { event, pressed: meant };
  }

  private press(event: MouseEvent): void {
    this.refuse(event);
    this.first = this.touch;
    this.isSecond = this.second;
    this.second = this.stray = false;
    if (this.isSecond) setTimeout(() => (this.isSecond = false));
  }

  private refuse(event: Event): void {
    if (!this.stray) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }

  private forget(): void {
    this.touch = this.first = undefined;
    this.second = this.stray = false;
  }
}

const areTogether = (one: PointerEvent, other: PointerEvent): boolean =>
  other.timeStamp - one.timeStamp < together.time &&
  Math.hypot(other.clientX - one.clientX, other.clientY - one.clientY) < together.distance;
