import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { messages } from '../../../../../testing/messages';
import { openScreen, signIn } from '../../../../../testing/open';
import { answer, fail, refuse, takeRequest, unanswered } from '../../../../../testing/server';
import { eventually, settle } from '../../../../../testing/settle';
import { button, field, hasButton, isDisabled, text } from '../../../../../testing/shown';
import { choose, pickFiles, press, type } from '../../../../../testing/user';
import { formFieldDefaults } from '../../../../core/kit/form-field-defaults';
import { GlobalService } from '../../../../core/global.service';
import { AuthenticationService } from '../../../../core/session/authentication.service';
import { BelgeGonderAyrintiComponent } from './belge-gonder-ayrinti.component';

const key = (number: number) => `app_belge_gonder_yenikayit_duzenle_html_${number}`;
const [fileButton, save] = [key(16), key(17)];
const wrongFile = 'warning: app_belge_gonder_yenikayit_duzenle_ts_1';
const tiff = (size: number, name = 'plan.tif', type = 'image/tiff') =>
  new File([new Uint8Array(size)], name, { type });
const held = (uploadedBytes: number) => ({ success: true, uploadedBytes });

let now = 0;
beforeEach(() => {
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  TestBed.configureTestingModule({ providers: formFieldDefaults });
  signIn({ Kurum: { ID: 3, KurumAdi: 'Belediye', KurumVKN: '1' } });
});
afterEach(() => vi.restoreAllMocks());

async function fillForm(file: File) {
  const screen = await openScreen(BelgeGonderAyrintiComponent, {
    currentScreen: 'yeniKayit',
    selectedItem: { ID: 5, Durumu: 0 },
    importedValues: [{ field: 'BelgeKarsilamaRef', val: 5 }],
  });
  await choose(key(3), 'Kamu Kuruluşu');
  await choose(key(5), 'Tadilat Projesi');
  await type(key(7), '02032021');
  await type(key(9), 'E-1');
  await type(key(11), 'Asıl');
  await type(key(13), 'Yapı');
  await pickFiles([file]);
  return screen;
}

async function startSending(size: number, from = 0) {
  const screen = await fillForm(tiff(size));
  await press(save);
  await answer('status', held(from));
  await chunkWaits();
  return screen;
}

const chunkWaits = () => eventually(() => expect(unanswered()).toContain('upload'));

/** Answers the next chunk after so many milliseconds, and returns its offset and length. */
async function chunk(milliseconds: number, reply: object) {
  await chunkWaits();
  now += milliseconds;
  const sent = await answer<{ uploadedBytes: number; arr: number[] }>('upload', reply);
  return [sent.uploadedBytes, sent.arr.length];
}

it('takes only a file that fits the document type', async () => {
  await fillForm(tiff(1, 'plan.Tif'));
  expect(isDisabled(button(save))).toBe(true);
  await pickFiles([tiff(1, 'plan.TIFF', '')]);
  await press(save);
  expect(messages()).toEqual([wrongFile, wrongFile]);
  expect(unanswered()).toEqual([]);
  await press(fileButton);
  expect(isDisabled(button(save))).toBe(true);
});

it('sizes chunks by the line, follows the server’s figure and shows 100 only at the end', async () => {
  await startSending(10_000, 4000);
  expect(text()).toContain('% 40');
  expect(await chunk(600, held(4500))).toEqual([4000, 1000]);
  expect(await chunk(20_000, held(9990))).toEqual([4500, 5000]);
  expect(messages()).toEqual(['info: Bağlantı hızı çok düşük']);
  expect(text()).toContain('% 99');
  expect(isDisabled(button(save))).toBe(true);
  await press('Durdur');
  expect(await chunk(0, held(10_000))).toEqual([9990, 10]);

  const sent = await answer('kaydetMimariProje', { success: false, error: 'Başka' });
  const file = { name: 'plan.tif', mime: 'image/tiff', size: 10_000, type: 1 };
  expect(JSON.parse(sent['kayit'] as string)).toEqual({
    form: {
      DuzenleyenTipi: 3,
      BelgeTipiRef: 117,
      BelgeTipi: 'Tadilat Projesi',
      Tarih: new Date(2021, 2, 2).toString(),
      Sayi: 'E-1',
      Aciklama: 'Asıl',
      Konu: 'Yapı',
    },
    orjinalDosya: file,
    aktarilanDosya: { ...file, path: 'uploads\\plan.tif', destination: './uploads/' },
    tasinmaz: { ID: 5, Durumu: 0 },
    BelgeKarsilamaRef: 5,
  });
  expect(messages()).toContain('error: Başka');
  expect(text()).toContain('% 100');
  await press(save);
  await answer('status', { ...held(10_000), uploadSucc: true });
  await answer('kaydetMimariProje', { success: false, error: 'TekrarMsg' });
  expect(messages().at(-1)).toContain('Sistemde Mevcut');
});

it('stops between chunks, and drops a stopped transfer with its file', async () => {
  await startSending(10_000);
  expect([button(fileButton), field(key(9))].map(isDisabled)).toEqual([true, true]);
  await press('Durdur');
  expect(isDisabled(button('Devam Et'))).toBe(true);
  await chunk(3000, held(1000));
  expect(text()).toContain('% 10');
  expect(unanswered()).toEqual([]);
  expect(field(key(9)).disabled).toBe(true);

  await press(fileButton);
  expect(hasButton('Devam Et')).toBe(false);
  expect([field(key(1)), field(key(9))].map(isDisabled)).toEqual([true, false]);
  await pickFiles([tiff(1, 'kısa.tif')]);
  await press(save);
  expect(await answer('status', held(0))).toEqual({ totalSize: 1, name: 'kısa.tif' });
  expect(text()).toContain('% 0');
  await chunk(10, held(1));
  expect(unanswered()).toEqual(['kaydetMimariProje']);
});

it('never completes the bytes of another file of the same name and size', async () => {
  await startSending(10_000);
  await press('Durdur');
  await chunk(3000, held(1000));
  await press(fileButton);
  await pickFiles([
    new File(['x'.repeat(10_000)], 'plan.tif', { type: 'image/tiff', lastModified: 5 }),
  ]);
  await press(save);
  await fail('remove');
  expect(unanswered()).toEqual([]);
  await press('Devam Et');
  expect(await answer('remove')).toEqual({ fileName: 'plan.tif' });
  await answer('status', held(0));
  expect(await chunk(10, held(10_000))).toEqual([0, 1000]);
});

it.each([
  ['a lost connection', () => fail('upload')],
  ['a refusal', () => chunk(3000, { success: false, message: 'Olmaz.' })],
  ['an answer without a figure', () => chunk(3000, { success: true })],
  [
    'five chunks of which the server kept nothing',
    async () => {
      for (let times = 0; times < 5; times++) await chunk(3000, held(0));
    },
  ],
  ['a line that is too slow', () => chunk(2_000_000, held(10_000))],
])('continues from the server’s figure after %s', async (_, breakOff) => {
  await startSending(10_000);
  await breakOff();
  expect(messages()).toEqual([expect.stringMatching(/^error/)]);
  await press('Devam Et');
  await answer('status', held(700));
  expect(await chunk(10, held(10_000))).toEqual([700, 1000]);
});

it.each([
  ['4000', 4000],
  [undefined, 0],
])('reads a status figure of %s as the offset %i', async (uploadedBytes, offset) => {
  await fillForm(tiff(10_000));
  await press(save);
  await answer('status', { success: true, uploadedBytes });
  expect(await chunk(3000, { success: true, uploadedBytes: '5000' })).toEqual([offset, 1000]);
  expect(await chunk(3000, held(10_000))).toEqual([5000, 1000]);
});

it('goes on after the screen is left, and lets no file of the same name in meanwhile', async () => {
  (await startSending(500)).destroy();
  await fillForm(tiff(900));
  await press(save);
  expect(messages()).toEqual(['warning: app_resumable_sender_1']);
  await chunk(10, held(500));
  await answer('kaydetMimariProje', { success: true, data: { BelgeKarsilamaId: 5 } });
  expect(messages().at(-1)).toBe('success: app_belge_gonder_ayrinti_ts_18');
  expect(unanswered()).toEqual([]);
});

it('asks before leaving, except while the transfer and its save go on by themselves', async () => {
  const asks = () => TestBed.inject(GlobalService).changed;
  await fillForm(tiff(2000));
  expect(asks()).toBe(true);
  await press(save);
  await answer('status', held(0));
  await chunkWaits();
  expect(asks()).toBe(false);
  // Nobody would continue a transfer that was stopped before the user left.
  await press('Durdur');
  expect(asks()).toBe(true);
  await chunk(3000, held(1000));
  await press('Devam Et');
  await answer('status', held(1000));
  await chunk(3000, held(2000));
  expect(asks()).toBe(false);
  await refuse('kaydetMimariProje');
  expect(asks()).toBe(true);
});

it('ends with the session', async () => {
  await startSending(500);
  const waiting = takeRequest('upload');
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  TestBed.inject(AuthenticationService).logout();
  await settle();
  expect(waiting.cancelled).toBe(true);
});

it.each([
  [0, true, true],
  [1, true, false],
  [2, false, false],
  [3, false, true],
])('offers sending and removing by the record’s state %i', async (Durumu, ...offered) => {
  const selectedItem = { ID: 5, Durumu };
  await openScreen(BelgeGonderAyrintiComponent, { currentScreen: 'ayrinti', selectedItem });
  await answer('MimariProjeSonucAyrinti', { success: true, data: [{ DuzenleyenTipAdi: 'Kamu' }] });
  const names = ['app_belge_gonder_ayrinti_ts_1', 'app_belge_gonder_ayrinti_ts_2'];
  expect(names.map((name) => hasButton(name))).toEqual(offered);
});
