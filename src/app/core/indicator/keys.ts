export const cancel = (event: Event): void => {
  event.preventDefault();
  event.stopImmediatePropagation();
};

/** The browser's own shortcuts stay free. */
export const isForPage = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent): boolean =>
  !ctrlKey && !metaKey && !altKey && !/^F\d+$/.test(key);

const isOn = ({ target }: Event, selector: string): boolean =>
  target instanceof Element && target.matches(selector);

/**
 * A list carries out the newest search, so another one may follow while it loads. What the browser's
 * back button asks lies over the loading indicator.
 */
export const staysFree = (event: Event): boolean =>
  isOn(event, '[role=search] *, .over-indicator *');

const choice = 'select, [type=radio], [role=radio], [type=range], [role=combobox]:not(input)';
const pressable = `button, a, [role]:not(input), [type=checkbox], ${choice}`;

/** Enter also submits the form around a field. A blank elsewhere is typed, or scrolls the page. */
export const presses = (event: KeyboardEvent): boolean =>
  event.key === 'Enter' ? !isOn(event, 'textarea') : event.key === ' ' && isOn(event, pressable);

/** Arrows and letters change a select or a radio button without a press. Escape is also the phone's back button. */
export const chooses = (event: KeyboardEvent): boolean =>
  !/^(Tab|Escape)$/.test(event.key) && isForPage(event) && isOn(event, choice);
