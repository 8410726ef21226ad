/*
 * Answers the lists through which a screen narrows down to a parcel: province, district or office,
 * neighbourhood, block, parcel. Each request filters the world's tables by what was chosen before
 * and maps the rows to the field names of the screens; `sorted` then puts plain place lists in
 * order of name, while office cards keep an order of their own. Some requests also pass a page
 * name, by which `isOpen` can hide provinces from an institution. A missing block number counts as
 * 0 both when blocks are listed and when parcels are filtered by `adaNo`, so land without a block
 * stays within reach.
 */
import type { ApiCevabi, Id } from '../../../src/app/core/api/records.ts';
import type {
  IdariBirimKaydi,
  IlceKaydi,
  KurumKaydi,
  MahalleKaydi,
  MudurlukKaydi,
} from '../../../src/app/core/api/records-land.ts';
import { id, orNull, text } from '../../body.ts';
import { signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { isActive } from '../../world/land.ts';
import type { Estate, Neighbourhood, Office } from '../../world/tables.ts';
import { byName } from '../../world/text.ts';
import { transactions } from '../../world/transactions.ts';
import type { World } from '../../world/world.ts';

/**
 * Values of `kurumTip`. They are strings, and `officesOf` compares with ===, so a number would
 * match no office.
 */
const landRegistry = '1';
const cadastre = '4';

/**
 * Sorts the array in place, so it must be given one of its own. The callers here pass the result
 * of `map`, which leaves the order of the world's tables untouched.
 */
const sorted = <T extends IdariBirimKaydi>(data: T[]): ApiCevabi<T[]> => ({
  success: true,
  data: data.sort(byName(({ Ad }) => Ad)),
});

/** When the request names a page, an institution with `yetkiliIller` gets only those provinces. */
function isOpen({ state: { world }, session }: SignedInCall, ilId: number, page: string | null) {
  const { tuzelKisiId } = session.user;
  // Null means no limit: no page was named, the user belongs to no organisation, or the
  // organisation has no `yetkiliIller`.
  const own = page && tuzelKisiId ? world.row('organisations', tuzelKisiId).yetkiliIller : null;
  // With `yetkiliIller` [6, 34], province 6 is open and 35 is not. An empty list is still a limit,
  // and closes every province.
  return !own || own.includes(ilId);
}

/**
 * Without a kind this gives land registry offices. The result is a new array, which `GetirKurum`
 * relies on when it sorts in place.
 */
const officesOf = (world: World, ilId: number, kurumTip = landRegistry): Office[] =>
  world.table('offices').filter((office) => office.ilId === ilId && office.kurumTip === kurumTip);

/**
 * The callers differ only in the filter, by district or by office. `KurumID` is the
 * neighbourhood's office in either case.
 */
const neighbourhoods = (world: World, filter: (row: Neighbourhood) => boolean) =>
  sorted(
    world
      .table('neighbourhoods')
      .filter(filter)
      .map((row): MahalleKaydi => ({
        ID: row.id,
        Ad: row.ad,
        KurumID: row.mudurlukId,
        Durum: 'Aktif',
        Tip: row.tip,
      })),
  );

/**
 * Shared by the plain list of offices and by `GetirIlceByIlID`, which adds `kurumId` to the same
 * fields.
 */
const officeRow = ({ id: ID, ad: Ad, ilceId: IlceID, ilId: IlID }: Office): KurumKaydi => ({
  ID,
  Ad,
  IlceID,
  IlID,
});

/** Land registry and cadastre offices are named by their place alone: screens add what they are. */
const officeCard = (office: Office): MudurlukKaydi => ({
  ID: office.id,
  Adi: [landRegistry, cadastre].includes(office.kurumTip) ? office.ad : office.unvan,
  IlceRef: office.ilceId,
  Adres: office.adres,
  Telefon: office.telefon,
  KurumTip: office.kurumTip,
});

/** The kind of office that takes a transaction. */
function officeKind(islemId: number, islemTip: string): string {
  // The transaction's own `KurumTip` decides. For an id that is not in the list, or a transaction
  // without a kind, `islemTip` does: 'Tapu' gives '1' and any other word gives '4'.
  const transaction = transactions().islemler.find((one) => one.UYGULAMA_ISLEM_ID === islemId);
  return transaction?.KurumTip ?? (islemTip === 'Tapu' ? landRegistry : cadastre);
}

/** The parcels that are registered today. */
const parcelsOf = (world: World, mahalleId: number): Estate[] =>
  world.table('estates').filter((row) => row.mahalleId === mahalleId && isActive(row));

/** In order. Land without a block number is listed with an empty one. */
const numbersIn = (rows: Estate[], field: 'ada' | 'parsel'): ApiCevabi<Id[]> => ({
  success: true,
  data: [...new Set(rows.map((row) => row[field] ?? 0))]
    .sort((a, b) => a - b)
    .map((number) => (number ? String(number) : '')),
});

/** /genel/api: provinces, districts, offices, neighbourhoods, blocks and parcels. */
export const operations: Operations = {
  '/genel/api/GetirIlTumLUMO': signedIn({ PageName: orNull(text) }, ({ PageName }, call) =>
    sorted<IdariBirimKaydi>(
      call.state.world
        .table('provinces')
        .filter((province) => isOpen(call, province.id, PageName))
        .map(({ id: ID, ad: Ad }) => ({ ID, Ad })),
    ),
  ),

  '/genel/api/GetirIlceIlIDDen': signedIn({ ilID: id }, ({ ilID }, { state: { world } }) =>
    sorted(
      world
        .table('districts')
        .filter((district) => district.ilId === ilID)
        // Screens ask for neighbourhoods by `kurumId`, which here is the district's id.
        .map((row): IlceKaydi => ({
          ID: row.id,
          IlceID: row.id,
          Ad: row.ad,
          IlID: row.ilId,
          kurumId: row.id,
        })),
    ),
  ),

  // These rows are offices, because their screens ask for neighbourhoods by office.
  '/genel/api/GetirIlceByIlID': signedIn(
    { ilID: id, PageName: orNull(text) },
    ({ ilID, PageName }, call) =>
      sorted(
        officesOf(call.state.world, ilID)
          .filter(() => isOpen(call, ilID, PageName))
          .map((office): IlceKaydi => ({ ...officeRow(office), kurumId: office.id })),
      ),
  ),

  '/genel/api/GetirMahalleByIlceID': signedIn(
    { ilceId: id, PageName: orNull(text) },
    ({ ilceId }, { state: { world } }) => neighbourhoods(world, (row) => row.ilceId === ilceId),
  ),

  '/genel/api/GetirMahalleKurumIDDen': signedIn({ kurumID: id }, ({ kurumID }, { state }) =>
    neighbourhoods(state.world, (row) => row.mudurlukId === kurumID),
  ),

  '/genel/api/GetirMahalleByKurumID': signedIn(
    { kurumId: id, PageName: orNull(text) },
    ({ kurumId, PageName }, call) => {
      const { world } = call.state;
      // The request names only an office, so the province to check comes from the office's row. An
      // unknown office leaves it undefined.
      const ilId = world.find('offices', kurumId)?.ilId;
      // Worked out once, before the filter runs, because it does not depend on the neighbourhood.
      const open = ilId !== undefined && isOpen(call, ilId, PageName);
      // A closed province or an unknown office gives a successful answer with an empty list, not a
      // refusal.
      return neighbourhoods(world, (row) => open && row.mudurlukId === kurumId);
    },
  ),

  '/genel/api/GetirKurumIlIDDen': signedIn({ ilid: id }, ({ ilid }, { state }) =>
    sorted(officesOf(state.world, ilid).map(officeRow)),
  ),

  // The district's own office comes first.
  '/genel/api/GetirKurum': signedIn(
    { IlID: id, IlceID: id, IslemID: id, IslemTip: text },
    ({ IlID, IlceID, IslemID, IslemTip }, { state }): ApiCevabi<MudurlukKaydi[]> => ({
      success: true,
      data: officesOf(state.world, IlID, officeKind(IslemID, IslemTip))
        .sort((a, b) => Number(b.ilceId === IlceID) - Number(a.ilceId === IlceID))
        .map(officeCard),
    }),
  ),

  '/genel/api/GetirTumIlKadastroMudurluk': signedIn(
    { IlID: id, IslemID: id, IslemTip: text },
    ({ IlID, IslemID, IslemTip }, { state }): ApiCevabi<MudurlukKaydi[]> => ({
      success: true,
      data: officesOf(state.world, IlID, officeKind(IslemID, IslemTip)).map(officeCard),
    }),
  ),

  '/genel/api/GetirAdaNumaralari': signedIn({ mahalleID: id }, ({ mahalleID }, { state }) =>
    numbersIn(parcelsOf(state.world, mahalleID), 'ada'),
  ),

  '/genel/api/GetirParselNumaralari': signedIn(
    { mahalleID: id, adaNo: id },
    ({ mahalleID, adaNo }, { state }) =>
      numbersIn(
        parcelsOf(state.world, mahalleID).filter(({ ada }) => (ada ?? 0) === adaNo),
        'parsel',
      ),
  ),
};
