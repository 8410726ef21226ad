import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../../testing/messages';
import { openScreen, signIn } from '../../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../../testing/server';
import { eventually } from '../../../../../testing/settle';
import { dialogText, isTicked, shown, text } from '../../../../../testing/shown';
import { choose, press, type } from '../../../../../testing/user';
import { formFieldDefaults } from '../../../../core/kit/form-field-defaults';
import { printKurumYetkiKullanicilariIcerikDoldur } from './list-settings';
import { YetkiDuzenleKaldirComponent } from './yetki-duzenle-kaldir.component';

const key = (number: number) => `app_yetki_duzenle_kaldir_component_html_${number}`;
const users = 'GetirKurumKullanici';
const [start, end] = [new Date(2020, 0, 2, 9, 30), new Date(new Date().getFullYear() + 1, 2, 5)];
const mehmet = {
  kID: 11,
  kkID: 21,
  tcKimlikNo: '123',
  Adi: 'Mehmet',
  Soyadi: 'Ak',
  birim: 'İmar',
  unvan: 'Şef',
  yetkiBaslangic: start.toISOString(),
  yetkiBitis: end.toISOString(),
  Silindi: 0,
  rolID: 1,
  roller: [{ rolID: 1 }, { rolID: 2 }, { rolID: 4 }],
  gsm: '599',
  phone: null,
  email: 'm@example.org',
};
const result = [
  mehmet,
  { ...mehmet, rolID: 2, birim: 'Öteki' },
  { ...mehmet, tcKimlikNo: '456', Adi: 'Ahmet Mehmet', unvan: null },
];

beforeEach(() => {
  TestBed.configureTestingModule({ providers: formFieldDefaults });
  signIn({ Kurum: { ID: 3, KurumAdi: 'Belediye', KurumVKN: '1' } });
});

async function openList(roles: object = { result: [{ ID: 1 }, { ID: 4 }] }) {
  await openScreen(YetkiDuzenleKaldirComponent);
  await answer('GetirKurumRol', roles);
  await answer(users, { result });
  const data = [1, 2, 3].map((rolID) => ({ rolID, Aciklama: '' }));
  await answer('GetirKullaniciYetkiListByKullaniciId', { success: true, data });
}

it('says that the institution’s roles were refused, and still lists the users', async () => {
  await openList({ success: false, message: 'Olmaz.' });
  expect(messages()).toEqual(['error: Olmaz.']);
  expect(text()).toContain('Mehmet');
});

it('shows a line for each person, searches on the device and filters on the server', async () => {
  await openList();
  expect(text()).not.toContain('Öteki');
  await type('app_liste_html_18', ' MEH ');
  await press('app_liste_html_18');
  expect(text()).toContain('Mehmet');
  expect(text()).not.toContain('Ahmet');
  expect(unanswered()).not.toContain(users);

  await choose(key(10), 'rol_4_Aciklama');
  expect(await fail(users)).toEqual({ Silindi: 0, Yetki: 4 });
  expect(text()).not.toContain('Mehmet');
  await press('app_not_loaded_html_2');
  await answer(users, { success: true });
  expect(text()).toContain('app_yetki_duzenle_kaldir_component_html_17');
});

it('keeps to the search when it loads anew after a change', async () => {
  await openList();
  const ahmet = 'app_liste_html_12 Ahmet Mehmet Ak, İmar';
  await type('app_liste_html_18', 'ahm');
  await press('app_liste_html_18');
  for (const answerOfQuestion of [key(14), 'app_confirm_dialog_html_1']) {
    await press(ahmet);
    await press(answerOfQuestion);
    if (answerOfQuestion === key(14)) await answer('KurumKullaniciAktifDegis');
    await answer(users, { result });
    expect(shown('app-phone-row').map((one) => text(one))).toEqual([
      expect.stringContaining('Ahmet'),
    ]);
  }
});

it('puts the tick back when the switch is refused', async () => {
  await openList();
  await press('app_liste_html_12 Mehmet Ak, İmar, Şef');
  expect(dialogText()).toContain('Mehmet Ak, İmar, Şef');
  await press(key(14));
  const sent = await refuse('KurumKullaniciAktifDegis', 'Olmaz.');
  expect(sent).toEqual({ KullaniciID: 11, KurumKullaniciID: 21, Aktif: false });
  expect(messages()).toEqual(['error: Olmaz.']);
  expect(isTicked('app_liste_html_12 Mehmet Ak, İmar, Şef')).toBe(true);
});

it('edits only the roles that the viewer holds, and sends each once', async () => {
  await openList();
  const [roles, save] = ['app_edit_dialog_component_html_16', 'app_edit_dialog_component_html_15'];
  await press('app_liste_html_5', { nth: 0 });
  await choose(roles, ['rol_1_Aciklama', 'rol_2_Aciklama']);
  await press(save);
  expect(messages()).toEqual(['warning: app_edit_dialog_component_ts_3']);

  await choose(roles, ['rol_3_Aciklama']);
  await press(save);
  await refuse('KurumKullaniciYetkiGuncelle', 'Süre dolmuş.');
  expect(messages().at(-1)).toBe('error: Süre dolmuş.');
  await press(save);
  expect(await answer('KurumKullaniciYetkiGuncelle')).toEqual({
    KullaniciID: 11,
    unvan: 'Şef',
    birim: 'İmar',
    kurumID: 3,
    email: 'm@example.org',
    gsm: '599',
    phone: null,
    ID: 21,
    yetkiBaslangic: expect.stringMatching(/^Thu Jan 02 2020 09:30:00 GMT[+-]\d{4}/) as string,
    yetkiBitis: end.toString(),
    eklenenRoller: '[3]',
    silinenRoller: '[1,2]',
  });
  await eventually(() => expect(unanswered()).toContain(users));
  expect(dialogText()).toBeUndefined();
});

it('prints the end date as the list shows it', () => {
  const [, line] = printKurumYetkiKullanicilariIcerikDoldur([mehmet]);
  expect(line?.at(-1)).toMatchObject({ text: `05.03.${end.getFullYear()} 00:00` });
});
