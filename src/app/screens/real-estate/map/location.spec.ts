import type { CbsTasinmazKaydi } from '../../../core/api/records-land';
import { locationFacts } from './location';

const parcel: CbsTasinmazKaydi = {
  Tip: 'AnaTasinmaz',
  zeminID: '20405982',
  Il: 'İzmir',
  Ilce: 'Urla',
  Kurum: 'Urla',
  Mahalle: 'Yukarı Bağlar M',
  CiltNo: '3',
  SayfaNo: null,
  TapuBolumDurum: 'Aktif',
  Ada: null,
  Parsel: '',
  Yuzolcum: '523.4',
  Nitelik: 'Zeytinlik',
};
const unit: CbsTasinmazKaydi = {
  ...parcel,
  Tip: 'BagimsizBolum',
  Yuzolcum: null,
  Ada: '1245',
  Parsel: '1',
  AnaTasinmaz: { Yuzolcum: '', Nitelik: 'Apartman', CiltNo: '22', SayfaNo: '535' },
  BagimsizBolum: {
    ...{ ZeminTip: 'Kat mülkiyeti', Nitelik: 'Mesken', Blok: 'A', Kat: '2', Giris: null, No: '5' },
    ...{ ArsaPay: '1250.6', ArsaPayda: '2000' },
  },
};

it.each([
  ['a parcel', parcel, ['0/0', '523.40', 'Zeytinlik', '', '', '', '', '']],
  [
    'a unit',
    unit,
    ['1245/1', '', 'Zeytinlik', 'A/2//5', 'BagimsizBolum', '1251/2000', 'Apartman', '22/535'],
  ],
])('tells where %s is', (_, record, right) => {
  const texts = locationFacts(record).map((facts) => facts.map(([, value]) => value ?? ''));
  const left = ['20405982', 'İzmir/Urla', 'Urla', 'Yukarı Bağlar M', '-', '3/', 'Aktif'];
  expect(texts).toEqual([[record.Tip, ...left], right]);
});

it('leaves a missing district empty', () => {
  const [left] = locationFacts({ ...parcel, Ilce: null as unknown as string });
  expect(left).toContainEqual(['app_konum_ts_7', 'İzmir/']);
});
