/*
 * Sends valuation requests and property searches to a test server as different users, and checks
 * what is saved, charged, found or refused. `save` builds a complete request that a test can alter
 * in single fields. The tests share one world, so they look at its last row or compare counts
 * instead of expecting an empty table.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type { TasinmazKaydi } from '../../../src/app/core/api/records-land.ts';
import type { DegerlemeTalepSonucu } from '../../../src/app/core/api/records-valuation.ts';
import { ayse, derya, hasan, irem, nihal, tolga, yusuf } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { feesOf } from '../../world/fees.ts';
import type { Header } from './request-bodies.ts';

/**
 * Ids of shares, not of properties. `save` looks up the property that belongs to each.
 */
const [hasansFlat, hasansHouse, yusufsPlot] = [318507153, 318507171, 318507042];
/** Yusuf has an authority over the plot only, but a power of attorney for Ayşe. */
const [aysesPlot, aysesFlat] = [318506873, 318506856];

const { ask, state } = await testServer();
const { world } = state;

/**
 * Header fields that must be present as text. `save` fills them with empty strings, so a test
 * names only what it cares about.
 */
const texts =
  'Adi SoyAdi SabitTelefon GSM ePosta Adres MalikTCKN MalikAdi MalikSoyAdi MalikSabitTelefon MalikGSM MalikePosta MalikAdres VKN Mersis NoterAdi VekaletTarihi YevmiyeNumarasi Aciklama DegerlemeTalepNoktasi DegerlemeTalepTip';

/**
 * Saves a request the way a client does. The letter comes first and takes three calls: one for a
 * uuid, one that stores a file under it, and one that exchanges the uuid for the file's id.
 */
async function save(who: string, shares: number[], changes: Partial<Header> = {}, TarifeID = 211) {
  const { data: uuid } = await ask<ApiCevabi<string>>(who, 'GenereteIDforFile');
  await ask(who, 'GenerateFile', { file_data: '{}', uuid });
  const { data: OlusturulanBelgeId } = await ask(who, 'GetFileIDByUUID', { uuid });
  // Later spreads win and `changes` is last, so a test can replace TCKN or even the id of the
  // letter just made.
  const header = {
    ...Object.fromEntries(texts.split(' ').map((name) => [name, ''])),
    ...{ TCKN: who, BasvuranTip: '1', HatvoxMi: false, DegerlemeTalepSahibi: '1' },
    ...{ OlusturulanBelgeId, BelgeBilgileri: null, ...changes },
  };
  // The property is read from the share, so the ids in a row agree and a refusal can't come from a
  // mismatch between them.
  const details = shares.map((share) => {
    const estate = world.row('shares', share).tasinmazId;
    return {
      ...{ ZeminID: estate, ZeminHisseID: share, ZeminBrut: 100, ZeminNet: 90, Aciklama: 'Not' },
      ...{
        GrupID: 21,
        GrupAdi: '',
        TarifeID,
        TarifeAdi: '',
        DegerlemeAmac: '',
        DegerlemeAmacID: 2,
      },
      TasinmazDetay: { zeminId: estate, zeminHisseId: share },
    };
  });
  // Header and rows travel as two JSON texts inside the body.
  return ask<ApiCevabi<DegerlemeTalepSonucu>>(who, 'DegerlemeTalepEkle', {
    DegerlemeTalep: JSON.stringify(header),
    DegerlemeTalepDetay: JSON.stringify(details),
  });
}

test("a request gets one fee for its tariffs, and its shares' owner whatever it says", async () => {
  // The request claims 7324 as its owner, but the saved row is expected to hold 510008, the owner
  // of both shares.
  const { data } = await save(hasan, [hasansFlat, hasansHouse], { MalikID: 7324 });
  const saved = world.table('valuations').at(-1);
  assert.deepEqual(
    [saved?.malikId, saved?.amac, data?.talepDurumAciklama],
    [510008, 'Diger', 'Ödeme Bekliyor'],
  );
  // Two shares under tariff 211 lead to a single payment of 10800. The due date and number are
  // compared with the stored fee, since they are only known once it exists.
  const [fee] = feesOf(world, 'degerlemeTalebi', saved?.id ?? 0);
  assert.deepEqual(data?.odemeListesi, [
    {
      odemeTutari: 10800,
      sonOdemeTarihi: fee?.sonOdeme.toISOString(),
      tahakkukNo: fee?.eTahsilatNo,
    },
  ]);
});

test('only those who may act for the owner get a request saved', async () => {
  // Each case holds a name, whether the request should be saved, and the arguments for `save`.
  // Some work as pairs: Ayşe's flat is refused to Yusuf himself but accepted from Nihal in his
  // name. Yusuf may also ask for Ayşe's plot alone, but not together with his own, as that makes
  // two owners.
  const cases: [string, boolean, Parameters<typeof save>][] = [
    ['an authorised share', true, [yusuf, [aysesPlot]]],
    ['a share without authority', false, [yusuf, [aysesFlat]]],
    ['two owners', false, [yusuf, [yusufsPlot, aysesPlot]]],
    ["in another's name", false, [yusuf, [aysesPlot], { TCKN: ayse, HatvoxMi: true }]],
    ['a caller by proxy', true, [nihal, [aysesFlat], { TCKN: yusuf, HatvoxMi: true }]],
    ['a caller without proxy', false, [nihal, [aysesFlat], { TCKN: hasan, HatvoxMi: true }]],
    ['a caller of other staff', false, [tolga, [hasansFlat], { TCKN: hasan, HatvoxMi: true }]],
    ['an appraiser without consent', false, [irem, [hasansFlat], { TCKN: hasan }]],
    ['no share', false, [hasan, []]],
    ['a share twice', false, [hasan, [hasansFlat, hasansFlat]]],
    ["another group's tariff", false, [hasan, [hasansFlat], {}, 217]],
    ['no letter', false, [hasan, [hasansFlat], { OlusturulanBelgeId: 0 }]],
  ];
  for (const [name, isSaved, request] of cases) {
    // Counting rows shows that a refusal leaves nothing behind and a success adds exactly one, as
    // Number(true) is 1.
    const before = world.table('valuations').length;
    assert.equal((await save(...request)).success, isSaved, name);
    assert.equal(world.table('valuations').length - before, Number(isSaved), name);
  }
});

test('the search finds a share by its owner, a representative or a proxy', async () => {
  const plot = { mahalleID: 140550, adaNo: 402, parselNo: 1, bbNo: '' };
  // Spread over the default plot, this replaces mahalleID and adaNo but keeps parselNo 1.
  const company = {
    SorguTip: 2,
    KimlikNo: '9990001101',
    mersisNO: '0999000110100001',
    mahalleID: 140676,
    adaNo: 3021,
  };
  // Returns the ids of the shares found. An empty list means that the search ran without a match,
  // undefined that the reply had no result, which is how a refusal shows.
  const find = async (who: string, query: object) => {
    const body = {
      ...plot,
      sayfaNo: 1,
      sayfadakiKayitSayisi: 100000,
      aramaMetni: '',
      mersisNO: null,
      temsilciTCKN: null,
      ...query,
    };
    const { result } = await ask<SonucCevabi<TasinmazKaydi[]>>(
      who,
      'DegerlemeciTalepTasinmazSorgu',
      body,
    );
    return result?.map(({ ZeminHisseID }) => ZeminHisseID);
  };
  assert.deepEqual(await find(irem, { SorguTip: 1, KimlikNo: ayse }), [aysesPlot]);
  // Yusuf may act for the plot but doesn't own it, so a search by owner runs and finds nothing.
  assert.deepEqual(await find(irem, { SorguTip: 1, KimlikNo: yusuf }), []);
  // With SorguTip 3 the number is that of the person whom the caller represents. Nihal reaches
  // Ayşe's plot through Yusuf, but gets no result for Hasan.
  assert.deepEqual(await find(nihal, { SorguTip: 3, KimlikNo: yusuf }), [aysesPlot]);
  assert.equal(await find(nihal, { SorguTip: 3, KimlikNo: hasan }), undefined);
  // A company search also needs one of its representatives: Derya's number works, Hasan's gets no
  // result.
  assert.deepEqual(await find(irem, { ...company, temsilciTCKN: derya }), [318507248]);
  assert.equal(await find(irem, { ...company, temsilciTCKN: hasan }), undefined);
  // The query is the one that worked for Irem above, so here the caller makes the difference.
  assert.equal(await find(hasan, { SorguTip: 1, KimlikNo: ayse }), undefined);
  assert.equal(await find(tolga, { SorguTip: 1, KimlikNo: ayse }), undefined);
});
