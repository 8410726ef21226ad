import { messages } from '../../../../testing/messages';
import { openScreen } from '../../../../testing/open';
import { answer, refuse, unanswered } from '../../../../testing/server';
import { eventually } from '../../../../testing/settle';
import {
  button,
  dialogText,
  field,
  fieldErrors,
  isDisabled,
  text,
} from '../../../../testing/shown';
import { choose, optionsOf, pickFiles, press, type } from '../../../../testing/user';
import { formField, options } from '../../../../testing/valuation-fields';
import { OrtakDegerlemeVeriGirisiComponent } from './ortak-degerleme-veri-girisi.component';

const back = 'app_ortak_degerleme_veri_girisi_dinamikform_html_1';
const next = 'app_ortak_degerleme_veri_girisi_dinamikform_html_2';
const [section, save] = ['GetirTasinmazDegerlemeFormSurec', 'KaydetTasinmazDegerlemeForm'];
const found = (...data: unknown[]) => ({ success: true, data });
const main = {
  ID: 70,
  Ada: null,
  Parsel: 2,
  Mahalle: 'Tepe',
  MahalleID: 3,
  Il: 'Ankara',
  Ilce: 'Çankaya',
};

async function chooseParcel(kurumDegerlemeVeriGirisMi: boolean) {
  await openScreen(OrtakDegerlemeVeriGirisiComponent, { kurumDegerlemeVeriGirisMi });
  await choose('app_tasinmaz_bilgi_formu_html_1', 'ANKARA');
  await answer('GetirKurumIlIDDen', found({ ID: 2, Ad: 'Merkez' }));
  await choose('app_tasinmaz_bilgi_formu_html_3', 'Merkez');
  await answer('GetirMahalleKurumIDDen', found({ ID: 3, Ad: 'Tepe' }));
  await choose('app_tasinmaz_bilgi_formu_html_5', 'Tepe');
  await answer('GetirAdaNumaralari', found(1245));
  await choose('app_tasinmaz_bilgi_formu_html_7', '1245');
  await answer('GetirParselNumaralari', found(1, 2));
  await choose('app_tasinmaz_bilgi_formu_html_9', '1');
}

async function chooseMainEstate(institution: boolean) {
  await chooseParcel(institution);
  await answer('GetirBagimsizBolum', found());
  await answer('GetirAnaTasinmaz', found(main));
  await press('İleri');
}

it('goes on only with a unit, or with the main real estate of a parcel without units', async () => {
  await chooseParcel(true);
  const unit = (No: string) => ({ ID: No, BagimsizBolum: { No, Blok: null, Kat: '1' } });
  await answer('GetirBagimsizBolum', found(unit('10'), unit('2')));
  expect(await optionsOf('app_tasinmaz_bilgi_formu_html_11')).toEqual([
    'Blok: - | Kat: 1 | No: 2',
    'Blok: - | Kat: 1 | No: 10',
  ]);
  expect(isDisabled(button('İleri'))).toBe(true);
  await choose('app_tasinmaz_bilgi_formu_html_11', 'Blok: - | Kat: 1 | No: 2');
  expect(isDisabled(button('İleri'))).toBe(false);

  await choose('app_tasinmaz_bilgi_formu_html_9', '2');
  await refuse('GetirBagimsizBolum');
  expect(await answer('GetirAnaTasinmaz', found())).toEqual({
    mahalleID: 3,
    adaNo: 1245,
    parselNo: 2,
  });
  expect(messages()).toEqual([expect.stringContaining('error: Girilen Bilgiler')]);
  await press('app_message_service_ts_1');
  await eventually(() => expect(isDisabled(button('İleri'))).toBe(true));
  expect(text()).not.toContain('app_tasinmaz_bilgi_formu_html_11');
});

it('asks for the criteria anew after going back, and appends them once to each save', async () => {
  await chooseMainEstate(false);
  const answerCriteria = async (building: string) => {
    const fields = found(
      formField('TasinmazUzerindeYapiVarMi', 2),
      formField('TasinmazKullanimAmaci', 1, { Lookups: options }),
    );
    expect(await answer(section, fields)).toEqual({ islemKodu: 1020, istenecekBolum: 1 });
    await press(next);
    expect(unanswered()).not.toContain(section);
    await choose('TasinmazUzerindeYapiVarMi', building);
    await choose('TasinmazKullanimAmaci', 'Bir');
    await press(next);
    return answer(section, found(formField('Deger', 6, { ZorunluMu: 1 })));
  };
  expect(await answerCriteria('Evet')).toEqual({ islemKodu: '111', istenecekBolum: 2 });
  await type('Deger', '1250');
  await press(back);
  expect(dialogText()).toContain('app_ortak_degerleme_veri_girisi_dinamikform_ts_4');
  await press('app_confirm_dialog_html_1');
  expect(field('Deger').value).toBe('1250');
  await press(back);
  await press('app_ortak_degerleme_veri_girisi_dinamikform_ts_5');
  expect(await answerCriteria('Hayır')).toEqual({ islemKodu: '101', istenecekBolum: 2 });

  await press(next);
  expect(fieldErrors()).toEqual(['app_tasinmaz_bilgi_formu_html_17']);
  await type('Deger', '1.250');
  await press(next);
  expect(unanswered()).not.toContain(save);
  await type('Deger', '1.250,50');
  await press(next);
  const refused = await refuse(save, 'Değer çok düşük.');
  expect(messages().at(-1)).toBe('error: Değer çok düşük.');
  expect(field('Deger').value).toBe('1.250,50');
  await press(next);
  expect(await answer(save, { success: true, data: 4711 })).toEqual(refused);
  expect(refused).toEqual({
    form: '[{"Key":"Deger","Value":"1250.50"},{"Key":"TasinmazKullanimAmaci","Value":1}]',
    files: null,
    TasinmazID: 70,
  });
  expect(text()).toMatch(/html_3 ?4711.*html_7 ?Çankaya.*html_9 ?0/);
});

it('names the flat whose form was saved', async () => {
  await chooseParcel(true);
  const unit = { ID: 88, BagimsizBolum: { No: '7', Blok: 'B', Kat: '2' } };
  await answer('GetirBagimsizBolum', found(unit));
  await choose('app_tasinmaz_bilgi_formu_html_11', 'Blok: B | Kat: 2 | No: 7');
  await press('İleri');
  await answer(section, found(formField('Deger', 6)));
  await press(next);
  expect(await answer(save, { success: true, data: 4711 })).toMatchObject({ TasinmazID: 88 });
  expect(text()).toContain('Blok: B | Kat: 2 | No: 7');
});

it('files no form whose fields could not be loaded', async () => {
  await chooseMainEstate(true);
  await refuse(section);
  await press(next);
  expect(unanswered()).not.toContain(save);
  expect(messages()).toEqual(Array(2).fill('error: app_tasinmaz_bilgi_formu_ts_9'));
});

it('takes each document once, and sends nothing while one is unreadable', async () => {
  await chooseMainEstate(true);
  expect(await answer(section, found())).toEqual({ islemKodu: 2000, istenecekBolum: 2 });
  const gone = new File(['abc'], 'a.pdf');
  vi.spyOn(gone, 'arrayBuffer').mockRejectedValue(new Error('Dosya yok'));
  for (const file of [gone, gone, new File(['a'], 'b.Jpeg')]) await pickFiles([file]);
  await press(next);
  await eventually(() =>
    expect(messages()).toEqual([
      'warning: app_tasinmaz_bilgi_formu_ts_10',
      'warning: app_tasinmaz_bilgi_formu_ts_11',
      'error: app_ortak_degerleme_veri_girisi_dinamikform_ts_2',
    ]),
  );
  expect(unanswered()).not.toContain(save);
  expect(text()).toContain('Eklenen dosya :a.pdf (3 B)');
});
