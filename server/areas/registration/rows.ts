// An operation as the application reads it.
import type {
  IslemSonucKaydi,
  TesisKaydi,
} from '../../../src/app/core/api/records-institutions.ts';
import { dayText } from '../../world/calendar.ts';
import { estateOf, flatRow, placeOf } from '../../world/land.ts';
import { nameOf, numberOf } from '../../world/parties.ts';
import type { Estate, Registration } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { declaration, standingShares } from './registry.ts';

/** Undefined until the operation is journalled. */
export function journalRecord(operation: Registration): IslemSonucKaydi | undefined {
  const { yevmiye, siraNo, basvuruId, islemNo } = operation;
  // `journal` fills these four together. The numbers are compared with null, so that a 0 would not
  // pass for missing.
  if (!yevmiye || siraNo === null || basvuruId === null || islemNo === null) return undefined;
  return {
    BasvuruTarihi: operation.basvuruTarihi.toISOString(),
    BasvuruSiraNo: siraNo,
    BasvuruID: basvuruId,
    IslemID: islemNo,
    YevmiyeTarihi: yevmiye.tarih.toISOString(),
    YevmiyeNumarasi: yevmiye.yevmiyeNo,
  };
}

export function estateRecord(world: World, estate: Estate) {
  const { parcel, mahalle, ilce, il } = placeOf(world, estate);
  // Null for an estate that is not a unit within a building, and `BagimsizBolum` is then null as
  // well.
  const unit = estate.bagimsizBolum;
  return {
    ID: estate.id,
    Il: il.ad,
    Ilce: ilce.ad,
    Mahalle: mahalle.ad,
    Koy: null,
    Mevkii: parcel.mevkii ?? null,
    Ada: parcel.ada ?? null,
    Parsel: parcel.parsel ?? null,
    BagimsizBolum: unit ? { Blok: unit.blok, No: unit.no } : null,
  };
}

/**
 * Gives one record for each estate, even if several of its shares are listed. The set compares
 * objects by identity, so this depends on `estateOf` returning the same object for shares of the
 * same estate.
 */
export const estateRecords = (world: World, shareIds: number[]) =>
  [...new Set(shareIds.map((id) => estateOf(world, id)))].map((one) => estateRecord(world, one));

const letterReference = ({ basvuruTarihi, dosyaNo }: Registration): string =>
  `${dayText(basvuruTarihi)} tarihli ve ${dosyaNo} sayılı haciz yazısı`;

/** A journalled registration with the shares that it still burdens. */
export function registrationRecord(world: World, tesis: Registration): TesisKaydi | undefined {
  const journalled = journalRecord(tesis);
  const shares = standingShares(world, tesis.id);
  // Rows are added when a removal is requested, so this is the latest requested among the
  // journalled removals, not necessarily the latest signed. Waiting and failed removals have no
  // journal entry and are passed over. Its id appears as `IslemReferansNo` only when no share is
  // burdened any more.
  const lastRemoval = world
    .table('registrations')
    .findLast(({ tesisId, yevmiye }) => tesisId === tesis.id && yevmiye);
  // Undefined for an operation that is not journalled. The share and estate lists below hold only
  // what is still burdened, so they shrink with each removal and end up empty.
  return (
    journalled && {
      ...journalled,
      ID: tesis.id,
      IslemReferansNo: shares.length ? null : (lastRemoval?.id ?? null),
      TapuMudurluguId: tesis.mudurlukId,
      TapuMudurluguAdi: world.row('offices', tesis.mudurlukId).ad,
      HacizTipi: tesis.tip,
      BorcluAdi: nameOf(world, tesis.borcluId),
      BorcluKimlikNo: numberOf(world, tesis.borcluId) ?? '',
      AlacakliKurumId: tesis.kurumId,
      AlacakliKurumAdi: nameOf(world, tesis.kurumId),
      BorcMiktari: tesis.borc,
      TesisYazisi: tesis.tip === declaration ? null : letterReference(tesis),
      ZeminHisseIDs: shares,
      TasinmazBilgi: shares.map((id) => shareRecord(world, id)),
      Tasinmazlar: estateRecords(world, shares),
    }
  );
}

/**
 * The estate's record is spread first because it has an `ID` of its own, which the share's id must
 * replace. Two shares of one estate therefore give two rows with different `ID` and the same
 * `zeminId`.
 */
function shareRecord(world: World, shareId: number) {
  const estate = estateOf(world, shareId);
  return {
    ...estateRecord(world, estate),
    // The list tells its rows apart by `ID`, and opens a real estate's documents by `zeminId`.
    ID: shareId,
    zeminId: estate.id,
    Yuzolcum: estate.yuzolcum ?? null,
    Tip: flatRow(world, estate).ZeminTipAciklama,
    TapuBolumDurum: estate.durum,
    ZeminHisseIDsText: String(shareId),
    HisseID: shareId,
  };
}
