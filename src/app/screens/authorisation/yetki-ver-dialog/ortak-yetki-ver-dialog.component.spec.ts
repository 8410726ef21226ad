import { messages } from '../../../../testing/messages';
import { openDialog, signIn } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import { button, field, fieldErrors, isDisabled, text } from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { OrtakYetkiVerDialogComponent } from './ortak-yetki-ver-dialog.component';

const html = (n: number) => `app_ortak_yetki_ver_dialog_html_${n}`;
const ts = (n: number) => `app_ortak_yetki_ver_dialog_ts_${n}`;
const [proxy, agent] = ['basvuran_kisi_tip_1_ADI', 'basvuran_kisi_tip_3_ADI'];
const [kindStep, granteeStep, rightsStep, lastStep] = [
  `2. ${html(6)}`,
  `3. ${html(8)}`,
  `4. ${html(25)}`,
  `5. ${html(30)}`,
];
const today = new Date(2026, 11, 31);
const json = (rows: object[]) => ({ success: true, data: JSON.stringify(rows) });

const next = () => press(html(2));
const asked = () => unanswered().filter((operation) => operation !== 'GetirMenuYardim');
const opens = (step: string) => !isDisabled(button(step));

beforeEach(() => vi.setSystemTime(new Date(2026, 11, 31, 15)));
afterEach(() => vi.useRealTimers());

async function open(shareIds = [1], beforeKinds?: () => Promise<void>) {
  signIn({ Telefon: '5550000001' });
  const parentComp = { clearAndReload: vi.fn() };
  const yardimKutusu = Object.freeze({ portal: 'Sirket', icerikKod: 'tasinmazYetkiVer' });
  const selectedItemList = shareIds.map((zeminHisseId) => ({
    zeminHisseId,
    il: 'Ankara',
    parsel: 4,
  }));
  const { results } = await openDialog(OrtakYetkiVerDialogComponent, {
    selectedItemList,
    yardimKutusu,
    parentComp,
  });
  await answer('GetirMenuYardim');
  await beforeKinds?.();
  const kinds = json([
    { ID: 1, YETKI_TIP: '12' },
    { ID: 3, YETKI_TIP: '14' },
  ]);
  expect(await answer('GetirYetkiVerilebilenlerPortalAdindan', kinds)).toEqual({
    portal: 'Vatandas',
  });
  await next();
  return { results, reload: parentComp.clearAndReload };
}

async function enterPerson(tcKimlikNo = '90000026490') {
  await press(proxy);
  await next();
  await type(html(9), tcKimlikNo);
  await type(html(11), 'Rıza');
  await type(html(13), 'Sarıdal');
  await type(html(15), 'Ali');
  await type(html(17), '(555) 111-2233');
  await next();
}

async function enterRights() {
  await press(html(27));
  await type(html(28), today.toLocaleDateString('tr-TR'));
  await next();
  const agreement = { success: true, data: { id: 2 } };
  expect(await answer('GetirSozlesme', agreement)).toEqual({ sozlesme_kodu: 'YETKI_SOZLESME' });
}

async function readyToSave(shareIds?: number[]) {
  const opened = await open(shareIds);
  await enterPerson();
  await answer('KimlikDogrula');
  await enterRights();
  await press(html(31));
  return opened;
}

const recordOf = ({ yetki_data }: Record<string, unknown>) =>
  JSON.parse(yetki_data as string) as Record<string, unknown>;
const saved = async (how: typeof answer | typeof refuse | typeof fail) =>
  recordOf(await (how as typeof answer)('KaydetHisseYetki'))['hisse_id'];

it('grants a checked person authority, and sends exactly what was entered', async () => {
  const { results, reload } = await open();
  await next();
  expect(text()).toContain(html(7));
  await enterPerson();
  expect(await answer('KimlikDogrula')).toEqual({
    tcno: '90000026490',
    ad: 'Rıza',
    soyad: 'Sarıdal',
    baba_ad: 'Ali',
  });
  await next();
  expect(text()).toContain(html(29));
  await enterRights();
  expect(text()).toContain('sozlesme_2_baslik sozlesme_2_sozlesme');
  await press(html(5));
  expect([text().includes(html(32)), asked()]).toEqual([true, []]);

  await press(html(31));
  await press(html(5));
  expect(Object.entries(recordOf(await answer('KaydetHisseYetki')))).toEqual(
    Object.entries({
      yetki_veren_tcno: '90000010178',
      yetkili_user_tcno: '90000026490',
      yetkili_emlakci_id: null,
      yetki_baslangic_tarihi: expect.stringMatching(/Z$/) as string,
      yetki_bitis_tarihi: today.toJSON(),
      yetki_turu: '12',
      basvuru_yapabilir: false,
      takyidat_gorebilir: true,
      malikID: [],
      malikTip: [],
      yetkili_user_telefon: '5551112233',
      hisse_id: [1],
      tasinmaz_data: { il: 'Ankara', ilce: '', ada: 0, parsel: 4, mahalle: '', bbNo: '' },
    }),
  );
  expect([results, reload.mock.calls.length, messages()]).toEqual([
    ['OK'],
    1,
    [`success: ${ts(15)}`],
  ]);
});

it('grants an estate agent, though a person was checked first', async () => {
  await readyToSave();
  await press(kindStep);
  await press(agent);
  await answer('GetirEmlakci', json([]));
  expect([messages(), opens(rightsStep)]).toEqual([[`info: ${ts(16)}`], false]);
  await press(agent);
  await refuse('GetirEmlakci', 'Bakım.');
  await next();
  await press('app_not_loaded_html_2');
  await fail('GetirEmlakci');
  expect(messages()).toHaveLength(3);
  await press(kindStep);
  await press(agent);
  await answer('GetirEmlakci', json([{ ID: 62, Unvan: 'Gökdere Emlak' }]));
  await next();
  await next();
  await choose('Emlakçı', 'Gökdere Emlak');
  await next();
  await press(lastStep);
  await press(html(5));
  expect(recordOf(await answer('KaydetHisseYetki'))).toMatchObject({
    yetki_turu: '14',
    yetkili_emlakci_id: 62,
    yetkili_user_tcno: '90000010178',
    yetkili_user_telefon: '5550000001',
  });
});

it('loads the kinds of grantee again after a refusal', async () => {
  await open([1], async () => {
    await refuse('GetirYetkiVerilebilenlerPortalAdindan', 'Bakım.');
    expect(messages()).toEqual(['error: Bakım.']);
    await next();
    await press('app_not_loaded_html_2');
  });
  expect(text()).toContain(proxy);
});

it('lets no doubtful identity pass', async () => {
  await open();
  await enterPerson('90000010178');
  expect([messages(), asked()]).toEqual([[`info: ${ts(13)}`], []]);
  // The first has the right check digits, but begins with 0.
  for (const [number, error] of [
    ['01000000090', 'app_tcno_input_html_4'],
    ['90000026491', 'app_tcno_input_html_4'],
    ['', ts(11)],
  ] as const) {
    await type(html(9), number);
    await next();
    expect([fieldErrors(), asked()]).toEqual([[error], []]);
  }
  await type(html(9), '90000026490');
  for (const [refusal, told] of [
    [{ success: false }, ts(12)],
    [{ success: true, result: false }, ts(12)],
    [{ success: false, error: 'Nüfus kaydı kapalı.' }, 'Nüfus kaydı kapalı.'],
  ] as const) {
    await next();
    await answer('KimlikDogrula', refusal);
    expect([messages().at(-1), opens(rightsStep)]).toEqual([`warning: ${told}`, false]);
  }

  await next();
  await type(html(11), 'Başkası');
  expect([asked(), opens(rightsStep)]).toEqual([[], false]);
});

it('closes the way to the save after a change, until the step has been passed again', async () => {
  await readyToSave();
  await press(granteeStep);
  expect(opens(lastStep)).toBe(true);
  await type(html(13), 'Otlu');
  expect([opens(rightsStep), opens(lastStep)]).toEqual([false, false]);
  await next();
  await answer('KimlikDogrula');

  await press(html(26));
  expect(opens(lastStep)).toBe(false);
  await next();
  expect([text().includes(html(31)), asked()]).toEqual([true, []]);

  await press(rightsStep);
  await type(html(28), '01.01.2099');
  await next();
  expect(opens(lastStep)).toBe(false);
  await press(granteeStep);
  expect(field(html(13)).value).toBe('Otlu');
});

it('sends the last share first, goes on after a refusal, and keeps what was refused', async () => {
  const { results, reload } = await readyToSave([701, 702, 703]);
  const refused = async (reason: string) =>
    recordOf(await refuse('KaydetHisseYetki', reason))['hisse_id'];
  await press(html(5));
  expect(isDisabled(button(html(5)))).toBe(true);
  for (const share of [703, 702, 701]) expect(await refused('Neden')).toEqual([share]);
  expect([results, messages()]).toEqual([[], ['error: Neden']]);

  await press(html(5));
  expect(await refused('Başka')).toEqual([703]);
  expect([await saved(answer), await saved(answer)]).toEqual([[702], [701]]);
  expect(messages().at(-1)).toMatch(/^error: .*\s703: Başka$/);
  await press('app_message_service_ts_1');
  expect([results, text().includes(html(33))]).toEqual([[], true]);

  await press(html(5));
  expect(await saved(answer)).toEqual([703]);
  expect([results, reload.mock.calls.length]).toEqual([['OK'], 1]);
});

it('sends only the rest after a run broke off, and has the list reloaded on closing', async () => {
  const { results, reload } = await readyToSave([1, 2, 3]);
  await press(html(5));
  expect([await saved(answer), await saved(fail), asked()]).toEqual([[3], [2], []]);
  expect(text()).toContain(html(33));
  await press(html(5));
  expect([await saved(answer), await saved(fail)]).toEqual([[2], [1]]);
  expect(reload).not.toHaveBeenCalled();
  await press('Kapat');
  expect([results, reload.mock.calls.length]).toEqual([[''], 1]);
});

it('shows on every step that a change after a broken run applies only to the rest', async () => {
  await readyToSave([701, 702]);
  await press(html(5));
  await saved(answer);
  await saved(fail);
  await press(`1. ${html(1)}`);
  expect([html(33), '701', '702'].map((part) => text().includes(part))).toEqual([
    true,
    true,
    false,
  ]);
});

it('has the list reloaded when a run breaks off after the dialog was closed', async () => {
  const { reload } = await readyToSave([1, 2]);
  await press(html(5));
  await press('Kapat');
  await saved(answer);
  await saved(fail);
  expect(reload).toHaveBeenCalledOnce();
});

it('follows the step with its own help, and closes without touching the list', async () => {
  const { results, reload } = await open();
  const help = { success: true, data: { yardim_aciklama: 'other' } };
  expect(await answer('GetirMenuYardim', help)).toEqual({
    portal: 'Sirket',
    icerikKodu: 'taraf_bilgi_asama_1',
  });
  expect(await answer('GetirMenuYardim')).toEqual({ portal: 'Sirket', icerikKodu: 'other' });
  await press('Kapat');
  expect([results, reload.mock.calls]).toEqual([[''], []]);
});
