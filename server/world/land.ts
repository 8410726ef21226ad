/*
 * Turns estates, shares and authorities from the world's tables into the records that the app's
 * API types describe. An estate with a `ustId` borrows its place, block and plot number from the
 * parcel above it, but keeps its own kind, area, volume and page. The list row is the base of the
 * share rows, and the title row is the base of the title-record rows; the authorised row mixes
 * both. Nothing is stored between calls, so a row shows the tables as they are when it is built.
 */
import type {
  BagimsizBolumKaydi,
  TapuTasinmazKaydi,
  TasinmazHisseKaydi,
  TasinmazKaydi,
  YetkiVerilecekTasinmazKaydi,
  YetkiliHisseKaydi,
} from '../../src/app/core/api/records-land.ts';
import { nameOf, numberOf, phoneOf } from './parties.ts';
import { inForce } from './rights.ts';
import type { Annotation, Authority, Estate, Share } from './tables.ts';
import type { World } from './world.ts';

/** Returns the parcel under a unit or a permanent right, or the parcel itself. */
export const parcelOf = (world: World, estate: Estate): Estate =>
  estate.ustId === null ? estate : world.row('estates', estate.ustId);

export const estateOf = (world: World, shareId: number): Estate =>
  world.row('estates', world.row('shares', shareId).tasinmazId);

/**
 * Climbs from the parcel, not from the estate passed in, so a unit gets its parcel's
 * neighbourhood. The district and province follow from there, while the office hangs directly on
 * the neighbourhood.
 */
export function placeOf(world: World, estate: Estate) {
  const parcel = parcelOf(world, estate);
  const mahalle = world.row('neighbourhoods', parcel.mahalleId ?? 0);
  const ilce = world.row('districts', mahalle.ilceId);
  return {
    parcel,
    mahalle,
    ilce,
    il: world.row('provinces', ilce.ilId),
    kurum: world.row('offices', mahalle.mudurlukId),
  };
}

/**
 * Takes any row with a `durum`, so estates, shares, annotations and annexes go through one test.
 * The comparison is exact: a value other than "Aktif" counts as closed.
 */
export const isActive = ({ durum }: { durum: string }): boolean => durum === 'Aktif';

/** Returns an active real estate's active shares, or a closed one's closed shares. */
export const sharesOf = (world: World, { id, durum }: Estate): Share[] =>
  world.table('shares').filter((share) => share.tasinmazId === id && share.durum === durum);

/**
 * Unlike `sharesOf`, this asks for active shares whatever the state of the estate. A party with
 * two active shares in one estate gets both.
 */
export const ownedBy = (world: World, party: number): Share[] =>
  world.table('shares').filter((share) => share.malikId === party && isActive(share));

/** Finds a share only while this party owns it. */
export function ownShare(world: World, party: number, shareId: number): Share | undefined {
  const share = world.find('shares', shareId);
  // For an unknown id `share?.malikId` is undefined, which equals no party number. Unknown,
  // foreign and closed shares thus give the same answer, and `actsOn` relies on that.
  return share?.malikId === party && isActive(share) ? share : undefined;
}

/** Finds the owner's declaration that nothing may be done with a share, while it stands. */
export const barOn = (world: World, shareId: number): Annotation | undefined =>
  world
    .table('annotations')
    .find((row) => row.hisseId === shareId && row.islemYapilamaz && isActive(row));

/**
 * A share of 1 in 4 reads "1/4) Ad Soyad KN:" followed by the number. The label stays when the
 * owner has no number, so the text keeps its shape.
 */
export const ownerSummary = (world: World, { pay, payda, malikId }: Share): string =>
  `${pay}/${payda}) ${nameOf(world, malikId)} KN:${numberOf(world, malikId) ?? ''}`;

export const unitRecord = ({ bagimsizBolum }: Estate): BagimsizBolumKaydi | null =>
  bagimsizBolum
    ? {
        ArsaPay: bagimsizBolum.arsaPay,
        ArsaPayda: bagimsizBolum.arsaPayda,
        Blok: bagimsizBolum.blok,
        Giris: bagimsizBolum.giris,
        Kat: bagimsizBolum.kat,
        No: bagimsizBolum.no,
      }
    : null;

/**
 * A unit's own kind wins. The estate's `tip` decides only when there is no unit or the unit names
 * no kind.
 */
const kindOf = ({ tip, bagimsizBolum }: Estate): string =>
  bagimsizBolum?.zeminTip ?? (tip === 'AnaTasinmaz' ? 'Ana taşınmaz' : 'Daimi ve müstakil hak');

const stateText = (estate: Estate): string => (isActive(estate) ? 'Aktif kayıt' : 'Kapalı kayıt');

/** Builds the row that lists show. Without a share, the row describes all owners together. */
export function flatRow(world: World, estate: Estate, share?: Share): TasinmazKaydi {
  const { parcel, mahalle, ilce, il, kurum } = placeOf(world, estate);
  const unit = estate.bagimsizBolum;
  // A share passed in is taken as it is, even a closed one. Only the list for all owners is
  // matched to the estate's state.
  const shares = share ? [share] : sharesOf(world, estate);
  // `ZeminHisseID` is set only when the row stands for exactly one share. An estate held in two
  // halves gets null there, though both owners appear in `MalikOzetBilgi`. A unit is an estate
  // itself, so `BagimsizBolumID` repeats the estate's id.
  return {
    AdaNo: parcel.ada ?? null,
    BagimsizBolumArsaPay: unit?.arsaPay ?? null,
    BagimsizBolumArsaPayda: unit?.arsaPayda ?? null,
    BagimsizBolumBlok: unit?.blok ?? null,
    BagimsizBolumGiris: unit?.giris ?? null,
    BagimsizBolumKat: unit?.kat ?? null,
    BagimsizBolumNo: unit?.no ?? null,
    BagimsizBolumID: unit ? estate.id : null,
    IlAdi: il.ad,
    IlID: il.id,
    IlceAdi: ilce.ad,
    IlceID: ilce.id,
    KurumAdi: kurum.ad,
    KurumID: kurum.id,
    MahalleAdi: mahalle.ad,
    MahalleID: mahalle.id,
    Nitelik: estate.nitelik,
    ParselNo: parcel.parsel ?? null,
    UstZeminID: estate.ustId,
    ZeminHisseID: shares.length === 1 ? (shares[0]?.id ?? null) : null,
    ZeminID: estate.id,
    ZeminTipAciklama: kindOf(estate),
    YuzOlcum: estate.yuzolcum ?? null,
    ZeminCilt: estate.cilt,
    ZeminSayfa: estate.sayfa,
    ZeminTapuBolumDurum: estate.durum,
    ZeminTapuBolumDurumAciklama: stateText(estate),
    MalikOzetBilgi: shares.map((one) => ownerSummary(world, one)).join(', '),
    isChecked: false,
  };
}

/**
 * Passing the share on limits the owner text and `ZeminHisseID` to it, even when the estate has
 * other owners.
 */
export const shareRow = (world: World, share: Share): TasinmazKaydi =>
  flatRow(world, world.row('estates', share.tasinmazId), share);

/** Builds a list row for an own share, with the authority granted on it. */
export function ownShareRow(world: World, share: Share): YetkiVerilecekTasinmazKaydi {
  // Takes the first authority in force, in table order. One that has ended, hasn't begun or was
  // taken back leaves the share marked as not granted.
  const given = world
    .table('authorities')
    .find((authority) => authority.hisseId === share.id && inForce(authority));
  // `alanId` may name a person or an organisation. A person isn't found among the organisations,
  // so they don't count as an agent.
  const isAgent = given && world.find('organisations', given.alanId)?.tur === 'emlakci';
  // At most one of the two holder fields is filled: an estate agent is named by id, any other
  // holder by identity or tax number.
  return {
    ...shareRow(world, share),
    yetkiVerilmisMi: given !== undefined,
    yetkiliUserTcNo: given && !isAgent ? numberOf(world, given.alanId) : null,
    yetkiliEmlakciId: given && isAgent ? given.alanId : null,
    yetkiBaslangicTarihi: given?.baslangic.toISOString() ?? null,
    yetkiBitisTarihi: given?.bitis.toISOString() ?? null,
  };
}

/** Builds a real estate's row with the field names of the title record. */
export function titleRow(world: World, estate: Estate): TapuTasinmazKaydi {
  const { parcel, mahalle, ilce, il, kurum } = placeOf(world, estate);
  return {
    ID: estate.id,
    Tip: estate.tip,
    Il: il.ad,
    Ilce: ilce.ad,
    Kurum: kurum.ad,
    KurumID: kurum.id,
    Mahalle: mahalle.ad,
    MahalleID: mahalle.id,
    Nitelik: estate.nitelik,
    CiltNo: estate.cilt,
    SayfaNo: estate.sayfa,
    Yuzolcum: estate.yuzolcum ?? null,
    Ada: parcel.ada ?? null,
    Parsel: parcel.parsel ?? null,
    TapuBolumDurum: estate.durum,
  };
}

/** Builds a share's row with the field names of the title record. */
export function titleShareRow(world: World, share: Share): TasinmazHisseKaydi {
  const estate = world.row('estates', share.tasinmazId);
  const parcel = parcelOf(world, estate);
  // Filtered by estate and state once, because `listed` goes through the result for three kinds.
  const annexes = world
    .table('annexes')
    .filter((annex) => annex.tasinmazId === estate.id && isActive(annex));
  // Two annexes of a kind are joined as "Depo, Kuyu". With none, the joined text is empty, and
  // `||` turns it into null where `??` would keep it.
  const listed = (kind: string) =>
    annexes
      .filter(({ tur }) => tur === kind)
      .map(({ tanim }) => tanim)
      .join(', ') || null;
  return {
    ...titleRow(world, estate),
    AltTasinmazID: estate.ustId,
    Mevkii: parcel.mevkii ?? null,
    Pafta: parcel.pafta ?? null,
    Eklenti: listed('Eklenti'),
    Teferruat: listed('Teferruat'),
    Muhdesat: listed('Muhdesat'),
    malikID: share.malikId,
    MalikOzetBilgi: ownerSummary(world, share),
    hisseID: share.id,
    malikTip: share.malikTip === '1' ? '1' : '2',
    Pay: share.pay,
    Payda: share.payda,
    BagimsizBolum: estate.bagimsizBolum ? { No: estate.bagimsizBolum.no } : null,
  };
}

/** Builds the row of a share on which somebody holds an authority. */
export function authorisedRow(world: World, authority: Authority): YetkiliHisseKaydi {
  // The authority's dates aren't tested here, so the caller decides which ones to show, for
  // instance with `authoritiesOf`.
  const share = world.row('shares', authority.hisseId);
  const estate = world.row('estates', share.tasinmazId);
  // Undefined when the owner is an organisation. Its full name then goes into `Ad`, with an empty
  // `Soyad` and no father's name.
  const owner = world.find('people', share.malikId);
  // These fields are missing from the title row, so they are taken from the list row to keep their
  // wording the same in both.
  const { IlID, IlceID, UstZeminID, ZeminTipAciklama, ZeminTapuBolumDurumAciklama } = flatRow(
    world,
    estate,
    share,
  );
  const MalikOzetBilgi = ownerSummary(world, share);
  // The outer `ID` is the share's, while the one inside `TasinmazData` is the estate's.
  return {
    ID: share.id,
    TasinmazData: {
      ...titleRow(world, estate),
      IlID,
      IlceID,
      UstZeminID,
      ZeminTipAciklama,
      ZeminCilt: estate.cilt,
      ZeminSayfa: estate.sayfa,
      ZeminTapuBolumDurum: estate.durum,
      ZeminTapuBolumDurumAciklama,
      BagimsizBolum: unitRecord(estate),
      seciliMi: false,
    },
    MalikOzetBilgi,
    Malik: {
      ID: share.malikId,
      Ad: owner?.ad ?? nameOf(world, share.malikId),
      BabaAd: owner?.babaAd ?? null,
      Soyad: owner?.soyad ?? '',
      TCKimlikNo: numberOf(world, share.malikId),
      MalikOzetBilgi,
    },
    UserData: { phone: phoneOf(world, share.malikId) },
    YetkiVerenAdSoyad: nameOf(world, authority.verenId),
    YetkiVerenKimlikNo: numberOf(world, authority.verenId),
    YetkiVerenGSM: phoneOf(world, authority.verenId),
    TakyidatGorebilir: authority.takyidatGorebilir,
    BasvuruYapabilir: authority.basvuruYapabilir,
  };
}
