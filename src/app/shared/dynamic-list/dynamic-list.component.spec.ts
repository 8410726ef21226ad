import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { TestBed } from '@angular/core/testing';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatDialog, MatDialogState } from '@angular/material/dialog';
import { RootComponent } from '../../root.component';
import { DinamikListeVerisi, DynamicListComponent } from './dynamic-list.component';

it('shows rows with their buttons, and no tool that its opener did not ask for', async () => {
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  const open = (data: DinamikListeVerisi) =>
    TestBed.inject(MatDialog).open(DynamicListComponent, { data });
  const labels = async () =>
    Promise.all(
      (await page.getAllHarnesses(MatButtonHarness)).map(async (button) => {
        const host = await button.host();
        return (await host.getAttribute('aria-label')) ?? (await button.getText());
      }),
    );
  const [close, turnBack, turnOn] = [
    'app_confirm_dialog_html_1',
    'app_liste_html_23',
    'app_liste_html_24',
  ];
  const chosen: unknown[] = [];
  const project = { DosyaId: 7 };
  const projects: DinamikListeVerisi = {
    dataSource: [project],
    columns: [{ key: 'ProjeGoster' }],
    rowButtons: [
      { column: 'ProjeGoster', title: 'Göster', icon: 'x', func: (row) => chosen.push(row) },
    ],
  };

  const plain = open(projects);
  expect(await labels()).toEqual([close, 'Göster', turnBack, turnOn]);
  const [cross, show] = await page.getAllHarnesses(MatButtonHarness);
  await show?.click();
  expect(chosen).toEqual([project]);
  expect(plain.getState()).toBe(MatDialogState.OPEN);
  await cross?.click();
  expect(plain.getState()).toBe(MatDialogState.CLOSED);

  open({ ...projects, showHeader: true, showSearchBox: true });
  expect(await labels()).toEqual([close, 'app_liste_html_18', 'Göster', turnBack, turnOn]);
});
