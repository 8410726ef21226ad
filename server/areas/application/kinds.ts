import type { SonucCevabi } from '../../../src/app/core/api/records.ts';
import type {
  IslemTipiKaydi,
  IslemTuruKaydi,
} from '../../../src/app/core/api/records-applications.ts';
import { id, json } from '../../body.ts';
import { signedIn, type Operations } from '../../operation.ts';
import { transactions } from '../../world/transactions.ts';

/** /genel/api: the kinds of transactions, and what belongs to each. */
export const operations: Operations = {
  '/genel/api/GetirIslemTur': signedIn({}, (): SonucCevabi<IslemTuruKaydi[]> => ({
    success: true,
    result: transactions().turler.map(({ ID, turKOD, turADI }) => ({ ID, turKOD, turADI })),
  })),

  '/genel/api/GetirIslemTip': signedIn(
    { turID: json(id) },
    ({ turID }): SonucCevabi<IslemTipiKaydi[]> => ({
      success: true,
      result: transactions()
        .islemler.filter((one) => one.turID === turID)
        .map(({ ID, KOD }) => ({ ID, KOD })),
    }),
  ),
};
