/*
 * Files applications through the server and looks at the answer and at what the world holds
 * afterwards. setUp gives a file function whose defaults make a valid application; each test
 * changes a few arguments to reach one rule of save.ts. The expected ids come from the test world,
 * so a change to its data can break these tests without a change in the code. The last test is
 * about the lists from which an authorised person chooses a share.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { files } from '../../files.ts';
import { elif, okan, pinar, yusuf } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { feesOf } from '../../world/fees.ts';

/**
 * Four shares for four situations: the applicant's own, one that is barred, one with an open
 * application, and one of another owner that needs an authority.
 */
const [own, frozen, underWay, fathers] = [318506263, 318506282, 318506308, 318506329];

async function setUp() {
  const server = await testServer();
  const { world } = server.state;
  /** A sale of Elif's own share with two uploaded files, unless the arguments say otherwise. */
  const file = ({
    who = elif,
    code = '0101111311',
    share = own,
    office = 3125,
    count = 2,
    size = 3,
  }) => {
    // The portal has to suit the person, because basesOf derives the allowed bases from it:
    // Vatandas gives 11, Emlakci 14 and Kurum 21.
    const portal = who === pinar ? 'Emlakci' : who === okan ? 'Kurum' : 'Vatandas';
    const user = world.userOf(who, portal);
    assert.ok(user);
    // Three bytes, which match the default size of 3. The check compares this length with Boyut,
    // so size 4 stands for a file that didn't arrive as described.
    server.state.memory(files).keep(user, 'a.pdf', Buffer.from('pdf'));
    // The same entry is repeated count times, so the files share one name and one type.
    const belge = {
      BelgeTip: 10,
      BelgeAdi: 'a.pdf',
      Belge: '',
      Boyut: size,
      DuzenlemeTarihi: '',
      Duzenleyen: 'morvela',
      Sayi: 1,
    };
    const data = {
      Basvuru: {
        KurumRef: office,
        BasvuranAd: 'A',
        BasvuranSoyad: 'B',
        BasvuranTCKimlikno: who,
        IslemTanim: 'Tapu/Satış',
        Zemin: '',
        KullaniciRef: 34094,
        Aciklama: '',
        Durumu: '1',
        KayitKullaniciRef: 34094,
        BasvuranAdres: '',
        VersiyonSahibi: 'WEB BASVURU',
        AkidYetkiliKullaniciRef: 34094,
        BasvuranTelefon: '0',
        YetkiTalebiIleYapilanIslemMi: 0,
        BasvuranTelefon2: '',
        BasvuranEmlakciMi: 0,
        IlkKayitKullaniciRef: 34094,
        KurumAdi: 'X',
        IslemTanimID: 1,
        IslemTip: 'Tapu',
        IslemTipKodu: code,
        KurumTip: 'Bolge_Mudurlugu',
        IlceRef: 0,
      },
      TasinmazHisseList: {
        TasinmazHisse: [
          { TasinmazID: world.row('shares', share).tasinmazId, HisseIDList: { HisseID: [share] } },
        ],
      },
      BasvuruBelgeList: { BasvuruBelge: Array.from({ length: count }, () => belge) },
      TarafSMSBilgi: null,
      SeciliTasinmazBilgi: [{ zeminHisseId: share }],
    };
    // The smallest definition that pdfTemplate accepts.
    const pdftemplate = JSON.stringify({ content: [], styles: {}, defaultStyle: {} });
    return server.ask(
      who,
      'KaydetBasvuru',
      { basvuru_data: JSON.stringify(data), pdftemplate },
      portal,
    );
  };
  return { ...server, world, file };
}

test("an application under an authority stands in the owner's name, with fees and messages", async () => {
  const { world, file } = await setUp();
  // Basis 12 in place of 11: the share belongs to somebody else, and the right to apply comes from
  // an authority.
  const sale = { share: fathers, code: '0101121311' };
  assert.equal((await file(sale)).success, true);

  const saved = world.table('applications').at(-1);
  assert.ok(saved);
  // The applicant is the owner of the share, 510027, while kullaniciId keeps the user who filed
  // it, 7303. The 10 is the state of an application just received.
  assert.deepEqual(
    [saved.basvuranId, saved.kullaniciId, saved.islemId, saved.durum, saved.hisseler],
    [510027, 7303, 101, 10, [fathers]],
  );
  // This transaction names no second document of type 10, so both files count as document 1.
  assert.deepEqual(
    saved.belgeler.map(({ belgeId }) => belgeId),
    [1, 1],
  );
  assert.ok(feesOf(world, 'basvuru', saved.id).length > 0);
  const told = world
    .table('messages')
    .filter(({ metin }) => metin.includes(`${saved.siraNo} sıra`));
  // The user who filed it is told first, then the owner's account.
  assert.deepEqual(
    told.map(({ kullaniciId }) => kullaniciId),
    [7303, 7327],
  );

  // The same request fails the second time, because the first one is now open on that share.
  assert.match((await file(sale)).message ?? '', /süren bir başvurusu/);
});

test('files of a type that two documents share are spread over both', async () => {
  const { world, file } = await setUp();
  assert.equal((await file({ code: '0112111311' })).success, true);
  const saved = world.table('applications').at(-1);
  // Type 10 belongs to documents 1 and 31 here. The first file takes 1, and the second takes the
  // one still to be filled.
  assert.deepEqual(
    saved?.belgeler.map(({ belgeId }) => belgeId),
    [1, 31],
  );
});

test('a faulty application is refused and leaves nothing behind', async () => {
  const { world, file } = await setUp();
  const before = world.table('applications').length;
  // Each case breaks one rule and leaves the rest at the defaults, so the message shows which
  // check answered. 010111 lacks the party that 0101 needs, and 0101111111 names one that doesn't
  // fit. 010811 gets past the code check but sends a share that this transaction doesn't take.
  // With basis 12 the applicant's own share is refused as well, since that basis counts
  // authorities and not ownership.
  const cases: [Parameters<typeof file>[0], RegExp][] = [
    [{ code: '0999111311' }, /İşlem bulunamadı/],
    [{ code: '010111' }, /kodu geçersiz/],
    [{ code: '0101111111' }, /kodu geçersiz/],
    [{ code: '0101211311' }, /başvuru yapamazsınız/],
    [{ code: '010811' }, /Taşınmaz seçimi/],
    [{ office: 1 }, /müdürlük/],
    [{ share: fathers }, /yetkiniz yok/],
    [{ code: '0101121311' }, /yetkiniz yok/],
    [{ who: pinar, code: '0101141311', share: 318506975 }, /yetkiniz yok/],
    [{ who: okan, code: '0101211311' }, /Bu işlem için yetkiniz yok/],
    [{ share: underWay }, /süren bir başvurusu/],
    [{ share: frozen }, /işlem yapılamaz/],
    [{ count: 0 }, /belgeler eksik/],
    [{ size: 4 }, /sunucuda bulunamadı/],
  ];
  for (const [changes, reason] of cases) {
    // An accepted application has no message; "saved" stands in for it, so the failure shows that
    // nothing was refused.
    assert.match((await file(changes)).message ?? 'saved', reason, JSON.stringify(changes));
  }
  // Counts once after all cases, so a refusal that had stored something on the way would show
  // here.
  assert.equal(world.table('applications').length, before);
});

test('an authority without the right to apply is not offered', async () => {
  const { ask } = await setUp();
  const body = { yetki_tip: '13', page: 1, pageSize: 8, aramaMetni: '' };
  assert.equal((await ask(yusuf, 'GetYetkilendirilenTasinmazForBasvuruYap', body)).totalCount, 0);
  // The full path is needed because this operation isn't under /genel/api, where a bare name such
  // as KaydetBasvuru leads.
  const { data } = await ask<ApiCevabi<{ hisseID: number }[]>>(
    pinar,
    '/emlakci/api/GetirEmlakciYetkilendirildigiTasinmaz',
    { sayfaNo: 1, sayfadakiKayitSayisi: 8 },
    'Emlakci',
  );
  assert.deepEqual(
    data?.map(({ hisseID }) => hisseID),
    [318507042, 318506856, 318507207],
  );
});
