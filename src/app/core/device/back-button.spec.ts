import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { Location } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatDialog } from '@angular/material/dialog';
import { MatDialogHarness } from '@angular/material/dialog/testing';
import { provideRouter, Router } from '@angular/router';
import { Subject } from 'rxjs';
import { RootComponent } from '../../root.component';
import { GlobalService } from '../global.service';
import { IndicatorService } from '../indicator/indicator.service';
import { BackButton } from './back-button';

@Component({ template: '' })
class Page {}

async function at(address: string) {
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', component: Page }])] });
  const root = TestBed.createComponent(RootComponent);
  await TestBed.inject(Router).navigateByUrl(address);
  const back = vi.spyOn(TestBed.inject(Location), 'back').mockReturnValue();
  return { page: TestbedHarnessEnvironment.documentRootLoader(root), back };
}
const press = (canGoBack = true) => TestBed.inject(BackButton).press(canGoBack);

it.each([
  ['/', true, false],
  ['/vatandas?x=1', true, false],
  ['/sirket;a=1', true, false],
  ['/vatandas/belgelerim', true, true],
  ['/giris', true, true],
  ['/giris', false, false],
])('at %s with pages behind it (%s) it goes back: %s', async (address, canGoBack, goes) => {
  const { back } = await at(address);
  expect(press(canGoBack)).toBe(goes);
  expect(back).toHaveBeenCalledTimes(goes ? 1 : 0);
});

it('closes the top dialog, unless that one must be answered', async () => {
  const { page, back } = await at('/vatandas/belgelerim');
  const dialogs = () => page.getAllHarnesses(MatDialogHarness);
  TestBed.inject(MatDialog).open(Page, { disableClose: true });
  TestBed.inject(MatDialog).open(Page);
  expect(press()).toBe(true);
  expect(await dialogs()).toHaveLength(1);
  expect(press()).toBe(true);
  expect(await dialogs()).toHaveLength(1);
  expect(back).not.toHaveBeenCalled();
});

it('asks before something typed is lost', async () => {
  const { page, back } = await at('/vatandas/belgelerim');
  TestBed.inject(GlobalService).changed = true;
  press();
  press(); // takes the question back
  expect(await page.getAllHarnesses(MatDialogHarness)).toHaveLength(0);
  press();
  TestBed.inject(GlobalService).changed = false; // saved meanwhile
  expect(await page.getAllHarnesses(MatDialogHarness)).toHaveLength(0);
  TestBed.inject(GlobalService).changed = true;
  press();
  expect(back).not.toHaveBeenCalled();
  await (await page.getHarness(MatButtonHarness.with({ text: 'app_arayuz_panel_ts_9' }))).click();
  expect(back).toHaveBeenCalledOnce();
});

it('closes and leaves nothing during a save, and the cover says why', async () => {
  const { page } = await at('/vatandas/belgelerim');
  const indicator = TestBed.inject(IndicatorService);
  const [read, save] = [new Subject<void>(), new Subject<void>()];
  /** How many questions stand on the page, and what the cover says. */
  const seen = async () => {
    const questions = await page.getAllHarnesses(MatDialogHarness);
    return [questions.length, document.querySelector('body > app-indicator p')?.textContent];
  };
  TestBed.inject(GlobalService).changed = true;
  read.pipe(indicator.whileWaiting()).subscribe();
  save.pipe(indicator.whileWaiting({ saves: true })).subscribe();
  expect(press()).toBe(true);
  expect(await seen()).toEqual([0, 'app_indicator_html_2']);

  save.complete();
  press();
  expect(await seen()).toEqual([1, undefined]);
  read.complete();
});
