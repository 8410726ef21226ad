// Does what a user does. Each helper throws where a user couldn't: on what is hidden or disabled.
import { settle } from './settle';
import { button, field, isDisabled, one, select, shown, text, Where } from './shown';

function enabled<T extends Element>(element: T, name: string): T {
  if (isDisabled(element)) throw new Error(`"${name}" is disabled`);
  return element;
}

/** Presses a button, link, tab, check box or radio button. */
export async function press(name: string, where?: Where): Promise<void> {
  const pressed = enabled(button(name, where), name);
  (pressed.querySelector<HTMLElement>('input, button') ?? pressed).click();
  await settle();
}

/** Replaces what a field holds, and leaves the field. */
export async function type(label: string, value: string, where?: Where): Promise<void> {
  const input = enabled(field(label, where), label);
  input.focus();
  if (input.readOnly) throw new Error(`"${label}" is read-only`);
  input.value = value;
  input.dispatchEvent(new Event('input', { bubbles: true }));
  input.dispatchEvent(new Event('change', { bubbles: true }));
  input.blur();
  await settle();
}

async function openSelect(label: string, where?: Where) {
  const opened = enabled(select(label, where), label);
  opened.querySelector<HTMLElement>('.mat-mdc-select-trigger')?.click();
  await settle();
  const panel = document.getElementById(opened.getAttribute('aria-controls') ?? '');
  return {
    options: panel ? shown('mat-option', panel) : [],
    close: async () => {
      if (opened.getAttribute('aria-expanded') === 'true') await pressEscape(opened);
    },
  };
}

/** Chooses an option of a select by its text; several, where the select takes several. */
export async function choose(
  label: string,
  option: string | string[],
  where?: Where,
): Promise<void> {
  const { options, close } = await openSelect(label, where);
  for (const name of [option].flat()) {
    const found = options.filter((each) => text(each) === name);
    const all = () => options.map((each) => text(each));
    enabled(one(found, `option "${name}"`, undefined, all), name).click();
    await settle();
  }
  await close();
}

/** What a select offers. */
export async function optionsOf(label: string, where?: Where): Promise<string[]> {
  const { options, close } = await openSelect(label, where);
  const texts = options.map((option) => text(option));
  await close();
  return texts;
}

/** Picks files. The input itself is usually hidden behind a button, so only its parent must show. */
export async function pickFiles(files: File[], { within, nth }: Where = {}): Promise<void> {
  const inputs = shown(':has(> input[type=file])', within).flatMap((parent) => [
    ...parent.querySelectorAll(':scope > input[type=file]'),
  ]);
  const input = one(inputs, 'file input', nth, () => []);
  Object.defineProperty(input, 'files', { value: files, configurable: true });
  input.dispatchEvent(new Event('change', { bubbles: true }));
  await settle();
}

/** Escape, which the phone's back button sends too. */
export async function pressEscape(on: Element = document.body): Promise<void> {
  const key = { key: 'Escape', keyCode: 27, bubbles: true, cancelable: true };
  on.dispatchEvent(new KeyboardEvent('keydown', key));
  await settle();
}
