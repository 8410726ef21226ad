// The registry's rules for seizures and common-expense declarations.
import { isActive, placeOf } from '../../world/land.ts';
import { newJournalEntry, nextNumber } from '../../world/numbers.ts';
import { partyOf } from '../../world/rights.ts';
import { isAmong, roles } from '../../world/roles.ts';
import type { Registration, User, Yevmiye } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

/**
 * The one kind that is not a seizure. It decides the role that is needed, the text of the entry
 * and which removal route applies.
 */
export const declaration = 'Web_Katilim_Beyan';
/**
 * An operation starts as waiting and becomes opened when the signing page shows it. Both can still
 * be decided; failed and journalled are final for the signing page.
 */
export const status = { waiting: 0, opened: 1, failed: 2, journalled: 3 } as const;

export const kindNames: Record<string, string> = {
  Kamu_Haczi: 'Kamu haczi',
  Ihtiyati_Haciz: 'İhtiyati haciz',
  IYM_Kamu_Haczi: 'Mirasçı kamu haczi',
  IYM_Ihtiyati_Haciz: 'Mirasçı ihtiyati haczi',
  [declaration]: 'Ortak giderlere katılma payı beyanı',
};

/**
 * Every kind except the declaration falls under the seizure role, an unknown one included.
 */
export const mayHandle = (world: World, user: User, kind: string): boolean =>
  isAmong(world, user, [kind === declaration ? roles.declarations : roles.seizures]);

/** The operations of the user's institution, as far as the user's roles cover them. */
export const operationsOf = (world: World, user: User): Registration[] =>
  world
    .table('registrations')
    .filter(({ kurumId, tip }) => kurumId === partyOf(user) && mayHandle(world, user, tip));

export const isWaiting = ({ imzaDurumu }: Registration): boolean =>
  imzaDurumu === status.waiting || imzaDurumu === status.opened;

/** The user reads the year in the device's time zone, which at New Year may differ from the server's. */
export const isInYear = ({ tarih }: Yevmiye, year: number): boolean =>
  [-14, 14].some((hours) => new Date(+tarih + hours * 3_600_000).getUTCFullYear() === year);

/**
 * A null id finds nothing. Without that test it would match annotations whose own `kurumIslemId`
 * is null.
 */
const entriesOf = (world: World, registrationId: number | null) =>
  world
    .table('annotations')
    .filter(
      (row) => registrationId !== null && row.kurumIslemId === registrationId && isActive(row),
    );

/** The shares that a registration still burdens. */
export const standingShares = (world: World, registrationId: number | null): number[] =>
  entriesOf(world, registrationId).flatMap(({ hisseId }) => hisseId ?? []);

/** Says why the registry can't journal an operation. It is asked at the request, and again at the signature. */
export function obstacleOf(world: World, operation: Registration): string | undefined {
  const { hisseler, borcluId, mudurlukId } = operation;
  if (!hisseler.length) return 'En az bir hisse seçilmelidir.';
  // For [5, 5] the set has size 1 and the list length 2. A repeated share would otherwise be
  // entered twice by `enter`.
  if (new Set(hisseler).size < hisseler.length) return 'Bir hisse iki kez seçilmiş.';
  // A removal depends only on the entries that still stand and returns before the owner is
  // checked, so a share that has changed hands since the seizure can still be freed.
  if (operation.islem === 'Terkin') {
    const standing = standingShares(world, operation.tesisId);
    return hisseler.every((id) => standing.includes(id))
      ? undefined
      : 'Seçilen hissede bu kayıt yok veya daha önce terkin edilmiş.';
  }
  for (const id of hisseler) {
    const share = world.find('shares', id);
    // An unknown share has no owner to compare and is refused here too, so the lines below can
    // rely on `share`.
    if (share?.malikId !== borcluId) return `${id} numaralı hisse borçluya ait değil.`;
    if (!isActive(share)) return `${id} numaralı hissenin kaydı kapalı.`;
    if (placeOf(world, world.row('estates', share.tasinmazId)).kurum.id !== mudurlukId) {
      return `${id} numaralı hisse başka bir müdürlükte kayıtlı.`;
    }
  }
  return undefined;
}

/** Journals a signed operation, and enters or ends its encumbrances. */
export function journal(world: World, operation: Registration): void {
  // Expects that the caller has just asked `obstacleOf`, as it checks nothing itself. The journal
  // entry and the three numbers are set together, because `journalRecord` gives no result while
  // one of them is missing.
  const yevmiye = newJournalEntry(world);
  operation.basvuruId = world.newId();
  operation.islemNo = world.newId();
  operation.siraNo = nextNumber(world.table('registrations'), 'siraNo');
  operation.yevmiye = yevmiye;
  operation.imzaDurumu = status.journalled;
  if (operation.islem === 'Tesis') enter(world, operation, yevmiye);
  else lift(world, operation, yevmiye);
}

/**
 * Adds one active annotation for each share. `kurumIslemId` ties it to the operation, which is how
 * `entriesOf` finds it for a later removal. Kind Kamu_Haczi with file number 1/2 reads "Kamu
 * haczi: 1/2"; a kind without a name is shown by its key.
 */
function enter(
  world: World,
  { id, tip, dosyaNo, kurumId, hisseler }: Registration,
  tesis: Yevmiye,
) {
  for (const hisseId of hisseler) {
    world.table('annotations').push({
      id: world.newId(),
      tur: tip === declaration ? 'Beyan' : 'Serh',
      tasinmazId: world.row('shares', hisseId).tasinmazId,
      hisseId,
      aciklama:
        tip === declaration
          ? 'Ortak giderlere katılma payı borcu vardır.'
          : `${kindNames[tip] ?? tip}: ${dosyaNo}`,
      lehtarId: kurumId,
      islemYapilamaz: false,
      kurumIslemId: id,
      ustId: null,
      rehinId: null,
      tesis,
      terkin: null,
      durum: 'Aktif',
    });
  }
}

/**
 * Ends entries of the original seizure or declaration, found through `tesisId`, not through the
 * removal's own id. The rows stay in the table as passive, with the removal's journal entry on
 * them.
 */
function lift(world: World, { tesisId, hisseler }: Registration, yevmiye: Yevmiye): void {
  for (const entry of entriesOf(world, tesisId)) {
    // Shares that were not asked for stay burdened, so one registration can be lifted in several
    // steps.
    if (!hisseler.some((id) => id === entry.hisseId)) continue;
    entry.terkin = { islem: 'Alacaklının talebi', ...yevmiye };
    entry.durum = 'Pasif';
  }
}
