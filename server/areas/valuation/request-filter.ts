/*
 * Finds the valuation requests that belong to the person, company or proxy named in a search.
 * requestFilter accepts three shapes, told apart by `type`, and namedBy turns the accepted one
 * into requests. People and companies are matched through the holders of a request, a proxy
 * through the request's own reference to it.
 */
import { either, moment, oneOf, record, text } from '../../body.ts';
import { chosenDay, dayOf } from '../../world/calendar.ts';
import { numberOf, partyWithNumber } from '../../world/parties.ts';
import type { Valuation } from '../../world/tables.ts';
import { fold } from '../../world/text.ts';
import { holdersOf } from '../../world/valuations.ts';
import type { World } from '../../world/world.ts';

const byPerson = record({ type: oneOf(1), data: record({ tcNo: text }) });
const byCompany = record({
  type: oneOf(2),
  data: record({ vkNo: text, tcNo: text, MersisNo: text }),
});
const byProxy = record({
  type: oneOf(3),
  data: record({
    vekilNumarasi: text,
    noterAdi: text,
    vekaletinTarihi: moment,
    yevmiyeNumarasi: text,
  }),
});
/**
 * `either` takes two checks, so three shapes need nesting. Their `type` values differ, so a body
 * fits one shape at most.
 */
export const requestFilter = either(byPerson, either(byCompany, byProxy));
export type RequestFilter = ReturnType<typeof requestFilter>;

/**
 * An undefined party yields an empty list, which lets callers pass on a failed lookup as it is.
 */
export const heldBy = (world: World, party: number | undefined): Valuation[] =>
  world.table('valuations').filter((row) => party && holdersOf(world, row).includes(party));

/** The requests of whom the filter names. Entries that don't belong together name nobody. */
export function namedBy(world: World, { type, data }: RequestFilter): Valuation[] {
  if (type === 1) return heldBy(world, partyWithNumber(world, data.tcNo));
  if (type === 2) {
    // Both numbers must fit the same organisation, and tcNo must be that of one of its
    // representatives.
    const company = world
      .table('organisations')
      .find(
        ({ vergiNo, mersisNo, temsilciler }) =>
          vergiNo === data.vkNo &&
          mersisNo === data.MersisNo &&
          temsilciler.some((person) => numberOf(world, person) === data.tcNo),
      );
    return heldBy(world, company?.id);
  }
  // The notary's name is compared in folded form and the date by day alone. The journal number is
  // typed as text but stored as a number, so it is converted first.
  const proxy = world
    .table('proxies')
    .find(
      ({ vekilId, noterAdi, tarih, yevmiyeNo }) =>
        numberOf(world, vekilId) === data.vekilNumarasi &&
        fold(noterAdi) === fold(data.noterAdi) &&
        yevmiyeNo === Number(data.yevmiyeNumarasi) &&
        dayOf(tarih) === chosenDay(data.vekaletinTarihi),
    );
  return world.table('valuations').filter(({ vekaletId }) => vekaletId === proxy?.id);
}
