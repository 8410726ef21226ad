import { KullaniciBasvurusu } from '../../../core/api/records-applications';
import { TasinmazKaydi } from '../../../core/api/records-land';
import { CreateArananTasinmazModel } from './aranan-tasinmaz.model';
import { roundedArea } from './area';
import { CreateBasvuruModel } from './basvuru.model';
import { CreateTasinmazSecimModel } from './tasinmaz-secim.model';
import { CreateTasinmazModel } from './tasinmaz.model';

const flat = (given: Partial<TasinmazKaydi>) => given as TasinmazKaydi;

it('names a share by its number, where it has one', () => {
  expect(CreateTasinmazModel(flat({ AdaNo: null, ZeminHisseID: 812 }))).toMatchObject({
    ada: 0,
    ID: 812,
    seciliMi: false,
    malikKimlikNo: '0',
  });
  expect(CreateTasinmazModel(flat({ ZeminHisseID: 0 })).ID).toBeNull();
});

it('reads what a search finds by either set of names', () => {
  const unit = { ArsaPay: 12, ArsaPayda: 0, Blok: 'B', No: '7' };
  const row = { ID: 5, Ada: '18', Il: 'İzmir', zeminHisseId: 9, BagimsizBolum: unit };
  expect(CreateArananTasinmazModel(row, '90000010178')).toMatchObject({
    ada: '18',
    il: 'İzmir',
    zeminId: 5,
    zeminHisseId: 9,
    ID: 9,
    bbArsaPay: 12,
    bbArsaPayda: 0,
    bbBlok: 'B',
    bbKat: null,
    bbNo: '7',
    malikKimlikNo: '90000010178',
  });
  const listed = { ZeminID: 6, ID: 5, AdaNo: 3, Ada: 4, BagimsizBolumNo: '1', BagimsizBolum: unit };
  expect(CreateArananTasinmazModel(listed)).toMatchObject({ zeminId: 6, ada: 3, bbNo: '1' });
});

it('offers no share over which somebody has authority', () => {
  const row = { ...flat({}), yetkiVerilmisMi: true };
  const model = CreateTasinmazSecimModel(row, { secimYapilamasinAciklama: 'neden' });
  expect(model).toMatchObject({ secimYapilamasin: true, secimYapilamasinAciklama: 'neden' });
  expect(CreateTasinmazSecimModel(flat({})).secimYapilamasin).toBe(false);
});

it.each([
  [120.345, 120.35],
  [1.005, 1],
  ['88.5', 88.5],
  [null, 0],
])('rounds the area %s to %s', (area, rounded) => {
  expect(roundedArea(area)).toBe(rounded);
});

it.each([
  ['11', 'app_basvuru_takip_component_ts_28'],
  [32, 'app_basvuru_takip_component_ts_29'],
])('says what can be done with an application in state %s', (_DurumKod, IslemYapTitle) => {
  const row = { _DurumKod, KurumAdi: 'Çankaya Tapu Dairesi Başkanlığı' } as KullaniciBasvurusu;
  expect(CreateBasvuruModel(row)).toMatchObject({
    DurumKod: Number(_DurumKod),
    IslemYapTitle,
    EOdemeSeriNo: ' ',
    IslemTipi: null,
    KurumAdi: 'Çankaya Tapu Müdürlüğü',
  });
});
