/** Two taps as close as this are meant for one thing; in milliseconds and pixels. */
const together = { time: 300, distance: 24 };

const pressable = 'button, a, label, input, textarea, [role], [tabindex]';

/**
 * The second tap of a hurried thumb belongs to what the first one pressed. What has come in its
 * place meanwhile, as the button of the next step or the answer to a question, doesn't get it.
 */
export function ignoreHurriedTaps(document: Document): void {
  let first: { event: PointerEvent; pressed: Element | null } | undefined;
  let stray = false;

  const start = (event: PointerEvent) => {
    const pressed = event.target instanceof Element ? event.target.closest(pressable) : null;
    stray = !!first && first.pressed !== pressed && areTogether(first.event, event);
    first = { event, pressed: stray && first ? first.pressed : pressed };
  };
  const goOn = () => {
    first = undefined;
    stray = false;
  };
  const refuse = (event: Event) => {
    if (!stray || !event.isTrusted) return;
    stray = event.type !== 'click';
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  document.addEventListener('pointerdown', start, true);
  // which would take the focus
  document.addEventListener('mousedown', refuse, true);
  document.addEventListener('click', refuse, true);
  // who types between two taps has looked
  document.addEventListener('keydown', goOn, true);
  document.addEventListener('input', goOn, true);
}

const areTogether = (one: PointerEvent, other: PointerEvent): boolean =>
  other.timeStamp - one.timeStamp < together.time &&
  Math.hypot(other.clientX - one.clientX, other.clientY - one.clientY) < together.distance;
