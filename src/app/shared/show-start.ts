import { afterNextRender, ElementRef, inject, Injector } from '@angular/core';

/**
 * Call the returned function when form and list take each other's place. The pressed button goes
 * with the old view, which would leave the focus nowhere and the page scrolled to its end.
 * The component's host needs `tabindex="-1"`.
 */
export function injectShowStart(): () => void {
  const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const injector = inject(Injector);
  const showStart = () => {
    element.focus({ preventScroll: true });
    if (element.getBoundingClientRect().top < 0) element.scrollIntoView();
  };
  return () => afterNextRender(showStart, { injector });
}
