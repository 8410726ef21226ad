import { partyOf } from '../../world/rights.ts';
import type { User, ValuationForm } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

/** A form belongs to the firm or institution of the user who entered it. */
export const formsOf = (world: World, user: User): ValuationForm[] =>
  world.table('valuation-forms').filter(({ kullaniciId }) => {
    const author = world.row('users', kullaniciId);
    return author.portal === user.portal && partyOf(author) === partyOf(user);
  });

export function authorOf(world: World, userId: number) {
  const { ad, soyad } = world.row('people', world.row('users', userId).kisiId);
  return { KullaniciAdi: ad, KullaniciSoyadi: soyad };
}
