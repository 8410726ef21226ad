import { openScreen } from '../../../../testing/open';
import { settle } from '../../../../testing/settle';
import { hasButton, isTicked, text } from '../../../../testing/shown';
import { press } from '../../../../testing/user';
import { TasinmazListComponent } from './tasinmaz-list.component';

const place = { il: 'Konya', ilce: 'Meram', mahalle: 'Dere', ada: 12 };
const flat = { ...place, ID: 1, nitelik: 'Mesken', parsel: 4, yuzolcum: 0, bbNo: '7' };
const field = { ...place, ID: 2, nitelik: 'Tarla', parsel: 5, yuzolcum: 250, bbNo: null };
const flatButton = 'Dere 12/4, app_estate_name_2 Mesken, Meram / Konya';
const fieldButton = 'Dere 12/5 Tarla, Meram / Konya, 250 m²';

async function open(inputs: object = {}) {
  const fixture = await openScreen(TasinmazListComponent, {
    dataSource: [flat, field],
    expanded: true,
    showStatus: true,
    ...inputs,
  });
  const picks: unknown[] = [];
  fixture.componentInstance.change.subscribe(({ value }) => picks.push(value));
  const set = async (changes: object) => {
    for (const [name, value] of Object.entries(changes)) fixture.componentRef.setInput(name, value);
    await settle();
  };
  return { picks, set };
}

const description = () => document.querySelector('mat-panel-description')?.textContent.trim();

it('only shows the rows when there is nothing to choose', async () => {
  await open({ showStatus: false });
  expect(text()).toContain('Mesken Konya Meram Dere 0 12 4 7');
  expect(text()).toContain('Tarla Konya Meram Dere 250 12 5');
  expect(text()).not.toContain('app_tasinmaz_list_component_html_4');
  expect(hasButton(flatButton)).toBe(false);
});

it('reports each pick, and shows its place with the area where there is one', async () => {
  const { picks } = await open({ showSelected: true });
  await press(flatButton);
  expect(description()).toBe('Konya/Meram, Dere 12/4');
  await press(fieldButton);
  expect(description()).toBe('Konya/Meram, Dere 12/5 250 m²');
  expect([isTicked(flatButton), isTicked(fieldButton)]).toEqual([false, true]);
  expect(picks).toEqual([flat, field]);
});

it('leaves the header alone without showSelected', async () => {
  const { picks } = await open();
  await press(fieldButton);
  expect([picks, description()]).toEqual([[field], 'app_tasinmaz_list_component_html_3']);
});

it('leaves every key to the browser', async () => {
  await open();
  const pressed = ['Tab', 'Enter', ' ', 'ArrowDown'].flatMap((key) =>
    ['keydown', 'keyup'].map(
      (type) => new KeyboardEvent(type, { key, bubbles: true, cancelable: true }),
    ),
  );
  for (const event of pressed) document.querySelector('mat-radio-group td')?.dispatchEvent(event);
  expect(pressed.filter(({ defaultPrevented }) => defaultPrevented)).toEqual([]);
});

it('marks a lone row without reporting a pick', async () => {
  const { picks, set } = await open({ dataSource: [flat], checked: true });
  expect([isTicked(flatButton), picks]).toEqual([true, []]);
  await set({ checked: null });
  expect(isTicked(flatButton)).toBe(false);
});

it('follows a wizard that chooses, finishes a row and starts over', async () => {
  const { picks, set } = await open({ chosen: { ...field, ID: '2' } });
  expect(isTicked(fieldButton)).toBe(true);

  await press(flatButton);
  await set({ chosen: flat, done: [{ ...flat }] });
  expect(hasButton(flatButton)).toBe(false);
  expect(document.querySelectorAll('.submittedRb')).toHaveLength(1);

  await set({ chosen: null, done: [] });
  expect([isTicked(flatButton), isTicked(fieldButton)]).toEqual([false, false]);
  await press(flatButton);
  expect(picks).toEqual([flat, flat]);
});

it('leads from a pick to the name above its form, but never from an arrow key or by itself', async () => {
  const { set } = await open({ chosen: field });
  const name = () => document.querySelector('h3');
  expect(text(name() ?? undefined)).toBe(fieldButton);
  expect(document.activeElement).toBe(document.body);

  const group = document.querySelector('mat-radio-group');
  group?.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowUp' }));
  await press(flatButton);
  expect(document.activeElement).not.toBe(name());
  group?.dispatchEvent(new KeyboardEvent('keyup', { key: 'ArrowUp' }));

  await press(fieldButton);
  expect(document.activeElement).toBe(name());
  await set({ chosen: null });
  expect(name()).toBeNull();
});
