import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpTestingController } from '@angular/common/http/testing';
import { Component, signal, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatCheckboxHarness } from '@angular/material/checkbox/testing';
import { TranslateService } from '@ngx-translate/core';
import { MessageService } from '../../core/messages/message.service';
import { eventually, passTime } from '../../../testing/settle';
import { environment } from '../../../environments/environment';
import { ListeKolonu } from './descriptors';
import { ESTATE_TOOLS } from './estate-tools';
import { ListeComponent } from './liste.component';

interface Share {
  ID: number;
  zeminHisseId: number;
  kurum?: string;
  seciliMi?: boolean;
}

const shares = (...ids: number[]): Share[] => ids.map((ID) => ({ ID, zeminHisseId: ID }));

@Component({
  imports: [ListeComponent],
  template: `
    <app-liste
      [dataSource]="rows()"
      [totalCount]="totalCount()"
      [columns]="columns"
      [showCheckboxes]="!single()"
      [showRadioButton]="single()"
      [checkSerhBeyanli]="checked()"
      [checkBasvurusuVarMi]="checked()"
      [sAll]="sAll()"
      (searchTextChange)="said.push($event)"
      (pageChange)="said.push($event)"
      (pageSizeChange)="said.push($event)"
      (getCheckedPersistentItemList)="select($event)"
    />
  `,
})
class Screen {
  readonly list = viewChild.required<ListeComponent<Share>>(ListeComponent);
  readonly rows = signal<Share[] | undefined>(undefined);
  readonly totalCount = signal(0);
  readonly single = signal(false);
  readonly checked = signal(false);
  readonly sAll = signal(false);
  readonly columns: ListeKolonu[] = [{ key: 'ID', value: 'no' }];
  readonly said: unknown[] = [];

  select(rows: Share[]): void {
    this.said.push(rows.map((row) => row.ID).join(' '));
  }
}

function setUp(given: Partial<Record<'single' | 'checked' | 'sAll', boolean>> = {}) {
  const fixture = TestBed.createComponent(Screen);
  const screen = fixture.componentInstance;
  for (const [name, value] of Object.entries(given)) screen[name as 'sAll'].set(value);
  const element = fixture.nativeElement as HTMLElement;
  const loader = TestbedHarnessEnvironment.loader(fixture);
  const boxes = () => loader.getAllHarnesses(MatCheckboxHarness);
  const messages = TestBed.inject(MessageService);
  const http = TestBed.inject(HttpTestingController);
  return {
    screen,
    element,
    errors: vi.spyOn(messages, 'showError'),
    warnings: vi.spyOn(messages, 'showWarning'),
    settled: () => fixture.whenStable(),
    show: async (...ids: number[]) => {
      screen.rows.set(shares(...ids));
      await fixture.whenStable();
    },
    said: () => screen.said.splice(0),
    /** The header's box comes first. */
    tick: async (place: number) => (await boxes())[place]?.toggle(),
    ticked: async () => {
      const states = (await boxes()).map(async (box) =>
        (await box.isIndeterminate()) ? '~' : (await box.isChecked()) ? 'x' : '-',
      );
      return (await Promise.all(states)).join('');
    },
    asked: (operation: string) => http.expectOne(`${environment.apihost}/genel/api/${operation}`),
  };
}

afterEach(() => vi.useRealTimers());

it('tells an empty list from one that has not come yet', async () => {
  const { screen, element, settled, show } = setUp();
  await settled();
  expect(element.textContent).not.toContain('app_liste_html_9');
  screen.rows.set([]);
  await settled();
  expect(element.textContent).toContain('app_liste_html_9');
  await show(77);
  expect(element.textContent).toContain('77');
});

it('pages rows that are all here, and never shows a page that does not exist', async () => {
  const { screen, element, settled, show, said } = setUp();
  const shown = () => element.querySelectorAll('app-phone-list li').length;
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('tr', {
    app_liste_html_10: '{{intervalStart}}-{{intervalEnd}}/{{totalCount}}',
  });
  translate.use('tr');
  const interval = () => element.querySelector('app-list-footer [role=status]')?.textContent;
  await show(...Array.from({ length: 20 }, (_, place) => place + 1));
  screen.list().onPageChange(3);
  await eventually(() => expect([shown(), interval()]).toEqual([4, '17-20/20']));
  screen.list().pageSize = 16;
  screen.list().onPageSizeChange();
  await settled();
  expect([shown(), interval(), said()]).toEqual([4, '17-20/20', [3, 16]]);

  screen.totalCount.set(30);
  await settled();
  expect(shown()).toBe(20);

  // Some of the page's records have been withdrawn, and the screen prints more than the page.
  screen.list().page = 2;
  await show(17, 18);
  await eventually(() => expect(interval()).toBe('17-18/30'));
  expect(screen.list().restrictions.ofPrinted(2)).toBe('17-18/30');
  expect(screen.list().restrictions.ofPrinted(20)).toBe('1-20/30');
});

it('searches, and clears a search with a blank', () => {
  const { screen, said } = setUp();
  TestBed.tick();
  const list = screen.list();
  list.search.onSearch();
  expect(said()).toEqual([]);
  list.page = 4;
  list.search.searchFormGroup.setValue({ searchText: ' kara ' });
  list.search.onSearch();
  expect([list.page, said()]).toEqual([1, ['kara']]);
  list.search.searchFormGroup.reset();
  list.search.onSearch();
  list.search.onClearSearch();
  expect(said()).toEqual([' ']);
});

it('shows the search that the rows belong to, also after one has failed or been ended', async () => {
  const { screen, element, settled, show, said } = setUp();
  await show(1);
  const { search, paging } = screen.list();
  const box = () => element.querySelector<HTMLInputElement>('form input')?.value;
  const submit = async (searchText: string) => {
    search.searchFormGroup.setValue({ searchText });
    element.querySelector('form')?.dispatchEvent(new Event('submit'));
    await settled();
  };
  await submit('mesken ');
  search.onClearSearch();
  await settled();
  expect([box(), element.querySelector('.mat-form-field-invalid')]).toEqual(['', null]);
  // The load fails, so its search is taken back.
  paging().searchText.set('mesken');
  await settled();
  expect(box()).toBe('mesken');
  search.onClearSearch();
  expect(said()).toEqual(['mesken', ' ', ' ']);

  await submit('tarla');
  paging().searchText.set('');
  await settled();
  expect([box(), search.isSearchFormSubmitted]).toEqual(['', false]);

  // What was typed during the load that fails is for the next search.
  await submit('arsa');
  search.searchFormGroup.setValue({ searchText: 'bağ' });
  paging().searchText.set('');
  await settled();
  expect(box()).toBe('bağ');
});

it('tells another page half a second after its rows have come', async () => {
  vi.useFakeTimers();
  const { screen, element } = setUp();
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('tr', { app_liste_html_10: 'from {{intervalStart}}' });
  translate.use('tr');
  const told = () => element.querySelector('app-list-footer [role=status]')?.textContent;
  screen.totalCount.set(20);
  screen.rows.set(shares(1, 2, 3, 4, 5, 6, 7, 8));
  await passTime(0);
  screen.list().onPageChange(2);
  await passTime(1000);
  expect(told()).toBe('from 1');
  screen.rows.set(shares(9, 10, 11, 12, 13, 14, 15, 16));
  // Together with the rows, a screen reader would pass over it.
  await passTime(400);
  expect(told()).toBe('from 1');
  await passTime(100);
  expect(told()).toBe('from 9');
});

it('says what an empty list and a printed one leave out', async () => {
  const printed = vi.fn();
  class Documents {
    onConfirmPrint(...given: unknown[]): void {
      printed(given[6], given[8]);
    }
  }
  const tools = { documents: () => Promise.resolve(Documents) };
  TestBed.configureTestingModule({
    providers: [Documents, { provide: ESTATE_TOOLS, useValue: tools }],
  });
  const fixture = TestBed.createComponent<ListeComponent<object>>(ListeComponent);
  const list = fixture.componentInstance;
  const state = {
    placeholder: 'Durum',
    modelValue: 2,
    items: [
      { key: 1, value: 'Tümü', all: true },
      { key: 2, value: 'Pasif' },
    ],
  };
  const box = { text: 'Devam eden', modelValue: true };
  const print = async (settings: object) => {
    for (const [name, value] of Object.entries(settings))
      fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    list.rowOperations.onPrint();
    await vi.waitFor(() => expect(printed).toHaveBeenCalled());
    const lines = (fixture.nativeElement as HTMLElement).querySelectorAll('.state p');
    const said = Array.from(lines, (line) => line.textContent).join('\n');
    return [...(printed.mock.calls.pop() as string[]), said];
  };
  const filters = {
    selectBoxes: [state],
    headerCheckBoxes: [box, { text: 'Biten' }],
    restrictedTo: ['Tapu'],
  };
  expect(await print({ ...filters, dataSource: [] })).toEqual([
    'app_liste_html_9\nTapu · Durum: Pasif · Devam eden',
    'Tapu · Durum: Pasif · Devam eden',
    'app_liste_html_9\nTapu · Durum: Pasif · Devam eden',
  ]);

  state.modelValue = 1;
  list.paging().searchText.set('kara');
  const whole = { headerCheckBoxes: [box], restrictedTo: [], dataSource: [] };
  box.modelValue = false;
  const noRecordMessage = '“kara” aramasına uygun kayıt yok.';
  expect(await print({ ...whole, noRecordMessage })).toEqual([
    noRecordMessage,
    'app_liste_ts_21: “kara”',
    noRecordMessage,
  ]);
  const rows = [{ ID: 1 }, { ID: 2 }];
  expect((await print({ dataSource: rows, totalCount: 9 }))[1]).toBe(
    'app_liste_ts_21: “kara” · app_liste_html_10',
  );
  // The screen prints all its rows, whatever is searched.
  expect((await print({ _listeIcerik: [[], [], [], []], totalCount: 2 }))[1]).toBe('');
  list.paging().searchText.set(' ');
  expect((await print({ _listeIcerik: [] }))[1]).toBe('');
});

it.each([
  ['ğ', true],
  ['Ş', true],
  ['/', true],
  ['-', true],
  [' ', true],
  ['7', true],
  ['Enter', true],
  ['.', false],
  ['#', false],
  ['_', false],
  ['é', false],
])('lets the key %s into the search box: %s', (key, passes) => {
  TestBed.tick();
  const list = TestBed.createComponent(ListeComponent).componentInstance;
  expect(list.search.onKeyPressSearchBox(new KeyboardEvent('keypress', { key }))).toBe(passes);
});

it('keeps the selection while pages come and go', async () => {
  const { show, said, tick, ticked } = setUp();
  await show(1, 2);
  await tick(2);
  await show(3);
  await tick(1);
  expect([await ticked(), said()]).toEqual(['xx', ['2', '2 3']]);
  await show(2, 3);
  // the rows themselves are marked by the screen
  expect(await ticked()).toBe('x--');
  await tick(0);
  expect(said()).toEqual(['']);
});

it('says how many ticked rows are out of sight, also over an empty list, and drops them', async () => {
  const { element, show, said, tick, ticked } = setUp();
  const line = () => element.querySelector('app-list-unseen')?.textContent.trim() ?? '';
  TestBed.inject(TranslateService).setTranslation('tr', {
    app_liste_html_29: '{{unseen}}/{{chosen}}',
  });
  TestBed.inject(TranslateService).use('tr');
  await show(1, 2);
  await tick(1);
  await tick(2);
  expect(line()).toBe('');
  await show(2, 3);
  expect(line()).toContain('1/2');
  await show();
  await tick(0);
  expect(await ticked()).toBe('-');
  expect(line()).toContain('2/2');
  await show(2, 3);
  await tick(2);
  said();
  element.querySelector<HTMLElement>('app-list-unseen button')?.click();
  expect(said()).toEqual(['2 3']);
  await show(1);
  expect(await ticked()).toBe('--');

  // "Select all" reaches the other pages of a list that is here as a whole.
  await show(...Array.from({ length: 20 }, (_, place) => place + 30));
  element.querySelector<HTMLElement>('app-list-unseen button')?.click();
  await tick(0);
  expect(line()).toContain('12/20');
});

it('ends the choice when its rows were saved', async () => {
  const { screen, show, said, tick, ticked } = setUp();
  await show(1, 2);
  await tick(1);
  screen.list().selection.clear();
  expect([await ticked(), said()]).toEqual(['---', ['1', '']]);
  await tick(2);
  expect(said()).toEqual(['2']);
});

it('ends a single choice when its row leaves the screen', async () => {
  const { screen, show, said } = setUp({ single: true });
  await show(...Array.from({ length: 20 }, (_, place) => place + 1));
  const [first] = screen.rows() ?? [];
  if (first) screen.list().selection.onItemChange(first, true);
  await show(1, 2);
  expect(said()).toEqual(['1']);
  await show(2);
  expect(said()).toEqual(['']);
});

it('replaces the former choice where only one is allowed', async () => {
  const { screen, show, said } = setUp({ single: true });
  await show(1, 2);
  const rows = screen.rows() ?? [];
  for (const row of rows) screen.list().selection.onItemChange(row, true);
  expect([said(), rows.map((row) => row.seciliMi)]).toEqual([
    ['1', '2'],
    [false, true],
  ]);
});

it('asks the server about shares, and clears the boxes of those it refuses', async () => {
  const { show, said, tick, ticked, warnings, asked } = setUp({ checked: true });
  await show(1, 2, 3, 4);
  await tick(0);
  const applications = asked('getBasvusuVarmiControl');
  expect(applications.request.body).toEqual({ hisseIds: [1, 2, 3, 4] });
  applications.flush({ success: true, data: [{ success: true, basvuru: true, hisseId: '1' }] });
  const annotations = asked('getSerhBeyanliHisseIds');
  expect(annotations.request.body).toEqual({ hisseIds: '[2,3,4]' });
  expect(said()).toEqual([]);
  annotations.flush({ success: true, data: { serhBeyanli: [3], serhBeyansiz: [2, 4] } });
  expect([await ticked(), said()]).toEqual(['~-x-x', ['2 4']]);
  expect(warnings).toHaveBeenCalledExactlyOnceWith(
    'Zemin hisse Id: 3 olan taşınmazda şerh/beyan olduğu için seçilemez. ' +
      'Zemin hisse Id: 1 olan taşınmazın aktif başvurusu olduğu için seçilememiştir. ',
  );
});

it('tells only the failure when a check fails after another has refused a share', async () => {
  const { show, tick, ticked, errors, warnings, asked } = setUp({ checked: true });
  await show(1, 2);
  await tick(0);
  const data = [{ success: true, basvuru: true, hisseId: 1 }];
  asked('getBasvusuVarmiControl').flush({ success: true, data });
  asked('getSerhBeyanliHisseIds').flush({ success: false });
  expect(await ticked()).toBe('---');
  expect(errors).toHaveBeenCalledOnce();
  expect(warnings).not.toHaveBeenCalled();
});

const failed = 'Bir hata meydana geldi. Listede seçim yapılamamıştır.';
const unsure = { success: true, data: [{ success: false, basvuru: false, hisseId: 1 }] };
it.each([
  ['an application check that fails for the share', 'getBasvusuVarmiControl', unsure, failed],
  ['an application check that fails', 'getBasvusuVarmiControl', { success: false }, failed],
  ['an annotation check without a word', 'getSerhBeyanliHisseIds', { success: false }, failed],
  ['an annotation check without data', 'getSerhBeyanliHisseIds', { success: true }, failed],
  [
    'an annotation check without lists',
    'getSerhBeyanliHisseIds',
    { success: true, data: {} },
    failed,
  ],
  ['a refusal in words', 'getSerhBeyanliHisseIds', { success: false, message: 'Dolu' }, 'Dolu'],
  ['no answer', 'getSerhBeyanliHisseIds', null, 'app_api_interceptor_ts_5'],
])('selects nothing, and reports no selection, after %s', async (_, operation, answer, message) => {
  const { show, said, tick, ticked, errors, asked } = setUp({ checked: true });
  await show(1);
  await tick(1);
  if (operation !== 'getBasvusuVarmiControl') {
    asked('getBasvusuVarmiControl').flush({ success: true, data: [] });
  }
  asked(operation).flush(answer);
  expect([await ticked(), said()]).toEqual(['--', []]);
  expect(errors).toHaveBeenCalledExactlyOnceWith(message);
});

it('leaves the boxes of a new page alone when the answer for a former row comes late', async () => {
  const { show, said, tick, ticked, asked } = setUp({ checked: true });
  await show(1, 2);
  await tick(1);
  const applications = asked('getBasvusuVarmiControl');
  await show(3, 4);
  applications.flush({ success: true, data: [] });
  asked('getSerhBeyanliHisseIds').flush({
    success: true,
    data: { serhBeyansiz: [1] },
  });
  expect([await ticked(), said()]).toEqual(['---', ['1']]);
});

it('shows by new rows what became of a row that was switched off', async () => {
  const fixture = TestBed.createComponent<ListeComponent<object>>(ListeComponent);
  const row = { ID: 1, Silindi: 0 };
  const give = async (settings: object) => {
    for (const [name, value] of Object.entries(settings))
      fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
  };
  await give({ columns: [{ key: 'ID' }], showActives: true, activeColumn: 'Silindi' });
  await give({ dataSource: [row] });
  const box = await TestbedHarnessEnvironment.loader(fixture).getHarness(MatCheckboxHarness);
  await box.toggle();
  expect([row, await box.isChecked()]).toMatchObject([{ seciliMi: false, Silindi: 0 }, false]);
  await give({ dataSource: [row] });
  expect(await box.isChecked()).toBe(true);
});

it('shows values, local dates and buttons on cards', async () => {
  const fixture = TestBed.createComponent<ListeComponent<object>>(ListeComponent);
  const onCard = (column: ListeKolonu) => ({ ...column, value: column.key, showOnCardView: true });
  const settings = {
    columns: [
      { key: 'gizli' },
      ...[{ key: 'ada' }, { key: 'il' }, { key: 'ad', maxLength: 3 }].map(onCard),
      ...[
        { key: 'gun', isDate: true },
        { key: 'sil', isButton: true },
      ].map(onCard),
      onCard({ key: 'tesis', isButton: true, dynamicButton: 'olur' }),
      onCard({ key: 'ode' }),
    ],
    rowButtons: [{ column: 'ode', icon: 'icon_redirect', func: vi.fn() }],
    dataSource: [
      { ada: 0, il: '', ad: 'Uzun', gun: new Date(2021, 2, 5, 0, 7).toISOString(), olur: 1 },
    ],
  };
  for (const [name, value] of Object.entries(settings)) fixture.componentRef.setInput(name, value);
  fixture.componentInstance.gorunumDegistir();
  const pressed: unknown[] = [];
  fixture.componentInstance.onClickCardButtonEmitter.subscribe((event) => pressed.push(event));
  await fixture.whenStable();
  const card = (fixture.nativeElement as HTMLElement).querySelector('article');
  const shown = [...(card?.querySelectorAll('dl > div') ?? [])].map((one) =>
    [...one.children].map((part) => part.textContent.trim()).join(': '),
  );
  expect(shown).toEqual([
    'ada: 0',
    'il: app_liste_ts_6',
    'ad: Uzun',
    'gun: 05.03.2021 00:07',
    'tesis: tesis',
  ]);
  const button = card?.querySelector<HTMLElement>('.button button');
  expect(button?.getAttribute('aria-description')).toBe('Uzun');
  button?.click();
  expect(pressed).toEqual([{ item: settings.dataSource[0], colKey: 'tesis' }]);
});

it('selects a single row by itself at the start and after a reset search, not after a typed one', async () => {
  const { screen, show, said } = setUp({ sAll: true });
  await show(1);
  expect(said()).toEqual(['1']);
  await show(2);
  screen.list().search.searchFormGroup.setValue({ searchText: '3' });
  await show(3);
  expect(said()).toEqual([]);
  screen.list().search.searchFormGroup.reset();
  await show(4);
  expect(said()).toEqual(['1 4']);

  // The last page of a longer list may hold one row too.
  screen.list().page = 2;
  await show(9);
  expect(said()).toEqual([]);
});

it('shows what the buttons of a row do, as a phone has no tooltips', async () => {
  const fixture = TestBed.createComponent<ListeComponent<object>>(ListeComponent);
  const settings = {
    columns: [{ key: 'ad', value: 'Ad' }, { key: 'ode', value: 'Ödeme' }, { key: 'belge' }],
    rowButtons: [
      { column: 'ode', icon: 'icon_redirect', title: 'Harcı öde', func: vi.fn() },
      { column: 'belge', icon: 'icon_info', dynamicTitle: 'neden', func: vi.fn() },
    ],
    dataSource: [{ ad: 'Arsa', neden: 'Belgeyi aç' }],
    showEditIcon: true,
    showDeleteIcon: true,
    deleteText: 'Yetkiyi iptal et',
  };
  for (const [name, value] of Object.entries(settings)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  const row = (fixture.nativeElement as HTMLElement).querySelector('app-phone-row .facts');
  const buttons = [...(row?.querySelectorAll('button') ?? [])];
  const words = buttons.map((one) => one.textContent.trim());
  expect(words).toEqual(['Harcı öde', 'Belgeyi aç', 'app_liste_html_5', 'Yetkiyi iptal et']);
  // The next row has the same buttons, so who hears them needs the row's name too.
  const names = buttons.map((one) => one.getAttribute('aria-description'));
  expect(names).toEqual(['Arsa', 'Arsa', 'Arsa', 'Arsa']);
  const titles = [...(row?.querySelectorAll('div:not(.only-buttons) > dt') ?? [])];
  expect(titles.map((one) => one.textContent)).toEqual(['Ad']);
});

describe('in an ordinary browser', () => {
  beforeEach(() => (environment.isMobile = false));
  afterEach(() => (environment.isMobile = true));

  it('shows a table, and marks its special rows', async () => {
    const fixture = TestBed.createComponent<ListeComponent<object>>(ListeComponent);
    const func = vi.fn();
    const settings = {
      columns: [{ key: 'ad', value: 'Kurum Adı', maxLength: 3 }, { key: 'git' }],
      rowButtons: [
        { column: 'git', icon: 'icon_info', dynamicTitle: 'neden', func },
        { column: 'git', icon: 'icon_info', condition: { field: 'tip', values: [7] }, func },
      ],
      dataSource: [
        { ad: 'Uzun bir ad', durum: 0, neden: 'Kapalı', Silindi: '1' },
        { ad: 0, durum: '0', tip: 7, BoldRow: true },
      ],
      showActives: true,
      activeColumn: 'durum',
      showDeletedOpaque: true,
      showEditIcon: true,
    };
    for (const [name, value] of Object.entries(settings))
      fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    const element = fixture.nativeElement as HTMLElement;
    const look = (row: Element) => [
      row.className.trim(),
      [...row.children].map((cell) => cell.textContent.trim()).join('|'),
      [...row.querySelectorAll<HTMLInputElement>('input')].map((box) => box.checked),
      [...row.querySelectorAll('button')].map((button) => [button.ariaLabel, button.disabled]),
    ];
    expect([...element.querySelectorAll('tr')].map(look)).toEqual([
      ['', 'app_liste_html_12|Kurum Adı|-|', [], []],
      [
        'active opaque',
        '|Uzu...||',
        [true],
        [
          ['Kapalı', true],
          ['app_liste_html_5', true],
        ],
      ],
      [
        'deactive enableBoldRow',
        '|||',
        [true],
        [
          ['', false],
          ['', false],
          ['app_liste_html_5', false],
        ],
      ],
    ]);
    expect(element.querySelector('.Kurum-Adi.column.active')?.getAttribute('title')).toBe(
      'Uzun bir ad',
    );
  });
});
