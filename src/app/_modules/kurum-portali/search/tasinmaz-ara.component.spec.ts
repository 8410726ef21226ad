import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { field, fieldErrors, hasButton, row, select, shown, text } from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { TasinmazAraBilesenService } from '../../../core/api/tasinmaz-ara-bilesen.service';
import { GlobalService } from '../../../core/global.service';
import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { TasinmazAraComponent } from './tasinmaz-ara.component';

const query = 'app_tasinmaz_ara_component_html_14';
const back = 'app_ortak_giderlere_katilim_payi_terkini_html_17';
const identityNumber = 'app_tasinmaz_ara_component_html_1';
const byNumber = 'GetirTasinmazByKimlikNo';
const parcelParts = 'GetirBagimsizBolumDmhveAnatasinmaz';

const share = (id: number) => ({ ZeminHisseID: id, ZeminID: 7000 + id, KurumAdi: 'Çankaya' });
const page = (KayitSayisi: number, Tasinmaz: object[]) => ({
  success: true,
  data: { KayitSayisi, TasinmazList: { Tasinmaz } },
});

async function open(inputs: Record<string, boolean>) {
  TestBed.configureTestingModule({ providers: [TasinmazAraBilesenService] });
  signIn({ ID: 90 });
  const fixture = await openScreen(TasinmazAraComponent, inputs);
  const selections: TasinmazModel[][] = [];
  fixture.componentInstance.getSelectedItems.subscribe((rows) => selections.push(rows));
  const list = () =>
    fixture.debugElement.query((element) => element.name === 'app-liste')
      .componentInstance as ListeComponent<TasinmazModel>;
  return { selections, list };
}

async function findOwner(reply: object) {
  await type(identityNumber, '90000010178');
  await press(query);
  return answer(byNumber, reply);
}

async function search(words: string) {
  await type('app_liste_ts_1', words);
  field('app_liste_ts_1').form?.dispatchEvent(new Event('submit'));
  await settle();
}

const box = (id: number) =>
  row(String(7000 + id)).querySelector<HTMLInputElement>('[type=checkbox]');
async function tickShare(id: number) {
  box(id)?.click();
  await settle();
}

describe('the search by number', () => {
  it('pages the same query, and shows the ticks of an earlier page again', async () => {
    const { selections, list } = await open({ tcknIleArama: true, hacizTesisMi: true });
    await type(identityNumber, '90000010178');
    await press(query);
    field(identityNumber).dispatchEvent(new KeyboardEvent('keyup', { key: 'Enter' }));
    const first = await answer(byNumber, page(20, [share(1), share(2)]));
    expect(first).toEqual({
      KimlikNo: '90000010178',
      sayfadakiKayitSayisi: 8,
      sayfaNo: 1,
      aramaMetni: '',
      hacizTesisMi: false,
      logla: true,
      tapuBolumDurum: 'Aktif',
    });
    expect(TestBed.inject(GlobalService).changed).toBe(true);
    expect(list().printDataTableBaslik()).toContain('üzerinden 90000010178 tckn ile');
    await tickShare(1);

    list().onPageChange(2);
    const second = await answer(byNumber, page(20, [share(9)]));
    expect(second).toEqual({ ...first, sayfaNo: 2, hacizTesisMi: true });
    await tickShare(9);
    list().onPageChange(1);
    await answer(byNumber, page(20, [share(1), share(2)]));
    expect([box(1)?.checked, box(2)?.checked]).toEqual([true, false]);
    expect(selections.at(-1)).toMatchObject([
      { ID: 1, malikKimlikNo: '90000010178' },
      { ID: 9, malikKimlikNo: '90000010178' },
    ]);

    await press(back);
    expect(field(identityNumber).value).toBe('');
    expect(selections.at(-1)).toEqual([]);
    expect(await findOwner(page(20, [share(1)]))).toEqual(first);
    expect(box(1)?.checked).toBe(false);
    list().onPageChange(2);
    expect(unanswered()).toEqual([byNumber]);
  });

  it('shows nobody whose number was corrected while the answer was awaited', async () => {
    await open({ tcknIleArama: true });
    await type(identityNumber, '90000010178');
    await press(query);
    await type(identityNumber, '90000010246');
    expect(unanswered()).toEqual([]);
    await press(query);
    expect(await answer(byNumber, page(1, [share(1)]))).toMatchObject({ KimlikNo: '90000010246' });
    expect(hasButton(back)).toBe(true);
  });

  it('turns to the last page that exists, and back when a page does not arrive', async () => {
    const { list } = await open({ tcknIleArama: true });
    await findOwner(page(20, [share(1)]));
    list().onPageChange(3);
    await answer(byNumber, page(20, [share(17)]));
    list().pageSize = 16;
    list().onPageSizeChange();
    expect(await answer(byNumber, page(20, []))).toMatchObject({ sayfaNo: 3 });
    const last = await answer(byNumber, page(20, [share(17)]));
    expect(last).toMatchObject({ sayfaNo: 2, sayfadakiKayitSayisi: 16 });

    for (const miss of [fail, refuse]) {
      list().onPageChange(1);
      await miss(byNumber);
      expect([list().page, list().dataSource?.length]).toEqual([2, 1]);
    }
  });

  it('searches all of the owner’s shares, also those that are on another page', async () => {
    const { list } = await open({ tcknIleArama: true });
    await findOwner(page(20, [share(1), share(2)]));
    const shown = () => [list().dataSource?.map(({ ID }) => ID), list().page, list().totalCount];
    list().onPageChange(3);
    await answer(byNumber, page(20, [share(17), share(18)]));
    for (const words of ['9', '18']) {
      await search(words);
      const sent = await answer(byNumber, page(1, [share(Number(words))]));
      expect(sent).toMatchObject({ sayfaNo: 1, aramaMetni: words });
      expect(shown()).toEqual([[Number(words)], 1, 1]);
    }
    await search('');
    await answer(byNumber, page(20, [share(1), share(2)]));

    for (const miss of [fail, refuse]) {
      await search('9');
      await miss(byNumber);
      expect([shown(), field('app_liste_ts_1').value]).toEqual([[[1, 2], 1, 20], '']);
    }
  });

  it('shows what was searched last, also when it was submitted during a load', async () => {
    const { list } = await open({ tcknIleArama: true });
    await findOwner(page(20, [share(1), share(2)]));
    list().onPageChange(2);
    await search('17');
    await search('');
    expect(await answer(byNumber, page(1, [share(17)]))).toMatchObject({ aramaMetni: '17' });
    expect(await answer(byNumber, page(20, [share(1)]))).toMatchObject({ aramaMetni: ' ' });
    expect(list().dataSource).toMatchObject([{ ID: 1 }]);

    await search('17');
    await search('18');
    const sent = await answer(byNumber, page(1, [share(18)]));
    expect(sent).toMatchObject({ aramaMetni: '18', sayfaNo: 1 });
  });

  it('counts and pages only what a search leaves of a whole result', async () => {
    const { list } = await open({ zeminIdIleArama: true });
    await type('app_tasinmaz_ara_component_html_29', '5');
    await press(query);
    const rows = Array.from({ length: 20 }, (_, at) => ({
      hisseID: at + 1,
      Il: at ? 'Van' : 'Muş',
    }));
    await answer('GetirTasinmazIDDen', page(0, rows));
    await search('van');
    expect([list().totalCount, list().shownRows().length]).toEqual([19, 8]);
    list().onPageChange(3);
    await answer('GetirTasinmazIDDen', page(0, rows));
    expect([list().totalCount, list().shownRows().length]).toEqual([19, 3]);
    await search('');
    expect([list().totalCount, list().page]).toEqual([20, 1]);
  });

  it.each([
    ['tcknIleArama', identityNumber, '90000010178', byNumber, 'error'],
    ['vknIleArama', 'app_tasinmaz_ara_component_html_4', '9990001101', byNumber, 'warning'],
    ['zeminIdIleArama', 'app_tasinmaz_ara_component_html_29', '5', 'GetirTasinmazIDDen', 'warning'],
  ])(
    '%s tells a refusal once, with or without a reason',
    async (tab, label, number, operation, kind) => {
      await open({ [tab]: true });
      for (const error of ['Kapalı.', undefined]) {
        await type(label, number);
        await press(query);
        await answer(operation, { success: false, error });
        if (hasButton(back)) await press(back);
      }
      expect(messages()).toEqual([`${kind}: Kapalı.`, `${kind}: app_api_interceptor_ts_5`]);
    },
  );

  it('says that somebody owns nothing only for the query that found so', async () => {
    const { list } = await open({ tcknIleArama: true });
    const ownsNothing = 'app_tasinmaz_ara_component_ts_19';
    await findOwner(page(0, []));
    expect(text()).toContain(ownsNothing);

    await press(back);
    await findOwner({ success: false, error: 'Kapalı.' });
    expect(messages()).toEqual(['error: Kapalı.']);
    expect(list().noRecordMessage()).toBe('app_tasinmaz_ara_component_ts_34');

    await press(back);
    await findOwner(page(20, [{ ...share(1), YuzOlcum: 55 }]));
    await search('55');
    list().onPageChange(2);
    expect(await answer(byNumber, page(0, []))).toMatchObject({ aramaMetni: '55' });
    expect(text()).not.toContain(ownsNothing);
  });

  it('names the state of the records when it lists others than the active ones', async () => {
    const { list } = await open({ tcknIleArama: true });
    await findOwner(page(1, [share(1)]));
    expect(list().restrictedTo()).toEqual([]);
    await press(back);
    await choose('app_tasinmaz_ara_component_html_34', 'app_tasinmaz_ara_component_html_36');
    await findOwner(page(20, [{ ...share(1), TapuBolumDurum: 'Pasif' }]));
    const state = ['app_tasinmaz_ara_component_html_34: app_tasinmaz_ara_component_html_36'];
    expect(list().restrictedTo()).toEqual(state);
    expect(JSON.stringify(list()._listeIcerik())).toContain('"Pasif"');
    // Nothing was found for the search, but only among these records.
    await search('12/5');
    await answer(byNumber, page(0, []));
    expect(list().restrictedTo()).toEqual(state);
  });

  it('brings back all shares when a search that the server applied is cleared', async () => {
    const { list } = await open({ tcknIleArama: true });
    const inAnkara = { ...share(1), IlAdi: 'Ankara' };
    await findOwner(page(20, [inAnkara, share(2)]));
    await search('ank');
    await answer(byNumber, page(1, [inAnkara]));

    await search('');
    const sent = await answer(byNumber, page(20, [inAnkara, share(2)]));
    expect(sent).toMatchObject({ sayfaNo: 1, aramaMetni: ' ' });
    expect([list().dataSource?.length, list().totalCount]).toEqual([2, 20]);
  });

  it('searches a whole result without a request', async () => {
    const { list } = await open({ tcknIleArama: true });
    await findOwner(
      page(2, [
        { ...share(1), AdaNo: 101, ParselNo: 7, IlAdi: 'İzmir', BagimsizBolumNo: '0' },
        { ...share(2), ParselNo: 7, IlAdi: 'Ankara' },
      ]),
    );
    const cases = {
      '101/7': [1],
      ANK: [2],
      İZ: [1],
      kara: [],
      '2': [2],
      '7002': [2],
      '7': [1, 2],
      '0': [1],
      '': [1, 2],
    };
    for (const [words, ids] of Object.entries(cases)) {
      await search(words);
      expect(
        list().dataSource?.map(({ ID }) => ID),
        words,
      ).toEqual(ids);
    }
    expect(unanswered()).toEqual([]);
  });

  it('sends no short number, and keeps the tax number’s form after a refusal', async () => {
    await open({ tcknIleArama: true, vknIleArama: true });
    await type(identityNumber, '9000001017');
    expect(hasButton(query)).toBe(false);
    field(identityNumber).dispatchEvent(new KeyboardEvent('keyup', { key: 'Enter' }));
    await settle();
    expect(fieldErrors()).toEqual(['app_tasinmaz_ara_component_html_3']);

    await press('Vergi Numarası ile Sorgu');
    await choose('app_tasinmaz_ara_component_html_38', 'app_tasinmaz_ara_component_html_41');
    await type('app_tasinmaz_ara_component_html_4', '9990001101');
    await press(query);
    const sent = await answer(byNumber, { success: false, error: 'Kapalı.' });
    expect(sent).toMatchObject({ KimlikNo: '9990001101', tapuBolumDurum: 'Hepsi' });
    expect(messages()).toEqual(['warning: app_tasinmaz_ara_component_ts_17', 'warning: Kapalı.']);
    expect([hasButton(query), hasButton(back)]).toEqual([true, false]);
  });

  it('sends a system number as typed, and prepares its shares', async () => {
    const { list } = await open({ zeminIdIleArama: true });
    await type('app_tasinmaz_ara_component_html_29', '12a');
    await press(query);
    expect(messages()).toEqual(['error: app_tasinmaz_ara_component_ts_29']);

    await type('app_tasinmaz_ara_component_html_29', '0123');
    await press(query);
    const rows = [
      { hisseID: 5, Yuzolcum: 1234.567 },
      { hisseID: 6, Yuzolcum: 0.5 },
    ];
    const sent = await answer('GetirTasinmazIDDen', page(0, rows));
    expect(sent).toEqual({ zeminId: '0123', logla: true });
    expect(list().dataSource).toMatchObject([
      { ID: 5, zeminHisseId: 5, yuzolcum: '1234.57', malikKimlikNo: '0' },
      { ID: 6, yuzolcum: '0.500' },
    ]);
    list().onPageSizeChange();
    expect(await answer('GetirTasinmazIDDen', page(0, rows))).toEqual(sent);
    list().onPageSizeChange();
    await answer('GetirTasinmazIDDen', page(0, []));
    expect(text()).toContain('app_tasinmaz_ara_component_ts_35');
  });
});

describe('the search by place', () => {
  const parcel = 'app_tasinmaz_ara_component_html_11';
  const unit = (ID: number, No: string) => ({ ID, BagimsizBolum: { No } });
  const main = [{ ID: 30 }, { ID: 31 }];
  const right = {
    ID: 60,
    DaimiMustakilHak: {
      BaslamaTarihi: '2020-03-04T12:00',
      BitisTarihi: '2050-03-04T12:00',
      SureAciklama: '30 yıl',
    },
  };
  const building = { bb: [unit(42, '10'), unit(41, '2')], dmh: [right], anatasinmaz: main };

  async function chooseParcel() {
    await choose('app_tasinmaz_ara_component_html_7', 'ANKARA');
    await answer('GetirKurumIlIDDen', { success: true, data: [{ ID: 1, Ad: 'Çankaya' }] });
    await choose('app_tasinmaz_ara_component_html_8', 'Çankaya');
    await answer('GetirMahalleKurumIDDen', { success: true, data: [{ ID: 2, Ad: 'Ballıbahçe' }] });
    await choose('app_tasinmaz_ara_component_html_9', 'Ballıbahçe');
    await answer('GetirAdaNumaralari', { success: true, data: ['101'] });
    await choose('app_tasinmaz_ara_component_html_10', '101');
    await answer('GetirParselNumaralari', { success: true, data: ['7', '8'] });
    await choose(parcel, '7');
  }

  it.each([
    ['a unit', building, ['app_basvuru_yap_degerlemeci_html_12', 'No : 10'], 42],
    [
      'a right',
      building,
      ['app_tasinmaz_ara_component_html_32', '04-03-2020 - 04-03-2050 ( 30 yıl )'],
      60,
    ],
    ['the main real estate', { dmh: [right], anatasinmaz: main }, [], 30],
  ])('fetches %s', async (_, data, [label, option], zeminId) => {
    await open({ tasinmazBilgiArama: true });
    await chooseParcel();
    await answer(parcelParts, { success: true, data });
    if (label && option) await choose(label, option);
    await press(query);
    const sent = await answer('GetirTasinmazIDDen', { success: false, error: 'Kapalı.' });
    expect(sent).toEqual({ zeminId, logla: false });
    expect(messages()).toEqual(['error: Kapalı.']);
  });

  it('names on paper the unit that was chosen, or it would read as all of the parcel', async () => {
    const { list } = await open({ tasinmazBilgiArama: true });
    await chooseParcel();
    await answer(parcelParts, { success: true, data: building });
    await choose('app_basvuru_yap_degerlemeci_html_12', 'No : 10');
    await press(query);
    await answer('GetirTasinmazIDDen', page(0, [{ hisseID: 5 }]));
    expect(list().restrictedTo()).toEqual([
      'app_tasinmaz_ara_component_html_9: Ballıbahçe',
      'app_tasinmaz_ara_component_html_10: 101',
      'app_tasinmaz_ara_component_html_11: 7',
      'app_tasinmaz_ara_component_html_29: 42',
    ]);
  });

  it('lists all units in order without a request', async () => {
    const { list } = await open({ tasinmazBilgiArama: true });
    await chooseParcel();
    await answer(parcelParts, { success: true, data: building });
    await press(query);
    list().onPageSizeChange();
    expect(list().dataSource).toMatchObject([{ bbNo: '2' }, { bbNo: '10' }]);
    expect(unanswered()).toEqual([]);
  });

  it('shows the parcel’s number as its main real estate has it', async () => {
    await open({ tasinmazBilgiArama: true });
    await chooseParcel();
    await answer(parcelParts, {
      success: true,
      data: { anatasinmaz: [{ ID: 30, Parsel: '7/A' }] },
    });
    expect([text(select(parcel)), hasButton(query), unanswered()]).toEqual(['7/A', true, []]);
  });

  it('tells an empty parcel from a refused and an unanswered one', async () => {
    await open({ tasinmazBilgiArama: true });
    await chooseParcel();
    await answer(parcelParts);
    await press(query);
    await choose(parcel, '8');
    await refuse(parcelParts, 'Kapalı.');
    expect(messages()).toEqual(['error: app_tasinmaz_ara_component_ts_32', 'error: Kapalı.']);
    expect(text(select(parcel))).not.toBe('8');
    expect(hasButton(query)).toBe(false);

    await choose(parcel, '8');
    await fail(parcelParts);
    expect(hasButton(query)).toBe(false);
  });

  it('lists the units for a name without a unit, but lets none be chosen', async () => {
    const { list } = await open({ adSoyadIleArama: true });
    await chooseParcel();
    await answer(parcelParts, { success: true, data: building });
    await type('app_tasinmaz_ara_component_html_12', 'ali');
    await type('app_tasinmaz_ara_component_html_13', 'yılmaz');
    await press(query);
    expect(list().dataSource).toHaveLength(2);
    for (const words of ['', 'yok']) {
      await search(words);
      expect(shown('[type=checkbox]')).toEqual([]);
      expect(text()).toContain('app_tasinmaz_ara_component_html_42');
    }
  });

  it('finds a named owner’s share in the one real estate that it asked about', async () => {
    const { list } = await open({ adSoyadIleArama: true });
    await chooseParcel();
    await answer(parcelParts, { success: true, data: { anatasinmaz: main } });
    await type('app_tasinmaz_ara_component_html_12', 'ali ');
    field('app_tasinmaz_ara_component_html_12').dispatchEvent(new KeyboardEvent('keyup'));
    expect(field('app_tasinmaz_ara_component_html_12').value).toBe('ALI ');
    expect(hasButton(query)).toBe(false);
    await type('app_tasinmaz_ara_component_html_13', 'yılmaz');
    await press(query);
    const person = await fail('GetiHisseBilgileriZeminIDDen');
    expect(person).toEqual({ tasinmazID: 30, MalikTip: 'GercekKisi', MalikAdi: 'ALI YILMAZ' });

    await press(query);
    await answer('GetiHisseBilgileriZeminIDDen', { success: true, hisseKontrol: false });
    expect(list().noRecordMessage()).toBe('app_tasinmaz_ara_component_ts_36');
    await press(back);

    await chooseParcel();
    await answer(parcelParts, { success: true, data: { anatasinmaz: main } });
    await type('app_tasinmaz_ara_component_html_12', 'ali');
    await type('app_tasinmaz_ara_component_html_13', 'yılmaz');
    await press(query);
    // Where the owner's number belongs, there is none before the user's own.
    const nameless = { ID: 5, MalikTamAdi: 'Ali Yılmaz', guid: '90x' };
    await answer('GetiHisseBilgileriZeminIDDen', {
      success: true,
      hisseKontrol: true,
      ...nameless,
    });
    expect([list().dataSource?.length, shown('[type=checkbox]').length]).toEqual([1, 0]);
    await press(back);

    await chooseParcel();
    await answer(parcelParts, { success: true, data: { anatasinmaz: main } });
    await press('Tüzel Kişi');
    expect([shown('input[appUppercaseInput]').length, hasButton(query)]).toEqual([1, false]);
    await type('Şirket Ünvanı', 'çam & su 1923 a.ş. ');
    await press(query);
    const company = await answer('GetiHisseBilgileriZeminIDDen', {
      success: true,
      hisseKontrol: true,
      ID: 5,
      MalikTamAdi: 'Çam A.Ş.',
      guid: '9990001101905',
    });
    expect(company).toEqual({
      tasinmazID: 30,
      MalikTip: 'TuzelKisi',
      MalikAdi: 'ÇAM & SU 1923 A.Ş.',
    });
    expect(list().dataSource).toMatchObject([
      { zeminId: 30, ID: 5, malikOzetBilgi: 'Çam A.Ş.', malikKimlikNo: '9990001101' },
    ]);
    // A printed list says whose share it is.
    expect(list().restrictedTo()).toContain('Tüzel Kişi: Çam A.Ş.');
  });
});
