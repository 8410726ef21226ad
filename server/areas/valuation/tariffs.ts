/*
 * Serves the choices for a new valuation request: tariff groups, the tariffs of one group, and
 * purposes. Groups and tariffs both come from the `tariffs` table, where each row carries the id
 * and name of its group, while the purposes are read from a content file.
 */
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type {
  DegerlemeAmaci,
  Tarifeler,
  TarifeGruplari,
} from '../../../src/app/core/api/records-valuation.ts';
import { id } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { read } from '../../world/world.ts';

/** /genel/api: the tariffs and purposes among which a valuation request chooses. */
export const operations: Operations = {
  '/genel/api/GetirTarifeGrubuListesi': signedIn({}, (_, { state }): ApiCevabi<TarifeGruplari> => {
    // Keying by group id leaves one entry per group: rows of groups 1, 1 and 2 give two entries.
    const groups = new Map(
      state.world.table('tariffs').map(({ grupId, grupAdi }) => [grupId, { grupId, grupAdi }]),
    );
    return {
      success: true,
      data: { TarifeGrubuListesiResult: { TarifeGrubu: [...groups.values()] } },
    };
  }),

  '/genel/api/GetirTarifeListesibyGrupId': signedIn(
    { GrupId: id },
    ({ GrupId }, { state }): ApiCevabi<Tarifeler> => {
      const Tarife = state.world
        .table('tariffs')
        .filter(({ grupId }) => grupId === GrupId)
        .map((tariff) => ({ tarifeId: tariff.id, tarifeAdi: tariff.ad }));
      // A group exists only through its tariffs, so an empty result means that the id is unknown.
      return Tarife.length
        ? { success: true, data: { TarifeListesiResult: { Tarife } } }
        : refusal('Tarife grubu bulunamadı.');
    },
  ),

  '/genel/api/DegerlemeTalepAmacListele': signedIn({}, (): SonucCevabi<DegerlemeAmaci[]> => ({
    success: true,
    result: read<{ degerlemeAmaclari: DegerlemeAmaci[] }>('contents/parameters.json')
      .degerlemeAmaclari,
  })),
};
