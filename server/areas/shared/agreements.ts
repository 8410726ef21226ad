/*
 * Looks up an agreement by its code in a content file and returns its id, title and text, or a
 * refusal if no agreement has that code.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { SozlesmeKaydi } from '../../../src/app/core/api/records-applications.ts';
import { text } from '../../body.ts';
import { ownAccount, refusal, type Operations } from '../../operation.ts';
import { read } from '../../world/world.ts';

/** /genel/api: what users agree to. */
export const operations: Operations = {
  '/genel/api/GetirSozlesme': ownAccount(
    { sozlesme_kodu: text },
    ({ sozlesme_kodu }): ApiCevabi<SozlesmeKaydi> => {
      const { sozlesmeler } = read<{
        sozlesmeler: (SozlesmeKaydi & { sozlesme_kodu: string })[];
      }>('contents/agreements.json');
      const found = sozlesmeler.find((one) => one.sozlesme_kodu === sozlesme_kodu);
      if (!found) return refusal('Sözleşme bulunamadı.');
      // Picks the fields one by one, so that the lookup code stays out of the answer.
      const { id, baslik, sozlesme } = found;
      return { success: true, data: { id, baslik, sozlesme } };
    },
  ),
};
