// Reads the page as the user sees it: only the top dialog while one is open, and nothing hidden.
// Style sheets are not consulted; what a screen hides carries `hidden` or `inert`.

/** Narrows a search that would find several: to a part of the page, or to a position from 0. */
export interface Where {
  within?: Element;
  nth?: number;
}

const hidden =
  '[hidden], [inert], [style*="display: none"], [style*="visibility: hidden"], .cdk-live-announcer-element';

const pressable =
  'button, a, summary, [role=button], [role=tab], [role=menuitem], mat-checkbox, mat-radio-button';

const topDialog = () => [...document.querySelectorAll('mat-dialog-container')].at(-1);

/** A menu opens beside its dialog, not inside it. */
const front = () => document.querySelector('[role=menu]') ?? topDialog() ?? document.body;

/** The elements shown that match a selector. */
export const shown = <T extends HTMLElement>(selector: string, within: Element = front()): T[] =>
  [...within.querySelectorAll<T>(selector)].filter((element) => !element.closest(hidden));

/** The text shown, with single spaces. Texts of the dictionary show as their keys. */
export function text(within: Element = front()): string {
  const copy = within.cloneNode(true) as Element;
  for (const element of copy.querySelectorAll(hidden)) element.remove();
  // Without a space between elements, the key "…_1" and a following "2" would read as "…_12".
  for (const element of copy.querySelectorAll(':not(b, i, em, strong, mark)')) {
    element.before(' ');
    element.after(' ');
  }
  return copy.textContent.replace(/\s+/g, ' ').trim();
}

/** The text of the top dialog; undefined while none is open. */
export function dialogText(): string | undefined {
  const dialog = topDialog();
  return dialog && text(dialog);
}

/** Picks the one that was meant, or throws with what there is to choose from. */
export function one<T>(found: T[], what: string, nth: number | undefined, others: () => string[]) {
  if (nth === undefined && found.length > 1) {
    throw new Error(`Found ${what} ${found.length} times: say which with { within } or { nth }`);
  }
  const meant = found.at(nth ?? 0);
  if (!meant) throw new Error(`No ${what} is shown, but: ${others().join(' | ')}`);
  return meant;
}

const namesOf = (element: Element) =>
  [text(element), (element.querySelector('input') ?? element).getAttribute('aria-label')].filter(
    (name) => !!name,
  );

const buttons = (name: string, within?: Element) =>
  shown(pressable, within).filter((element) => namesOf(element).includes(name));

/** A button, link, tab, check box or radio button, by its whole text or its `aria-label`. */
export const button = (name: string, { within, nth }: Where = {}): HTMLElement =>
  one(buttons(name, within), `button "${name}"`, nth, () =>
    shown(pressable, within).map((element) => namesOf(element).join(' = ')),
  );

export const hasButton = (name: string, { within }: Where = {}): boolean =>
  buttons(name, within).length > 0;

export const isDisabled = (element: Element): boolean =>
  (element.querySelector('input') ?? element).matches(':disabled, [aria-disabled=true]');

export const isTicked = (name: string, where?: Where): boolean =>
  button(name, where).matches(':has(:checked), [aria-checked=true]');

function labelsOf(control: HTMLElement): (string | null)[] {
  const labels = control.closest('mat-form-field')?.querySelectorAll('mat-label');
  const own = (control as Partial<HTMLInputElement>).labels;
  const named = document.getElementById(control.getAttribute('aria-labelledby')?.trim() ?? '');
  return [...(labels ?? []), ...(own ?? []), ...(named ? [named] : [])]
    .map((label): string | null => text(label))
    .concat(control.getAttribute('aria-label'), control.getAttribute('placeholder'));
}

function labelled<T extends HTMLElement>(selector: string, label: string, where: Where = {}): T {
  const all = shown<T>(selector, where.within);
  const found = all.filter((control) => labelsOf(control).includes(label));
  return one(found, `field "${label}"`, where.nth, () =>
    all.map((control) => labelsOf(control).find(Boolean) ?? '(no label)'),
  );
}

/** An input or text area, by its label or placeholder. */
export const field = (label: string, where?: Where) =>
  labelled<HTMLInputElement>('input:not(mat-select input), textarea', label, where);

/** A select, by its label or placeholder; `text(select(label))` is what has been chosen. */
export const select = (label: string, where?: Where) => labelled('mat-select', label, where);

/** The errors that stand under the fields. */
export const fieldErrors = (within?: Element): string[] =>
  shown('mat-error', within).map((error) => text(error));

/** The row or card of a list that contains a text, to pass as `within`. */
export function row(containing: string, { within, nth }: Where = {}): HTMLElement {
  const all = shown('li, tr, article', within);
  const found = all.filter((element) => text(element).includes(containing));
  const innermost = found.filter((outer) => !found.some((x) => x !== outer && outer.contains(x)));
  return one(innermost, `row with "${containing}"`, nth, () => all.map((each) => text(each)));
}
