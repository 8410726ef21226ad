import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { number, text } from '../../body.ts';
import { signedIn, type Operations } from '../../operation.ts';
import { read } from '../../world/world.ts';

interface Contents {
  /** The ids of the documents, by transaction code and portal. */
  islemBelgeleri: Record<string, Record<string, number[] | undefined> | undefined>;
}

/** The digits that follow the transaction's four. */
const portalsBySuffix: Record<string, string> = { '111112': 'vatandas', '201213': 'sirket' };

/** /genel/api: the documents to bring to an appointment. */
export const operations: Operations = {
  '/genel/api/GetirIslemBelgeList': signedIn(
    // The page never asks for a second page, so a limit would hide documents that the user needs.
    { IslemTip: text, Limit: number, Offset: number, Search: text },
    ({ IslemTip }): ApiCevabi<{ belgeadi: string }[]> => {
      const { islemBelgeleri } = read<Contents>('contents/appointments.json');
      const portal = portalsBySuffix[IslemTip.slice(4)] ?? '';
      const ids = islemBelgeleri[IslemTip.slice(0, 4)]?.[portal] ?? [];
      // The list translates its cells, so a key shows the name in the user's language.
      return { success: true, data: ids.map((id) => ({ belgeadi: `belge_${id}_belgeadi` })) };
    },
    'Vatandas',
    'Sirket',
  ),
};
