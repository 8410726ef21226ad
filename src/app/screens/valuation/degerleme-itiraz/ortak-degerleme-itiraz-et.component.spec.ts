import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { fakeLogos } from '../../../../testing/logos';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../../testing/server';
import { settle } from '../../../../testing/settle';
import { button, hasButton, isDisabled, row, shown, text } from '../../../../testing/shown';
import { choose, press, type } from '../../../../testing/user';
import { serverRow } from '../../../../testing/valuation-rows';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { valuationPages } from '../valuation-pages';
import { OrtakDegerlemeItirazEtComponent } from './ortak-degerleme-itiraz-et.component';

const html = (number: number) => `app_ortak_degerleme_itiraz_et_html_${number}`;
const backToEntries = 'app_save_result_1';
const company = { MalikTip: 2, MalikAdi: 'Ova AŞ', MalikSoyAdi: null };
const data = [serverRow('A', 1), serverRow('B', 2, company), serverRow('B', 3, company)];

const notices = () => shown('.notice').map((notice) => text(notice));

async function pick(containing: string) {
  row(containing).querySelector('input')?.click();
  await settle();
}

async function nameCaller() {
  await type('app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_2', '90000010864');
  await press('app_ortak_degerleme_talep_liste_filtresi_html_1');
  await answer('GetirDegerlemeTalepBasvuruDetayliBilgi', { success: true, data });
}

async function open() {
  fakeLogos();
  vi.spyOn(TestBed.inject(DocumentPipeline), 'base64').mockReturnValue(of('JVBERi0x'));
  signIn();
  await openScreen(OrtakDegerlemeItirazEtComponent, {
    ...valuationPages.Kurum.objection,
    hatvoxMi: true,
  });
  await answer('GetirSozlesme', {
    success: true,
    data: { id: 1, baslik: 'Başlık', sozlesme: 'Metin' },
  });
  await nameCaller();
}

async function fillIn(owner: string, estates: string[], reason: string) {
  await pick(owner);
  await press(html(2));
  expect(isDisabled(button(html(6)))).toBe(true);
  for (const estate of estates) await pick(estate);
  await press(html(6));
  expect(isDisabled(button(html(12)))).toBe(true);
  await choose(html(9), reason);
  await type(html(10), 'Yanlış');
  await press(html(12));
  expect(isDisabled(button(html(17)))).toBe(true);
  await press(html(15));
}

/** Returns the letter as it was registered. */
async function send(): Promise<string> {
  await press(html(17));
  await answer('GenereteIDforFile', { success: true, data: 'code' });
  const { file_data } = await answer<{ file_data: string }>('GenerateFile');
  await answer('GetFileIDByUUID', { success: true, data: 9 });
  return file_data;
}

describe('objecting to a valuation', () => {
  it('sends only the reports of the request chosen last, and only once', async () => {
    await open();
    await fillIn('Malik-A', ['101'], 'Basit Yazım Hatasından Kaynaklı İtiraz');
    for (const back of [16, 11, 5]) await press(html(back));
    await fillIn('Ova AŞ', ['103', '102'], 'Değerleme Bedeline İtiraz');
    const letter = await send();
    for (const words of [
      'tarafından Değerleme İtirazı işleminin yapılması',
      '["Değerleme Talep No",":","B"]',
      '["İtiraz Sebebi",":","Değerleme Bedeline İtiraz"],["Açıklama",":","Yanlış"]',
      '["Kurum Adı",":","Ova AŞ"]',
      '["1","103","203","",""],["2","102","202","",""]',
    ]) {
      expect(letter).toContain(words);
    }
    // The answer would otherwise land on another caller's wizard.
    expect(isDisabled(button(html(26)))).toBe(true);
    expect(hasButton(backToEntries)).toBe(false);

    const odemeListesi = [
      { odemeTutari: 5400, sonOdemeTarihi: '2030-03-05T23:59', tahakkukNo: 77 },
    ];
    const sent = await answer('DegerlemeTalepUcreteItirazEt', {
      success: true,
      data: { degerlemeTalepResult: { YenidenDegerlemeTalepKayitResult: { odemeListesi } } },
    });
    expect(sent).toMatchObject({
      selectedRaporList: [{ ID: 3 }, { ID: 2 }],
      itirazBilgileri: [3, 2].map((id) => ({
        ItirazEdilecekDegerlemeTalepDetayID: id,
        ItirazAciklamasi: 'Yanlış',
        ItirazTipi: 1,
      })),
      selectedDegerlemeTalebi: { DegerlemeTalepNo: 'B' },
      BelgeBilgileri: { BelgeTip: 27, Belge: 'JVBERi0x', Boyut: 6 },
      OlusturulanBelgeId: 0,
    });
    expect(text()).toMatch(/77.*5400 TL.*05-03-2030 23:59/);
    expect(hasButton(backToEntries)).toBe(false);

    await press(html(26));
    await nameCaller();
    expect(isDisabled(button(html(2)))).toBe(true);
    await fillIn('Malik-A', ['101'], 'Değerleme Bedeline İtiraz');
    await send();
    await refuse('DegerlemeTalepUcreteItirazEt', 'Süre doldu.');
    // The page keeps the reason, so no message repeats it.
    expect(notices()).toEqual(['Süre doldu.']);
    expect(messages()).toEqual([]);
    expect(text()).not.toContain(html(19));
  });

  it('keeps the entries when a search ends the choice and the same request is picked again', async () => {
    await open();
    await fillIn('Malik-A', ['101'], 'Basit Yazım Hatasından Kaynaklı İtiraz');
    for (const back of [16, 11, 5]) await press(html(back));
    for (const words of ['Ova', '']) {
      await type('app_liste_html_18', words);
      await press('app_liste_html_18');
      expect(isDisabled(button(html(2)))).toBe(true);
    }
    await pick('Malik-A');
    for (const next of [2, 6, 12]) await press(html(next));
    expect(isDisabled(button(html(17)))).toBe(false);
    expect(await send()).toContain('["Açıklama",":","Yanlış"]');
  });

  it('keeps why it was not sent, leads back to the entries, and stays locked once accepted', async () => {
    await open();
    await fillIn('Malik-A', ['101'], 'Basit Yazım Hatasından Kaynaklı İtiraz');
    await press(html(17));
    await refuse('GenereteIDforFile');
    expect(unanswered().join()).not.toContain('ItirazEt');
    expect(notices()).toEqual(['app_ortak_degerleme_itiraz_et_ts_3']);

    await press(backToEntries);
    await send();
    expect(notices()).toEqual([]);
    await fail('DegerlemeTalepMetinHatalarinaItirazEt');
    expect(notices().map((notice) => `error: ${notice}`)).toEqual([messages().at(-1)]);

    await press(backToEntries);
    await send();
    await answer('DegerlemeTalepMetinHatalarinaItirazEt', { success: true, data: {} });
    expect(notices()).toEqual(['app_ortak_degerleme_itiraz_et_ts_5']);
    expect(text()).not.toContain(html(19));
    expect(hasButton(backToEntries)).toBe(false);
  });
});
