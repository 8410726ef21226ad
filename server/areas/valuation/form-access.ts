import { partyOf, rolesOf } from '../../world/rights.ts';
import type { User, ValuationForm } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

export const formPortals = ['Kurum', 'Degerlemeci'] as const;

const valuationRole = 7;

export const mayEnterForms = (world: World, user: User): boolean =>
  user.portal === 'Degerlemeci' || rolesOf(world, user).includes(valuationRole);

/** A form belongs to the firm or institution of the user who entered it. */
export const formsOf = (world: World, user: User): ValuationForm[] =>
  world.table('valuation-forms').filter(({ kullaniciId }) => {
    const author = world.row('users', kullaniciId);
    return (
      mayEnterForms(world, user) &&
      author.portal === user.portal &&
      partyOf(author) === partyOf(user)
    );
  });

export function authorOf(world: World, userId: number) {
  const { ad, soyad } = world.row('people', world.row('users', userId).kisiId);
  return { KullaniciAdi: ad, KullaniciSoyadi: soyad };
}
