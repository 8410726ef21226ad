/*
 * Answers questions about the other side of an authority, for owners, holders and appraisers. Each
 * operation first looks for a row that ties the signed-in user to the party asked about, and
 * without one gives a refusal that reveals nothing. Then it builds the answer from shared pieces:
 * the party's details, an agent's variation on them, and the terms as text.
 */
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type {
  HisseYetkisi,
  YetkiAyrintisi,
} from '../../../src/app/core/api/records-authorities.ts';
import { id, oneOf, text } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { dayText } from '../../world/calendar.ts';
import { nameOf, numberOf, phoneOf } from '../../world/parties.ts';
import {
  authoritiesOf,
  inForce,
  partyOf,
  termsOnApproval,
  type AuthorityTerms,
} from '../../world/rights.ts';
import type { AuthorityRequest } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

type Answer = SonucCevabi<YetkiAyrintisi>;

/** Other people's authorities get the same answer as those that don't exist. */
const notFound: Answer = refusal('Yetki kaydı bulunamadı.', 'err');

const yesOrNo = (right: boolean) => (right ? 'Evet' : 'Hayır');

/**
 * Shows `sonGun` as the end where it is set, and `bitis` otherwise.
 */
const termsDetails = (terms: AuthorityTerms) => ({
  yetkiBaslangicTarihi: dayText(terms.baslangic),
  yetkiBitisTarihi: dayText(terms.sonGun ?? terms.bitis),
  takyidat_gorebilir: yesOrNo(terms.takyidatGorebilir),
  basvuru_yapabilir: yesOrNo(terms.basvuruYapabilir),
});

/**
 * A party is a person or an organisation. An organisation has no row in `people`, so its whole
 * name goes into `Ad` and `Soyad` stays empty.
 */
function partyDetails(world: World, party: number): YetkiAyrintisi {
  const person = world.find('people', party);
  return {
    TcKimlikNo: numberOf(world, party) ?? '',
    Ad: person?.ad ?? nameOf(world, party),
    Soyad: person?.soyad ?? '',
    gsm: phoneOf(world, party),
  };
}

/** The firm, with its address in place of a surname and the identity number of its agent. */
function agentDetails(world: World, firmId: number, agentId: number | undefined): YetkiAyrintisi {
  // The spread has to come first, since the two fields after it replace the firm's own number and
  // the empty surname. An agent who can't be found leaves the number empty.
  return {
    ...partyDetails(world, firmId),
    TcKimlikNo: world.find('people', agentId)?.tcKimlikNo ?? '',
    Soyad: world.row('organisations', firmId).adres,
  };
}

/**
 * A request stores the user who filed it, while names and numbers hang on the person, hence the
 * step through `users`.
 */
const agentOf = (world: World, { kullaniciId }: AuthorityRequest) =>
  world.row('users', kullaniciId).kisiId;

/** Either party may ask for either side: the holder's cancel popup asks for the holder. */
const authorityOn = (world: World, shareId: number, party: number) =>
  world
    .table('authorities')
    .filter((one) => one.hisseId === shareId && inForce(one))
    .find(({ alanId, verenId }) => alanId === party || verenId === party);

/** Who stands on the other side of an authority. Only its two parties may ask. */
export const operations: Operations = {
  '/genel/api/AktifYetkiBilgiSatiriniGetir': signedIn(
    { hisse_id: id, YetkiVerenMi: oneOf(true, false, 'false') },
    ({ hisse_id, YetkiVerenMi }, { state: { world }, session: { user } }): Answer => {
      // Both false and "false" mean the holder. A plain truth test would take the text "false" for
      // true.
      const wantsGrantor = YetkiVerenMi === true;
      const authority = authorityOn(world, hisse_id, partyOf(user));
      if (!authority) return notFound;

      // `firm` is undefined when a person holds the authority. `emlakciMi` describes the holder
      // even when the grantor's details are returned.
      const { alanId, verenId } = authority;
      const firm = world.find('organisations', alanId);
      const emlakciMi = firm?.tur === 'emlakci';
      const grantee = emlakciMi
        ? agentDetails(world, alanId, firm.temsilciler[0])
        : partyDetails(world, alanId);
      return {
        success: true,
        result: {
          ...(wantsGrantor ? partyDetails(world, verenId) : grantee),
          ...termsDetails(authority),
          emlakciMi,
        },
      };
    },
  ),

  '/genel/api/GetirHisseYetkiliBilgi': signedIn(
    { hisse_id: id },
    ({ hisse_id }, { state: { world }, session: { user } }): ApiCevabi<HisseYetkisi> => {
      // The holder passes this check as well as the owner, but the answer describes the holder in
      // either case.
      const authority = authorityOn(world, hisse_id, partyOf(user));
      if (!authority) return { success: false };

      // Uses the plain party details, so an estate agency appears here with its own number, not
      // with that of its agent.
      const { TcKimlikNo, Ad, Soyad, gsm } = partyDetails(world, authority.alanId);
      const firm = world.find('organisations', authority.alanId);
      const district = world.find('districts', firm?.ilceId);
      // A person has no firm and so no district, which leaves `Il` and `Ilce` null. The dates are
      // full ISO timestamps here, not day texts, and the end is always `bitis`.
      return {
        success: true,
        data: {
          Id: authority.id,
          TCKimlikNo: TcKimlikNo,
          Ad,
          Soyad,
          GSMNo: gsm,
          MalikTip: firm ? 'TuzelKisi' : 'GercekKisi',
          emlakci: firm?.tur === 'emlakci',
          Il: world.find('provinces', district?.ilId)?.ad ?? null,
          Ilce: district?.ad ?? null,
          yetki_baslangic_tarihi: authority.baslangic.toISOString(),
          yetki_bitis_tarihi: authority.bitis.toISOString(),
        },
      };
    },
    'Vatandas',
  ),

  '/genel/api/GetirAktifYetkiBilgiForYetkiOnay': signedIn(
    { EmlakciID: id, EmlakciTcKimlikNo: text },
    ({ EmlakciID, EmlakciTcKimlikNo }, { state: { world }, session: { user } }): Answer => {
      // Keeps requests from this firm, for shares the user owns, filed by the agent with the given
      // number. All three must fit, so a right firm with a wrong number finds nothing.
      const requests = world
        .table('authority-requests')
        .filter(({ emlakciId }) => emlakciId === EmlakciID)
        .filter(({ hisseId }) => world.row('shares', hisseId).malikId === partyOf(user))
        .filter((request) => numberOf(world, agentOf(world, request)) === EmlakciTcKimlikNo);
      if (!requests[0]) return notFound;

      // The owner reads this before approving, so an open request shows what it would grant.
      const terms = requests.some(({ onay, red }) => !onay && !red)
        ? termsOnApproval()
        : authoritiesOf(world, EmlakciID).find(({ verenId }) => verenId === partyOf(user));
      // One open request is enough to show the terms of an approval. Otherwise they come from an
      // authority this owner gave the firm, and if there is none, say after a refusal, the agent
      // is shown without terms.
      return {
        success: true,
        result: {
          ...agentDetails(world, EmlakciID, agentOf(world, requests[0])),
          ...(terms && termsDetails(terms)),
          emlakciMi: true,
        },
      };
    },
    'Vatandas',
  ),

  '/genel/api/GetirAktifYetkiBilgiDegerlemeci': signedIn(
    { degerlemeciKullaniciId: id },
    ({ degerlemeciKullaniciId: asked }, { state: { world }, session: { user } }): Answer => {
      // Either of the two may have granted the authority: the pair [7, 9] lets 7 look up 9 and 9
      // look up 7.
      const sharesAuthority = world
        .table('appraiser-authorities')
        .map(({ verenKullaniciId, alanKullaniciId }) => [verenKullaniciId, alanKullaniciId])
        .some((parties) => parties.includes(user.id) && parties.includes(asked));
      if (!sharesAuthority) return notFound;
      return { success: true, result: partyDetails(world, world.row('users', asked).kisiId) };
    },
    'Degerlemeci',
  ),
};
