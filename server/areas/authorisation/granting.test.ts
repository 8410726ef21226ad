/*
 * Exercises granting, reading and cancelling an authority through the server's operations, then
 * checks the answers, the lists and the messages. The tests share one helper, which starts a
 * server, picks a share without an authority and returns functions bound to that share. Since they
 * work on one share, order matters within a test: a grant has to be cancelled before the next one
 * can succeed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type {
  HisseYetkisi,
  YetkiAyrintisi,
  YetkiListesi,
} from '../../../src/app/core/api/records-authorities.ts';
import { elif, ipek, kerem, osman, seda } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { dayOf, dayText, midnight } from '../../world/calendar.ts';
import { ownedBy } from '../../world/land.ts';

async function osmansLand() {
  const { ask, state } = await testServer();
  // Shares that occur in the authorities table at all are passed over, ended authorities included.
  // Otherwise a refusal, or a hit in the holder's list, could stem from an authority that the test
  // didn't make.
  const taken = state.world.table('authorities').map(({ hisseId }) => hisseId);
  const [share = 0] = ownedBy(state.world, 510003)
    .map(({ id }) => id)
    .filter((id) => !taken.includes(id));
  // The changes are spread last, so they replace any default. The caller normally also names
  // himself as the giver. Passing yetki_veren_tcno in the changes separates the two, which is how
  // a test sends Osman's number from another person's session.
  const grant = async (changes: object = {}, who = osman) => {
    const record = {
      yetki_veren_tcno: who,
      yetkili_user_tcno: kerem,
      yetkili_emlakci_id: null,
      yetki_baslangic_tarihi: midnight(1),
      yetki_bitis_tarihi: midnight(0),
      yetki_turu: '12',
      basvuru_yapabilir: true,
      takyidat_gorebilir: false,
      malikID: [],
      malikTip: [],
      yetkili_user_telefon: '5550001122',
      hisse_id: [share],
      ...changes,
    };
    return (await ask(who, 'KaydetHisseYetki', { yetki_data: JSON.stringify(record) })).success;
  };
  // If the call fails there is no data and the result is undefined, not false. A strict comparison
  // with false therefore also proves that the list was really answered.
  const holds = async (who: string) => {
    const all = { sayfaNo: null, sayfadakiKayitSayisi: 8 };
    const { data } = await ask<YetkiListesi>(who, 'YetkiAldigimTasinmazlar', all);
    return data?.some(({ hisseID }) => hisseID === share);
  };
  const cancel = async (who: string, yetki_iptal_tip: string | number, hisse_id: unknown = share) =>
    (await ask(who, 'IptalYetki', { hisse_id, yetki_iptal_tip })).success;
  return { ask, state, share, grant, holds, cancel };
}

test('an authority until today is in force at once, reaches its holder, and is granted once', async () => {
  const { state, grant, holds } = await osmansLand();
  assert.equal(await grant(), true);
  assert.equal(await holds(kerem), true);
  assert.match(state.world.table('messages').at(-1)?.metin ?? '', /^Osman Başaklı, .* yetki verdi/);
  // The refusal doesn't depend on who is named: a different grantee is turned down too while the
  // first authority lasts.
  assert.equal(await grant({ yetkili_user_tcno: elif }), false);
});

test('the details name the end date that the owner chose, in whatever zone the phone is', async () => {
  const { ask, share, grant, cancel } = await osmansLand();
  const day = midnight(5);
  // The same calendar day starts at different moments. Midnight at +09:00 is 15:00 UTC on the day
  // before, and midnight at -08:00 is 08:00 UTC on the day itself, yet both must come back as one
  // day.
  for (const zone of ['+03:00', '+01:00', '-08:00', '+09:00']) {
    await grant({ yetki_bitis_tarihi: new Date(`${dayOf(day)}T00:00${zone}`) });
    const { result } = await ask<SonucCevabi<YetkiAyrintisi>>(
      osman,
      'AktifYetkiBilgiSatiriniGetir',
      {
        hisse_id: share,
        YetkiVerenMi: false,
      },
    );
    assert.equal(result?.yetkiBitisTarihi, dayText(day), zone);
    // Without this the next round's grant would meet an authority still in force, and the details
    // would show the earlier one.
    await cancel(osman, '0');
  }
});

test('an estate agent is named by the firm, whatever identity number comes with it', async () => {
  const { grant, holds } = await osmansLand();
  const agent = { yetki_turu: '14', yetkili_user_tcno: osman };
  // The default firm id is null, which matches no firm, and the valid identity number beside it
  // must not be used instead.
  assert.equal(await grant(agent), false);
  assert.equal(await grant({ ...agent, yetkili_emlakci_id: 620001 }), false);
  assert.equal(await grant({ ...agent, yetkili_emlakci_id: 620014 }), true);
  assert.equal(await holds(ipek), true);
});

test('a grant that is not the owner’s or makes no sense changes nothing', async () => {
  const { share, grant, holds } = await osmansLand();
  assert.equal(await grant({}, elif), false);
  assert.equal(await grant({ yetki_veren_tcno: osman }, elif), false);
  // Each entry spoils one thing in a grant that would otherwise pass. The last pairs the good
  // share with another one, so the closing check on Kerem's list also shows that nothing was
  // granted for the good share.
  for (const changes of [
    { yetkili_user_tcno: osman },
    { yetkili_user_tcno: '10000000146' },
    { yetki_turu: '11' },
    { basvuru_yapabilir: false },
    { yetki_bitis_tarihi: midnight(-2) },
    { hisse_id: [share, 318506329] },
  ]) {
    assert.equal(await grant(changes), false, JSON.stringify(changes));
  }
  assert.equal(await holds(kerem), false);
});

test('both parties may cancel, by the share or by the record, and nobody else', async () => {
  const { ask, share, grant, holds, cancel } = await osmansLand();
  await grant();
  // Elif is neither party. Osman is the giver, and type 1 lets only the holder end an authority.
  assert.deepEqual([await cancel(elif, '0'), await cancel(osman, '1')], [false, false]);
  assert.deepEqual([await cancel(osman, '0'), await holds(kerem)], [true, false]);
  assert.equal(await cancel(osman, '0'), false);

  await grant();
  assert.deepEqual([await cancel(kerem, '0'), await holds(kerem)], [true, false]);

  await grant();
  const recordFor = async (who: string) =>
    (await ask<ApiCevabi<HisseYetkisi>>(who, 'GetirHisseYetkiliBilgi', { hisse_id: share })).data;
  assert.equal(await recordFor(elif), undefined);
  // Here the type is a number and the id is the authority's own, where the earlier calls sent text
  // and the share's id.
  assert.equal(await cancel(osman, 0, (await recordFor(osman))?.Id), true);
});

test('a call-centre agent’s own session can neither list nor cancel her private authority', async () => {
  const { ask, share, grant } = await osmansLand();
  assert.equal(await grant({ yetkili_user_tcno: seda }), true);
  for (const [operation, body] of Object.entries({
    YetkiAldigimTasinmazlar: { sayfaNo: 1, sayfadakiKayitSayisi: 8 },
    GetirHisseYetkiliBilgi: { hisse_id: share },
    IptalYetki: { hisse_id: share, yetki_iptal_tip: '0' },
  })) {
    // The session's portal is what matters here: the list and the cancellation name the portals
    // they admit, and this one isn't among them.
    assert.equal((await ask(seda, operation, body, 'Hatvox')).success, false, operation);
  }
});
