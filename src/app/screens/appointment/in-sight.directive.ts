import { afterNextRender, Directive, ElementRef, inject } from '@angular/core';

/** Scrolls its element into view as it appears. On a phone, the result of a choice is below the screen's edge. */
@Directive({
  selector: '[appInSight]',
  // The margin keeps the element clear of the step's buttons.
  host: { style: 'scroll-margin-bottom: 6rem' },
})
export class InSight {
  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterNextRender(() => nativeElement.scrollIntoView({ block: 'nearest' }));
  }
}
