/*
 * Tests the life of valuation requests through the server's own operations: who sees them, how
 * payment, lapse and cancellation change their status, and how reports and objections work. Each
 * test calls `open` for helpers that share one world, changes rows or pays fees in that world
 * directly, and then asks the server for the result. Requests go by two numbers: 676008 is the
 * `talepNo` that answers show, and 126008 is the id of the same row.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { DegerlemeTalepKaydi } from '../../../src/app/core/api/records-valuation.ts';
import { ayse, belgin, derya, elif, hasan, irem, nihal, yusuf } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { midnight } from '../../world/calendar.ts';
import { feesOf, isPayable, pay } from '../../world/fees.ts';

async function open() {
  const {
    ask,
    state: { world },
  } = await testServer();
  // Users must send their own number, so `BasvuranTckn` defaults to `who`; the third argument is
  // for asking under another's. The result is undefined after a refusal, but an empty list when
  // nothing was found.
  const rows = async (who: string, FiltreData: object | null = null, BasvuranTckn = who) =>
    (
      await ask<ApiCevabi<DegerlemeTalepKaydi[]>>(who, 'GetirDegerlemeTalepBasvuruDetayliBilgi', {
        BasvuranTckn,
        FiltreData,
      })
    ).data;
  // Always asks as the same user, so it gives undefined for a request that this user can't see.
  const status = async (number: number) =>
    (await rows(hasan))?.find(({ DegerlemeTalepNo }) => DegerlemeTalepNo === number)?.Durum;
  // Takes the last fee of the valuation with this row id, and fails the test at once if there is
  // none.
  const newestFee = (id: number) => feesOf(world, 'degerlemeTalebi', id).at(-1) ?? assert.fail();
  // Type 1 objects to the value, and any other type to the wording. The body always names request
  // 676026, whichever reports are passed.
  const object = async (who: string, ItirazTipi: number, reports: number[]) => {
    const operation =
      ItirazTipi === 1 ? 'DegerlemeTalepUcreteItirazEt' : 'DegerlemeTalepMetinHatalarinaItirazEt';
    const answer = await ask(who, operation, {
      selectedRaporList: reports.map((ID) => ({ ID })),
      itirazBilgileri: reports.map((id) => ({
        ItirazEdilecekDegerlemeTalepDetayID: id,
        ItirazAciklamasi: 'Düşük',
        ItirazTipi,
      })),
      selectedDegerlemeTalebi: { DegerlemeTalepNo: 676026 },
      BelgeBilgileri: {
        BelgeTip: 27,
        BelgeAdi: '',
        Belge: btoa('%PDF-1'),
        Boyut: 6,
        DuzenlemeTarihi: new Date(),
        Duzenleyen: 'morvela',
        Sayi: 1,
      },
      OlusturulanBelgeId: 0,
    });
    return answer.success;
  };
  return { ask, world, rows, status, newestFee, object };
}

test("users see their own requests, and only those who act for callers see another's", async () => {
  const { rows } = await open();
  const person = { type: 1, data: { tcNo: ayse } };
  const company = (tcNo: string) => ({
    type: 2,
    data: { vkNo: '9990001101', tcNo, MersisNo: '0999000110100001' },
  });
  const proxy = (yevmiyeNumarasi: string) => ({
    type: 3,
    data: {
      vekilNumarasi: yusuf,
      noterAdi: 'FENERARDI NOTERLİĞİ',
      vekaletinTarihi: midnight(-75),
      yevmiyeNumarasi,
    },
  });
  // Undefined stands for a refusal, and an empty list for a permitted search without results. A
  // number appears twice where one request gives two rows. The comparison also checks the order of
  // the rows.
  const cases: [Parameters<typeof rows>, number[] | undefined][] = [
    [[ayse], [676064, 676059]],
    [[yusuf], [676064]],
    [[derya], [676074, 676070, 676070]],
    [[nihal], []],
    [[elif, null, hasan], undefined],
    [[elif, person], undefined],
    [[belgin, person], undefined],
    [
      [nihal, person],
      [676064, 676059],
    ],
    [
      [irem, company(derya)],
      [676074, 676070, 676070],
    ],
    [[irem, company(hasan)], []],
    [[irem, proxy('8842')], [676064]],
    [[irem, proxy('8843')], []],
  ];
  for (const [query, numbers] of cases) {
    const found = (await rows(...query))?.map(({ DegerlemeTalepNo }) => DegerlemeTalepNo);
    assert.deepEqual(found, numbers, JSON.stringify(query));
  }
});

test('a request whose fee is not paid in time lapses', async () => {
  const { status, newestFee } = await open();
  assert.equal(await status(676008), 'Ödeme Bekliyor');
  // Moves the deadline into the past without calling anything else, which shows that the status is
  // worked out from the fee when it is read.
  newestFee(126008).sonOdeme = new Date(0);
  assert.equal(await status(676008), 'İptal');
});

test('a paid request is prepared and stays; an unpaid one can be cancelled, and then not paid', async () => {
  const { ask, world, rows, status, newestFee } = await open();
  // The server compares both numbers with the valuation, so both are taken from its row.
  const cancel = async (who: string, id: number) => {
    const { basvuruId: BasvuruID, talepNo: DegerlemeTalepNo } = world.row('valuations', id);
    const body = { BasvuruID, DegerlemeTalepNo, DegerlemeDurumu: 'İptal', DurumKod: 'İptal' };
    return (await ask(who, 'DegerlemeTalepPasifEt', body)).success;
  };
  assert.equal(await status(676042), 'Ek Ödeme Bekliyor');
  for (const id of [126008, 126042]) pay(world, newestFee(id));
  assert.deepEqual([await status(676008), await status(676042)], ['Hazırlanıyor', 'Hazırlanıyor']);
  // An appraiser must have listed the caller's requests first.
  assert.equal(await cancel(irem, 126064), false);
  for (const tcNo of [hasan, ayse]) await rows(irem, { type: 1, data: { tcNo } });
  // This caller is listed by now, but the request has been paid, so it no longer awaits payment.
  assert.equal(await cancel(irem, 126008), false);
  assert.equal(await cancel(elif, 126064), false);
  assert.equal(await cancel(irem, 126064), true);
  // Cancelling changes the valuation, and its fee stops being payable as a result.
  assert.equal(isPayable(world, newestFee(126064)), false);
});

test("a request's appraiser is named once it has one, to those who may see it", async () => {
  const { ask, world } = await open();
  // `uzmanKullaniciId` is null until an appraiser is assigned, and the operation accepts null in
  // that field.
  const isNamed = async (who: string, id: number) => {
    const { basvuruId, talepNo, uzmanKullaniciId } = world.row('valuations', id);
    const body = { KullaniciID: uzmanKullaniciId, DegerlemeTalepNo: talepNo, BasvuruId: basvuruId };
    return (await ask(who, 'GetirDegerlemeTalepDegerlemeciBilgileri', body)).success;
  };
  assert.equal(await isNamed(hasan, 126026), true);
  assert.equal(await isNamed(elif, 126026), false);
  assert.equal(await isNamed(hasan, 126008), false);
});

test('a report is a PDF, for those who may see its request', async () => {
  const { ask, world } = await open();
  const report = (who: string, DegerlemeTalepId: number, hisseId = 318507153) =>
    ask<ApiCevabi<{ data: number[] }>>(who, 'GetirTasinmazDegerlemeTalepRapor', {
      DegerlemeTalepId,
      hisseId,
      tasinmazId: world.row('shares', hisseId).tasinmazId,
    });
  const { data } = await report(hasan, 676026);
  // After a refusal `data` is undefined and the buffer empty, so the comparison fails instead of
  // throwing on a missing value.
  assert.equal(Buffer.from(data?.data ?? []).toString('latin1', 0, 5), '%PDF-');
  assert.equal((await report(elif, 676026)).success, false);
  assert.equal((await report(hasan, 676019)).success, false);
});

test('an objection to the value is charged once, and is weighed when it is paid', async () => {
  const { world, status, newestFee, object } = await open();
  assert.equal(await object(elif, 1, [131016]), false);
  // One report that can't be objected to refuses the whole list. The next line shows that 131016
  // was left untouched by this attempt.
  assert.equal(await object(hasan, 1, [131016, 131019]), false);
  assert.equal(await object(hasan, 1, [131016]), true);
  assert.equal(await object(hasan, 1, [131016]), false);
  // The objection has added a fee of its own, which is now the newest, and the finished request
  // awaits payment again.
  assert.deepEqual([await status(676026), newestFee(126026).tutar], ['Ek Ödeme Bekliyor', 5400]);
  pay(world, newestFee(126026));
  assert.equal(await status(676026), 'İtiraz Değerlendiriliyor');
});

test('an unpaid objection lapses, and one to a writing error is free', async () => {
  const { status, newestFee, object } = await open();
  await object(hasan, 1, [131016]);
  // `Object.assign` changes the fee itself and returns that same object. The last assertion can
  // therefore compare identity, to show that the second objection added no newer fee.
  const lapsed = Object.assign(newestFee(126026), { sonOdeme: new Date(0) });
  assert.equal(await status(676026), 'Tamamlandı');
  assert.equal(await object(hasan, 2, [131016, 131017]), true);
  assert.equal(await status(676026), 'İtiraz Değerlendiriliyor');
  assert.equal(newestFee(126026), lapsed);
});
