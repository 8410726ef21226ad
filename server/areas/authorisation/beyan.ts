/*
 * Records and lifts an owner's bar on a share, numbering both events in one journal. The number
 * comes from the annotations themselves, so each new entry follows the highest one stored there. A
 * lifted bar keeps its row and its first entry, and the owner is told of either change.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { id, json, nothing, row } from '../../body.ts';
import { signedIn, type Operations } from '../../operation.ts';
import { barOn } from '../../world/land.ts';
import { notify } from '../../world/notify.ts';
import { partyOf } from '../../world/rights.ts';
import type { Yevmiye } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { notYours, ownShare, placeText } from './grant.ts';

/**
 * These operations report a refusal under `error`, not `message`.
 */
const refused = (error: string): ApiCevabi => ({ success: false, error });

/**
 * Creations and cancellations share one sequence. With one row created as 120 and cancelled as
 * 131, and another created as 125 and still active, the numbers are 120, 131, 125 and 0, so the
 * next is 132. The 0 stands for an absent entry and never wins over a real number.
 */
function journalEntry(world: World): Yevmiye {
  const numbers = world
    .table('annotations')
    .flatMap(({ tesis, terkin }) => [tesis?.yevmiyeNo ?? 0, terkin?.yevmiyeNo ?? 0]);
  return { tarih: new Date(), yevmiyeNo: Math.max(...numbers) + 1 };
}

/** /genel/api: an owner bars all transactions on a share, and lifts the bar again. */
export const operations: Operations = {
  '/genel/api/KaydetWebBeyan': signedIn(
    { tasinmaz_data: json(row({ hisseID: id, IslemYapilamazBeyanBilgileri: nothing })) },
    ({ tasinmaz_data: { hisseID } }, { state, session: { user } }): ApiCevabi => {
      const { world } = state;
      const share = ownShare(world, partyOf(user), hisseID);
      if (!share) return refused(notYours);
      if (barOn(world, share.id)) return refused('Bu hissede işlem yapılamaz beyanı zaten var.');

      // The journal number is worked out before the row is added, so the row doesn't count itself.
      world.table('annotations').push({
        id: world.newId(),
        tur: 'Beyan',
        tasinmazId: share.tasinmazId,
        hisseId: share.id,
        aciklama: 'Malikin talebi üzerine işlem yapılamaz.',
        lehtarId: null,
        islemYapilamaz: true,
        kurumIslemId: null,
        ustId: null,
        rehinId: null,
        tesis: journalEntry(world),
        terkin: null,
        durum: 'Aktif',
      });
      const place = placeText(world, share.id);
      notify(state, share.malikId, `${place} için işlem yapılamaz beyanı tesis edildi.`);
      return { success: true };
    },
    'Vatandas',
    'Sirket',
  ),

  '/genel/api/KaydetWebBeyanTerkin': signedIn(
    { tasinmaz_data: json(row({ hisseID: id, IslemYapilamazBeyanBilgileri: row({ ID: id }) })) },
    ({ tasinmaz_data: sent }, { state, session: { user } }): ApiCevabi => {
      const { world } = state;
      const share = ownShare(world, partyOf(user), sent.hisseID);
      if (!share) return refused(notYours);
      const bar = barOn(world, share.id);
      if (bar?.id !== sent.IslemYapilamazBeyanBilgileri.ID) {
        return refused('Kaldırılacak beyan bulunamadı.');
      }

      // The bar's own creation entry is among the numbers compared, so its cancellation gets a
      // higher one.
      bar.terkin = { islem: 'Malikin talebi', ...journalEntry(world) };
      bar.durum = 'Pasif';
      const place = placeText(world, share.id);
      notify(state, share.malikId, `${place} için işlem yapılamaz beyanı kaldırıldı.`);
      return { success: true };
    },
    'Vatandas',
    'Sirket',
  ),
};
