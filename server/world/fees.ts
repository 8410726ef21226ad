// The fees of applications, document requests, valuations and appraisers' applications.
// A payment changes only the fee, so work out the state of its source whenever that is read.
import { randomInt } from 'node:crypto';
import type { GenelParametre } from '../../src/app/core/api/records.ts';
import { dayLength, midnight } from './calendar.ts';
import type { Fee, FeeSource } from './tables.ts';
import { progressOf } from './tracking.ts';
import { read, type World } from './world.ts';

const daysToPay: Record<FeeSource, number> = {
  basvuru: 15,
  belgeTalebi: 7,
  degerlemeTalebi: 7,
  degerlemeciBasvurusu: 7,
};

type NewFee = Pick<Fee, 'kaynak' | 'kaynakId' | 'tur' | 'tutar'> & {
  /** Pass the number of an earlier fee when one order is to be paid under one number. */
  eTahsilatNo?: string;
};

/** Adds an open fee, with its e-collection number and its last day of payment. */
export function charge(world: World, { eTahsilatNo, ...given }: NewFee): Fee {
  const id = world.newId();
  const sonOdeme = midnight(daysToPay[given.kaynak]);
  sonOdeme.setHours(23, 59);
  const fee: Fee = {
    ...given,
    id,
    eTahsilatNo: eTahsilatNo ?? `7${id}`,
    tarih: new Date(),
    sonOdeme,
    odeme: null,
    dekontNo: null,
  };
  world.table('fees').push(fee);
  return fee;
}

export const feesOf = (world: World, kaynak: FeeSource, kaynakId: number): Fee[] =>
  world.table('fees').filter((fee) => fee.kaynak === kaynak && fee.kaynakId === kaynakId);

export function stateOf({ odeme, sonOdeme }: Fee): 'open' | 'paid' | 'expired' {
  if (odeme) return 'paid';
  return sonOdeme < new Date() ? 'expired' : 'open';
}

/** Adds up in kuruş, or 232.4 three times would come to 697.2000000000001. */
export const totalOf = (fees: { tutar: number }[]): number =>
  fees.reduce((sum, { tutar }) => sum + Math.round(tutar * 100), 0) / 100;

/** When the last of a source's fees was paid. Null while any is unpaid, or when there are none. */
export function paidOn(fees: Fee[]): Date | null {
  const times = fees.flatMap(({ odeme }) => odeme?.getTime() ?? []);
  return fees.length && times.length === fees.length ? new Date(Math.max(...times)) : null;
}

/**
 * For how many more days a source's payment is valid, today included. It is negative once the
 * payment has run out, never zero, and null while any fee is unpaid.
 */
export function daysLeft(fees: Fee[]): number | null {
  const paid = paidOn(fees);
  if (!paid) return null;
  const left = validDays() - (Date.now() - paid.getTime()) / dayLength;
  return left > 0 ? Math.ceil(left) : Math.ceil(left) - 1;
}

/** The general parameters keep their former values, so the newest entry counts. */
function validDays(): number {
  const [newest] = read<{ genelParametreler: GenelParametre[] }>('contents/parameters.json')
    .genelParametreler.filter(({ KOD, SILINDI }) => KOD === 'OdemeGecerlilikGunSayisi' && !SILINDI)
    .sort(
      (a, b) =>
        Date.parse(b.GUNCELLEME_TARIHI ?? '1970') - Date.parse(a.GUNCELLEME_TARIHI ?? '1970'),
    );
  if (!newest) throw new Error('No general parameter OdemeGecerlilikGunSayisi');
  return Number(newest.DEGER);
}

/** Whether the application or request that a fee belongs to has been cancelled. */
export function isSourceCancelled(world: World, { kaynak, kaynakId }: Fee): boolean {
  switch (kaynak) {
    case 'basvuru':
      return progressOf(world.row('applications', kaynakId)) === 'cancelled';
    case 'belgeTalebi':
      return world.row('document-requests', kaynakId).iptal !== null;
    case 'degerlemeTalebi':
      return world.row('valuations', kaynakId).durum === 'İptal';
    case 'degerlemeciBasvurusu':
      return world.row('appraiser-applications', kaynakId).iptal !== null;
  }
}

export const isPayable = (world: World, fee: Fee): boolean =>
  stateOf(fee) === 'open' && !isSourceCancelled(world, fee);

/** Records the payment and its receipt number. Does nothing to a fee that can't be paid. */
export function pay(world: World, fee: Fee): void {
  if (!isPayable(world, fee)) return;
  fee.odeme = new Date();
  fee.dekontNo = `D${randomInt(1_000_000, 10_000_000)}`;
}

/** A fee as the answers about valuations list it. */
export const paymentRow = ({ tutar, sonOdeme, eTahsilatNo }: Fee) => ({
  odemeTutari: tutar,
  sonOdemeTarihi: sonOdeme.toISOString(),
  tahakkukNo: eTahsilatNo,
});
