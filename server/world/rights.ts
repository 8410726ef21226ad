import { endOf, midnight } from './calendar.ts';
import { documentStateOf, documentStates } from './document-requests.ts';
import { ownShare } from './land.ts';
import { callerAgents, isAmong, searchRoles } from './roles.ts';
import type { Authority, User } from './tables.ts';
import type { World } from './world.ts';

/** Returns the id of the party that a user acts for: their organisation, or else the person. */
export const partyOf = ({ kisiId, tuzelKisiId }: User): number => tuzelKisiId ?? kisiId;

/** An authority counts from its first to its last moment, unless it was taken back. */
export function inForce(term: { baslangic: Date; bitis: Date; kaldirma?: Date | null }): boolean {
  const now = new Date();
  return term.baslangic <= now && now <= term.bitis && !term.kaldirma;
}

/** The authorities in force that somebody was given. */
export const authoritiesOf = (world: World, party: number): Authority[] =>
  world
    .table('authorities')
    .filter((authority) => authority.alanId === party && inForce(authority));

export type AuthorityTerms = Pick<
  Authority,
  'baslangic' | 'bitis' | 'sonGun' | 'takyidatGorebilir' | 'basvuruYapabilir'
>;

/** What an owner's approval gives an estate agent now. The authority agreement names these terms too. */
export function termsOnApproval(): AuthorityTerms {
  const [baslangic, bitis] = [new Date(), endOf(midnight(90))];
  return { baslangic, bitis, takyidatGorebilir: true, basvuruYapabilir: true };
}

/** Whether the user acts for a share's owner, or holds an authority on the share. */
export function actsOn(world: World, user: User, shareId: number): boolean {
  const party = partyOf(user);
  return (
    ownShare(world, party, shareId) !== undefined ||
    authoritiesOf(world, party).some(({ hisseId }) => hisseId === shareId)
  );
}

/** Those who search the register work with other people's real estates. */
export const worksForOthers = (world: World, user: User): boolean =>
  isAmong(world, user, [...searchRoles, ...callerAgents]);

/**
 * Says how much of a real estate's record a user may see. Owners, creditors and users with
 * a paid order for its documents see all. An authorised person sees the encumbrances only if the authority
 * says so.
 */
export function sightOf(world: World, user: User, estateId: number): 'all' | 'owners' | 'nothing' {
  const party = partyOf(user);
  const shares = world.table('shares').filter(({ tasinmazId }) => tasinmazId === estateId);
  const isOwner = shares.some(({ malikId, durum }) => malikId === party && durum === 'Aktif');
  const ordered = world
    .table('document-requests')
    .filter(({ tasinmazId, kullaniciId }) => tasinmazId === estateId && kullaniciId === user.id)
    .some((request) => documentStateOf(world, request) === documentStates.paid);
  const isCreditor = world
    .table('mortgages')
    .filter(({ alacaklilar, durum }) => alacaklilar.includes(party) && durum === 'Aktif')
    .some(({ hisseId }) => shares.some(({ id }) => id === hisseId));
  if (worksForOthers(world, user) || isOwner || isCreditor || ordered) return 'all';

  const authorities = authoritiesOf(world, party).filter(({ hisseId }) =>
    shares.some(({ id }) => id === hisseId),
  );
  if (authorities.some(({ takyidatGorebilir }) => takyidatGorebilir)) return 'all';
  return authorities.length ? 'owners' : 'nothing';
}
