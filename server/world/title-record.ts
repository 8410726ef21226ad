/*
 * Turns table rows into the records that title and mortgage documents show, building new objects
 * and assigning nothing to the rows. `titleRecord` does most of the work: it places the estate,
 * picks the shares, annotations, annexes and mortgages that the caller's flags allow, and formats
 * them largely as text through the small helpers at the top. The mortgage functions work
 * separately: `mortgagesOf` finds an estate's mortgages, `mortgageRow` shapes one of them, and
 * `mortgagedEstate` describes the property, with numbers left as numbers. `paymentOf` summarises
 * an appraiser's fees.
 */
import type {
  DegerlemeciOdemesi,
  TapuIslemi,
  RehinKaydi,
  RehinliTasinmazKaydi,
  TapuBilgisi,
  TapuEki,
  TapuSerhi,
} from '../../src/app/core/api/records-title.ts';
import { appraiserFees } from './appraisals.ts';
import { dayAndTime, newestFirst } from './calendar.ts';
import { ownerSummary, placeOf, sharesOf } from './land.ts';
import { nameOf, numberOf } from './parties.ts';
import type {
  Annex,
  Annotation,
  AppraiserApplication,
  Estate,
  Fee,
  Mortgage,
  Share,
  Yevmiye,
} from './tables.ts';
import { decimalText } from './text.ts';
import type { World } from './world.ts';

const annotationKinds = { Serh: 'Şerh', Beyan: 'Beyan', Irtifak: 'İrtifak' };
const none = '-';

/**
 * Only a missing value becomes null. A plain truthiness test would also lose 0, which has to come
 * out as "0".
 */
const text = (value: string | number | null | undefined): string | null =>
  value === null || value === undefined ? null : String(value);

/**
 * 1234.5 with the unit "TL" gives "1.234,50 TL". Without a unit the trim removes the space that
 * would be left at the end.
 */
const amount = (value: number, unit: string | null): string =>
  `${decimalText(value)} ${unit ?? ''}`.trim();

/**
 * The label in front differs by use: `titleRecord` passes the office for the start of an entry and
 * the transaction's name for its end.
 */
const entry = (of: string, { tarih, yevmiyeNo }: Yevmiye): string =>
  `${of} - ${dayAndTime(tarih)} - ${yevmiyeNo}`;

/**
 * Picks the two fields by hand, so `islem` stays out of the journal object. The date is written in
 * UTC, unlike the display text of `entry`.
 */
const journal = ({ tarih, yevmiyeNo }: Yevmiye) => ({
  Tarih: tarih.toISOString(),
  YevmiyeNo: yevmiyeNo,
});

/**
 * The ID is the journal number and not a row's id, so transactions journalled under the same
 * number share it.
 */
const transaction = (yevmiye: Yevmiye): TapuIslemi => ({
  ID: String(yevmiye.yevmiyeNo),
  IslemTanimAd: yevmiye.islem ?? '',
  Yevmiye: journal(yevmiye),
});

/** Builds a real estate's title record. With `history` it includes entries that have ended. */
export function titleRecord(
  world: World,
  estate: Estate,
  shows: { owners?: boolean; encumbrances?: boolean; history?: boolean } = {},
): TapuBilgisi {
  const { parcel, mahalle, ilce, il, kurum } = placeOf(world, estate);
  const unit = estate.bagimsizBolum;
  // Entries are compared with the estate's own state, not with a fixed word for "active". For an
  // estate that has itself ended, the entries in that same state are therefore the ones shown
  // without `history`.
  const isShown = ({ durum }: { durum: string }) =>
    shows.history === true || durum === estate.durum;
  const founded = (yevmiye: Yevmiye | null) => (yevmiye ? entry(kurum.ad, yevmiye) : none);
  const ended = (yevmiye: Yevmiye | null) => (yevmiye ? entry(yevmiye.islem ?? '', yevmiye) : none);
  // Without the flag this gives an empty list, so the record keeps all its encumbrance keys and
  // their arrays are simply empty.
  const encumbrances = <T extends { durum: string }>(rows: T[]): T[] =>
    shows.encumbrances ? rows.filter(isShown) : [];

  const owners = shows.owners
    ? world.table('shares').filter((row) => row.tasinmazId === estate.id && isShown(row))
    : [];
  // Taken from `sharesOf` and not from `owners`, so the founding entry is there even when the
  // owners are hidden. `map` makes a new array, which `sort` can reorder freely. Without shares
  // `newest` is undefined and `TesisIslem` is left out below.
  const newest = sharesOf(world, estate)
    .map(({ edinme }) => edinme)
    .sort(newestFirst)[0];

  const annotation = (row: Annotation): TapuSerhi => ({
    Tip: annotationKinds[row.tur],
    Aciklama: row.aciklama,
    MalikLehtar: row.lehtarId === null ? null : nameOf(world, row.lehtarId),
    Tesis: founded(row.tesis),
    Terkin: ended(row.terkin),
    TapuBolumDurum: row.durum,
  });
  // An annotation on a parcel also applies to its units and rights.
  const annotations = encumbrances(world.table('annotations')).filter(
    ({ tasinmazId }) => tasinmazId === estate.id || tasinmazId === estate.ustId,
  );
  // Matches the estate alone. Unlike annotations, the annexes of a parcel don't appear on its
  // units.
  const annexes = (kind: string) =>
    encumbrances(world.table('annexes')).filter(
      ({ tasinmazId, tur }) => tasinmazId === estate.id && tur === kind,
    );
  const annex = (row: Annex): TapuEki => ({
    ID: String(row.id),
    Tip: row.tip,
    Tanim: row.tanim,
    Tesis: founded(row.tesis),
    TapuBolumDurum: row.durum,
  });

  // Location fields such as `Ada` and `Parsel` come from the parcel, while `Nitelik`, `CiltNo` and
  // `SayfaNo` are the estate's own; a unit's parcel has its values under `AnaTasinmaz`. Spreading
  // undefined, null or false adds no key, so the conditional parts are absent rather than null.
  return {
    Tip: estate.tip,
    zeminID: String(estate.id),
    Il: il.ad,
    Ilce: ilce.ad,
    Kurum: kurum.ad,
    Mahalle: mahalle.ad,
    MahalleID: String(mahalle.id),
    Mevkii: parcel.mevkii ?? null,
    Ada: text(parcel.ada),
    Parsel: text(parcel.parsel),
    Nitelik: estate.nitelik,
    Yuzolcum: text(estate.yuzolcum),
    CiltNo: text(estate.cilt),
    SayfaNo: text(estate.sayfa),
    ZeminTip: unit?.zeminTip ?? estate.tip,
    TapuBolumDurum: estate.durum,
    ...(newest && { TesisIslem: { Yevmiye: journal(newest) } }),
    ...(estate.ustId !== null && {
      AnaTasinmaz: {
        Yuzolcum: text(parcel.yuzolcum),
        Nitelik: parcel.nitelik,
        CiltNo: text(parcel.cilt),
        SayfaNo: text(parcel.sayfa),
      },
    }),
    ...(unit && {
      BagimsizBolum: {
        ZeminTip: unit.zeminTip,
        Nitelik: estate.nitelik,
        Blok: unit.blok,
        Kat: unit.kat,
        Giris: unit.giris,
        No: unit.no,
        ArsaPay: String(unit.arsaPay),
        ArsaPayda: String(unit.arsaPayda),
      },
    }),
    Hissedar: owners.map((share) => ({
      ID: String(share.id),
      MalikOzetBilgi: ownerSummary(world, share),
      ElbirligiNo: text(share.elbirligiNo),
      HissePay: String(share.pay),
      HissePayda: String(share.payda),
      TesisIslem: transaction(share.edinme),
      ...(share.terkin && { TerkinIslem: transaction(share.terkin) }),
      TapuBolumDurum: share.durum,
    })),
    TasinmazSerhBeyanlar: annotations.filter(({ hisseId }) => hisseId === null).map(annotation),
    TasinmazEklenti: annexes('Eklenti').map(annex),
    TasinmazMuhdesat: annexes('Muhdesat').map((row) => ({
      ...annex(row),
      Terkin: ended(row.terkin),
    })),
    TasinmazTeferruat: annexes('Teferruat').map((row) => ({
      ID: String(row.id),
      Aciklama: row.tanim,
      Adet: text(row.adet),
      Deger: text(row.deger),
      DegerBirim: row.birim,
      Tesis: founded(row.tesis),
      TapuBolumDurum: row.durum,
    })),
    HisseSerh: annotations.flatMap((row) => {
      // Keeps each annotation in its place: those without a share are in `TasinmazSerhBeyanlar`,
      // those with `ustId` go under their parent in `UstSerhBeyanlar`, and those with `rehinId` go
      // with their mortgage. Returning an empty array makes `flatMap` drop the row.
      if (row.hisseId === null || row.ustId !== null || row.rehinId !== null) return [];
      return {
        ...annotation(row),
        Hissedar: burdened(world, world.row('shares', row.hisseId)),
        UstSerhBeyanlar: annotations.filter(({ ustId }) => ustId === row.id).map(annotation),
      };
    }),
    HisseRehin: encumbrances(world.table('mortgages')).flatMap((row) => {
      // A mortgage names only a share, so the estate is found through it. Mortgages on the shares
      // of a parcel are not repeated on its units.
      const share = world.row('shares', row.hisseId);
      if (share.tasinmazId !== estate.id) return [];
      return {
        Tip: 'İpotek',
        MalikLehtar: row.alacaklilar.map((party) => nameOf(world, party)).join(', '),
        MusterekMi: row.musterek ? 'Evet' : 'Hayır',
        Borc: amount(row.borc, row.birim),
        Faiz: row.faiz,
        Derece: String(row.derece),
        SiraNo: String(row.sira),
        Vade: row.vade,
        Tesis: founded(row.tesis),
        TapuBolumDurum: row.durum,
        Hissedar: {
          HissePay: String(share.pay),
          HissePayda: String(share.payda),
          MalikOzetBilgi: ownerSummary(world, share),
          rehinSBIs: annotations
            .filter(({ rehinId }) => rehinId === row.id)
            .map((one) => ({ ...annotation(one), Cumle: one.aciklama })),
        },
      };
    }),
  };
}

/** Screens cut this owner text at the first colon, so a colon must come before "KN". */
const burdened = (world: World, { id, pay, payda, malikId }: Share) => ({
  ID: String(id),
  MalikOzetBilgi: `${pay}/${payda}) ${nameOf(world, malikId)} : KN:${numberOf(world, malikId) ?? ''}`,
});

/**
 * What an appraiser paid for seeing a record. Screens judge by the first entry alone, so an unpaid
 * fee comes first, and otherwise the one that was paid last.
 */
export function paymentOf(world: World, application: AppraiserApplication): DegerlemeciOdemesi {
  const paidAt = ({ odeme }: Fee) => odeme?.getTime() ?? Number.MAX_SAFE_INTEGER;
  const fees = appraiserFees(world, application).sort((a, b) => paidAt(b) - paidAt(a));
  return {
    EOdemeSeriNo: fees[0]?.eTahsilatNo ?? '',
    BasvuruSiraNo: String(application.siraNo),
    OdemeBilgi: fees.map(({ dekontNo, odeme }) => ({
      DekontNo: dekontNo,
      TahakkukDurum: odeme ? 'Odendi' : 'Odenmedi',
      OdemeTarihi: odeme?.toISOString() ?? null,
    })),
  };
}

/**
 * Does not look at `durum` or `terkin`, so ended mortgages are included and a caller who wants
 * current ones must filter.
 */
export const mortgagesOf = (world: World, estate: Estate): Mortgage[] =>
  world
    .table('mortgages')
    .filter(({ hisseId }) => world.row('shares', hisseId).tasinmazId === estate.id);

/**
 * Amounts, degree and rank stay numbers here, whereas `titleRecord` turns them into text. A
 * creditor without a number leaves nothing after "KN:".
 */
export const mortgageRow = (world: World, row: Mortgage): RehinKaydi => ({
  ID: row.id,
  RehinTip: row.tip,
  HisseID: row.hisseId,
  RehinAlacaklilar: {
    RehinAlacakli: row.alacaklilar.map((party) => ({
      Malik: { MalikOzetBilgi: `1/1) ${nameOf(world, party)} KN:${numberOf(world, party) ?? ''}` },
    })),
  },
  Miktar: row.borc,
  MiktarBirim: row.birim,
  Faiz: row.faiz,
  Vade: row.vade,
  Derece: row.derece,
  SiraNo: row.sira,
  Muteselsil: row.muteselsil,
  SerbestDerecedenFaydalanmaHakki: row.serbestDerece,
  Aciklama: row.aciklama,
  TesisIslem: { BaslamaSekilAd: row.tesis.islem ?? '', Yevmiye: journal(row.tesis) },
});

/** A real estate as a mortgage document names it. */
export function mortgagedEstate(world: World, estate: Estate): RehinliTasinmazKaydi {
  // Values that the parcel lacks become null, so the keys are present for every estate, and
  // `AnaTasinmaz` is null for one without a parent.
  const { parcel, mahalle, ilce, il } = placeOf(world, estate);
  const unit = estate.bagimsizBolum;
  return {
    Il: il.ad,
    Ilce: ilce.ad,
    Mahalle: mahalle.ad,
    Nitelik: estate.nitelik,
    Pafta: parcel.pafta ?? null,
    Ada: parcel.ada ?? null,
    Parsel: parcel.parsel ?? null,
    CiltNo: estate.cilt,
    SayfaNo: estate.sayfa,
    Mevkii: parcel.mevkii ?? null,
    AnaTasinmaz:
      estate.ustId === null ? null : { Yuzolcum: parcel.yuzolcum ?? null, Nitelik: parcel.nitelik },
    BagimsizBolum: unit
      ? {
          Nitelik: estate.nitelik,
          ArsaPay: unit.arsaPay,
          ArsaPayda: unit.arsaPayda,
          Kat: unit.kat,
          Blok: unit.blok,
          Giris: unit.giris,
          No: unit.no,
          SiraNo: estate.sayfa,
        }
      : null,
  };
}
