import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatDialog } from '@angular/material/dialog';
import { MatDialogHarness } from '@angular/material/dialog/testing';
import { MatSelectHarness } from '@angular/material/select/testing';
import { eventually, settle } from '../../../testing/settle';
import { dialogText, row } from '../../../testing/shown';
import { press as pressIn } from '../../../testing/user';
import { environment } from '../../../environments/environment';
import { MessageService } from '../../core/messages/message.service';
import { RootComponent } from '../../root.component';
import { BelgeEkleDialogComponent } from './belge-ekle-dialog.component';

const texts = 'app_belge_ekle_dialog';
const type = (belgeid: number, belgeadi: string) => ({
  belgeid,
  belgeadi,
  yardim: null,
  ordesabelgeid: belgeid * 10,
});
const documents = {
  eklenebilirBelgeler: JSON.stringify([
    { ...type(2, 'Vekâletname'), ordesabelgeid: '020' },
    type(1, 'Kimlik'),
  ]),
  eklenmisBelgeler: '',
};

function setUp() {
  const http = TestBed.inject(HttpTestingController);
  const told: string[] = [];
  const messages = TestBed.inject(MessageService);
  const tell = (text?: string | null) => {
    told.push(text?.replace(`${texts}_`, '') ?? '');
    return null;
  };
  vi.spyOn(messages, 'showSuccess').mockImplementation(tell);
  vi.spyOn(messages, 'showWarning').mockImplementation(tell);
  vi.spyOn(messages, 'showError').mockImplementation(tell);
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  TestBed.inject(MatDialog).open(BelgeEkleDialogComponent, {
    data: { selectedItem: { BasvuruId: 7 } },
  });
  const requests = (operation: string) => http.match(`${environment.apihost}/${operation}`);
  const answerLoad = (data: object | null = documents, refusal: object = {}) => {
    const [load] = requests('genel/api/GetirBelgeListesiForBelgeEkle');
    load?.flush({ success: true, data, ...refusal });
    return load?.request.body as unknown;
  };
  expect(answerLoad()).toEqual({ islemtipi: null, BasvuruId: 7 });

  return {
    told,
    answerLoad,
    text: async () => (await page.getHarness(MatDialogHarness)).getText(),
    press: async (text: string) => (await page.getHarness(MatButtonHarness.with({ text }))).click(),
    pick: async (kind: string, file: File) => {
      await (await page.getHarness(MatSelectHarness)).clickOptions({ text: kind });
      const picker = document.querySelector<HTMLInputElement>('input[type=file]');
      if (!picker) throw new Error('Nothing to pick a file with');
      Object.defineProperty(picker, 'files', { value: [file], configurable: true });
      picker.dispatchEvent(new Event('change'));
    },
    /** Answers the chunks of all files: each is small enough for one. */
    upload: async (answer = (request: TestRequest) => held(request)) => {
      let count = 0;
      await eventually(() => {
        for (const request of requests('resumable/upload')) {
          request.flush(answer(request));
          count++;
        }
        expect(count).toBeGreaterThan(0);
      });
      requests('resumable/remove').forEach((removal) => removal.flush({ success: true }));
    },
    saved: () => {
      const [save] = requests('genel/api/KaydetWebBasvuruBelge');
      const { belge_data } = (save?.request.body ?? { belge_data: '[]' }) as { belge_data: string };
      return { save, records: JSON.parse(belge_data) as Record<string, unknown>[] };
    },
  };
}

const body = (request: TestRequest) => request.request.body as { name: string; arr: number[] };
const held = (request: TestRequest): object => ({
  success: true,
  uploadedBytes: body(request).arr.length,
});

it('takes documents of the accepted kinds, each once', async () => {
  const { told, pick, press, text } = setUp();
  await press(`${texts}_html_5`);
  const scan = new File(['abc'], 'scan.JPG', { lastModified: 1 });
  await pick('Kimlik', new File(['abc'], 'scan.Jpg'));
  await pick('Kimlik', scan);
  await pick('Vekâletname', new File(['abc'], 'scan.JPG', { lastModified: 1 }));
  expect(told).toEqual(['ts_12', 'ts_10', 'ts_9']);
  expect(await text()).toContain('scan.JPG');
});

it('files each document under the kind chosen for it, and keeps them until they are saved', async () => {
  const { told, pick, press, upload, saved, answerLoad, text } = setUp();
  await pick('Kimlik', new File(['abc'], 'scan.pdf', { lastModified: 1 }));
  await pick('Vekâletname', new File(['defg'], 'scan.pdf', { lastModified: 2 }));
  for (const success of [false, true]) {
    await press(`${texts}_html_5`);
    await upload();
    const { save, records } = saved();
    expect(records).toMatchObject([
      { BasvuruID: 7, BelgeTip: 10, Boyut: 3, Duzenleyen: 'morvela', Sayi: 1 },
      { BasvuruID: 7, BelgeTip: '020', Boyut: 4 },
    ]);
    expect(new Set(records.map(({ BelgeAdi }) => BelgeAdi)).size).toBe(2);
    expect(await text()).toContain('scan.pdf');
    save?.flush({ success });
  }
  expect(told).toEqual(['ts_7', 'ts_8']);
  const Tarih = '2021-03-05T09:07:30';
  answerLoad(null, { success: false, message: 'Bakım.' });
  expect(await text()).toContain('ts_6');
  await press('app_not_loaded_html_2');
  const eklenmisBelgeler = JSON.stringify([{ Adi: 'Kimlik', BelgeAdi: 'a', Tarih, Boyut: 3 }]);
  answerLoad({ ...documents, eklenmisBelgeler });
  expect(await text()).toContain('05-03-2021');
  expect(await text()).not.toContain('scan.pdf');
});

it('drops only the document whose bin was pressed, though a phone names every photo alike', async () => {
  const { pick, text } = setUp();
  await pick('Kimlik', new File(['front'], 'image.jpg', { lastModified: 1 }));
  await pick('Vekâletname', new File(['proxy'], 'image.jpg', { lastModified: 2 }));
  await settle();
  await pressIn('app_liste_html_6', { within: row('Vekâletname') });
  expect((await text()).match(/image\.jpg/g)).toHaveLength(1);
  expect(row('image.jpg').textContent).toContain('Kimlik');
});

it('asks before it closes over files that were picked but not added', async () => {
  const { pick, press } = setUp();
  const isOpen = () => !!document.querySelector('app-belge-ekle-dialog');
  await pick('Kimlik', new File(['abc'], 'scan.pdf'));
  await press(`${texts}_html_4`);
  await settle();
  expect(isOpen()).toBe(true);
  expect(dialogText()).toContain(`${texts}_ts_13`);
  await pressIn('app_arayuz_panel_ts_9');
  expect(isOpen()).toBe(false);
});

it('saves the files that arrived, and names each that did not', async () => {
  const { told, pick, press, text, upload, saved } = setUp();
  for (const name of ['a.pdf', 'b.pdf', 'c.pdf']) await pick('Kimlik', new File(['x'], name));
  await press(`${texts}_html_5`);
  await upload((request) =>
    body(request).name.endsWith('b.pdf') ? held(request) : { success: false, message: 'Dolu' },
  );
  const { save, records } = saved();
  expect(records).toHaveLength(1);
  save?.flush({ success: true });
  const failure = 'adındaki dosya yüklenirken hata alındı.';
  expect(told).toEqual(['ts_8', `a.pdf ${failure}`, `c.pdf ${failure}`]);
  expect(await text()).toMatch(/a\.pdf.*c\.pdf/s);
  expect(await text()).not.toContain('b.pdf');
});
