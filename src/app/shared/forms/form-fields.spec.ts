import { LiveAnnouncer } from '@angular/cdk/a11y';
import { TestKey } from '@angular/cdk/testing';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { DateAdapter } from '@angular/material/core';
import { MatDatepickerInputHarness } from '@angular/material/datepicker/testing';
import { MatSelectHarness } from '@angular/material/select/testing';
import { messages, watchMessages } from '../../../testing/messages';
import { DateFieldComponent } from './date-field.component';
import { FilePickerComponent } from './file-picker.component';
import { KeysDirective } from './keys.directive';
import { SearchSelectComponent } from './search-select.component';
import { TarihAdapter } from './tarih-adapter';

@Component({
  imports: [
    DateFieldComponent,
    FilePickerComponent,
    KeysDirective,
    ReactiveFormsModule,
    SearchSelectComponent,
  ],
  template: `
    <app-search-select
      [control]="agent"
      [options]="agents()"
      text="Unvan"
      value="ID"
      label="agent"
      (picked)="heard.push($event)"
    />
    <app-date-field
      [control]="day"
      label="day"
      error="missing"
      [max]="last"
      [calendarOnly]="calendarOnly()"
    />
    <app-file-picker
      label="deed"
      [names]="['a.pdf', 'b.pdf']"
      (picked)="heard.push($event.name)"
      (removed)="heard.push($event)"
    />
    <input id="digits" appKeys="digits" appKeysAlso="-" />
    <input id="letters" appKeys="letters" [formControl]="name" />
  `,
})
class Host {
  readonly agents = signal(Array.from({ length: 300 }, (_, ID) => ({ ID, Unvan: `Emlak ${ID}` })));
  readonly agent = new FormControl<number | string | null>(null);
  readonly day = new FormControl<Date | null>(null);
  readonly last = new Date(2030, 0, 31);
  readonly name = new FormControl('');
  readonly calendarOnly = signal(false);
  readonly heard: unknown[] = [];
}

async function open() {
  const fixture = TestBed.createComponent(Host);
  const page = TestbedHarnessEnvironment.documentRootLoader(fixture);
  const select = await page.getHarness(MatSelectHarness);
  const date = await page.getHarness(MatDatepickerInputHarness);
  return { host: fixture.componentInstance, select, date };
}

function find(selector: string): HTMLInputElement {
  const element = document.querySelector<HTMLInputElement>(selector);
  if (!element) throw new Error(`Nothing matches ${selector}`);
  return element;
}

describe('the search select', () => {
  it('draws 200 options and the chosen one, and finds the others by search', async () => {
    const { host, select } = await open();
    host.agent.setValue('250');
    expect(await select.getValueText()).toBe('Emlak 250');
    await select.open();
    expect(document.querySelectorAll('mat-option')).toHaveLength(201);
    expect(find('[role=status]').textContent).toContain('app_search_select_1');

    const box = find('.mat-select-search-inner input');
    // Screen readers expect a listbox to have a name, and nothing but options in it.
    expect(box.closest('[role=listbox]')).toBeNull();
    expect(find('[role=listbox][aria-labelledby]').children).toHaveLength(201);
    box.value = 'emlak 299';
    box.dispatchEvent(new Event('input'));
    await select.getOptions();
    expect(find('[role=listbox]').textContent).not.toContain('app_search_select_1');
    await select.clickOptions({ text: 'Emlak 299' });
    expect(await select.getValueText()).toBe('Emlak 299');
    expect(host.heard).toEqual([299]);
  });

  it('follows new options, and opens on an arrow key instead of choosing', async () => {
    const { host, select } = await open();
    host.agents.set([{ ID: 7, Unvan: 'Yeni' }]);
    await (await select.host()).sendKeys(TestKey.DOWN_ARROW);
    expect(await select.getOptions()).toHaveLength(1);
    expect(host.agent.value).toBeNull();
  });
});

describe('the date field', () => {
  const error = () => find('app-date-field mat-error').textContent.trim();

  it('reads eight digits, and says what is wrong with a date', async () => {
    const { host, date } = await open();
    host.day.addValidators((day) => Validators.required(day));
    await date.setValue('01022026');
    expect(host.day.value).toEqual(new Date(2026, 1, 1));
    for (const [text, key] of [
      ['31022026', 'app_date_field_2'],
      ['01020026', 'app_date_field_2'],
      ['1.2.2030', 'app_date_field_4'],
      ['', 'missing'],
    ] as const) {
      await date.setValue(text);
      await date.blur();
      expect(error()).toBe(key);
    }
  });

  it('does not pass an unreadable text as an empty optional date', async () => {
    TestBed.configureTestingModule({
      providers: [{ provide: DateAdapter, useClass: TarihAdapter }],
    });
    const { host, date } = await open();
    await date.setValue('15/6');
    // On some phones a tap on "next" leaves the focus in the field.
    expect(host.day.valid).toBe(false);
    await date.blur();
    expect(error()).toBe('app_date_field_2');
    await date.setValue('');
    await date.blur();
    expect(host.day.valid).toBe(true);
  });

  it('is emptied by typing, but not by Tab, when only the calendar may fill it', async () => {
    const { host, date } = await open();
    host.calendarOnly.set(true);
    host.day.setValue(host.last);
    await date.getValue();
    const press = (key: string) =>
      find('app-date-field input').dispatchEvent(new KeyboardEvent('keydown', { key }));
    press('Tab');
    expect(await date.getValue()).toBe('31.01.2030');
    press('1');
    expect(await date.getValue()).toBe('');
  });
});

describe('the key filter', () => {
  it.each([
    ['#digits', 'insertText', '7', true],
    ['#digits', 'insertText', '-', true],
    ['#digits', 'insertText', 'a', false],
    ['#letters', 'insertFromPaste', '7a', true],
    ['#letters', 'insertText', 'ğ', true],
    ['#letters', 'insertText', 'é', true],
    ['#letters', 'insertText', "'", true],
    ['#letters', 'insertText', '-', true],
    ['#letters', 'insertText', '7', false],
    ['#letters', 'insertText', ' ', false],
  ])('%s on %s of %j', async (field, inputType, data, passes) => {
    await open();
    const event = new InputEvent('beforeinput', { inputType, data, cancelable: true });
    expect(find(field).dispatchEvent(event)).toBe(passes);
  });

  it.each([
    ['insertFromPaste', '123 456 7890', '1234567890'],
    ['insertText', ' 12345678901\t', '12345678901'],
    ['insertFromPaste', '2021/145', '2021/145'],
  ])('never cuts a number to fit: %s of %j gives %j', async (inputType, data, number) => {
    await open();
    const field = find('#digits');
    field.maxLength = 10;
    const heard = vi.fn();
    field.addEventListener('input', heard);
    const event = new InputEvent('beforeinput', { inputType, data, cancelable: true });
    // Otherwise the browser inserts as much as fits.
    expect(field.dispatchEvent(event)).toBe(false);
    expect(field.value).toBe(number);
    expect(heard).toHaveBeenCalledOnce();
  });

  it('corrects a word that the keyboard has composed', async () => {
    await open();
    const field = find('#letters');
    field.value = 'Ali Ca4n';
    field.dispatchEvent(new CompositionEvent('compositionend', { data: 'Ca4n' }));
    expect(field.value).toBe('Ali Can');
  });

  it('leaves what a phone keyboard adds out of a name, but not out of the field', async () => {
    const { host } = await open();
    const field = find('#letters');
    field.value = 'Zoé O’Neill ';
    field.dispatchEvent(new Event('input'));
    expect([field.value, host.name.value]).toEqual(['Zoé O’Neill ', "Zoé O'Neill"]);
  });
});

it('hands over a picked file that is not empty, empties the picker, and tells which file to remove', async () => {
  watchMessages();
  const said = vi.spyOn(TestBed.inject(LiveAnnouncer), 'announce');
  const { host } = await open();
  const chooser = find('input[type=file]');
  const setValue = vi.spyOn(chooser, 'value', 'set');
  for (const content of ['', 'c']) {
    const files = [new File([content], `c${content}.pdf`)];
    Object.defineProperty(chooser, 'files', { value: files, configurable: true });
    chooser.dispatchEvent(new Event('change'));
  }
  find('[aria-label$="b.pdf"]').click();
  expect(setValue).toHaveBeenCalledWith('');
  expect(host.heard).toEqual(['cc.pdf', 1]);
  expect(messages()).toEqual(['warning: app_picked_file_1']);
  expect(said.mock.calls).toEqual([['cc.pdf']]);
});
