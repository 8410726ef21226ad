// Reads the codes by which the wizard asks: transaction (4 digits), basis, party, representation (2 each).
import type { User } from '../../world/tables.ts';
import { transactions, type Asked, type Transaction } from '../../world/transactions.ts';

/**
 * Cuts the code by position: 0101121311 is transaction 0101, basis 12, party 13, representation
 * 11. A shorter code gives empty strings for the rest, and an unknown transaction leaves all but
 * the basis undefined.
 */
export function readTypeCode(code: string) {
  const { islemler, basvuran, tarafTipleri, temsilTipleri } = transactions();
  const transaction = islemler.find(({ KOD }) => KOD === code.slice(0, 4));
  const basis = code.slice(4, 6);

  // A party without dayanak fits any basis.
  const parties = transaction?.taraflar
    ?.filter(({ dayanak }) => !dayanak || dayanak.includes(basis))
    .map((party) => ({
      ...party,
      TARAF_KOD: tarafTipleri.find(({ TARAF_ID }) => TARAF_ID === party.TARAF_ID)?.TARAF_KOD ?? '',
    }));
  const representations = parties
    ?.find(({ TARAF_KOD }) => TARAF_KOD === code.slice(6, 8))
    ?.temsiller.map((one) => ({
      ...one,
      TEMSIL_KOD:
        temsilTipleri.find(({ TEMSIL_ID }) => TEMSIL_ID === one.TEMSIL_ID)?.TEMSIL_KOD ?? '',
    }));

  // The most specific entry wins: the transaction's own for this basis, then its "*", then the
  // general table.
  const ofApplicant: Asked | undefined =
    transaction &&
    (transaction.basvuran?.[basis] ?? transaction.basvuran?.['*'] ?? basvuran[basis]);
  // Takes all that follows the party, so a code with extra digits finds nothing.
  const ofParty: Asked | undefined = representations?.find(
    ({ TEMSIL_KOD }) => TEMSIL_KOD === code.slice(8),
  );
  return { transaction, basis, parties, representations, ofApplicant, ofParty };
}

/**
 * The basis on which a portal's users apply in their own right.
 */
const portalsBasis: Record<string, string> = {
  vatandas: '11',
  sirket: '11',
  kurum: '21',
  emlakci: '14',
};

/** The bases on which a user may apply for a transaction; none where the portal doesn't offer it. */
export function basesOf({ portallar, basvuranTipleri }: Transaction, user: User): string[] {
  const portal = user.portal.toLowerCase();
  const own = portalsBasis[portal];
  // A portal without an entry in portalsBasis gets an empty list too.
  return own && portallar.includes(portal) ? [own, ...(basvuranTipleri[portal] ?? [])] : [];
}
