import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { MatInputHarness } from '@angular/material/input/testing';
import { settle } from '../../../testing/settle';
import { dialogText } from '../../../testing/shown';
import { press, type } from '../../../testing/user';
import { RootComponent } from '../../root.component';
import { TasinmazDialogComponent } from './tasinmaz-dialog.component';

it('searches and pages the rows it was given', async () => {
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  const data = Array.from({ length: 20 }, (_, place) => ({
    ID: 101 + place,
    il: 'İl',
    ada: 5,
    parsel: place % 10,
  }));
  TestBed.inject(MatDialog).open(TasinmazDialogComponent, { data });
  const search = await page.getHarness(MatInputHarness);
  const shown = () =>
    [...document.querySelectorAll('.tasinmaz-listesi dl')].map((row) =>
      row.querySelector('dd')?.textContent.trim(),
    );
  const find = async (text: string) => {
    await search.setValue(text);
    document.querySelector('.tasinmaz-listesi form')?.dispatchEvent(new Event('submit'));
    await search.blur();
  };

  expect(shown()).toHaveLength(8);
  await find('5/3');
  expect(shown()).toEqual(['104', '114']);
  await find('');
  expect(shown()).toHaveLength(8);
});

it.each([
  ['Pasif', true],
  ['Aktif', false],
])('says of records in the state %s that they are former ones: %s', async (state, isSaid) => {
  TestBed.createComponent(RootComponent);
  const data = [{ ID: 1, zeminTapuBolumDurum: state }];
  TestBed.inject(MatDialog).open(TasinmazDialogComponent, { data });
  await settle();
  await type('app_liste_html_18', 'x');
  await press('app_liste_html_18');
  expect(dialogText()?.includes('app_liste_html_16')).toBe(isSaid);
});
