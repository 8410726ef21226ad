/** How far the finger has moved since the gesture began, in pixels; negative to the left and upwards. */
export interface PanEvent {
  deltaX: number;
  deltaY: number;
}

export interface PanHandlers {
  onPanStart(event: PanEvent): void;
  onPanLeft(event: PanEvent): void;
  onPanRight(event: PanEvent): void;
  onPanEnd(event: PanEvent): void;
}

/** Below this a finger only taps. */
const threshold = 10;

/**
 * Tells of sideways movements on an element, which needs `touch-action: pan-y`: scrolling stays the
 * browser's, and ends a pan that has not begun. Not by Angular's listeners, which would check the
 * whole list at every move.
 */
export function listenToPans(element: HTMLElement, handlers: PanHandlers): void {
  element.addEventListener('pointerdown', (down) => {
    if (!down.isPrimary || down.button !== 0) return;
    const over = new AbortController();
    let panning = false;

    const delta = (event: PointerEvent): PanEvent => ({
      deltaX: event.clientX - down.clientX,
      deltaY: event.clientY - down.clientY,
    });
    const move = (event: PointerEvent) => {
      const pan = delta(event);
      if (!panning) {
        if (Math.hypot(pan.deltaX, pan.deltaY) < threshold) return;
        if (Math.abs(pan.deltaX) <= Math.abs(pan.deltaY)) {
          over.abort();
          return;
        }
        panning = true;
        element.setPointerCapture(event.pointerId);
        getSelection()?.removeAllRanges();
        handlers.onPanStart(pan);
      }
      if (pan.deltaX < 0) handlers.onPanLeft(pan);
      else handlers.onPanRight(pan);
    };
    const end = (event: PointerEvent) => {
      over.abort();
      if (panning) handlers.onPanEnd(delta(event));
    };
    const { signal } = over;
    element.addEventListener('pointermove', move, { signal });
    element.addEventListener('pointerup', end, { signal });
    element.addEventListener('pointercancel', end, { signal });
  });
}
