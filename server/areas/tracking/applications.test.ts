/*
 * Checks who may see, cancel and remove an application, what that does to the counts and the fees
 * to pay, and whom the usage log covers. Each test starts a server of its own, because the tests
 * change applications and add usage rows. They compare the answers before and after a step, and
 * where no operation leads to the needed state they write to the world directly.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { LogCevabi } from '../../../src/app/core/api/records-institutions.ts';
import type { DashboardCevabi } from '../../../src/app/core/api/records-site.ts';
import { belgin, elif, nurten, pinar, yusuf } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';

/**
 * Wraps a fresh server in three short questions: whether an operation succeeds, the counts on the
 * dashboard, and the numbers of the applications with a fee to pay.
 */
async function tracking() {
  const { ask, state } = await testServer();
  return {
    ask,
    state,
    does: async (who: string, operation: string, basvuru_id: number) =>
      (await ask(who, operation, { basvuru_id })).success,
    counts: async (who: string) =>
      (await ask<DashboardCevabi>(who, 'GetirDashboardData', { OdemeGecerlilikGunSayisi: 30 }))
        .DashboardData?.BasvuruData,
    // undefined if the operation refuses, hence the question marks where it is used.
    toPay: async (who: string) =>
      (await ask<ApiCevabi<{ ID: number }[]>>(who, 'GetirAktifKullanicininBasvurulari')).data?.map(
        ({ ID }) => ID,
      ),
  };
}

test('only its owner cancels an application, which then leaves the fees and changes the counts', async () => {
  const { does, counts, toPay } = await tracking();
  // Both belong to the same citizen, but only the first is in a state that can still be cancelled.
  const [received, underWay] = [2260678, 2260692];
  assert.deepEqual(await counts(nurten), { islemde: 6, tamamlandi: 3, iptal: 2 });
  assert.deepEqual((await toPay(nurten))?.sort(), [received, 2260743, 2260920]);

  // Three refusals come first: a stranger, an application that is too far on, and removing one
  // that is still in progress. They must change nothing, as the counts afterwards differ by the
  // one successful cancellation only: 6, 3, 2 become 5, 3, 3.
  assert.equal(await does(elif, 'BasvuruIptal', received), false);
  assert.equal(await does(nurten, 'BasvuruIptal', underWay), false);
  assert.equal(await does(nurten, 'BasvuruKaldir', received), false);
  assert.equal(await does(nurten, 'BasvuruIptal', received), true);
  assert.deepEqual(await counts(nurten), { islemde: 5, tamamlandi: 3, iptal: 3 });
  assert.equal((await toPay(nurten))?.includes(received), false);

  // Elif's second completed application came through LUMO, where tracking can't list it.
  assert.equal((await counts(elif))?.tamamlandi, 1);
});

test('an agent follows what she filed, and removes it from her own list only', async () => {
  const { ask, state, does, counts } = await tracking();
  const ID = 2261471;
  const Basvuru = { ID, BasvuruId: ID, Lumo: false, IslemTipKodu: '01', isExpanded: false };
  // The agent who filed the application sees its real estate; a citizen who has nothing to do with
  // it is refused.
  assert.equal((await ask(pinar, 'GetirTasinmazListByBasvuruId', { Basvuru })).success, true);
  assert.equal((await ask(elif, 'GetirTasinmazListByBasvuruId', { Basvuru })).success, false);
  const documents = { islemtipi: null, BasvuruId: ID };
  assert.equal((await ask(pinar, 'GetirBelgeListesiForBelgeEkle', documents)).success, true);

  // Set by hand to a state that counts as completed, since an application in progress can't be
  // removed.
  state.world.row('applications', ID).durum = 32;
  assert.equal(await does(pinar, 'BasvuruKaldir', ID), true);
  // The removal takes it from the agent's count, while the other person on the application keeps
  // it.
  assert.equal((await counts(pinar))?.tamamlandi, 0);
  assert.equal((await counts(yusuf))?.tamamlandi, 1);
});

test('the usage log holds the own users only, and the whole of the last day', async () => {
  const { ask, state } = await testServer();
  const [own, bank] = [620006, 620007];
  // Months count from 0 in Date, so this is 5 March, at midnight local time; the log gives the
  // month as 3.
  const day = new Date(2020, 2, 5);
  const none = { ucretli: false, anaTasinmaz: 0, bagimsizBolum: 0, daimiHak: 0, tasinmazYok: 0 };
  const used = (kullaniciId: number, tarih: Date, basarili: number) =>
    state.world.table('usage').push({ ...none, basarisiz: 0, kullaniciId, tarih, basarili });
  // The amounts are powers of ten, so a sum shows which rows went into it. 11 means the late
  // evening of the last day and the second user; 100 would be the next day's midnight, and 1000
  // the user from outside.
  used(7345, new Date(2020, 2, 5, 23, 30), 1);
  used(7384, day, 10);
  used(7345, new Date(2020, 2, 6), 100);
  used(7348, day, 1000);
  const log = async (ID: number, user: unknown) => {
    const LogData = {
      ...{ portal: 'Kurum', institution: [{ ID }], user, startDate: day, endDate: day },
      ...{ groupInstitution: true, groupUser: false, groupDate: 'month' },
    };
    const { result } = await ask<LogCevabi>(belgin, 'getLogKurum', { LogData }, 'Kurum');
    return result?.map((row) => [row['Tarih'], row['BasariliIStekSayisi']]);
  };

  assert.deepEqual(await log(own, ''), [[3, 11]]);
  // Naming a user narrows the log to that one's 10. Naming the user from outside gives no rows,
  // even under the caller's own institution.
  assert.deepEqual(await log(own, [{ ID: 7384, KullaniciAdi: '' }]), [[3, 10]]);
  assert.deepEqual(await log(own, [{ ID: 7348, KullaniciAdi: '' }]), []);
  // Asking for another institution is refused as a whole, so there is no result at all, unlike the
  // empty list above.
  assert.equal(await log(bank, null), undefined);
  const users = await ask(belgin, '/yonetim/GetirKurumKullaniciListe', { kurumIDs: [bank] });
  assert.equal(users.success, false);
});
