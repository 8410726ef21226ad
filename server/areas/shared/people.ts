/*
 * Answers questions about people to signed-in callers, from the world that the server's state
 * holds. One request hands out a share owner's record, after a check of rights; the other two only
 * confirm what the caller already claims, an identity or a firm's representative, and give back no
 * record.
 */
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type { KisiKaydi } from '../../../src/app/core/api/records-land.ts';
import { id, text } from '../../body.ts';
import { notAllowed, refusal, signedIn, type Operations } from '../../operation.ts';
import { partyRecord } from '../../world/parties.ts';
import { actsOn } from '../../world/rights.ts';
import { callerAgents } from '../../world/roles.ts';
import { isSameName } from '../../world/text.ts';

/** /genel/api: a share's owner, and checks of identity and of representation. */
export const operations: Operations = {
  '/genel/api/GetirMalikBilgileribyHisseId': signedIn(
    { hisse_id: id },
    ({ hisse_id }, { state: { world }, session: { user } }): ApiCevabi<KisiKaydi> => {
      // Comes before the share is read, so a caller without rights to it gets no part of the
      // owner's record.
      if (!actsOn(world, user, hisse_id)) return notAllowed;
      return { success: true, data: partyRecord(world, world.row('shares', hisse_id).malikId) };
    },
  ),

  '/genel/api/KimlikDogrula': signedIn(
    { tcno: text, ad: text, soyad: text, baba_ad: text },
    ({ tcno, ad, soyad, baba_ad }, { state }): SonucCevabi<boolean> => {
      const found = state.world.personOf(tcno);
      // An unknown number gives undefined, and the first test then ends the chain before a name is
      // read.
      const matches =
        found !== undefined &&
        isSameName(found.ad, ad) &&
        isSameName(found.soyad, soyad) &&
        isSameName(found.babaAd ?? '', baba_ad);
      return { success: matches, result: matches };
    },
    'Vatandas',
    'Sirket',
  ),

  '/genel/api/FirmaTemsilcisiKontrol': signedIn(
    { MersisNO: text, TCKN: text },
    ({ MersisNO, TCKN }, { state: { world } }): ApiCevabi => {
      const firm = world.table('organisations').find(({ mersisNo }) => mersisNo === MersisNO);
      const person = world.personOf(TCKN);
      // An unknown firm, an unknown person and a person who is not among `temsilciler` get the
      // same refusal.
      return firm && person && firm.temsilciler.includes(person.id)
        ? { success: true }
        : refusal('Bu kişi şirketin temsilcisi değil.');
    },
    ...callerAgents,
  ),
};
