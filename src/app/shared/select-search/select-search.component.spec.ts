import { ComponentHarness, TestKey } from '@angular/cdk/testing';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatOption, MatSelect } from '@angular/material/select';
import { MatSelectHarness } from '@angular/material/select/testing';
import { SelectSearchComponent } from './select-search.component';

const cities = ['Ankara', 'Adana', 'Şanlıurfa', 'İzmir', 'Isparta'].map((Ad) => ({ Ad }));

@Component({
  imports: [MatOption, MatSelect, ReactiveFormsModule, SelectSearchComponent],
  template: `
    <mat-select [formControl]="city" [multiple]="multiple" panelClass="mine">
      <mat-select-search
        [items]="cities"
        filterProperty="Ad"
        [filterType]="filterType()"
        (getFilteredItems)="shown.set($event); times = times + 1"
      />
      @for (one of shown(); track one.Ad) {
        <mat-option [value]="one.Ad">{{ one.Ad }}</mat-option>
      }
    </mat-select>
  `,
})
class Host {
  readonly cities = cities;
  readonly city = new FormControl<unknown>(null);
  readonly filterType = signal<'startsWith' | 'includes'>('startsWith');
  readonly shown = signal(cities);
  multiple = false;
  times = 0;
}

class BoxHarness extends ComponentHarness {
  static readonly hostSelector = '.mat-select-search-inner input';
}

async function open(multiple = false) {
  const fixture = TestBed.createComponent(Host);
  const host = fixture.componentInstance;
  host.multiple = multiple;
  const page = TestbedHarnessEnvironment.documentRootLoader(fixture);
  const select = await page.getHarness(MatSelectHarness);
  await select.open();
  const box = await (await page.getHarness(BoxHarness)).host();
  const type = async (text: string) => {
    await box.clear();
    if (text) await box.sendKeys(text);
    return Promise.all((await select.getOptions()).map((option) => option.getText()));
  };
  const panel = document.querySelector('.mat-select-search-panel');
  if (!panel) throw new Error('The panel lacks its class');
  return { host, select, panel, box, type };
}

it('offers only what fits the search text, and everything again next time', async () => {
  const { host, select, panel, box, type } = await open();
  expect(await box.isFocused()).toBe(true);
  expect(panel.classList).toContain('mine');

  expect(await type('an')).toEqual(['Ankara']);
  const times = host.times;
  await box.blur();
  expect(host.times).toBe(times);
  host.filterType.set('includes');
  expect(await type('x')).toEqual([]);
  expect(panel.textContent).toContain('app_mat_select_search_ts_2');
  expect(await type('an')).toEqual(['Ankara', 'Adana', 'Şanlıurfa']);
  panel.querySelector('button')?.click();
  expect(await box.isFocused()).toBe(true);
  expect(host.shown()).toEqual(cities);

  await type('ada');
  await select.close();
  expect(host.shown()).toEqual(cities);
  expect(await box.getProperty('value')).toBe('');
});

it.each([
  ['i', ['İzmir']],
  ['ı', ['Isparta']],
  ['isp', ['Isparta']],
  ['şan', ['Şanlıurfa']],
  ['SANLI', ['Şanlıurfa']],
  ['izmir ', ['İzmir']],
])('searches as Turkish does, and forgives a foreign keyboard: %s', async (text, found) => {
  const { type } = await open();
  expect(await type(text)).toEqual(found);
});

it('types a space instead of choosing, and chooses by Enter only what is shown', async () => {
  const { host, box, type } = await open();
  expect(await type('an k')).toEqual([]);
  await box.sendKeys(TestKey.ENTER);
  expect(host.city.value).toBeNull();
  await type('iz');
  await box.sendKeys(TestKey.ENTER);
  expect(host.city.value).toBe('İzmir');
});

it('tells which option is marked, and gives the focus back on Escape', async () => {
  const { select, panel, box } = await open();
  const marked = async () => {
    const id = await box.getAttribute('aria-activedescendant');
    return id && document.getElementById(id)?.textContent.trim();
  };
  await box.sendKeys(TestKey.DOWN_ARROW, TestKey.DOWN_ARROW);
  expect(await marked()).toBe('Şanlıurfa');
  await box.sendKeys('iz');
  expect(await marked()).toBe('İzmir');
  await box.sendKeys(TestKey.ESCAPE);
  expect(await select.isFocused()).toBe(true);
  expect(await select.isOpen()).toBe(false);
  expect(panel.isConnected).toBe(false);
});

it('keeps the choices that the search hides', async () => {
  const { host, select, panel, type } = await open(true);
  expect(panel.querySelector('.mat-select-search-inner-multiple')).toBeTruthy();
  await select.clickOptions({ text: 'Adana' });
  await type('ank');
  await select.clickOptions({ text: 'Ankara' });
  expect(host.city.value).toEqual(['Adana', 'Ankara']);
  await type('');
  await select.clickOptions({ text: 'Adana' });
  expect(host.city.value).toEqual(['Ankara']);
});
