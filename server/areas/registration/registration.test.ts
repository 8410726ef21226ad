/*
 * Drives seizures and their removal over HTTP, from the request through the signature to the title
 * record, and checks the answers against a world that the tests also read and change directly.
 * Each test begins with its own call of `registry()`, whose helpers form a chain: `seize` or
 * `lift` sends a request and gets a signing code, `sign` posts a decision under that code, and
 * `statusOf` reads where the operation stands. The register changes only at the signature, so the
 * order in which requests and signatures are awaited is part of what is tested.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  ArsivBelgesi,
  EImzaBaslangici,
  EImzaDurumCevabi,
  HacizIslemiKaydi,
  TesisKaydi,
} from '../../../src/app/core/api/records-institutions.ts';
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import { belgin, elif, hasan, okan, sevgi } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { estateOf, placeOf } from '../../world/land.ts';
import { numberOf } from '../../world/parties.ts';
import { titleRecord } from '../../world/title-record.ts';

const hasansShare = 318507164;
/**
 * Turns each top-level field into JSON text of its own while the outer object stays an object: `{
 * a: { b: 1 } }` becomes `{ a: '{"b":1}' }`.
 */
const asJson = (body: object) =>
  Object.fromEntries(Object.entries(body).map(([name, value]) => [name, JSON.stringify(value)]));

/** A server, and Sevgi's requests as the application sends them. */
async function registry() {
  const { ask, state, url } = await testServer();
  const { world } = state;
  const BasvuruBilgi = { Basvuran: '' };
  const letter = { Duzenleyen: '', Tarih: '', Sayi: '1/2', Konu: '', Aciklama: '', Belge: null };

  // Builds the two halves that a request repeats: the seizure and the data for the signature. The
  // server compares them, so the letter's id and the file number 1/2 must be the same in both.
  // `kind` goes only into `eImza`, where it must match the kind of the operation that is created
  // or lifted.
  function common(IslemTuru: string, kind: string, office: number, debtor: string) {
    const TalepBelgeID = world.newId();
    // A letter is accepted only if the user's institution registered it and no other operation
    // uses it. So every request gets a new one, registered by 620008, which is also the creditor.
    world
      .table('registered-documents')
      .push({ id: TalepBelgeID, kod: '', belge: {}, kayitEdenId: 620008 });
    const blank = (names: string, value: unknown) =>
      Object.fromEntries(names.split(' ').map((name) => [name, value]));
    const seizure = {
      ...blank('TapuMudurluguAdi BorcluAdi AlacakliKurumAdi', ''),
      ...{ Silindi: false, ID: 0, HacizIslemleriBorcBilgisi: [], HacizTip: 'Kamu_Haczi' },
      ...{ TapuMudurluguId: office, BorcluKimlikNo: debtor, AlacakliKurumId: 620008 },
      ...{ TakipDosyaNo: '1/2', BorcMiktari: '10.5', TalepBelgeID },
    };
    const eImza = {
      ...blank('IslemRefID GuvenlikKoduGecerlilikTarihi Miat', null),
      ...blank('GuvenlikKodu Dil MimeTuru Amac Aciklama Ivedilik DagitimTuru DosyaAdi Konu', ''),
      ...blank('UstVeriTarih Makam ImzaTarih TapuMudurlukAdi TapuMudurlukKodu', ''),
      ...{ IslemDurum: 0, IslemTuru, IslemEnumDegeri: kind, BelgeNo: '1/2', Portal: 'Kurum' },
      ...{ ReferansID: 620008, TCYK: debtor, TalepBelgeID, ImzalayanKullID: '90' },
    };
    return { seizure, eImza };
  }

  // Takes the office from the share itself, so that the check of the office passes and a test can
  // vary the debtor or the user alone. The share stands in both records because the server
  // compares the two lists.
  function seize(share: number, debtor: string, who = sevgi) {
    const office = placeOf(world, estateOf(world, share)).kurum.id;
    const { seizure, eImza } = common('Haciz_Tesis', 'Kamu_Haczi', office, debtor);
    const HacizIslemleriTasinmaz = [{ TasinmazID: 1, ZeminHisseID: share, ID: 0 }];
    const hacizIslemiTesis = { ...seizure, IslemReferansNo: null, HacizIslemleriTasinmaz };
    const tesisIslemi = {
      BasvuruBilgi,
      HacizTip: 'Kamu_Haczi',
      HacizYazisi: { BelgeTipID: 8, ...letter },
      BorcVeAlacakliBilgi: { Borc: '10.5', Alacakli: '', Mirasci_Veya_UcuncuKisininAdi: null },
      HisseList: { Hisse: [{ HisseID: share, Malik: { MalikTip: 1, MalikRef: 1 } }] },
    };
    return ask<EImzaBaslangici>(
      who,
      'HacizTesisi',
      asJson({ hacizIslemiTesis, tesisIslemi, eImza }),
    );
  }

  // The journal year of the seizure in local time. `lift` sends it by default, and the search by
  // journal number uses it too.
  const year = world.row('registrations', 74028).yevmiye?.tarih.getFullYear() ?? 0;

  /** Lifts a share of the precautionary seizure 74028, which has two. */
  function lift(HisseID: number, who = sevgi, YevmiyeYil = year) {
    // The debtor stays blank, since a removal takes its debtor from the seizure that it ends. The
    // kind must be that of seizure 74028, because it is compared with the stored one.
    const { seizure, eImza } = common('Haciz_Terkin', 'Ihtiyati_Haciz', 3274, '');
    const zeros = { MalikTip: 0, MalikID: 0, SerhBeyanID: 0, TapuBolumSerhBeyanID: 0 };
    const body = {
      hacizIslemiTerkin: {
        ...seizure,
        IslemReferansNo: 74028,
        HacizIslemleriTasinmaz: [{ HisseID }],
      },
      terkinIslemi: {
        BasvuruBilgi,
        HacizTip: 'Kamu_Haczi',
        TerkinYazisi: { BelgeTipID: 9, ...letter },
        TesisIslemBilgi: { YevmiyeNo: 6977, YevmiyeYil, YevmiyeKurumID: 3274 },
        SBIHisseList: { SBIHisse: [{ HisseID, ...zeros }] },
      },
      tesisIslemi: { ID: 74028, tesisKurumId: 3274, tesisYevmiyeYil: '' },
      eImza,
    };
    return ask<EImzaBaslangici>(who, 'HacizTerkini', asJson(body));
  }

  // Posts the decision as the signing page's own form does, with the code in the address and
  // `karar` in the body.
  const sign = ({ islemKodu = '' }: EImzaBaslangici, karar = 'imzala') =>
    fetch(`${url}/download/morvela-eimza-jar?kod=${islemKodu}`, {
      method: 'POST',
      body: `karar=${karar}`,
    });
  // Undefined when the answer carries no status, as for a user who may not see the operation.
  const statusOf = async ({ islemKodu }: EImzaBaslangici, who = sevgi) =>
    (await ask<EImzaDurumCevabi<unknown>>(who, 'eImzaIslemDurumu', { islemKodu })).islemDurum;
  return { ask, world, year, seize, lift, sign, statusOf };
}

test('only a signature within the wait burdens a share, and only once', async () => {
  const { ask, world, seize, sign, statusOf } = await registry();
  // Counts the annotation text that a journalled seizure with file number 1/2 leaves in the title
  // record. Splitting around n occurrences gives n + 1 pieces, hence the minus one.
  const seizures = () =>
    JSON.stringify(titleRecord(world, estateOf(world, hasansShare), { encumbrances: true })).split(
      'Kamu haczi: 1/2',
    ).length - 1;
  const giveUp = ({ islemKodu }: EImzaBaslangici) =>
    ask(sevgi, 'eImzaIslemDurumuGuncelle', { islemKodu });
  const start = () => seize(hasansShare, hasan);
  // Three requests for one share may wait side by side, because a new seizure is not checked
  // against others. They differ only in how they end below.
  const [signed, rejected, late] = [await start(), await start(), await start()];
  assert.deepEqual([await statusOf(signed), seizures()], [0, 0]);

  // The second signature finds the operation already journalled and must not enter a second
  // annotation. Giving up afterwards must not undo it either, so the status stays 3.
  await sign(signed);
  await sign(signed);
  await giveUp(signed);
  await sign(rejected, 'reddet');
  // Here giving up comes first and ends the wait, so the signature that follows arrives too late
  // and the status stays 2.
  await giveUp(late);
  await sign(late);
  assert.deepEqual(
    await Promise.all([signed, rejected, late].map((one) => statusOf(one))),
    [3, 2, 2],
  );
  assert.equal(seizures(), 1);
  assert.equal(await statusOf(signed, okan), undefined);
  assert.equal((await giveUp({ success: true, islemKodu: 'unknown' })).success, false);
});

test("a seizure needs the role and an open share of the debtor's", async () => {
  const { world, seize } = await registry();
  // The debtor's number is taken from the share's real owner. The owner is checked before the
  // share's state, so a wrong number would bring the other refusal.
  const closed = world.row('shares', 318507934);
  assert.match(
    (await seize(closed.id, numberOf(world, closed.malikId) ?? '')).error ?? '',
    /kapalı/,
  );
  assert.match((await seize(hasansShare, elif)).error ?? '', /borçluya ait değil/);
  // A blank number stands for an owner without one. Hasan has a number, so it fails for his share,
  // while the next request succeeds for a share whose owner has none.
  assert.match((await seize(hasansShare, '')).error ?? '', /borçluya ait değil/);
  assert.equal((await seize(318503088, '')).success, true);
  // The role is tested before the share and the debtor, and this request is otherwise valid, so
  // the refusal can only come from the changed roles.
  world.row('memberships', 9103).roller = [1, 5];
  assert.match((await seize(hasansShare, hasan)).error ?? '', /yetkiniz yok/);
});

test('a seizure is lifted share by share, once, and by its own institution', async () => {
  const { ask, world, year, lift, sign, statusOf } = await registry();
  // Searches by journal number, written here with a leading zero: '06977' must find the entry that
  // `lift` names as 6977.
  const find = (who = sevgi) =>
    ask<ApiCevabi<TesisKaydi>>(
      who,
      'HacizIslemiSorgulaByTesisBilgi',
      asJson({
        tesisBilgi: {
          HacizTipi: 'Ihtiyati_Haciz',
          TapuMudurluguId: 3274,
          YevmiyeNumarasi: '06977',
          YevmiyeTarihi: String(year),
        },
      }),
    );
  world.row('memberships', 9101).roller.push(4);
  assert.equal((await find(belgin)).success, false);
  assert.match((await lift(318507182, belgin)).error ?? '', /bulunamadı/);
  // Two years off, not one: the year check allows 14 hours either way, so near New Year a
  // neighbouring year could still match.
  assert.match((await lift(318507182, sevgi, year - 2)).error ?? '', /tutmuyor/);

  // Both requests are accepted because the share is still burdened when each is made. Signing the
  // first ends the entry, so the check at the second signature fails and gives status 2 instead of
  // 3.
  const [first, second] = [await lift(318507182), await lift(318507182)];
  await sign(first);
  await sign(second);
  assert.deepEqual([await statusOf(first), await statusOf(second)], [3, 2]);
  assert.deepEqual((await find()).data?.ZeminHisseIDs, [318507194]);
  // This time the refusal comes at the request itself, since the entry for this share has already
  // ended.
  assert.match((await lift(318507182)).error ?? '', /daha önce terkin/);

  // With the last of the two shares lifted, nothing is left to remove, and the search itself now
  // answers with an error.
  await sign(await lift(318507194));
  assert.match((await find()).error ?? '', /daha önce terkin/);
});

test("an operation's three documents open for its institution only", async () => {
  const { ask } = await registry();
  const filters = { islemTipi: 'Terkin', hacizTipi: 0, YevmiyeNumarasi: null };
  const { result = [] } = await ask<SonucCevabi<HacizIslemiKaydi[]>>(
    sevgi,
    'HacizIslemiSorgula',
    asJson({ filters }),
  );
  const [row] = result;
  assert.equal(row?.ID, 74024);

  const letter = (who: string) =>
    ask<ApiCevabi<{ filedata: string }>>(who, 'GetFileByID', { id: row.TalepBelgeID });
  // The letter's file data is matched as it comes, while the two archive documents below are
  // base64 and must begin with %PDF once decoded.
  assert.match((await letter(sevgi)).data?.filedata ?? '', /858\/6438/);
  assert.equal((await letter(okan)).success, false);
  for (const BelgeTipID of [197, 37]) {
    const body: object = { BasvuruID: row.BasvuruID, islemID: row.IslemID, BelgeTipID };
    const { data } = await ask<ApiCevabi<ArsivBelgesi>>(sevgi, 'GetirArsivBelge', body);
    assert.match(atob(data?.BelgeData ?? ''), /^%PDF/);
    assert.equal((await ask(okan, 'GetirArsivBelge', body)).success, false);
  }
});
