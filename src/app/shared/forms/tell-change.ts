import { ElementRef, inject } from '@angular/core';

/**
 * Fires the `change` event that a browser's own field fires after a choice, and Material's don't.
 * It doesn't bubble, or it would also reach a parent's output of that name.
 */
export function injectTellChange(): () => void {
  const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
  return () => nativeElement.dispatchEvent(new Event('change'));
}
