import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import { eventually, settle } from '../../../../testing/settle';
import { button, dialogText, hasButton, row, shown, text } from '../../../../testing/shown';
import { choose, pickFiles, press, type } from '../../../../testing/user';
import { YetkiTalepEtComponent } from './yetki-talep-et.component';

const html = (number: number) => `app_yetki_talep_et_html_${number}`;
const ts = (number: number) => `app_yetki_talep_et_ts_${number}`;
const [riza, yusuf] = ['90000026490', '90000010628'];
const parcel = {
  anatasinmaz: [{ ID: 70 }],
  bb: [{ ID: 71, BagimsizBolum: { No: '7' } }],
  dmh: [{ ID: 72, DaimiMustakilHak: { ID: 1, SureAciklama: '49 yıl' } }],
};

async function openAtParcel(parts: object = parcel) {
  signIn();
  await openScreen(YetkiTalepEtComponent);
  await answer('GetirMenuYardim');
  await choose(html(4), 'ADANA');
  await answer('GetirKurumIlIDDen', { success: true, data: [{ ID: 1, Ad: 'Seyhan' }] });
  await choose(html(6), 'Seyhan');
  await answer('GetirMahalleKurumIDDen', { success: true, data: [{ ID: 2, Ad: 'Dere' }] });
  await choose(html(8), 'Dere');
  await answer('GetirAdaNumaralari', { success: true, data: [12] });
  await choose(html(10), '12');
  await answer('GetirParselNumaralari', { success: true, data: [5, 6] });
  await choose(html(12), '5');
  await answer('GetirBagimsizBolumDmhveAnatasinmaz', { success: true, data: parts });
}

async function search(owner: string, ids: number[]) {
  await type(html(2), owner);
  await press(html(18));
  const Tasinmaz = ids.map((ZeminHisseID) => ({
    ZeminHisseID,
    ZeminID: ZeminHisseID + 1000,
    YuzOlcum: 10.456,
  }));
  return answer('TasinmazAra', { success: true, data: { TasinmazList: { Tasinmaz } } });
}

const box = (id: number) => row(String(id)).querySelector<HTMLInputElement>('[type=checkbox]');

async function toggle(...ids: number[]) {
  for (const id of ids) {
    box(id)?.click();
    await settle();
  }
}

async function addDocument(id: number) {
  await press(ts(13), { within: row(String(id)) });
  await pickFiles([new File(['%PDF'], 'a.pdf', { type: 'application/pdf' })]);
  await eventually(() => expect(dialogText()).toContain('a.pdf'));
  await press('app_upload_dialog_html_1');
}

const looksReady = () => button(html(22)).classList.contains('btn-next-active');

it('searches nothing with a wrong number, or on a parcel without a record', async () => {
  await openAtParcel({});
  await type(html(2), '90000026491');
  await press(html(18));
  await type(html(2), riza);
  await press(html(18));
  expect(messages()).toEqual([`error: ${ts(21)}`, `error: ${ts(20)}`]);
  expect(unanswered()).toEqual([]);
});

it('searches the main real estate until a unit is chosen, and again when nothing came', async () => {
  await openAtParcel();
  expect(await search(riza, [])).toEqual({ tcKimlikNo: riza, tasinmazID: 70 });
  await choose(html(14), 'No : 7');
  expect(text()).not.toContain(html(16));
  await press(html(18));
  expect(await refuse('TasinmazAra', 'Kapalı.')).toEqual({ tcKimlikNo: riza, tasinmazID: 71 });
  expect(messages()).toEqual([`error: ${ts(19)}`, 'error: Kapalı.']);
  expect(hasButton(html(18))).toBe(true);

  const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
  await press(html(18));
  await answer('TasinmazAra', { success: true, data: { TasinmazList: { Tasinmaz: [null] } } });
  expect(reported).toHaveBeenCalledOnce();
  await press(html(18));
  await refuse('TasinmazAra', 'Kapalı.');
});

it('keeps the units after a refused refresh, but never under another parcel', async () => {
  await openAtParcel();
  await choose(html(14), 'No : 7');
  shown('app-place-field button').at(-1)?.click();
  await refuse('GetirBagimsizBolumDmhveAnatasinmaz');
  expect(await search(riza, [])).toMatchObject({ tasinmazID: 71 });

  await choose(html(12), '6');
  await refuse('GetirBagimsizBolumDmhveAnatasinmaz');
  await press(html(18));
  expect([messages().at(-1), unanswered()]).toEqual([`error: ${ts(20)}`, []]);

  await choose(html(12), '5');
  await fail('GetirBagimsizBolumDmhveAnatasinmaz');
  await choose(html(12), '6');
  await fail('GetirBagimsizBolumDmhveAnatasinmaz');
  await press(html(18));
  expect([messages().at(-1), unanswered()]).toEqual(['error: app_place_field_2', []]);
});

it("keeps a parcel's main real estate when a refresh names none", async () => {
  await openAtParcel();
  shown('app-place-field button').at(-1)?.click();
  await answer('GetirBagimsizBolumDmhveAnatasinmaz', { success: true, data: { anatasinmaz: [] } });
  expect(await search(riza, [])).toMatchObject({ tasinmazID: 70 });
});

it('keeps the choice across searches, and forgets a share that was removed', async () => {
  await openAtParcel();
  await search(riza, [501, 502, 503]);
  await toggle(501, 502);
  await press(html(19));
  await search(riza, [501, 502, 503]);
  expect([501, 502, 503].map((id) => box(id)?.checked)).toEqual([true, true, false]);

  await press(html(20));
  await press('app_liste_html_6', { within: row('501') });
  await press(html(21));
  expect(box(501)?.checked).toBe(false);
  await toggle(503);
  await press(html(20));
  expect(shown('li.table-pelmox-row').map((one) => /150\d/.exec(text(one))?.[0])).toEqual([
    '1502',
    '1503',
  ]);
});

it("sends two owners' shares once each has a document, and says when some failed", async () => {
  await openAtParcel();
  await search(riza, [501]);
  await press(html(20));
  await press(html(22));
  await press(html(21));
  await toggle(501);
  await press(html(19));
  await search(yusuf, [502]);
  await toggle(502);
  await press(html(20));
  await addDocument(501);
  expect(looksReady()).toBe(false);
  expect([text(row('501')), text(row('502'))]).toEqual([
    expect.stringContaining(ts(31)),
    expect.stringContaining(ts(32)),
  ]);
  await press(html(22));
  await addDocument(502);
  expect(looksReady()).toBe(true);

  const send = async (entries: object[]) => {
    await press(html(22));
    expect(dialogText()).toMatch(new RegExp(`app_estate_name_5.*${ts(22)}`));
    await press(ts(25));
    return answer<{ selectedItemList: object[] }>('YetkiTalepEt', entries);
  };
  await send([{ message: 'Bir.' }, { message: 'İki.' }]);
  const { selectedItemList } = await send([{ success: true }, { success: false }]);
  expect(selectedItemList).toEqual(
    [riza, yusuf].map((yetkiliUserTcNo, index): unknown =>
      expect.objectContaining({
        ID: 501 + index,
        yetkiliUserTcNo,
        yuzolcum: 10.46,
        seciliMi: true,
        SelectRowBorderPaint: true,
        belgeList: [{ Ad: 'a.pdf', Boyut: '4', Belge: 'data:application/pdf;base64,JVBERg==' }],
      }),
    ),
  );
  expect(messages()).toEqual([
    `error: ${ts(28)}`,
    `error: ${ts(27)}`,
    'error: Bir.\nİki.',
    `success: ${ts(26)}`,
    `error: ${ts(30)}`,
  ]);
  expect(text()).toMatch(new RegExp(`${html(35)}.*1501.*1502`));
  expect(hasButton(html(22))).toBe(false);
});
