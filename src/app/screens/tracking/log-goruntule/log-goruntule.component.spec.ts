import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { select, shown, text } from '../../../../testing/shown';
import { choose, press, pressEscape, type } from '../../../../testing/user';
import { KurumModel } from '../../../core/aktif-kullanici.model';
import { CsvService } from '../../../core/export/csv.service';
import { formFieldDefaults } from '../../../core/kit/form-field-defaults';
import { limitsOf, searchLog } from './log-rows';
import { LogGoruntuleComponent } from './log-goruntule.component';

const html = (number: number) => `app_log_goruntule_html_${number}`;
const ts = (number: number) => `app_log_goruntule_ts_${number}`;
const yardimKutusu = { portal: 'Kurum', icerikKod: 'logGoruntule' };
const Kurum = new KurumModel(6, 'Belediye', '1234567890');
const users = Array.from({ length: 12 }, (_, at) => ({ ID: at, KullaniciAdi: `K${at}` }));
const untouched = {
  ...{ portal: 'Kurum', institution: [Kurum], user: '', startDate: null, endDate: null },
  ...{ groupInstitution: true, groupUser: false, groupDate: false },
};

async function open() {
  signIn({ Portal: 'Kurum', Kurum });
  await openScreen(LogGoruntuleComponent, { yardimKutusu });
  const result = users.map((user) => ({ ...user, Eposta: 'x' }));
  const sent = await answer('GetirKurumKullaniciListe', { success: true, result });
  expect(sent).toEqual({ kurumIDs: [6] });
}

async function query(reply: object = { success: false }) {
  await press(html(11));
  return (await answer('getLogKurum', reply))['LogData'];
}

describe('the usage log', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: [formFieldDefaults] }));

  it('sends the form as it stands, also after a reset', async () => {
    await open();
    expect(await query()).toEqual(untouched);
    await choose(html(1), ts(1));
    expect(text(select(html(1)))).toMatch(/^K0, .*K9 \+2$/);
    await press(html(4));
    await choose(html(6), html(9));
    expect(await query()).toEqual({
      ...untouched,
      user: users,
      groupUser: true,
      groupDate: 'month',
    });
    await press(html(10));
    expect(await query()).toEqual({ ...untouched, user: null });
  });

  it('keeps the chosen users that a search hides', async () => {
    await open();
    await choose(html(1), 'K2');
    select(html(1)).querySelector<HTMLElement>('.mat-mdc-select-trigger')?.click();
    await settle();
    const [box] = shown<HTMLInputElement>(`input[placeholder=${ts(3)}]`);
    Object.assign(box ?? {}, { value: 'k1' });
    box?.dispatchEvent(new Event('input'));
    await settle();
    for (const option of [0, 1]) {
      shown('mat-option')[option]?.click();
      await settle();
    }
    await pressEscape(select(html(1)));
    expect(await query()).toMatchObject({ user: [users[2], users[10], users[11]] });
  });

  it('asks for an appraiser’s firm, and again after a failure', async () => {
    const Firma = { ID: 15, Unvan: 'Değer AŞ' };
    signIn({ Portal: 'Degerlemeci', Firma });
    await openScreen(LogGoruntuleComponent, { yardimKutusu });
    await fail('GetirDegerlemeciKullaniciListe');
    await press('app_not_loaded_html_2');
    expect(await answer('GetirDegerlemeciKullaniciListe')).toEqual({ degerlemeciIDs: [15] });
    expect(await query()).toEqual({ ...untouched, portal: 'Degerlemeci', institution: [Firma] });
  });

  it('tells why a query brought nothing', async () => {
    await open();
    await query({ success: true, result: [] });
    await query({ success: false, error: { errno: 5, code: 'X' } });
    expect(messages()).toEqual([`error: ${ts(20)}`, `error: ${ts(17)}${ts(18)}5${ts(19)}X`]);
    await press('app_message_service_ts_1');
    await query({ success: false });
    expect(messages()).toHaveLength(3);
  });

  it('exports the known columns of the rows found, and nothing when there are none', async () => {
    await open();
    const csv = vi.spyOn(TestBed.inject(CsvService), 'exportAsCsvFile').mockReturnValue();
    const result = [
      { Tarih: 2021, Gizli: 'Bağış', KullaniciAdi: 'Can', ToplamDmhSayi: 4 },
      { Tarih: 3, Gizli: 'Satış', KullaniciAdi: null, ToplamDmhSayi: 0 },
    ];
    await query({ success: true, result });
    for (const words of ['SATIŞ', 'yok']) {
      await type('app_liste_html_18', words);
      await press('app_liste_html_18');
      await press(html(14));
    }
    expect(JSON.stringify(csv.mock.calls)).toBe(
      JSON.stringify([[[{ [ts(14)]: 'app_tarihler_mart', [ts(5)]: '', [ts(11)]: '0' }], 'Log']]),
    );
    expect(messages()).toEqual([`error: ${ts(20)}`]);
  });

  it('names the chosen users below an empty list', async () => {
    await open();
    await choose(html(1), 'K2');
    await pressEscape(select(html(1)));
    await query({ success: true, result: [{ KullaniciAdi: 'Can' }] });
    await type('app_liste_html_18', 'yok');
    await press('app_liste_html_18');
    expect(text()).toContain(`${html(1)}: K2 · app_liste_ts_21: “yok”`);
  });

  it('names the days between which usage was counted', () => {
    const days = { startDate: new Date(2026, 10, 1), endDate: new Date(2026, 10, 30) };
    expect(limitsOf({ user: users, ...days }, users.length, (key) => key)).toEqual([
      `${html(2)}: 01.11.2026`,
      `${html(3)}: 30.11.2026`,
    ]);
  });

  it('does not search the guid that the list writes into rows', () => {
    expect(searchLog([{ Adi: 'Can', guid: 'x7k' }], '7')).toEqual([]);
  });
});
