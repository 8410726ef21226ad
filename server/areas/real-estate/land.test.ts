/*
 * Checks lists, parcels, title records, mortgages, authorities and names, mostly by asking a
 * running test server as different people and comparing the answers with known rows. Most tests
 * share one server and its world, so what one changes stays for those after it. Tests that would
 * disturb others, or need altered rows of their own, start a separate server.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi, Id } from '../../../src/app/core/api/records.ts';
import type { YetkiListesi } from '../../../src/app/core/api/records-authorities.ts';
import type {
  IlceKaydi,
  MahalleKaydi,
  ParselKaydi,
  TasinmazHisseKaydi,
  TasinmazListesiCevabi,
} from '../../../src/app/core/api/records-land.ts';
import type {
  RehinVeTasinmazCevabi,
  TapuBilgisi,
} from '../../../src/app/core/api/records-title.ts';
import { belgin, elif, irem, nurten, osman, yusuf } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { authorisedRow, isActive, ownShareRow } from '../../world/land.ts';
import type { Portal } from '../../world/tables.ts';
import { titleRecord } from '../../world/title-record.ts';
import { World } from '../../world/world.ts';

const { state, ask } = await testServer();

const municipality = belgin;

// There is nothing to assert: the test fails if building a record throws, for instance over a row
// that refers to something missing. It uses a fresh world, untouched by the other tests.
test('every record of the world can be joined', () => {
  const world = new World();
  const shows = { owners: true, encumbrances: true, history: true };
  for (const estate of world.table('estates')) titleRecord(world, estate, shows);
  for (const share of world.table('shares')) ownShareRow(world, share);
  for (const authority of world.table('authorities')) authorisedRow(world, authority);
});

test('pages and searches the own real estates', async () => {
  // Gives the total count and the estate IDs on the page, so that one comparison covers both.
  const list = async (who: string, sayfaNo: number, aramaMetni: string) => {
    const body = { sayfadakiKayitSayisi: 8, sayfaNo, aramaMetni, filter_type: '' };
    const answer = await ask<TasinmazListesiCevabi>(who, 'AktifKullanicininTasinmazlari', body);
    const rows = answer.data?.TasinmazList?.Tasinmaz.map(({ ZeminID }) => ZeminID);
    return [answer.data?.KayitSayisi, rows] as const;
  };
  // With 8 rows a page, 200 estates fill exactly 25 pages. Page 26 is empty but must still report
  // the total of 200.
  const [total, last] = await list(osman, 25, '');
  assert.deepEqual([total, last?.length], [200, 8]);
  assert.deepEqual(await list(osman, 26, ''), [200, []]);

  const flat = 20406868;
  // Each of these must find the same flat: blanks around the text, letters without Turkish marks,
  // either case, block and parcel with or without spaces, and whole numbers.
  for (const text of [
    ' ÇANKAYA ',
    'cankaya',
    'MESKEN',
    'mesken',
    '1245/1',
    '1245 / ',
    String(flat),
    '318506263',
  ]) {
    assert.deepEqual(await list(elif, 1, text), [1, [flat]], text);
  }
  // Part of a block number is not enough: '124' must not find block 1245, although '1245 / '
  // without a parcel does.
  assert.deepEqual(await list(elif, 1, '124'), [0, []]);
  // A search text of blanks only counts as no search, so all three estates come back.
  assert.equal((await list(elif, 1, ' '))[0], 3);
});

test('leads from each province down to every parcel, also where there are no block numbers', async () => {
  const { world } = state;
  const rows = async <T>(operation: string, body: object) =>
    (await ask<ApiCevabi<T[]>>(elif, operation, body)).data ?? [];
  const reached: Id[] = [];
  // Several districts can lie in one province; the set asks for each province once.
  const provinces = new Set(world.table('districts').map(({ ilId }) => ilId));
  for (const ilID of provinces) {
    for (const { kurumId } of await rows<IlceKaydi>('GetirIlceByIlID', { ilID, PageName: null })) {
      const offices = { kurumId, PageName: null };
      for (const { ID } of await rows<MahalleKaydi>('GetirMahalleByKurumID', offices)) {
        for (const block of await rows<Id>('GetirAdaNumaralari', { mahalleID: ID })) {
          // Where there are no block numbers the list holds an empty value, which has to be sent
          // as '0'. The expected list below writes a missing block as 0 too, so both sides join to
          // the same text.
          const adaNo = block || '0';
          const parcels = await rows<Id>('GetirParselNumaralari', { mahalleID: ID, adaNo });
          reached.push(...parcels.map((parselNo) => [ID, adaNo, parselNo].join(' ')));
        }
      }
    }
  }
  const parcels = world
    .table('estates')
    .filter((estate) => estate.tip === 'AnaTasinmaz' && isActive(estate))
    .map(({ mahalleId, ada, parsel }) => [mahalleId, ada ?? 0, parsel].join(' '));
  // Both lists are sorted because their order may differ. Comparing arrays instead of sets also
  // catches a parcel that is reached twice.
  assert.deepEqual(reached.sort(), parcels.sort());
});

test('shows a building with its units, and its owners only to those who work for others', async () => {
  // The blank before the 1 is deliberate: the parcel must be found all the same.
  const parcel = { mahalleID: 140249, adaNo: '1245', parselNo: ' 1' };
  const body = { logla: true, ...parcel, aktif: true, pasif: false };
  const find = (who: string) =>
    ask<ApiCevabi<ParselKaydi>>(who, 'GetirBagimsizBolumDmhveAnatasinmaz', body);
  const { data } = await find(municipality);
  // Ten units, no separate right, and the building itself as the main estate.
  assert.deepEqual(
    [data?.bb.length, data?.dmh.length, data?.anatasinmaz[0]?.ID],
    [10, 0, 20404157],
  );
  assert.match(data?.bb[0]?.MalikOzetBilgi ?? '', /KN:\d+$/);
  // The field must be there but empty, not left out.
  assert.equal((await find(elif)).data?.bb[0]?.MalikOzetBilgi, '');
});

test('lets owners and whom they authorise read the register, as far as the authority goes', async () => {
  // Gives the number of owners and of annotations, those on the estate and those on shares added
  // up. It gives undefined when the answer has no data.
  const read = async (who: string, zeminID: number, portal?: Portal) => {
    const body = { zeminID, islemID: null, allTakyidat: false };
    const operation = 'GetirTapuBilgiTasinmazIcinByTasinmazID';
    const { data } = await ask<ApiCevabi<TapuBilgisi>>(who, operation, body, portal);
    return data && [data.Hissedar.length, data.TasinmazSerhBeyanlar.length + data.HisseSerh.length];
  };
  const shared = 20404344;
  assert.deepEqual(await read(municipality, shared), [40, 10]);
  assert.deepEqual(await read(yusuf, shared), [40, 10]);
  assert.equal(await read(elif, shared), undefined);
  // an appraiser sees what was paid for: not yet this flat, but Elif's
  const appraiser = irem;
  // Without access to the content the appraiser still gets a record, but with empty lists; Elif
  // further up gets no record at all.
  assert.deepEqual(await read(appraiser, shared, 'Degerlemeci'), [0, 0]);
  assert.deepEqual(await read(appraiser, 20406868, 'Degerlemeci'), [1, 1]);

  // Yusuf may see who owns Nurten's house, but no encumbrances, until she allows it
  const { world } = state;
  const authority = world.table('authorities').find(({ id }) => id === 83117);
  assert.ok(authority);
  const house = world.row('shares', authority.hisseId).tasinmazId;
  // Copies an existing annotation onto the house, so that there is something to hide. Without it
  // the count would not change when the authority is widened.
  world.table('annotations').push({ ...world.row('annotations', 53602), tasinmazId: house });
  // The steps build on each other through the same authority: first owners only, then encumbrances
  // as well once takyidatGorebilir is set, and nothing after kaldirma has a date.
  assert.deepEqual(await read(yusuf, house), [1, 0]);
  authority.takyidatGorebilir = true;
  assert.deepEqual(await read(yusuf, house), [1, 1]);
  authority.kaldirma = new Date();
  assert.equal(await read(yusuf, house), undefined);
});

test('sends only the mortgages that are in force', async () => {
  const { state, ask } = await testServer();
  const mortgage = state.world.row('mortgages', 41258);
  const ZeminId = state.world.row('shares', mortgage.hisseId).tasinmazId;
  const ids = async () =>
    (await ask<RehinVeTasinmazCevabi>(osman, 'GetirRehinVeTasinmazIDDen', { ZeminId })).data?.map(
      ({ ID }) => ID,
    );
  assert.deepEqual(await ids(), [mortgage.id]);
  mortgage.durum = 'Pasif';
  // With no active mortgage left the answer is an empty list; missing data would give undefined
  // and fail.
  assert.deepEqual(await ids(), []);
});

test('tells either side once that an authority ended because the share was sold', async () => {
  const list = async (who: string, operation: string) => {
    const body = { sayfaNo: null, sayfadakiKayitSayisi: null };
    const answer = await ask<YetkiListesi>(who, operation, body);
    const rows = answer.data?.length ?? 0;
    // The second number is how many rows exceed the reported total. An authority that has ended is
    // sent as an extra row which that total leaves out.
    return [answer.silinenYetkiler?.length, rows - (answer.noPagingTotalCount ?? 0)];
  };
  for (const [who, operation] of [
    [yusuf, 'YetkiVerdigimTasinmazlar'],
    [nurten, 'YetkiAldigimTasinmazlar'],
  ] as const) {
    // Asking changes what the next answer holds: the first tells of the ended authority, the
    // second no longer does. Nurten must still be told after Yusuf has read his list, so each side
    // is remembered separately. An earlier request for these lists on the shared server would use
    // up the notice.
    assert.deepEqual(await list(who, operation), [1, 1]);
    assert.deepEqual(await list(who, operation), [0, 0]);
  }
});

test('splits the own shares by whether a declaration forbids transactions', async () => {
  const list = async (filter_type: string) => {
    const body = { sayfadakiKayitSayisi: 8, sayfaNo: 1, aramaMetni: '', filter_type };
    const operation = 'AktifKullanicininTasinmazlari';
    return (await ask<ApiCevabi<TasinmazHisseKaydi[]>>(yusuf, operation, body)).data ?? [];
  };
  // The barred share must be the only one in the second list and absent from the first, which must
  // not be empty, or the check with every would pass without proving anything.
  const [free, frozen] = [await list('beyantesis'), await list('beyanterkin')];
  assert.deepEqual(
    frozen.map(({ hisseID }) => hisseID),
    [318507063],
  );
  assert.ok(frozen[0]?.Hisse?.IslemYapilamazBeyanBilgileri);
  assert.ok(free.length > 0 && free.every(({ hisseID }) => hisseID !== 318507063));
});

test('says which shares carry annotations or wait for an application', async () => {
  const { state, ask } = await testServer();
  const hisseIds = [318507164, 318506308];
  // Both shares are given to Elif first, so that one owner has a share for each outcome.
  for (const one of hisseIds)
    state.world.row('shares', one).malikId = state.world.personOf(elif)?.id ?? 0;
  // This operation takes the IDs as JSON text, the next one as a plain list.
  assert.deepEqual(
    await ask(elif, 'getSerhBeyanliHisseIds', { hisseIds: JSON.stringify(hisseIds) }),
    { success: true, data: { serhBeyanli: [318507164], serhBeyansiz: [318506308] } },
  );
  assert.deepEqual(await ask(elif, 'getBasvusuVarmiControl', { hisseIds }), {
    success: true,
    data: [
      { success: true, basvuru: false, hisseId: 318507164 },
      { success: true, basvuru: true, hisseId: 318506308 },
    ],
  });
});

test('knows names in capitals of any keyboard', async () => {
  const name = { ad: 'ELIF', soyad: 'sarıdal', baba_ad: 'RIZA' };
  const check = (tcno: string) => ask(osman, 'KimlikDogrula', { tcno, ...name });
  assert.deepEqual(await check(elif), { success: true, result: true });
  // The same name with another person's number must fail, so the number and the name are checked
  // together.
  assert.deepEqual(await check(osman), { success: false, result: false });
});
