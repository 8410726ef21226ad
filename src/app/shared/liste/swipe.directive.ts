import { Directive, ElementRef, inject, input, OnChanges, output, signal } from '@angular/core';
import { listenToPans, PanEvent, PanHandlers } from './pan';

/** Lets a row slide to the left, and so uncover what lies beneath its right end. */
@Directive({ selector: '[appSwipe]', exportAs: 'appSwipe' })
export class SwipeDirective implements OnChanges, PanHandlers {
  /** The record shown: another one begins closed. */
  readonly appSwipe = input.required<object>();
  readonly enabled = input(false);
  /** True when the row opens, false when it closes. */
  readonly onSlide = output<boolean>(); // eslint-disable-line @angular-eslint/no-output-on-prefix

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly swipeLimit = 70;
  private startX = 0;
  /** The row is open. */
  readonly swiped = signal(false);
  /** The row has left its place at least once: there is something beneath it to be seen. */
  readonly moved = signal(false);

  constructor() {
    listenToPans(this.element, this);
  }

  ngOnChanges({ appSwipe }: Record<string, unknown>): void {
    if (!appSwipe || !this.moved()) return;
    this.swiped.set(false);
    this.moved.set(false);
    this.element.style.left = '';
  }

  onPanStart({ deltaX }: PanEvent): void {
    if (this.enabled() && !this.swiped()) this.startX = deltaX;
  }

  onPanLeft({ deltaX, deltaY }: PanEvent): void {
    if (!this.enabled() || this.swiped() || Math.abs(deltaY) > 40) return;
    this.place(this.startX + deltaX);
    if (this.isFar(deltaX)) this.slide(true);
  }

  onPanRight({ deltaX }: PanEvent): void {
    if (!this.enabled() || !this.swiped()) return;
    this.place(this.startX + deltaX);
    if (this.isFar(deltaX)) this.slide(false);
  }

  onPanEnd(): void {
    if (this.enabled()) this.place(this.swiped() ? -this.swipeLimit : 0);
  }

  private isFar(deltaX: number): boolean {
    return Math.abs(deltaX - this.startX) > this.swipeLimit / 1.5;
  }

  private slide(open: boolean): void {
    this.swiped.set(open);
    this.onSlide.emit(open);
  }

  private place(offset: number): void {
    this.element.style.left = `${Math.min(0, Math.max(-this.swipeLimit, offset))}px`;
    this.element.classList.add('swiped');
    this.moved.set(true);
  }
}
