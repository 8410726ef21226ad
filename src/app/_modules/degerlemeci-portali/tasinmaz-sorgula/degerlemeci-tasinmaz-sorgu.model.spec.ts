import { DegerlemeciTasinmazi } from '../../../core/api/records-valuation';
import {
  CreateDegerlemeciTasinmazSorguModel,
  printTasinmazListeIcerikDoldur,
} from './degerlemeci-tasinmaz-sorgu.model';

it.each([
  ['2026-03-05', 12, 'Ödendi', 12],
  ['2026-03-05', 0, 'Ödendi', ''],
  ['2026-03-05', -3, 'Süresi Dolmuş', '0'],
  [null, -3, 'Ödeme Bekliyor', '0'],
])(
  'prints a payment of %s with %i days left as "%s"',
  (OdemeTarihi, KalanGunSayisi, state, days) => {
    const row = CreateDegerlemeciTasinmazSorguModel({
      OdemeTarihi,
      KalanGunSayisi,
    } as DegerlemeciTasinmazi);
    const [, cells] = printTasinmazListeIcerikDoldur([row], (key) => key);
    expect(cells?.slice(2, 4)).toMatchObject([{ text: state }, { text: days }]);
  },
);
