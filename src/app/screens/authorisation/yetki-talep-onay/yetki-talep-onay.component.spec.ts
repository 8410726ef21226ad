import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { BehaviorSubject } from 'rxjs';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { dialogText, hasButton, text } from '../../../../testing/shown';
import { press, type } from '../../../../testing/user';
import { MessageService } from '../../../core/messages/message.service';
import { YetkiTalepOnayComponent } from './yetki-talep-onay.component';

const ts = (number: number) => `app_yetki_talep_onay_ts_${number}`;
const load = 'GetirEmlakciYetkiTalep';
const request = (more: object = {}) => ({
  success: true,
  data: [
    {
      ...{ ID: 9, Red: 0, Onay: 0, EmlakciID: 3, YetkiliUserTcNo: '900' },
      TasinmazBilgi: { ZeminHisseID: 501, YuzOlcum: 1.239 },
      ...more,
    },
  ],
});

/** Neither the row nor the list's answer holds the firm. */
const nameFirm = () =>
  answer('GetirAktifYetkiBilgiForYetkiOnay', {
    success: true,
    result: { Ad: 'Gökdere Emlak', Soyad: 'Çarşı Sok. 3' },
  });

async function open(parameters: object) {
  const paramMap = new BehaviorSubject(convertToParamMap(parameters));
  TestBed.overrideProvider(ActivatedRoute, { useValue: { paramMap } });
  signIn();
  await openScreen(YetkiTalepOnayComponent);
  await answer('GetirMenuYardim');
  return paramMap;
}

it("follows the link's code, and tells why it has no rows", async () => {
  const paramMap = await open({});
  expect(await answer(load, { success: true, data: [] })).toEqual({ guid: null });
  paramMap.next(convertToParamMap({ guid: 'abc' }));
  await settle();
  expect(await refuse(load)).toEqual({ guid: 'abc' });
  expect(messages()).toEqual([`error: ${ts(18)}`, `error: ${ts(17)}`]);
  expect(text()).not.toContain(ts(18));
  await press('app_not_loaded_html_2');
  await answer(load, request());
  expect(text()).toContain('501');
});

it('approves only after the agreement that names the firm, and stays with the requests of the link', async () => {
  await open({ guid: 'abc' });
  await answer(load, request({ Red: 1 }));
  expect(hasButton(ts(15))).toBe(false);
  const readAgreement = async (data: object | null = { id: 2 }) => {
    await press(ts(16));
    expect(await nameFirm()).toEqual({ EmlakciID: 3, EmlakciTcKimlikNo: '900' });
    return answer('GetirSozlesme', { success: true, data });
  };

  expect(await readAgreement(null)).toEqual({ sozlesme_kodu: 'YETKI_SOZLESME' });
  await readAgreement();
  expect(dialogText()).toMatch(/Gökdere Emlak, Çarşı Sok. 3.*501.*sozlesme_2_sozlesme/s);
  await press('app_confirm_dialog_html_1');
  await readAgreement();
  await press(ts(25));
  await refuse('TalepOnayla');
  expect(unanswered()).toEqual([]);

  await readAgreement();
  await press(ts(25));
  expect(await answer('TalepOnayla')).toMatchObject({
    item: { TableID: 9, hisseID: 501, Ada: 0, Yuzolcum: 1.24, bbNo: null, Red: 1, Onay: 0 },
  });
  expect(await answer(load, request({ Red: 1, Onay: 1 }))).toEqual({ guid: 'abc' });
  expect(text()).toContain(ts(30));
  expect(messages()).toEqual([`error: ${ts(27)}`, `error: ${ts(23)}`, `success: ${ts(26)}`]);
});

it("says that the link's requests are answered only when none is left", async () => {
  await open({ guid: 'abc' });
  const { data } = request();
  await answer(load, { success: true, data: [...data, { ...data[0], ID: 10 }] });
  const reject = async () => {
    await press(ts(15), { nth: 0 });
    await nameFirm();
    await press(ts(22));
  };
  const search = async (words: string) => {
    await type('app_liste_ts_1', words);
    document.querySelector('form')?.dispatchEvent(new Event('submit'));
    await settle();
  };
  await reject();
  await answer('TalepReddet');
  await answer(load, request());
  await search('yok');
  expect(text()).toContain(ts(18));
  expect(text()).not.toContain(ts(30));

  await search('');
  await reject();
  // The server has saved the answer, and the link still brings the request.
  await fail('TalepReddet');
  TestBed.inject(MessageService).doubtRead.next();
  await settle();
  await answer(load, request({ Red: 1 }));
  expect(text()).toContain(ts(30));
});

it('no longer offers a rejected request, even when the reload fails', async () => {
  await open({});
  await answer(load, request());
  await press(ts(15));
  await refuse('GetirAktifYetkiBilgiForYetkiOnay');
  await press(ts(15));
  await answer('GetirAktifYetkiBilgiForYetkiOnay', { success: false, err: 'Kayıt yok.' });
  expect([messages(), dialogText()]).toEqual([
    [`error: ${ts(29)}`, 'error: Kayıt yok.'],
    undefined,
  ]);
  await press(ts(15));
  await nameFirm();
  expect(dialogText()).toContain('Gökdere Emlak');
  await press(ts(22));
  expect(await answer('TalepReddet')).toMatchObject({ item: { TableID: 9 } });
  expect(messages()).toContain(`success: ${ts(24)}`);
  await fail(load);
  expect(text()).not.toContain('501');
  expect(text()).toContain('app_liste_html_28');
});
