/*
 * Answers who a person or organisation is, by number or by a share they own, and confirms an
 * identity or a company's representative. The lookups by number meet in `withNumber`, which keeps
 * persons and organisations apart. What a user may see depends on the route: a person's record
 * needs the user's own number or work for others, a share's owner needs some sight of the estate.
 */
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type { KisiKaydi } from '../../../src/app/core/api/records-land.ts';
import { id, text } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { partyRecord, partyWithNumber } from '../../world/parties.ts';
import { sightOf, worksForOthers } from '../../world/rights.ts';
import { isSameName } from '../../world/text.ts';
import type { World } from '../../world/world.ts';

const notFound = refusal('Bu numarayla kayıtlı kimse bulunamadı.');
const notAllowed = refusal('Bu kişinin bilgilerini görme yetkiniz yok.');

const isPerson = ({ MalikTip }: KisiKaydi): boolean => MalikTip === 'GercekKisi';

/**
 * A number of the wrong sort gets the same answer as an unknown one: a company's number asked for
 * as a person is simply not found.
 */
function withNumber(world: World, number: string, person: boolean): ApiCevabi<KisiKaydi> {
  const party = partyWithNumber(world, number);
  const data = party === undefined ? undefined : partyRecord(world, party);
  return data && isPerson(data) === person ? { success: true, data } : notFound;
}

/** Everybody finds himself; only those who act for others find them. */
const person = signedIn(
  { tckn: text },
  ({ tckn }, { state: { world }, session: { user } }): ApiCevabi<KisiKaydi> =>
    worksForOthers(user) || world.row('people', user.kisiId).tcKimlikNo === tckn
      ? withNumber(world, tckn, true)
      : notAllowed,
);

/** /genel/api: persons and organisations, and whether somebody is who he says. */
export const operations: Operations = {
  '/genel/api/GetirAdveSoyad': person,
  '/genel/api/GetirGercekKisi': person,

  '/genel/api/GetirTuzelKisi': signedIn({ vkn: text }, ({ vkn }, { state }) =>
    withNumber(state.world, vkn, false),
  ),

  '/genel/api/GetirMalikBilgileribyHisseId': signedIn(
    { hisse_id: id },
    ({ hisse_id }, { state: { world }, session: { user } }): ApiCevabi<KisiKaydi> => {
      // The share must exist before the user's sight can be judged, because that is determined by
      // the estate it belongs to.
      const share = world.find('shares', hisse_id);
      if (!share) return refusal('Hisse bulunamadı.');
      return sightOf(world, user, share.tasinmazId) !== 'nothing'
        ? { success: true, data: partyRecord(world, share.malikId) }
        : notAllowed;
    },
  ),

  '/genel/api/KimlikDogrula': signedIn(
    { tcno: text, ad: text, soyad: text, baba_ad: text },
    ({ tcno, ad, soyad, baba_ad }, { state }): SonucCevabi<boolean> => {
      const found = state.world.personOf(tcno);
      // All three names must match the person with this number. If no father's name is recorded,
      // an empty one is compared instead.
      const matches =
        found !== undefined &&
        isSameName(found.ad, ad) &&
        isSameName(found.soyad, soyad) &&
        isSameName(found.babaAd ?? '', baba_ad);
      // An unknown number and a wrong name give the same answer, so the caller cannot tell which
      // of the details failed.
      return { success: matches, result: matches };
    },
  ),

  '/genel/api/FirmaTemsilcisiKontrol': signedIn(
    { MersisNO: text, TCKN: text },
    ({ MersisNO, TCKN }, { state: { world } }): ApiCevabi => {
      // Company and person are looked up separately, and the refusal is the same whether one of
      // them is unknown or the person is not among the representatives.
      const firm = world.table('organisations').find(({ mersisNo }) => mersisNo === MersisNO);
      const person = world.personOf(TCKN);
      return firm && person && firm.temsilciler.includes(person.id)
        ? { success: true }
        : refusal('Bu kişi şirketin temsilcisi değil.');
    },
  ),
};
