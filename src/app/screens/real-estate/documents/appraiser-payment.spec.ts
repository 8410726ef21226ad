import { DegerlemeciOdemesi } from '../../../core/api/records-title';
import { isPaidFor } from './appraiser-payment';

it('takes no payment for valid without a period, not even one that is ahead of the clock', () => {
  const OdemeTarihi = new Date(Date.now() + 3_600_000).toISOString();
  const paid = [{ OdemeBilgi: [{ TahakkukDurum: 'Odendi', OdemeTarihi }] }] as DegerlemeciOdemesi[];
  expect([isPaidFor(paid, 0), isPaidFor(paid, 1)]).toEqual([false, true]);
});
