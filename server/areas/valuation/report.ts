/*
 * Serves the PDF report on one share of a valuation request to the roles in valuationCustomers. It
 * finds the request by number for the caller, checks that share and property belong together, and
 * has reportPdf draw the report.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { id } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { valuationCustomers } from '../../world/roles.ts';
import { valuationFor } from './callers.ts';
import { reportPdf } from './report-pdf.ts';

/** /genel/api: the report on one property of a valuation request, as the bytes of a PDF. */
export const operations: Operations = {
  '/genel/api/GetirTasinmazDegerlemeTalepRapor': signedIn(
    // DegerlemeTalepId holds the request's number, not its id.
    { DegerlemeTalepId: id, tasinmazId: id, hisseId: id },
    async (
      { DegerlemeTalepId, tasinmazId, hisseId },
      call,
    ): Promise<ApiCevabi<{ data: number[] }> & { ErrorMessage?: string }> => {
      const { world } = call.state;
      const valuation = valuationFor(call, DegerlemeTalepId);
      const item = valuation?.kalemler.find((one) => one.hisseId === hisseId);
      // Without a request, `item` is undefined as well. A wrong number, share or property thus
      // gets the same answer.
      if (!valuation || !item || world.row('shares', hisseId).tasinmazId !== tasinmazId)
        return refusal('Değerleme talebi bulunamadı.', 'ErrorMessage');
      // Also narrows item.rapor to a value that isn't null, which reportPdf requires.
      if (!item.rapor) return refusal('Rapor henüz hazır değil.', 'ErrorMessage');

      // A buffer's toJSON gives { type: 'Buffer', data: [...] }, so the bytes sit in data.data.
      // They begin with 37, 80, 68, 70, which is "%PDF".
      return {
        success: true,
        data: (await reportPdf(world, valuation, item, item.rapor)).toJSON(),
      };
    },
    ...valuationCustomers,
  ),
};
