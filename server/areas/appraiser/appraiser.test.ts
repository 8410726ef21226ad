/*
 * Runs the appraiser operations against a test server, from filing and listing applications to
 * passing on and ending authorities. The shared helper starts a server for each test and hands out
 * short calls next to the world behind them, so a test can act through the API and then look into
 * or change the tables directly. Steps within a test build on each other, so their order can't be
 * changed freely.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { DashboardCevabi } from '../../../src/app/core/api/records-site.ts';
import type { TapuBilgisi } from '../../../src/app/core/api/records-title.ts';
import type {
  DegerlemeciBasvurulari,
  DegerlemeciBasvuruSonucu,
  DegerlemeciYetkisi,
} from '../../../src/app/core/api/records-valuation.ts';
import { baris, halil, irem } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { appraiserFees } from '../../world/appraisals.ts';
import { dayLength } from '../../world/calendar.ts';
import { pay } from '../../world/fees.ts';

/** Selvili Tepe 1245/8, which has two owners. */
const plot = 20404258;
/**
 * Both belong to the plot above, so one grant for the plot has to cover the two.
 */
const plotShares = [318503156, 318503179];

async function appraisers() {
  const { ask, state } = await testServer();
  const call = <T = ApiCevabi>(who: string, operation: string, body = {}) =>
    ask<T>(who, `/degerlemeci/api/${operation}`, body);
  // Filler that satisfies the body's shape. Only kurumID is compared with the world, and it must
  // be the office of the plot.
  const place = { kurumID: 3125, kurumAdi: '', il: '', ilce: '', mahalle: '', ada: 1, parsel: 1 };
  const BasvuruBelge = {
    ...{ BelgeTip: 27, BelgeAdi: '', Belge: btoa('%PDF-1.3'), Boyut: 9 },
    ...{ DuzenlemeTarihi: new Date(), Duzenleyen: 'morvela', Sayi: 1 },
  };
  return {
    ask,
    call,
    world: state.world,
    // Sends the rows as a JSON string, as the operation expects, with a letter that starts like a
    // PDF so that only the shares decide the outcome.
    apply: (shares: [ZeminId: number, ZeminHisseId: number][]) =>
      call<DegerlemeciBasvuruSonucu>(irem, 'KaydetBasvuru', {
        basvuruData: JSON.stringify(
          shares.map(([ZeminId, ZeminHisseId]) => ({
            ZeminId,
            ZeminHisseId,
            ...place,
            nitelik: '',
            bbNo: null,
          })),
        ),
        belgeList: [{ BasvuruBelge }],
        islemBaslamaSekliAdi: 'SPK Lis. Firmalara ve Uzm. Bilgi ve Belge Verilmesi',
        islemTanimAdi: 'Tapu Kaydı (Hisse)',
        islemTanim: 'Degerlemeci Başvurusu',
      }),
    // The number picks the list: 1 is expired, 2 paid, 3 open deed fee, 4 open service fee or
    // withdrawn.
    listed: async (odemeDurum: number) =>
      (
        await call<DegerlemeciBasvurulari>(irem, 'GetirBasvuruListDegerlemeci', {
          odemeDurum,
          page: 1,
        })
      ).data ?? [],
  };
}

test('each application stands under its payment state, and only unpaid own ones are withdrawn', async () => {
  const { ask, call, listed, world } = await appraisers();
  const ids = async (odemeDurum: number) => (await listed(odemeDurum)).map(({ ID }) => ID);
  assert.deepEqual(
    [await ids(2), await ids(3), await ids(4)],
    [[142008], [142015], [142022, 142026]],
  );
  assert.deepEqual((await ids(1)).slice(0, 2), [142025, 142023]);
  // Of its two fees, the list must name the one that is still open.
  assert.equal((await listed(3))[0]?.BasvuruBilgileri?.EOdemeSeriNo, '7002640400');

  // Takes the other two numbers from the table, so a refusal can't come from a mismatch between
  // the three.
  const withdraws = async (who: string, tablo_id: number) => {
    const { basvuruId, islemNo } = world.row('appraiser-applications', tablo_id);
    const body = { tablo_id, basvuru_id: basvuruId, islem_id: islemNo };
    return (await call(who, 'BasvuruKaldir', body)).success;
  };
  // The first try comes from someone who doesn't own the application, the second hits one with a
  // paid fee. The third is the owner's own and unpaid, and it stays in list 4, marked as
  // withdrawn.
  assert.equal(await withdraws(baris, 142022), false);
  assert.equal(await withdraws(irem, 142015), false);
  assert.equal(await withdraws(irem, 142022), true);
  assert.equal((await listed(4))[0]?.Silindi, 1);
  // Another appraiser can't read the estates of an application that isn't theirs.
  const estates = await ask(baris, 'GetirTasinmazBilgiByTasinmazList', {
    DegerlemeBasvuruId: 142022,
  });
  assert.equal(estates.success, false);
});

test('an application is refused when its shares are wrong, doubled or of two offices', async () => {
  const { apply, world } = await appraisers();
  // The count of fees shows that a refused application costs nothing.
  const before = world.table('fees').length;
  const first: [number, number] = [plot, 318503156];
  // In order: a share named under the wrong estate, the same share twice, and a share of another
  // office. The first share is valid in each case, so the second one causes the refusal.
  const others: [number, number][] = [[plot, 318507596], first, [20407013, 318507596]];
  for (const other of others) assert.equal((await apply([first, other])).success, false);
  assert.equal(world.table('fees').length, before);
});

test('a grant needs a payment, covers every share through its last day, and ends for all of them', async () => {
  const { ask, apply, call, world } = await appraisers();
  // Two shares of one plot come to one fee of 193, not two.
  const { result } = await apply(plotShares.map((share) => [plot, share]));
  assert.deepEqual(result, { OlusanTahakkukBilgileri: [{ Ucret: 193 }] });
  const application = world.table('appraiser-applications').at(-1);
  assert.ok(application);

  // Half a day ago must still pass as a last day, since the authority runs through the end of it.
  // A full day ago, among the wrong values below, must not.
  const lastDay = new Date(Date.now() - dayLength / 2);
  // The changes are spread last, so each wrong case replaces just the fields it names in an
  // otherwise valid grant.
  const grants = async (changes = {}, who = irem) => {
    const to = { tc: baris, mersisno: '0999 0004 1610 0001', tel: '5990000204' };
    const what = { yetkiBitisTarihi: lastDay, BasvuruId: application.id, ZeminId: plot };
    return (await call(who, 'YetkiVer', { yetkiData: { ...to, ...what, ...changes } })).success;
  };
  // The receiver sees the payment details in the title record only while the authority holds.
  const seesRecord = async () => {
    const body = { zeminID: plot, islemID: application.islemNo, allTakyidat: false };
    const { data } = await ask<ApiCevabi<TapuBilgisi>>(
      baris,
      'GetirTapuBilgiTasinmazIcinByTasinmazID',
      body,
    );
    return data?.DegerlemeciOdemeBilgisi?.length === 1;
  };
  const counted = async () =>
    (await ask<DashboardCevabi>(baris, 'GetirDashboardData', { OdemeGecerlilikGunSayisi: 30 }))
      .DashboardData?.TasinmazData.ToplamYetki;

  // The very same grant succeeds further down, so the missing payment is the sole reason for this
  // refusal.
  assert.equal(await grants(), false);
  for (const fee of appraiserFees(world, application)) pay(world, fee);
  // These are a phone number that is one digit off, another firm, the sender as receiver, a last
  // day that is over, one 40 days ahead against a limit of 34, and another application.
  for (const wrong of [
    { tel: '5990000205' },
    { mersisno: '0999 0003 9020 0001' },
    { tc: irem, mersisno: '0999 0003 9020 0001', tel: '5990000201' },
    { yetkiBitisTarihi: new Date(Date.now() - dayLength) },
    { yetkiBitisTarihi: new Date(Date.now() + 40 * dayLength) },
    { BasvuruId: 142023, ZeminId: 20407069 },
  ]) {
    assert.equal(await grants(wrong), false, JSON.stringify(wrong));
  }
  assert.equal(await grants({}, halil), false);
  // The receiver already holds one authority from elsewhere, so the count starts at 1 and none of
  // the refused tries has raised it.
  assert.deepEqual([await seesRecord(), await counted()], [false, 1]);

  // Repeating a grant that is still in force is refused.
  assert.deepEqual([await grants(), await grants()], [true, false]);
  // The grant covers two shares but raises the count by one, from 1 to 2. The list below shows it
  // as one row for the same reason.
  assert.deepEqual([await seesRecord(), await counted()], [true, 2]);
  const paging = { page: 1, pageSize: 8, aramaMetni: '1245/8' };
  const { data } = await call<ApiCevabi<DegerlemeciYetkisi[]>>(
    baris,
    'GetirYetkilendirildigimTasinmazlar',
    paging,
  );
  assert.equal(data?.length, 1);

  const yetki = JSON.stringify(data[0]);
  // The details come first because the removal ends what they describe. A third user gets neither,
  // while the giver may use the row that the receiver was shown.
  for (const operation of ['GetirYetkiDetayBilgisi', 'YetkiKaldirDegerlemeBasvuru']) {
    assert.equal((await call(halil, operation, { yetki })).success, false);
    assert.equal((await call(irem, operation, { yetki })).success, true);
  }
  // Back to the values from before the grant: one removal has ended the authority for both shares.
  assert.deepEqual([await seesRecord(), await counted()], [false, 1]);
});
