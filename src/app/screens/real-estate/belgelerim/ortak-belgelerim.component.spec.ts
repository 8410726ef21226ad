import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import { button, hasButton, isDisabled, row, text } from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { GenelService } from '../../../core/api/genel.service';
import { LAYOUT } from '../../../shell/layout';
import { DocumentPipeline } from '../documents/document-pipeline';
import { handedOverKind } from './document-kinds';
import { OrtakBelgelerimComponent } from './ortak-belgelerim.component';

const show = 'app_belgelerim_component_ts_45';
const cancel = 'app_belgelerim_component_ts_48';
const buttons = [show, 'app_belgelerim_component_ts_46', 'app_belgelerim_component_ts_47', cancel];

const request = (ID: number, changes: object = {}) => ({
  ID,
  Aciklama: `Talep ${ID}.`,
  Tip: 2,
  ZeminId: 500 + ID,
  OdenmeDurumu: 2,
  ...changes,
});
const lists = [
  'TasinmazSerhBeyanlar',
  'TasinmazEklenti',
  'TasinmazMuhdesat',
  'TasinmazTeferruat',
  'HisseSerh',
  'HisseRehin',
];
const record = {
  Mahalle: 'Ovacık',
  Hissedar: [{ MalikOzetBilgi: '1/1) Elif KN:123' }],
  ...Object.fromEntries(lists.map((name) => [name, []])),
};

async function open(data: object[], portal = 'Vatandas', KayitSayisi?: number) {
  const markInMenu = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: LAYOUT, useValue: { markInMenu } }] });
  signIn();
  vi.spyOn(TestBed.inject(GenelService), 'GeneratePdf').mockImplementation((same) => same);
  const viewer = vi.spyOn(TestBed.inject(DocumentPipeline), 'show').mockReturnValue();
  await openScreen(OrtakBelgelerimComponent, { yardimKutusu: { portal, icerikKod: 'x' } });
  const body = await answer('BelgeSorgula', { data, KayitSayisi });
  return { body, markInMenu, viewer, printed: () => JSON.stringify(viewer.mock.lastCall) };
}

/** Presses "show" on the first request, and tells the screen under which code it is stored. */
async function take(uuid?: string) {
  await press(show, { within: row('Talep 1.') });
  await answer('UcretliBelgeVarMi', { success: true, data: uuid ? [{ uuid }] : [] });
}
const giveRecord = (data: object = record) =>
  answer('GetirTapuBilgiTasinmazIcinByTasinmazID', { success: true, data });

afterEach(() => (window.belgeTipi = null));

it('starts with the kind that was handed over, but only once, and offers each state its buttons', async () => {
  window.belgeTipi = 2;
  const states = [1, 2, 3, 5, 6, 7];
  const { body, markInMenu } = await open(states.map((n) => request(n, { OdenmeDurumu: n })));
  expect(body).toEqual({
    belgeTip: 2,
    odemeDurum: 0,
    page: 1,
    pageSize: 8,
    aramaMetni: '',
    VKN: 0,
  });
  expect(markInMenu).toHaveBeenCalledWith('vatandas/belgelerim');
  expect(handedOverKind()).toBeUndefined();
  const offered = (n: number) =>
    buttons.map((name) => Number(hasButton(name, { within: row(`Talep ${n}.`) }))).join('');
  expect(states.map(offered)).toEqual(['0000', '1000', '0111', '0100', '0011', '0000']);
  expect(['2.5', 4, 0, '0'].map(handedOverKind)).toEqual([3, undefined, undefined, 0]);
});

it('searches on the device, and shows all rows of the load after a filter change', async () => {
  await open([request(1), request(2)]);
  await type('app_liste_html_18', '502');
  await press('app_liste_html_18');
  expect(text()).not.toContain('Talep 1.');
  expect(unanswered()).not.toContain('BelgeSorgula');

  await choose('app_belgelerim_component_ts_15', 'app_belgelerim_component_ts_19');
  const body = await answer('BelgeSorgula', { data: [request(3)] });
  expect(body).toMatchObject({ odemeDurum: 3, page: 1, aramaMetni: '502' });
  expect(text()).toContain('Talep 3.');

  await choose('app_belgelerim_component_ts_10', 'app_belgelerim_component_ts_12');
  await answer('BelgeSorgula', { error: 'Kapalı' });
  expect(text()).not.toContain('Talep 3.');
  expect(messages()).toEqual(['error: app_belgelerim_component_ts_32']);
});

it('carries out a search that is submitted while another filter loads', async () => {
  await open([request(1)]);
  await choose('app_belgelerim_component_ts_15', 'app_belgelerim_component_ts_19');
  await type('app_liste_html_18', '502');
  await press('app_liste_html_18');
  await answer('BelgeSorgula', { data: [request(2), request(3)] });
  expect(text()).toContain('Talep 2.');
  expect(text()).not.toContain('Talep 3.');
});

it.each([
  [undefined, false],
  [17, true],
])('pages 10 rows on the device when the server counts %s', async (count, hasThirdPage) => {
  await open(
    Array.from({ length: 10 }, (_, n) => request(n + 1)),
    'Vatandas',
    count,
  );
  expect(text()).not.toContain('Talep 9.');
  await press('app_liste_html_24');
  expect(text()).toContain('Talep 9.');
  expect(text()).not.toContain('Talep 8.');
  expect(isDisabled(button('app_liste_html_24'))).toBe(!hasThirdPage);
  expect(unanswered()).not.toContain('BelgeSorgula');
});

it('cancels a request and loads the list again, also from a card', async () => {
  await open([request(1, { OdenmeDurumu: 4 })]);
  await press(cancel);
  await press('app_belgelerim_component_ts_41');
  await refuse('BelgeBasvurusuIptal', 'Olmadı.');

  await press('app_liste_html_19');
  await press('app_belgelerim_component_ts_38');
  await press('app_belgelerim_component_ts_41');
  expect(await answer('BelgeBasvurusuIptal')).toEqual({ BelgeIslemID: 1 });
  await answer('BelgeSorgula', { data: [] });
  expect(messages()).toEqual(['error: Olmadı.', 'success: app_belgelerim_component_ts_43']);
});

it('registers a document under its own request, whatever is pressed meanwhile', async () => {
  const { printed } = await open([request(1), request(2)]);
  await take();
  expect(await giveRecord()).toEqual({ zeminID: 501, islemID: null, allTakyidat: false });
  await press(show, { within: row('Talep 2.') });
  expect(unanswered()).not.toContain('UcretliBelgeVarMi');
  await answer('GenereteIDforFile', { success: true, data: 'yeni' });
  expect(printed()).toContain('"file_uuid":"yeni"');
  expect(printed()).not.toContain('KN:');
  const body = await answer('GenerateUcretliFile');
  expect(body).toMatchObject({ uuid: 'yeni', qrURL: null, BelgeIslemleriRef: 1 });
  expect(await answer('GetFileIDByUUID')).toEqual({ uuid: 'yeni' });
});

it('shows a stored document under its old code, and whole owners to an institution', async () => {
  const { printed } = await open([request(1)], 'Kurum');
  await take('eski');
  await giveRecord();
  await answer('GenereteIDforFile', { success: true, data: 'yeni' });
  expect(printed()).toContain('eski');
  expect(printed()).not.toContain('yeni');
  expect(printed()).toContain('Elif KN:123');
  expect(unanswered()).not.toContain('GenerateUcretliFile');
});

it('takes the code of a land-register record from the clock when none comes', async () => {
  await open([request(1)]);
  await take();
  await giveRecord();
  await fail('GenereteIDforFile');
  expect((await answer('GenerateUcretliFile'))['uuid']).toMatch(/^\d{13}$/);
});

it('gives no deed of a permanent right, and none when the register refuses', async () => {
  const { viewer } = await open([request(1, { Tip: 1 })]);
  await take();
  await giveRecord({ ...record, Tip: 'DaimiMustakilHak' });
  await take();
  await refuse('GetirTapuBilgiTasinmazIcinByTasinmazID');
  expect(viewer).not.toHaveBeenCalled();
  expect(messages()).toEqual([
    'error: Bir hata meydana geldi.',
    'error: app_belgelerim_component_ts_34',
  ]);
});

it('prints the mortgage that was paid for, and nothing without it or without a code', async () => {
  const { viewer, printed } = await open([request(1, { Tip: 3, RehinID: '9' })]);
  const party = (name: string) => ({ Malik: { MalikOzetBilgi: `1/1) ${name} KN:1` } });
  const mortgage = (ID: number) => ({
    ID,
    RehinTip: 'Ipotek',
    HisseID: ID,
    Miktar: 1234558.5 + ID,
    MiktarBirim: 'TL',
    RehinAlacaklilar: { RehinAlacakli: [party('Banka'), party('Kasa (Ankara) A.Ş.')] },
  });
  const attempt = async (data: object[], success?: boolean) => {
    await take();
    const hissedar = [8, 9].map((ID) => ({ ID, ...party(`Borçlu${ID}`) }));
    await answer('GetirRehinVeTasinmazIDDen', { success: true, tasinmaz: {}, hissedar, data });
    if (success === undefined) expect(unanswered()).not.toContain('GenereteIDforFile');
    else await answer('GenereteIDforFile', { success, data: 'yeni' });
  };
  await attempt([mortgage(8)]);
  await attempt([{ ...mortgage(9), RehinAlacaklilar: {} }]);
  await attempt([mortgage(9)], false);
  expect(viewer).not.toHaveBeenCalled();
  expect(messages()).toEqual([
    'warning: app_belgelerim_component_ts_50',
    ...Array<string>(2).fill('error: Bir hata meydana geldi.'),
  ]);

  await attempt([mortgage(8), mortgage(9)], true);
  for (const value of ['1,234,567.50 TL', ' Banka, Kasa (Ankara) A.Ş.', ' Borçlu9', '-/-']) {
    expect(printed()).toContain(`"text":"${value}"`);
  }
});
