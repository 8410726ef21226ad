import { feesOf, paidOn, stateOf } from './fees.ts';
import { callerAgents, isAmong } from './roles.ts';
import type { User, Valuation } from './tables.ts';
import type { World } from './world.ts';

/** A payment changes only the fee, so the status that users see is worked out from the fees. */
export function valuationStatus(world: World, { id, durum }: Valuation): string {
  if (!['Yeni', 'Ödeme Bekliyor', 'Ek Ödeme Bekliyor'].includes(durum)) return durum;
  const newest = feesOf(world, 'degerlemeTalebi', id).slice(-1);
  const isObjected = world
    .table('objections')
    .some(({ talepId, sonuc }) => talepId === id && !sonuc);
  if (paidOn(newest)) return isObjected ? 'İtiraz Değerlendiriliyor' : 'Hazırlanıyor';
  if (!newest.some((fee) => stateOf(fee) === 'expired')) return durum;
  // What isn't paid in time lapses. After an objection the reports stand.
  if (isObjected) return 'Tamamlandı';
  return durum === 'Ödeme Bekliyor' ? 'İptal' : durum;
}

/** The company or institution that asked for itself, if one did. */
export function askingOrganisation(
  world: World,
  { kullaniciId, hatvox }: Valuation,
): number | null {
  const { portal, tuzelKisiId } = world.row('users', kullaniciId);
  return portal === 'Sirket' || (portal === 'Kurum' && !hatvox) ? tuzelKisiId : null;
}

/** Whose request it is: the applicant's, and the owner's when the applicant stood in for the owner. */
export function holdersOf(world: World, valuation: Valuation): number[] {
  const { basvuranId, malikId, vekaletId } = valuation;
  const organisation = askingOrganisation(world, valuation);
  if (organisation) return [organisation];
  const represents = world.find('organisations', malikId)?.temsilciler.includes(basvuranId);
  return vekaletId || represents ? [basvuranId, malikId] : [basvuranId];
}

export const actsForCallers = (world: World, user: User): boolean =>
  isAmong(world, user, callerAgents);
