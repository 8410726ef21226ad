import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { EMPTY, Observable, of } from 'rxjs';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, takeRequest, unanswered } from '../../../../testing/server';
import { eventually, settle } from '../../../../testing/settle';
import {
  button,
  field,
  fieldErrors,
  hasButton,
  isDisabled,
  row,
  shown,
  text,
} from '../../../../testing/shown';
import { choose, optionsOf, pickFiles, press, pressEscape, type } from '../../../../testing/user';
import { KurumModel } from '../../../core/aktif-kullanici.model';
import { GenelService } from '../../../core/api/genel.service';
import { GlobalService } from '../../../core/global.service';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { OrtakDegerlemeTalepComponent } from './ortak-degerleme-talep.component';

const html = (number: number) => `app_ortak_degerleme_talep_component_html_${number}`;
const search = (number: number) =>
  `app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_${number}`;
const searchMessage = (number: number) =>
  `app_ortak_degerlemeci_talep_tasinmaz_ara_component_ts_${number}`;
const backToEntries = 'app_save_result_1';
const notSaved = 'error: app_ortak_degerleme_talep_component_ts_24';
const lost = 'app_where_to_look_ts_13';
const ok = (data: unknown) => ({ success: true, data });

const share = (id: number, more: object = {}) => ({
  ...{ ZeminID: id + 1000, ZeminHisseID: id, Nitelik: 'Arsa', KurumAdi: 'Urla', YuzOlcum: 500 },
  ...{ IlAdi: 'İzmir', IlceAdi: 'Urla', MahalleAdi: 'Merkez', AdaNo: 1, ParselNo: id, ...more },
});
const listOf = (...Tasinmaz: object[]) =>
  ok({ KayitSayisi: Tasinmaz.length, TasinmazList: { Tasinmaz } });
const authorised = (ID: number) => ({
  ID,
  TasinmazData: { ID: ID + 1000, Kurum: 'Urla' },
  Malik: { ID: 9 },
  UserData: {},
});
const tariffs = (tarifeId: number, tarifeAdi: string) =>
  ok({ TarifeListesiResult: { Tarife: [{ tarifeId, tarifeAdi }] } });
const notices = () => shown('.notice').map((notice) => text(notice));
const tickShare = (id: number) => press('app_liste_html_31', { within: row(String(id + 1000)) });

async function open(inputs: Record<string, unknown> = {}) {
  await openScreen(OrtakDegerlemeTalepComponent, inputs);
  await answer('DegerlemeTalepAmacListele', {
    success: true,
    result: [{ Kod: 'Diger', Ad: 'Diğer' }],
  });
  const TarifeGrubu = [
    { grupId: 21, grupAdi: 'Konut' },
    { grupId: 22, grupAdi: 'Arazi' },
  ];
  await answer('GetirTarifeGrubuListesi', ok({ TarifeGrubuListesiResult: { TarifeGrubu } }));
  await answer('GetirSozlesme', ok({ id: 1, baslik: 'BAŞVURU', sozlesme: 'Kabul ederim.' }));
}

async function openAsCitizen(first: object = {}, second: object = share(42)) {
  signIn({ Telefon: '05990000101', SabitTel: '3120000101', Email: 'elif-s@posta24.org' });
  await open();
  await answer('AktifKullanicininTasinmazlari', listOf(share(41, first), second));
}

async function goToDetails(first: object = {}, second?: object) {
  await openAsCitizen(first, second);
  await tickShare(41);
  await press(html(7));
  await type(html(16), 'Ev');
  await type(html(26), 'İş');
  await press(html(7));
  shown('app-tasinmaz-list input').at(0)?.click();
  await settle();
}

async function fillDetails(first: object = {}, second?: object) {
  await goToDetails(first, second);
  await choose(html(29), 'Arazi');
  await answer('GetirTarifeListesibyGrupId', tariffs(215, 'Tarla'));
  await choose(html(30), 'Tarla');
  await type(html(33), 'Not');
  await choose(html(45), 'Diğer');
}

async function goToContract(first: object = {}, second?: object) {
  await fillDetails(first, second);
  await press(html(34));
  await press(html(36));
  await press(html(39));
}

async function sendWithLetter(pdf: Observable<string> = of('JVBERi0x')) {
  // The logos and the PDF can be drawn only in a browser.
  vi.spyOn(TestBed.inject(DocumentPipeline), 'base64').mockReturnValue(pdf);
  vi.spyOn(TestBed.inject(GenelService), 'GeneratePdf').mockImplementation((letter) => letter);
  await press(html(41));
  await answer('GenereteIDforFile', ok('12345678'));
  await answer('GenerateFile');
  await answer('GetFileIDByUUID', ok(77));
}

describe('the valuation request', () => {
  it('sends what was entered with the id of its letter, and only once', async () => {
    await goToContract({ YuzOlcum: '500' });
    await sendWithLetter();
    const odemeListesi = [{ odemeTutari: 250, sonOdemeTarihi: '2026-03-05T23:59', tahakkukNo: 71 }];
    const sent = await answer<Record<'DegerlemeTalep' | 'DegerlemeTalepDetay', string>>(
      'DegerlemeTalepEkle',
      ok({ odemeListesi }),
    );

    expect(JSON.parse(sent.DegerlemeTalep)).toEqual({
      ...{ TCKN: '90000010178', Adi: 'Elif', SoyAdi: 'Sarıdal', BasvuranTip: '1', Adres: 'Ev' },
      ...{ SabitTelefon: '3120000101', GSM: '5990000101', ePosta: 'elif-s@posta24.org' },
      ...{ MalikTip: '1', MalikID: 7, MalikTCKN: '90000010178', MalikAdi: 'Elif' },
      ...{ MalikSoyAdi: 'Sarıdal', MalikSabitTelefon: '3120000101', MalikGSM: '5990000101' },
      ...{ MalikePosta: 'elif-s@posta24.org', MalikAdres: 'İş', HatvoxMi: false },
      ...{ VKN: '', Mersis: '', NoterAdi: '', YevmiyeNumarasi: '', Aciklama: '' },
      VekaletTarihi: expect.stringMatching(/T.*Z$/) as string,
      DegerlemeTalepNoktasi: 'Vatandas',
      DegerlemeTalepTip: 'app_ortak_degerleme_talep_component_ts_11',
      ...{ OlusturulanBelgeId: 77, DegerlemeTalepSahibi: '1', BelgeBilgileri: null },
    });
    expect(JSON.parse(sent.DegerlemeTalepDetay)).toEqual([
      {
        ...{ ZeminID: 1041, ZeminHisseID: 41, ZeminBrut: 500, ZeminNet: 500, Aciklama: 'Not' },
        ...{ GrupID: 22, GrupAdi: 'Arazi', TarifeID: 215, TarifeAdi: 'Tarla' },
        ...{ DegerlemeAmac: 'Diğer', DegerlemeAmacID: 2 },
        TasinmazDetay: expect.objectContaining({ ID: 41, parsel: 41 }) as object,
      },
    ]);
    expect(text()).toMatch(/71 .* 250 TL .* 05-03-2026 23:59/);

    await press(`4. ${html(37)} ${html(38)}`);
    expect(isDisabled(button(html(41)))).toBe(true);
  });

  it('sends nothing without a letter', async () => {
    await goToContract();
    await press(html(41));
    await refuse('GenereteIDforFile');
    expect(unanswered()).not.toContain('DegerlemeTalepEkle');
    expect(notices()).toEqual(['app_ortak_degerleme_talep_component_ts_24']);
    await press(backToEntries);
    await sendWithLetter(EMPTY);
    expect(unanswered()).not.toContain('DegerlemeTalepEkle');
    expect(messages().filter((one) => one.startsWith('error'))).toEqual([notSaved]);
  });

  it.each([
    [
      'a refusal',
      () => refuse('DegerlemeTalepEkle', 'Tarife bulunamadı.'),
      'Tarife bulunamadı.',
      [],
    ],
    [
      'a refusal without a reason',
      () => refuse('DegerlemeTalepEkle'),
      notSaved.replace('error: ', ''),
      [],
    ],
    ['a lost answer', () => fail('DegerlemeTalepEkle'), lost, [`error: ${lost}`]],
  ])('tells on the page of %s, and leads back to the entries', async (_, end, reason, warnings) => {
    await goToContract();
    await sendWithLetter();
    await end();
    expect(notices()).toEqual([reason]);
    expect(messages().filter((one) => one.startsWith('error'))).toEqual(warnings);
    await press(html(52));
    expect(text()).toContain('app_arayuz_panel_ts_8');
    await pressEscape();

    await press(backToEntries);
    await sendWithLetter();
    expect(notices()).toEqual([]);
    await answer('DegerlemeTalepEkle', ok({ odemeListesi: [] }));
    expect(notices()).toEqual(['app_save_result_2']);
    expect(hasButton(backToEntries)).toBe(false);
    expect(TestBed.inject(GlobalService).changed).toBe(false);
  });

  it('says that nothing was sent when the letter throws', async () => {
    await goToContract();
    vi.spyOn(console, 'warn').mockReturnValue();
    vi.spyOn(TestBed.inject(GenelService), 'GeneratePdf').mockImplementation(() => {
      throw new Error('No canvas');
    });
    await press(html(41));
    await answer('GenereteIDforFile', ok('12345678'));
    expect(messages().at(-1)).toBe(notSaved);
    expect(unanswered()).not.toContain('DegerlemeTalepEkle');
  });

  it('asks for the areas when the recorded one is no number', async () => {
    await fillDetails({ YuzOlcum: '12,5' });
    expect(isDisabled(button(html(34)))).toBe(true);
    await type(html(33), '');
    expect(fieldErrors()).toContain('app_input_wrapper_1');
    await type(html(33), 'x');
    await type(html(31), '0');
    await type(html(32), '0');
    expect(isDisabled(button(html(34)))).toBe(false);
  });

  it('takes an area only when it can be read in one way', async () => {
    await fillDetails({ YuzOlcum: null });
    await type(html(32), '92,5');
    await type(html(31), '1.250');
    expect(fieldErrors()).toEqual(['app_decimal_field_3']);
    expect(isDisabled(button(html(34)))).toBe(true);
    await type(html(31), '1.250,5');
    expect(isDisabled(button(html(34)))).toBe(false);
  });

  it('keeps the areas of a real estate while the user looks at another one', async () => {
    await openAsCitizen({ YuzOlcum: null });
    await tickShare(41);
    await tickShare(42);
    await press(html(7));
    await type(html(16), 'Ev');
    await type(html(26), 'İş');
    await press(html(7));
    const area = async (estate: number) => {
      shown('app-tasinmaz-list input').at(estate)?.click();
      await settle();
      return field(html(31)).value;
    };
    expect(await area(0)).toBe('');
    await type(html(31), '1.250,5');
    expect(await area(1)).toBe('500');
    expect(await area(0)).toBe('1250.5');
  });

  it('discards the details and the tick when the selection changes, also when it is the same again', async () => {
    await goToContract();
    await press(`1. ${html(2)}`);
    await tickShare(42);
    expect(isDisabled(button(`4. ${html(37)}`))).toBe(true);
    await press(`3. ${html(8)}`);
    expect(isDisabled(button(html(36)))).toBe(true);

    await press(`1. ${html(2)}`);
    for (const id of [41, 42, 41]) await tickShare(id);
    await press(html(7));
    expect(field(html(26)).value).toBe('İş');
    await press(html(7));
    expect(isDisabled(button(html(36)))).toBe(true);
    shown('app-tasinmaz-list input').at(0)?.click();
    await settle();
    expect(field(html(33)).value).toBe('');
    expect(isDisabled(button(html(34)))).toBe(true);
  });

  it('keeps what was typed for an owner with another of his shares', async () => {
    await openAsCitizen();
    await tickShare(41);
    await tickShare(42);
    await press(html(7));
    await type(html(26), 'İş');
    await press(html(6));
    await tickShare(41);
    await press(html(7));
    expect(field(html(26)).value).toBe('İş');
  });

  it('keeps the details and the tick when the list refuses a share', async () => {
    await goToContract({}, share(42, { KurumAdi: 'Çeşme' }));
    await press(`1. ${html(2)}`);
    await tickShare(42);
    expect(messages().at(-1)).toContain('farklı');
    await press('app_message_service_ts_1');
    await press(`4. ${html(37)} ${html(38)}`);
    expect(isDisabled(button(html(41)))).toBe(false);
  });

  it('loads the groups of tariffs and the purposes again after a refusal', async () => {
    signIn({ Telefon: '05990000101', SabitTel: '3120000101', Email: 'elif-s@posta24.org' });
    await openScreen(OrtakDegerlemeTalepComponent);
    await refuse('DegerlemeTalepAmacListele', 'Bakım.');
    await fail('GetirTarifeGrubuListesi');
    expect(messages()).toContain('error: Bakım.');
    await answer('AktifKullanicininTasinmazlari', listOf(share(41)));
    await tickShare(41);
    await press(html(7));
    await type(html(16), 'Ev');
    await type(html(26), 'İş');
    await press(html(7));
    await press('app_not_loaded_html_2');
    expect(unanswered()).toEqual(
      expect.arrayContaining(['DegerlemeTalepAmacListele', 'GetirTarifeGrubuListesi']),
    );
  });

  it('offers only the tariffs of the group chosen last', async () => {
    await goToDetails();
    await choose(html(29), 'Konut');
    const late = takeRequest('GetirTarifeListesibyGrupId');
    await choose(html(29), 'Arazi');
    await answer('GetirTarifeListesibyGrupId', tariffs(215, 'Tarla'));
    expect(late.cancelled).toBe(true);
    expect(await optionsOf(html(30))).toEqual(['Tarla']);
  });

  it("keeps nothing of the user as owner of a company's share, and blocks without an owner", async () => {
    await openAsCitizen();
    await tickShare(41);
    await press(html(5));
    await press('VEKİL');
    await answer(
      'GetirAktifKullaniciYetkilendirildigiTasinmazlar',
      ok([authorised(51), authorised(52)]),
    );
    expect(isDisabled(button(html(7)))).toBe(true);

    await tickShare(51);
    await refuse('GetirMalikBilgileribyHisseId');
    await tickShare(52);
    await press(html(7));
    await press(html(7));
    expect(fieldErrors()).toContain(html(60));
    await type(html(15), 'elif@posta24');
    expect(fieldErrors()).toContain('app_kayit_html_11');
    await type(html(15), 'elif@posta24.org');

    await press(html(6));
    await tickShare(51);
    const company = ok([{ MalikTip: 'TuzelKisi', VergiNo: '9990001101', Ad: 'Tarım A.Ş.' }]);
    expect(await answer('GetirMalikBilgileribyHisseId', company)).toEqual({ hisse_id: 52 });
    await press(html(7));
    expect([21, 22, 24].map((label) => field(html(label)).value)).toEqual([
      '9990001101',
      'Tarım A.Ş.',
      '',
    ]);
  });

  it('finds a share held by an authority by the number that its card shows first', async () => {
    const operation = 'GetirAktifKullaniciYetkilendirildigiTasinmazlar';
    const held = ok([authorised(51), authorised(52)]);
    await openAsCitizen();
    await press(html(5));
    await press('VEKİL');
    await answer(operation, held);
    await type('app_liste_ts_1', '1052');
    field('app_liste_ts_1').form?.dispatchEvent(new Event('submit'));
    await settle();
    await answer(operation, held);
    expect(row('1052')).toBeDefined();
    expect(text()).not.toContain('1051');
  });

  it('names the institution as owner, and leaves when its list is refused without a reason', async () => {
    signIn({ Portal: 'Kurum', Kurum: new KurumModel(3, 'Belediye', '9990000001') });
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    await open();
    await answer(
      'KurumaAitTasinmazlar',
      ok({ KayitSayisi: 9, TasinmazList: { Tasinmaz: [share(41)] } }),
    );
    await tickShare(41);
    await press(html(7));
    expect(field(html(22)).value).toBe('Belediye');
    await press(html(6));
    await choose('app_liste_html_11', '16');
    await refuse('KurumaAitTasinmazlar', 'Bakım.');
    expect(navigate).not.toHaveBeenCalled();
    await choose('app_liste_html_11', '16');
    await refuse('KurumaAitTasinmazlar');
    expect(messages()).toEqual(['error: Bakım.', 'error: app_kurum_tasinmazlari_ts_12']);
    expect(navigate).toHaveBeenCalledWith('/kurum');
  });
});

describe('a request for somebody else', () => {
  const [ali, veli, proxy] = ['90000000001', '90000000002', '90000000003'];

  async function query(labels: number, submit: number, rows: object[]) {
    await choose(search(labels), 'İZMİR');
    await answer('GetirKurumIlIDDen', ok([{ ID: 5, Ad: 'Urla' }]));
    await choose(search(labels + 1), 'Urla');
    await answer('GetirMahalleKurumIDDen', ok([{ ID: 6, Ad: 'Merkez' }]));
    await choose(search(labels + 2), 'Merkez');
    await answer('GetirAdaNumaralari', ok([12, null]));
    await choose(search(labels + 3), '0');
    await answer('GetirParselNumaralari', ok([7]));
    await choose(search(labels + 4), '7');
    await answer('GetirBagimsizBolum', ok([{ ID: 900, BagimsizBolum: { No: '3' } }]));
    await choose(search(8), '3');
    await press(search(submit));
    return answer('DegerlemeciTalepTasinmazSorgu', { success: true, result: rows });
  }

  async function findFor(tckn: string, ...rows: object[]) {
    await type(search(2), tckn);
    return query(3, 9, rows);
  }

  /** The next button waits until the names have been looked up. */
  async function goOnWithoutNames() {
    for (const lookup of ['GetirAdveSoyad', 'GetirGercekKisi']) {
      if (unanswered().includes(lookup)) await refuse(lookup);
    }
    await press(html(7));
  }

  beforeEach(async () => {
    signIn({ Portal: 'Degerlemeci' });
    await open({ Portal: 'Degerlemeci', tasinmazAramaVarMi: true });
  });

  it('checks the query, and collects the first row of each answer once', async () => {
    await press(search(33));
    await type(search(2), '9000000000');
    await press(search(9));
    await type(search(2), ali);
    await press(search(9));
    expect(await findFor(ali, share(41), share(42))).toEqual({
      ...{ SorguTip: 1, KimlikNo: ali, mahalleID: 6, adaNo: '0', parselNo: 7, bbNo: 900 },
      ...{
        sayfaNo: 1,
        sayfadakiKayitSayisi: 100000,
        aramaMetni: '',
        mersisNO: '',
        temsilciTCKN: '',
      },
    });
    expect(await findFor(ali, share(41))).toMatchObject({ mersisNO: null, temsilciTCKN: null });
    expect(messages()).toEqual([
      ...[6, 1, 5].map((number) => `error: ${searchMessage(number)}`),
      `success: ${searchMessage(3)}`,
      `info: ${searchMessage(4)}`,
    ]);
    expect(text()).toContain(`1 ${search(32)}`);
  });

  it('takes applicant and owner from the search of the first ticked share', async () => {
    await findFor(ali, share(41));
    await press(search(20));
    await type(search(21), proxy);
    await type(search(22), veli);
    const owned = (id: number, tckn: string) => share(id, { MalikOzetBilgi: `1/2) Ad KN:${tckn}` });
    await query(26, 31, [owned(43, ali), owned(42, veli)]);
    await press(search(33));
    await answer('GetirAdveSoyad', ok({ TCKimlikNo: ali, Ad: 'Ali' }));

    await tickShare(42);
    expect(await refuse('GetirAdveSoyad')).toEqual({ tckn: proxy });
    expect(await answer('GetirGercekKisi', ok({ TCKimlikNo: veli }))).toEqual({ tckn: veli });
    await press(html(7));
    expect([10, 18].map((label) => field(html(label)).value)).toEqual(['', veli]);
    await press(html(6));
    await tickShare(41);
    expect(messages().at(-1)).toContain('farklı malikte');
  });

  it('looks the people up again after a failure, and keeps what was typed meanwhile', async () => {
    await findFor(ali, share(41));
    await press(search(33));
    await refuse('GetirAdveSoyad', 'Bakım.');
    expect(messages().at(-1)).toBe('error: Bakım.');
    await tickShare(41);
    await fail('GetirAdveSoyad');
    await fail('GetirGercekKisi');
    await press(html(7));
    await type(html(15), 'ali@posta24.org');
    await press('app_not_loaded_html_2');
    await answer('GetirAdveSoyad', ok({ TCKimlikNo: ali, Ad: 'Ali' }));
    await answer('GetirGercekKisi', ok({ TCKimlikNo: ali }));
    const values = [10, 11, 15, 18].map((label) => field(html(label)).value);
    expect(values).toEqual([ali, 'Ali', 'ali@posta24.org', ali]);
  });

  it('asks for the applicant at every hand-over, but not again for a tick', async () => {
    await findFor(ali, share(41));
    await press(search(33));
    await answer('GetirAdveSoyad', ok({ TCKimlikNo: ali, Ad: 'Ali' }));
    await press(html(6));
    await press(search(33));
    await refuse('GetirAdveSoyad');
    await tickShare(41);
    expect(unanswered()).not.toContain('GetirAdveSoyad');
    await goOnWithoutNames();
    expect(field(html(11)).value).toBe('Ali');
  });

  it('keeps the signed form for the shares that were ticked with it, and drops it for any other', async () => {
    await findFor(ali, share(41));
    await findFor(ali, share(42));
    await findFor(ali, share(43));
    await findFor(veli, share(44));
    await press(search(33));
    await tickShare(41);
    await tickShare(42);
    await goOnWithoutNames();
    await pickFiles([new File(['signed'], 'ali.pdf')]);
    await eventually(() => expect(text()).toContain('ali.pdf'));

    await press(html(6));
    // The list refuses another owner's share. Then one of the two leaves, and comes back.
    for (const id of [44, 41, 41]) {
      await tickShare(id);
      if (id === 44) await press('app_message_service_ts_1');
    }
    await goOnWithoutNames();
    expect(text()).toContain('ali.pdf');

    await press(html(6));
    await tickShare(43);
    expect(messages().at(-1)).toBe('info: app_ortak_degerleme_talep_component_ts_28');
    await goOnWithoutNames();
    expect(text()).not.toContain('ali.pdf');
    expect(text()).toContain('İmzalanan Belgeyi Yükle');
  });

  it.each([
    ['onay.PDF', 1_000_000, undefined],
    ['onay.pdf', 1_000_001, 'warning: Dosya boyutu fazla olduğundan belge eklenemiyor!'],
    ['onay.Pdf', 10, 'warning: gif, png, jpg, jpeg ve pdf formatları desteklenmektedir.'],
  ])('judges the signed form %s of %i bytes', async (name, size, warning) => {
    await findFor(ali, share(41));
    await press(search(33));
    await tickShare(41);
    await goOnWithoutNames();
    await pickFiles([new File([new Uint8Array(size)], name)]);
    if (warning) expect(messages().at(-1)).toBe(warning);
    else await eventually(() => expect(text()).toContain(`Yüklenen Belgeyi Sil ${name}`));
  });
});
