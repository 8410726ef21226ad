import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { TestBed } from '@angular/core/testing';
import { ButtonHarnessFilters, MatButtonHarness } from '@angular/material/button/testing';
import { MatDialog } from '@angular/material/dialog';
import { eventually } from '../../../testing/settle';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { RootComponent } from '../../root.component';
import { UploadDialogComponent } from './upload-dialog.component';

async function setUp(settings: Partial<UploadDialogComponent> = {}, belgeList: object[] = []) {
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  const told = vi.spyOn(TestBed.inject(MessageService), 'showWarning').mockReturnValue(null);
  const dialog = TestBed.inject(MatDialog).open(UploadDialogComponent, {
    data: { item: { belgeList } },
  });
  Object.assign(dialog.componentInstance, settings);
  const press = async (filter: ButtonHarnessFilters) =>
    (await page.getHarness(MatButtonHarness.with(filter))).click();
  await page.getAllHarnesses(MatButtonHarness);
  const reading = TestBed.inject(IndicatorService);
  return {
    belgeList,
    told: () => told.mock.calls.map(([text]) => text),
    press,
    pick: async (file: File) => {
      const picker = document.querySelector<HTMLInputElement>('input[type=file]');
      if (!picker) throw new Error('Nothing to pick a file with');
      Object.defineProperty(picker, 'files', { value: [file], configurable: true });
      picker.dispatchEvent(new Event('change'));
      await eventually(() => expect(reading.isRemoved).toBe(true));
    },
  };
}

const file = (size: number, name = 'a.pdf') => new File([new Uint8Array(size)], name);

it('accepts documents up to 1,000,000 bytes, each once', async () => {
  const { belgeList, told, pick } = await setUp({}, [{ Ad: 'a.pdf', Boyut: 3 }]);
  await pick(file(1_000_001));
  await pick(file(3));
  await pick(file(3, 'scan.Pdf'));
  expect(told()).toEqual([
    'app_upload_dialog_ts_4',
    'app_upload_dialog_ts_6',
    'app_upload_dialog_ts_5',
  ]);
  await pick(file(1_000_000, 'scan.PDF'));
  await pick(new File(['abc'], 'b.pdf', { type: 'application/pdf' }));
  expect(belgeList).toMatchObject([
    { Ad: 'a.pdf' },
    { Ad: 'scan.PDF', Boyut: '1000000' },
    { Ad: 'b.pdf', Boyut: '3', Belge: 'data:application/pdf;base64,YWJj' },
  ]);
});

it('edits the list of its opener, and puts back what was there', async () => {
  const old = [
    { BelgeAdi: 'a.pdf', Boyut: 3 },
    { BelgeAdi: 'b.pdf', Boyut: 3 },
  ];
  const { belgeList, pick, press } = await setUp({ Ad: 'BelgeAdi', convertUnit8Array: true }, [
    ...old,
  ]);
  await pick(new File(['abc'], 'c.pdf'));
  expect(belgeList[2]).toMatchObject({ BelgeAdi: 'c.pdf', Belge: { data: [97, 98, 99] } });
  await press({ text: 'app_liste_html_6' });
  expect(belgeList).toMatchObject([{ BelgeAdi: 'b.pdf' }, { BelgeAdi: 'c.pdf' }]);
  await press({ text: 'app_upload_dialog_html_2' });
  expect(belgeList).toMatchObject(old);
});

it('deletes the pressed row alone, though another has its name and size', async () => {
  const twins = [1, 2].map((ID) => ({ ID, Ad: 'a.pdf', Boyut: 3 }));
  const { belgeList, press } = await setUp({}, twins);
  await press({ text: 'app_liste_html_6' });
  expect(belgeList).toMatchObject([{ ID: 2 }]);
});

it('says why a file cannot be read, and hides the loading indicator', async () => {
  const { belgeList, told, pick } = await setUp({ convertUnit8Array: true });
  const gone = file(3);
  vi.spyOn(gone, 'arrayBuffer').mockRejectedValue(new Error('Dosya yok'));
  await pick(gone);
  expect([belgeList, told()]).toEqual([[], ['a.pdf: Hata alındı:"Dosya yok"']]);
});
