/*
 * Returns the report on one share of a valuation request as PDF bytes. The request is looked up by
 * its number for the signed-in user, then the item by its share, and the report is drawn only if
 * the item has one.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { id } from '../../body.ts';
import { signedIn, type Operations } from '../../operation.ts';
import { valuationFor } from '../../world/valuations.ts';

/** /genel/api: the report on one property of a valuation request, as the bytes of a PDF. */
export const operations: Operations = {
  '/genel/api/GetirTasinmazDegerlemeTalepRapor': signedIn(
    // DegerlemeTalepId holds the request's number, not its id.
    { DegerlemeTalepId: id, tasinmazId: id, hisseId: id },
    async (
      { DegerlemeTalepId, tasinmazId, hisseId },
      { state: { world }, session },
    ): Promise<ApiCevabi<{ data: number[] }> & { ErrorMessage?: string }> => {
      const valuation = valuationFor(world, session.user, DegerlemeTalepId);
      const item = valuation?.kalemler.find((one) => one.hisseId === hisseId);
      // The share is looked up last, so only a share that is part of the request gets that far.
      // Its property must be the one that was asked for.
      if (!valuation || !item || world.row('shares', hisseId).tasinmazId !== tasinmazId)
        return { success: false, ErrorMessage: 'Değerleme talebi bulunamadı.' };
      if (!item.rapor) return { success: false, ErrorMessage: 'Rapor henüz hazır değil.' };
      // Loads the PDF code when a report is first drawn. Later calls get the module that is
      // already loaded.
      const { reportPdf } = await import('../../world/valuation-report.ts');
      return {
        success: true,
        data: (await reportPdf(world, valuation, item, item.rapor)).toJSON(),
      };
    },
  ),
};
