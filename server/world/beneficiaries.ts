import type { TasinmazKaydi } from '../../src/app/core/api/records-land.ts';
import { flatRow, isActive, shareRow } from './land.ts';
import type { World } from './world.ts';

/** 1 annotations, 2 declarations, 3 easements, 4 mortgages; 0 is all of them */
const kinds = ['', 'Serh', 'Beyan', 'Irtifak', 'Ipotek'];

/** Lists what is encumbered in a party's favour. A whole real estate's encumbrance covers all its owners. */
export function beneficiaryRows(world: World, party: number, kind: number): TasinmazKaydi[] {
  const isWanted = (name: string) => kind === 0 || kinds[kind] === name;
  const annotations = world
    .table('annotations')
    .filter((row) => row.lehtarId === party && isActive(row) && isWanted(row.tur));
  const mortgages = world
    .table('mortgages')
    .filter((row) => row.alacaklilar.includes(party) && isActive(row) && isWanted('Ipotek'));

  const estates = annotations.filter((row) => row.hisseId === null).map((row) => row.tasinmazId);
  const shares = [...annotations, ...mortgages].flatMap((row) => row.hisseId ?? []);
  return [
    ...[...new Set(estates)].map((id) => flatRow(world, world.row('estates', id))),
    ...[...new Set(shares)].map((id) => shareRow(world, world.row('shares', id))),
  ];
}
