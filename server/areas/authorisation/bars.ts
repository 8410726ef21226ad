/*
 * Keeps an owner's bar on a share as an annotation row. Barring adds an active row, and lifting
 * closes that same row instead of deleting it, so the history stays. Both look up the share under
 * the signed-in party first, and both end with a message to the owner.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { id, json, nothing, row } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { barOn, ownShare } from '../../world/land.ts';
import { notify } from '../../world/notify.ts';
import { newJournalEntry } from '../../world/numbers.ts';
import { partyOf } from '../../world/rights.ts';
import { notYours, placeText } from './grant.ts';

/** /genel/api: an owner bars all transactions on a share, and lifts the bar again. */
export const operations: Operations = {
  '/genel/api/KaydetWebBeyan': signedIn(
    { tasinmaz_data: json(row({ hisseID: id, IslemYapilamazBeyanBilgileri: nothing })) },
    ({ tasinmaz_data: { hisseID } }, { state, session: { user } }): ApiCevabi => {
      const { world } = state;
      // Searching only the party's own shares also turns away someone who merely holds an
      // authority over this one.
      const share = ownShare(world, partyOf(user), hisseID);
      if (!share) return refusal(notYours, 'error');
      if (barOn(world, share.id))
        return refusal('Bu hissede işlem yapılamaz beyanı zaten var.', 'error');

      // `terkin` stays null and `durum` "Aktif" until the bar is lifted, which changes just these
      // two fields.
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
        tesis: newJournalEntry(world),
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
      if (!share) return refusal(notYours, 'error');
      const bar = barOn(world, share.id);
      // Without a bar the left side is undefined and matches no ID, so this also covers a share
      // that isn't barred. An ID left over from an earlier bar can't lift a newer one.
      if (bar?.id !== sent.IslemYapilamazBeyanBilgileri.ID) {
        return refusal('Kaldırılacak beyan bulunamadı.', 'error');
      }

      bar.terkin = { islem: 'Malikin talebi', ...newJournalEntry(world) };
      bar.durum = 'Pasif';
      const place = placeText(world, share.id);
      notify(state, share.malikId, `${place} için işlem yapılamaz beyanı kaldırıldı.`);
      return { success: true };
    },
    'Vatandas',
    'Sirket',
  ),
};
