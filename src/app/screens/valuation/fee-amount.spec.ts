import { feeAmount } from './fee-amount';

it('writes a fee of nothing, but no missing one', () => {
  expect([1250.5, 0, null, undefined].map(feeAmount)).toEqual(['1250.5 TL', '0 TL', '', '']);
});
