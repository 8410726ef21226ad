import { refusal } from '../../operation.ts';
import type { State } from '../../state.ts';
import { estateOf, ownShare, placeOf } from '../../world/land.ts';
import { notify } from '../../world/notify.ts';
import { nameOf } from '../../world/parties.ts';
import { inForce } from '../../world/rights.ts';
import type { Authority } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

export type Grant = Omit<Authority, 'id' | 'kaldirma' | 'kaldirmaNedeni'>;

/** Another person's share gets the same answer as one that doesn't exist. */
export const notYours = 'Bu hisse adınıza kayıtlı değil.';

/** Names a share's real estate in a message: "Çankaya Ballıbahçe 2310 ada 4 parsel". */
export function placeText(world: World, shareId: number): string {
  const estate = estateOf(world, shareId);
  const { ilce, mahalle, parcel } = placeOf(world, estate);
  const block = parcel.ada ? `${parcel.ada} ada ` : '';
  return `${ilce.ad} ${mahalle.ad} ${block}${parcel.parsel} parsel`;
}

/** Says why an authority can't be granted, or nothing when it can. */
export function obstacleTo(world: World, grant: Grant): string | undefined {
  const { hisseId, verenId, alanId, bitis } = grant;
  if (!ownShare(world, verenId, hisseId)) return notYours;
  if (alanId === verenId) return 'Kendinize yetki veremezsiniz.';
  if (!grant.basvuruYapabilir && !grant.takyidatGorebilir) return 'En az bir yetki seçin.';
  if (bitis < new Date()) return 'Yetkinin bitiş tarihi geçmiş.';
  const isTaken = world.table('authorities').some((one) => one.hisseId === hisseId && inForce(one));
  return isTaken ? 'Bu hisse için geçerli bir yetki zaten var.' : undefined;
}

/**
 * Makes an authority and tells its holder by SMS, at `gsm` if the owner typed a number. Use it for
 * every way of granting. Pass the signed-in party as `verenId`: only the share's owner succeeds.
 */
export function grantAuthority(
  state: State,
  grant: Grant,
  gsm?: string,
): { success: boolean; message?: string } {
  const { world } = state;
  const message = obstacleTo(world, grant);
  if (message) return refusal(message);

  world
    .table('authorities')
    .push({ ...grant, id: world.newId(), kaldirma: null, kaldirmaNedeni: null });
  const [owner, place] = [nameOf(world, grant.verenId), placeText(world, grant.hisseId)];
  notify(state, grant.alanId, `${owner}, ${place} için size yetki verdi.`, gsm);
  return { success: true };
}
