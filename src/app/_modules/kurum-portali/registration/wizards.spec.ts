import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { settings } from '../../../../environments/settings';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, takeRequest, unanswered } from '../../../../testing/server';
import { passTime, settle } from '../../../../testing/settle';
import { field, hasButton, isTicked, row, shown, text } from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { KurumModel } from '../../../core/aktif-kullanici.model';
import { GenelService } from '../../../core/api/genel.service';
import { portalServices } from '../../portal.services';
import { TasinmazAraComponent } from '../search/tasinmaz-ara.component';
import { OrtakGiderlereKatilimPayiTerkiniComponent } from './beyan-terkin/ortak-giderlere-katilim-payi-terkini.component';
import { OrtakGiderlereKatilimPayiTesisiComponent } from './beyan-tesis/ortak-giderlere-katilim-payi-tesisi.component';
import { HacizTerkinComponent } from './haciz-terkin/haciz-terkin.component';
import { removalLetter, SeizureRemoval } from './haciz-terkin/seizure-removal';
import { HacizTesisComponent } from './haciz-tesis/haciz-tesis.component';

const accepted = { success: true, islemKodu: '42' };
const BasvuruBilgi = { Basvuran: 'Daire' };
const zeros = { MalikTip: 0, MalikID: 0, SerhBeyanID: 0, TapuBolumSerhBeyanID: 0 };

const known = { message: 'İşlem başarılı.', result: [{ birim: 'Servis', unvan: 'Şef' }] };

async function open(
  wizard: Type<unknown>,
  inputs = {},
  Kurum: KurumModel | null = new KurumModel(8, 'Daire', ''),
  signer: object = known,
) {
  signIn({ Portal: 'Kurum', Kurum });
  const fixture = await openScreen(wizard, inputs);
  await answer('AktifKurumVeKullaniciBilgileriniGetir', signer);
  return fixture;
}

async function storeLetter(): Promise<string> {
  await answer('GenereteIDforFile', { success: true, data: 'code' });
  const { file_data: letter } = await answer<{ file_data: string }>('GenerateFile');
  await answer('GetFileIDByUUID', { success: true, data: 31 });
  return letter;
}

/** Plays the storing of the letter and the request. Returns the letter and the request's records. */
async function send(operation: string, reply: object = accepted) {
  const letter = await storeLetter();
  const body = await answer<Record<string, string>>(operation, reply);
  const records = Object.entries(body).map(
    ([name, json]) => [name, JSON.parse(json) as object] as const,
  );
  return { letter, records: Object.fromEntries(records) };
}

const awaited = 'app_ortak_giderlere_katilim_payi_terkini_html_7';

/** Polls until the wait for a signature runs out. */
async function timeOut() {
  for (let tick = 1; tick < 60; tick++) {
    await passTime(5000);
    await answer('eImzaBeyanIslemDurumu', { success: true, islemDurum: 0 });
  }
  await passTime(5000);
  await answer('eImzaIslemDurumuGuncelle');
}

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 2, 5, 0, 30) });
  TestBed.configureTestingModule({ providers: portalServices });
  // The tests' DOM can't draw the logos.
  vi.spyOn(TestBed.inject(GenelService), 'GeneratePdf').mockImplementation((letter) => letter);
});
afterEach(() => vi.useRealTimers());

describe('a registration', () => {
  const share = {
    ...{
      zeminId: 1,
      zeminHisseId: 11,
      kurumId: '3',
      kurum: 'Çankaya',
      ada: 0,
      parsel: 4,
      bbNo: null,
      zeminTapuBolumDurum: 'Pasif',
    },
    ...{
      il: 'Ankara',
      ilce: 'Çankaya',
      mahalle: 'Bahçe',
      malikOzetBilgi: '1/2) Ali KN:123',
      malikKimlikNo: '123',
    },
  };

  async function toDebt(next: string, ...opening: Parameters<typeof open>) {
    const fixture = await open(...opening);
    expect(hasButton(next)).toBe(false);
    const search = fixture.debugElement.query(By.directive(TasinmazAraComponent));
    search.triggerEventHandler('getSelectedItems', [{ ...share }]);
    await settle();
    await press(next);
    await type('app_borc_bilgisi_component_html_13', '9/1');
    // The amount's field is not left, as on a phone that keeps the focus there.
    const amount = field('app_borc_bilgisi_component_html_12');
    amount.value = '1234,5,6';
    amount.dispatchEvent(new Event('input'));
    return fixture;
  }

  it('keeps the debt that was entered while its debtor stays the same', async () => {
    const [next, amount] = [
      'app_haciz_tesis_component_html_1',
      'app_borc_bilgisi_component_html_12',
    ];
    const fixture = await toDebt(next, HacizTesisComponent, { hacizTipi: 'Haciz_Tesis' });
    await type(amount, '1250,75');
    for (const [malikKimlikNo, shown] of [
      ['123', ['1.250,75', '9/1']],
      ['456', ['', '']],
    ] as const) {
      await press('app_haciz_tesis_component_html_2');
      const search = fixture.debugElement.query(By.directive(TasinmazAraComponent));
      search.triggerEventHandler('getSelectedItems', [{ ...share, malikKimlikNo }]);
      await settle();
      await press(next);
      const fields = [amount, 'app_borc_bilgisi_component_html_13'].map((label) => field(label));
      expect(fields.map(({ value }) => value)).toEqual(shown);
    }
  });

  it('of a seizure against heirs names the same debt in letter and records', async () => {
    const next = 'app_haciz_tesis_component_html_1';
    await toDebt(next, HacizTesisComponent, { hacizTipi: 'Mirasci_Tesis', mirasciHaczi: true });
    await press(next);
    expect(messages()).toEqual(['warning: app_haciz_tesis_component_ts_12']);
    await type('app_borc_bilgisi_component_html_2', 'Ece');
    await choose('app_borc_bilgisi_component_html_3', 'app_borc_bilgisi_component_html_6');
    await press(next);
    for (const [reply, told] of [
      [{ success: false }, 'app_haciz_tesis_component_ts_15'],
      [{ success: false, error: 'Borçlu malik değil.' }, 'Borçlu malik değil.'],
      [{ success: true }, 'app_imzali_islem_12'],
    ] as const) {
      await send('HacizTesisi', reply);
      expect(messages().at(-1)).toBe(`error: ${told}`);
      await press(next);
    }
    const { letter, records } = await send('HacizTesisi');
    const [HacizTip, Konu] = ['IYM_Ihtiyati_Haciz', 'app_haciz_tesis_component_ts_13'];
    expect(records['hacizIslemiTesis']).toEqual({
      ...{ Silindi: false, TapuMudurluguId: 3, TapuMudurluguAdi: 'Çankaya', BorcluKimlikNo: '123' },
      ...{
        BorcluAdi: '1/2) Ali KN:123',
        AlacakliKurumId: 8,
        AlacakliKurumAdi: 'Daire',
        TakipDosyaNo: '9/1',
      },
      ...{ BorcMiktari: '1234.56', HacizTip, IslemReferansNo: null, ID: 0, TalepBelgeID: 31 },
      MirasciVeyaUcuncuKisininAdi: 'Ece',
      HacizIslemleriBorcBilgisi: [],
      HacizIslemleriTasinmaz: [{ TasinmazID: 1, ZeminHisseID: 11, ID: 0 }],
    });
    expect(records['tesisIslemi']).toMatchObject({
      BasvuruBilgi,
      HacizYazisi: { BelgeTipID: 8, Tarih: '2024-03-05', Sayi: '9/1', Konu, Belge: null },
      BorcVeAlacakliBilgi: { Borc: '1234.56', Mirasci_Veya_UcuncuKisininAdi: 'Ece' },
      HisseList: {
        Hisse: [{ HisseID: 11, Malik: { MalikTip: 1, MalikRef: settings.hacizMalikRef } }],
      },
    });
    expect(Object.keys(records['eImza'] ?? {})).toHaveLength(26);
    expect(records['eImza']).toMatchObject({
      ...{
        IslemTuru: 'Mirasci_Tesis',
        IslemEnumDegeri: HacizTip,
        BelgeNo: '9/1',
        Konu,
        TCYK: '123',
      },
      ...{ Makam: 'Servis', ImzaTarih: '2024-03-05 00:30', TalepBelgeID: 31, ReferansID: 8 },
      ...{ ImzalayanKullID: '7', TapuMudurlukKodu: '3' },
      DosyaAdi: expect.stringMatching(/^IYM_Ihtiyati_Haciz532478[1-9]\d\d\.pdf$/) as string,
    });
    for (const words of [
      '1234,56 ₺',
      '["Borçlu",":","Ece"],["Malik",":","Ali / 123"]',
      'taşınmazı bildirilen kayıt ',
      '["1","Ankara / Çankaya / Bahçe","0 / 4",""]',
    ]) {
      expect(letter).toContain(words);
    }
    // Whoever only hears the step needs the code too, within five minutes.
    expect(shown('[role=status]').map((one) => text(one))).toContainEqual(
      expect.stringContaining('app_haciz_tesis_sonuc_component_html_9 : 42'),
    );
  });

  const next = 'app_ortak_giderlere_katilim_payi_terkini_html_18';

  it('of a declaration sends its rows and polls by itself', async () => {
    await toDebt(next, OrtakGiderlereKatilimPayiTesisiComponent);
    // A search for all records also finds what the debtor has sold.
    expect(text()).toContain('Pasif');
    await press(next);
    const { letter, records } = await send('KatilimBeyanTesisiEImza');
    expect(records['tesisIslemi']).toMatchObject({
      ...{ BorcluTcNo: '123', BorcluTip: null, TapuMudurluguId: '3', BorcMiktari: '1234.56' },
      ...{ GorevliUnvan: 'Şef', BelgeTipID: 9, Tasinmazlar: [share], TalepBelgeID: 31 },
    });
    expect(records['tasinmazData']).toMatchObject([share]);
    expect(letter).toContain('taşınmaz bildirilen kayıt ');
    expect(letter).toContain('"1234,56 ₺"');
    await passTime(5000);
    expect(await answer('eImzaBeyanIslemDurumu')).toEqual({ islemKodu: '42' });
  });

  it('asks again who signs when that did not come, and sends nothing without', async () => {
    const refused = { success: false, error: 'Bakım.' };
    await toDebt(next, OrtakGiderlereKatilimPayiTesisiComponent, {}, undefined, refused);
    await press(next);
    await fail('AktifKurumVeKullaniciBilgileriniGetir');
    expect(unanswered()).not.toContain('GenereteIDforFile');
    await press(next);
    await answer('AktifKurumVeKullaniciBilgileriniGetir', known);
    const { records } = await send('KatilimBeyanTesisiEImza');
    expect(records['tesisIslemi']).toMatchObject({ GorevliUnvan: 'Şef' });
  });

  it('of a declaration offers no code once the wait is over', async () => {
    await toDebt(next, OrtakGiderlereKatilimPayiTesisiComponent);
    await press(next);
    await send('KatilimBeyanTesisiEImza', { success: false });
    await press(next);
    await send('KatilimBeyanTesisiEImza');
    expect(text()).toContain(awaited);
    await timeOut();
    expect(text()).not.toContain(awaited);
    expect(text()).toContain('app_ortak_giderlere_katilim_payi_tesisi_ts_5');
  });

  it('of a seizure is closed when the user left before it was accepted', async () => {
    const seizure = 'app_haciz_tesis_component_html_1';
    const fixture = await toDebt(seizure, HacizTesisComponent, { hacizTipi: 'Haciz_Tesis' });
    await choose('app_borc_bilgisi_component_html_7', 'app_borc_bilgisi_component_html_9');
    await press(seizure);
    fixture.destroy();
    await send('HacizTesisi');
    await passTime(5000);
    expect(await answer('eImzaIslemDurumuGuncelle')).toEqual({ islemKodu: '42' });
  });

  it('goes on when the storing of its letter is answered with an empty body', async () => {
    await toDebt(next, OrtakGiderlereKatilimPayiTesisiComponent);
    await press(next);
    await answer('GenereteIDforFile', { success: true, data: 'code' });
    takeRequest('GenerateFile').flush(null);
    await answer('GetFileIDByUUID', { success: true, data: 31 });
    expect(unanswered()).toContain('KatilimBeyanTesisiEImza');
  });

  it('is refused to a user without an institution', async () => {
    await toDebt(next, OrtakGiderlereKatilimPayiTesisiComponent, {}, null);
    await press(next);
    expect(messages()).toEqual(['error: app_imzali_islem_1']);
    expect(unanswered()).not.toContain('GenereteIDforFile');
  });
});

describe('a removal', () => {
  const finder = (number: number) => `app_tesis_islem_ara_component_html_${number}`;
  const fileNumber = 'app_terkin_bilgisi_component_html_4';
  const registration = {
    ...{ ID: 70, IslemID: 71, YevmiyeNumarasi: '0123', YevmiyeTarihi: '2023-12-19T12:00:00' },
    ...{ TapuMudurluguId: 3, TapuMudurluguAdi: 'Çankaya', HacizTipi: 'Ihtiyati_Haciz' },
    ...{ BorcluAdi: 'Ali', BorcluKimlikNo: '123', AlacakliKurumId: 8, AlacakliKurumAdi: 'Daire' },
  };
  const TesisIslemBilgi = { YevmiyeNo: 123, YevmiyeYil: 2023, YevmiyeKurumID: 3 };

  async function fillFinder() {
    await choose(finder(2), 'ANKARA');
    await answer('GetirKurumIlIDDen', { success: true, data: [{ ID: 3, Ad: 'Çankaya' }] });
    await choose(finder(3), 'Çankaya');
    await type(finder(4), '2023');
    await type(finder(6), '0123');
  }

  async function find(more: object) {
    await press(finder(28));
    return answer('HacizIslemiSorgulaByTesisBilgi', {
      success: true,
      data: { ...registration, ...more },
    });
  }

  it('of a seizure lifts what the screen shows as ticked, also after going back', async () => {
    await open(HacizTerkinComponent, { hacizTipi: 'Kamu_Haczi', _HacizMi: true });
    await fillFinder();
    expect(hasButton(finder(28))).toBe(false);
    await choose(finder(10), finder(12));
    const TasinmazBilgi = [
      { HisseID: 11, Il: 'Bolu' },
      { HisseID: 12, Il: 'Van', Mahalle: 'Dere K eski', BagimsizBolum: { No: '5' } },
      { HisseID: 13, Il: 'Muş' },
    ];
    expect(await find({ TasinmazBilgi })).toEqual({
      tesisBilgi:
        '{"HacizTipi":"Ihtiyati_Haciz","TapuMudurluguId":3,"YevmiyeNumarasi":"0123","YevmiyeTarihi":"2023"}',
    });
    await press('İleri');
    await type(fileNumber, '1');
    await press('İleri');
    await press('İleri');
    await press('app_liste_html_31', { within: row('Van') });
    await press('Geri');
    await press('İleri');
    expect(messages()).toEqual([
      'info: app_ortak_yetki_ver_ts_17',
      'warning: app_ortak_yetki_ver_ts_16',
    ]);
    await type(fileNumber, '9/2');
    await press('İleri');
    expect(isTicked('app_liste_html_31', { within: row('Van') })).toBe(true);
    await press('app_liste_html_31', { within: row('Bolu') });
    await press('İleri');

    const { letter, records } = await send('HacizTerkini');
    const HacizIslemleriTasinmaz = [
      { HisseID: 12, Mahalle: 'Dere Köyü', bbNo: '5' },
      { HisseID: 11 },
    ];
    expect(records).toMatchObject({
      hacizIslemiTerkin: {
        HacizTip: 'Kamu_Haczi',
        IslemReferansNo: 70,
        BorcMiktari: 0,
        HacizIslemleriTasinmaz,
      },
      terkinIslemi: {
        TesisIslemBilgi,
        SBIHisseList: { SBIHisse: [{ HisseID: 12, ...zeros }, { HisseID: 11 }] },
      },
      tesisIslemi: {
        YevmiyeTarihi: '19-12-2023',
        tesisKurumId: 3,
        tesisYevmiyeYil: '2023',
        HacizIslemleriTasinmaz,
      },
      eImza: { IslemTuru: 'Haciz_Terkin', IslemEnumDegeri: 'Ihtiyati_Haciz', BelgeNo: '9/2' },
    });
    expect(letter).toContain(
      '["1","Van / # / Dere Köyü / #/","0 / #","5"],["2","Bolu / # / # / #/","0 / #",""]]',
    );
  });

  it.each([
    ['Kamu_Haczi', 'Borçlu'],
    ['IYM_Kamu_Haczi', 'Malik'],
  ])('of the seizure %s calls the owner of the share "%s"', (HacizTipi, role) => {
    const letter = removalLetter({
      signer: { now: new Date() },
      tesis: { HacizTipi, HacizIslemleriTasinmaz: [] },
      form: { borcluAdi: 'Ali', borcluKimlikNo: '123' },
    } as unknown as SeizureRemoval);
    expect(letter.details).toContainEqual([role, 'Ali / 123']);
  });

  it.each([
    ['refused', (name: string) => answer(name, { success: false, error: 'Olmadı.' }), 'Olmadı.'],
    ['lost', (name: string) => fail(name), 'app_imzali_islem_11'],
  ])('of a seizure waits for no signature when its request was %s', async (_, end, reason) => {
    await open(HacizTerkinComponent, { hacizTipi: 'Kamu_Haczi', _HacizMi: true });
    await fillFinder();
    await choose(finder(10), finder(12));
    await find({ TasinmazBilgi: [{ HisseID: 11, Il: 'Bolu' }] });
    await press('İleri');
    await press('Geri');
    // The registration found before is still shown, and goes as soon as the form names another.
    expect(text()).toContain(finder(13));
    await choose(finder(10), finder(11));
    expect([text().includes(finder(13)), hasButton('İleri')]).toEqual([false, false]);

    await fillFinder();
    await press(finder(28));
    // The number was corrected too late for the first query.
    await type(finder(6), '0124');
    expect([unanswered(), hasButton('İleri')]).toEqual([[], false]);
    await find({ TasinmazBilgi: [{ HisseID: 11, Il: 'Bolu' }] });
    await press('İleri');
    await type(fileNumber, '1');
    await press('İleri');
    await press('app_liste_html_31', { within: row('Bolu') });
    await press('İleri');
    await storeLetter();
    await end('HacizTerkini');
    expect(text()).toContain(reason);
    expect(text()).not.toContain('app_haciz_terkin_sonuc_component_html_10');
    await passTime(400_000);
    expect(unanswered()).toEqual([]);
  });

  it('of a declaration refuses a lifted one, and never shows the old entry as its result', async () => {
    const next = 'app_ortak_giderlere_katilim_payi_terkini_html_18';
    await open(OrtakGiderlereKatilimPayiTerkiniComponent);
    await fillFinder();
    await find({ IslemReferansNo: 72 });
    await find({
      Tasinmazlar: [{ ID: 1, BagimsizBolum: { Blok: null, No: '5' } }],
      ZeminHisseIDs: [11],
      BorcMiktari: 1250.5,
    });
    await type(fileNumber, '9/2');
    await press(next);
    await send('KatilimBeyanTerkinEImza', { success: false, error: 'Olmadı.' });
    expect(messages()).toEqual(['warning: app_tesis_islem_ara_component_ts_1', 'error: Olmadı.']);

    await press(next);
    const { letter, records } = await send('KatilimBeyanTerkinEImza');
    expect(records).toMatchObject({
      terkinIslemi: {
        ...{ BasvuruBilgi, HacizTip: null, tesisID: 70, TalepBelgeID: 31 },
        TesisIslemBilgi: { ...TesisIslemBilgi, IslemID: 71 },
        SBIHisseList: { SBIHisse: [{ HisseID: 11, ...zeros }] },
      },
      eImza: { IslemTuru: 'Beyan_Terkin', TalepBelgeID: '31', TCYK: '123' },
    });
    expect(letter).toContain('"/5"');
    expect(letter).toContain('"1250,50 ₺"');
    await passTime(5000);
    await answer('eImzaBeyanIslemDurumu', { success: true, islemDurum: 3 });
    expect(text()).toContain(awaited);
    expect(hasButton('app_ortak_giderlere_katilim_payi_terkini_ts_1')).toBe(false);

    await passTime(5000);
    await answer('eImzaBeyanIslemDurumu', { success: true, islemDurum: 2 });
    expect(hasButton('app_ortak_giderlere_katilim_payi_terkini_ts_1')).toBe(true);
  });
});
