import { DOCUMENT, inject, Injectable } from '@angular/core';

/** Two taps as close as this are meant as one; in milliseconds and pixels. */
const together = { time: 300, distance: 24 };

const pressable = 'button, a, label, input, textarea, [role], [tabindex]';

interface Tap {
  event: PointerEvent;
  pressed: Element | null;
}

/**
 * The second tap of a hurried thumb belongs to what the first one pressed. What has come in its
 * place meanwhile, as the button of the next step or the answer to a question, doesn't get it.
 */
@Injectable({ providedIn: 'root' })
export class HurriedTaps {
  /** While such a second tap is handled: what it sends has been sent by the first. */
  isSecond = false;

  private touch?: Tap;
  /** The last touch that pressed something: others were swipes. */
  private first?: Tap;
  private second = false;
  private stray = false;

  constructor() {
    const document = inject(DOCUMENT);
    document.addEventListener('pointerdown', (event) => this.start(event), true);
    // which would take the focus
    document.addEventListener('mousedown', (event) => this.refuse(event), true);
    document.addEventListener('click', (event) => this.press(event), true);
    // who types between two taps has looked
    document.addEventListener('keydown', () => this.forget(), true);
    document.addEventListener('input', () => this.forget(), true);
  }

  private start(event: PointerEvent): void {
    // a mouse doesn't hurry ahead of what it sees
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
