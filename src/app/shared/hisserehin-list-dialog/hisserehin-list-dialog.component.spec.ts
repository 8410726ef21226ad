import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatCheckboxHarness } from '@angular/material/checkbox/testing';
import { MatDialog } from '@angular/material/dialog';
import { MatDialogHarness } from '@angular/material/dialog/testing';
import { environment } from '../../../environments/environment';
import { messages, watchMessages } from '../../../testing/messages';
import { RootComponent } from '../../root.component';
import { HisserehinListDialogComponent, RehinSatiri } from './hisserehin-list-dialog.component';

const texts = 'app_hisserehin_list_dialog';
const mortgage = (RehinID: number): RehinSatiri => ({
  RehinID,
  Alacakli: 'Banka',
  Borc: '1,000.00',
  MiktarBirim: 'TL',
  Faiz: null,
  BaslamaSekilAd: 'İpotek',
  YevmiyeTarihi: '2021-03-05T09:07:30',
});

function setUp() {
  const http = TestBed.inject(HttpTestingController);
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  const items = [1, 2, 3].map(mortgage);
  const selectedTasinmaz = { zeminId: 10, zeminHisseId: 20, kurumId: 30, kurum: 'Çankaya' };
  const dialog = TestBed.inject(MatDialog).open(HisserehinListDialogComponent, {
    data: { items, selectedTasinmaz },
  });
  const results: unknown[] = [];
  dialog.afterClosed().subscribe((result) => results.push(result));
  return {
    results,
    /** Ticks the boxes at these places; the first is the one for all rows. */
    select: async (...places: number[]) => {
      const boxes = await page.getAllHarnesses(MatCheckboxHarness);
      for (const place of places) await boxes[place]?.toggle();
    },
    press: async (text: string) => {
      const buttons = await page.getAllHarnesses(MatButtonHarness.with({ text }));
      await buttons.at(-1)?.click();
    },
    orders: () => http.match(`${environment.apihost}/genel/api/BelgeEkle`),
    dialogs: async () =>
      Promise.all((await page.getAllHarnesses(MatDialogHarness)).map((one) => one.getText())),
  };
}

const fee =
  '7 sıra numaralı belge başvurunuzu toplam 92.5 ₺  ücretini 55 e-tahsilat numarası ile belgelerinizi belgelerim sekmesinde altında ödeyerek görüntüleyebilirsiniz.';
const answer = { success: true, BasvuruSiraNo: 7, ToplamUcret: 92.5, eTahsilatNumarasi: 55 };

it('orders a document for each chosen mortgage, and hands on what the user does then', async () => {
  const { results, select, press, orders, dialogs } = setUp();
  watchMessages();
  await press(`${texts}_html_1`);
  expect(await dialogs()).toHaveLength(1);

  await select(0, 0, 3, 1);
  await press(`${texts}_html_1`);
  await press('app_confirm_dialog_html_1');
  expect(orders()).toEqual([]);

  await press(`${texts}_html_1`);
  await press(`${texts}_ts_11`);
  const [order] = orders();
  const { belgeler } = order?.request.body as { belgeler: string };
  const share = { ZeminId: 10, ZeminHisseId: 20, KurumID: 30, KurumAdi: 'Çankaya' };
  expect(JSON.parse(belgeler)).toEqual([
    expect.objectContaining({ Tip: 3, RehinID: 3, OdendiMi: false, ...share }),
    expect.objectContaining({ Tip: 3, RehinID: 1, Silindi: false, ...share }),
  ]);
  order?.flush({ ...answer, bozukTasinmazlar: [10] });
  expect((await dialogs())[1]).toContain(fee);
  // One of the two was ordered, so nobody may read that there is none for this real estate.
  expect(messages()).toEqual(['warning: app_document_order_1']);
  await press('app_confirm_dialog_html_1');
  expect(results).toEqual([{ success: false }]);
});

it('stays open after a refusal, says why, and can try again', async () => {
  const { results, select, press, orders, dialogs } = setUp();
  await select(2);
  const send = async (outcome: object) => {
    await press(`${texts}_html_1`);
    await press(`${texts}_ts_11`);
    orders()[0]?.flush(outcome);
  };
  await send({ success: false, error: 'Borç bulunamadı.', bozukTasinmazlar: [10] });
  expect((await dialogs())[1]).toContain('Taşınmaz numarası: 10 olan tasinmaz belge');
  await press('app_message_service_ts_1');
  expect(results).toEqual([]);
  await send(answer);
  await press(`${texts}_ts_13`);
  expect(results).toEqual([{ success: true }]);
});
