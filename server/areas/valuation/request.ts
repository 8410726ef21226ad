/*
 * Takes a request to have shares of land valued, and turns it into a stored valuation, its fees
 * and a message. The handler looks up the applicant and the shares and gathers them into one
 * `Request`, which the checks and the builder of the row then read. Nothing is written until
 * `faultOf` returns no reason to refuse, so a refused request leaves no valuation and no fee.
 * After that the order matters: the valuation is stored, the fees refer to its id, and the message
 * quotes the fee numbers.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { DegerlemeTalepSonucu } from '../../../src/app/core/api/records-valuation.ts';
import { json, list } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { charge, paymentRow } from '../../world/fees.ts';
import { isActive } from '../../world/land.ts';
import { notify } from '../../world/notify.ts';
import { nextNumber } from '../../world/numbers.ts';
import { valuationPrices } from '../../world/prices.ts';
import { actsOn, partyOf } from '../../world/rights.ts';
import { isAmong, roles, valuationCustomers } from '../../world/roles.ts';
import type { Person, Share, User, Valuation } from '../../world/tables.ts';
import { actsForCallers } from '../../world/valuations.ts';
import type { World } from '../../world/world.ts';
import { detail, header, type Detail, type Header } from './request-bodies.ts';

interface Request {
  user: User;
  applicant: Person;
  /** The owner of the shares. What the request says about the owner doesn't count. */
  malikId: number;
  shares: Share[];
  talep: Header;
  details: Detail[];
}

/** /genel/api: a new valuation request, with its fee. */
export const operations: Operations = {
  '/genel/api/DegerlemeTalepEkle': signedIn(
    { DegerlemeTalepDetay: json(list(detail)), DegerlemeTalep: json(header) },
    (
      { DegerlemeTalepDetay: details, DegerlemeTalep: talep },
      { state, session: { user } },
    ): ApiCevabi<DegerlemeTalepSonucu> => {
      const { world } = state;
      const applicant = world.personOf(talep.TCKN);
      if (!applicant) return refusal('Başvuran bulunamadı.');
      // A detail whose share is unknown, inactive or on another estate adds nothing here, so the
      // list may be shorter than `details`.
      const shares = details.flatMap((one) => shareOf(world, one) ?? []);
      // The set must be as large as the list of details. Three details of which one has no valid
      // share give 2 < 3 and are refused. A share named twice also counts once, as the set
      // compares row objects. The test of `shares[0]` refuses an empty list, for which 0 < 0 would
      // be false.
      if (!shares[0] || new Set(shares).size < details.length)
        return refusal('Taşınmaz bulunamadı.');

      // The first share decides the owner. `faultOf` then makes sure that the other shares have
      // the same one.
      const request = { user, applicant, malikId: shares[0].malikId, shares, talep, details };
      const fault = faultOf(world, request);
      if (fault) return refusal(fault);

      const saved = valuationOf(world, request);
      world.table('valuations').push(saved);
      // Prices are worked out for the tariffs of all details together, so the number of fees
      // follows the prices returned and not the details.
      const fees = valuationPrices(
        world,
        details.map(({ TarifeID }) => TarifeID),
      ).map((price) => charge(world, { kaynak: 'degerlemeTalebi', kaynakId: saved.id, ...price }));
      const numbers = fees.map(({ eTahsilatNo }) => eTahsilatNo).join(', ');
      // Someone who acts for others isn't the one to be told, so the message then goes to the
      // applicant.
      notify(
        state,
        actsForOthers(request) ? applicant.id : user,
        `${saved.talepNo} numaralı değerleme talebiniz alındı. E-tahsilat numarası: ${numbers}`,
        talep.GSM,
      );
      const odemeListesi = fees.map(paymentRow);
      return { success: true, data: { odemeListesi, talepDurumAciklama: saved.durum } };
    },
    ...valuationCustomers,
  ),
};

/**
 * Both ids must agree: a share that exists but lies on an estate other than `ZeminID` counts as
 * not found.
 */
function shareOf(world: World, { ZeminID, ZeminHisseID }: Detail): Share | undefined {
  const share = world.find('shares', ZeminHisseID);
  return share?.tasinmazId === ZeminID && isActive(share) ? share : undefined;
}

/**
 * Returns the first reason to refuse, or undefined if there is none. The right to ask is checked
 * first, so a user without it learns nothing about the other checks.
 */
function faultOf(world: World, request: Request): string | undefined {
  const { user, malikId, shares, talep, details } = request;
  if (!mayAsk(world, request)) return 'Bu taşınmaz için değerleme isteme yetkiniz yok.';
  if (shares.some((share) => share.malikId !== malikId))
    return 'Bir talepte yalnızca bir malikin taşınmazları bulunabilir.';
  // An unknown tariff yields undefined, which equals no `GrupID`, so it is refused like a tariff
  // from the wrong group.
  if (details.some(({ TarifeID, GrupID }) => world.find('tariffs', TarifeID)?.grupId !== GrupID))
    return 'Tarife bulunamadı.';
  if (details.some(({ ZeminBrut, ZeminNet }) => ZeminBrut < 0 || ZeminNet < 0))
    return 'Alan sıfırdan küçük olamaz.';
  if (world.find('registered-documents', talep.OlusturulanBelgeId)?.kayitEdenId !== partyOf(user))
    return 'Talep yazısı bulunamadı.';
  return user.portal === 'Degerlemeci' && !talep.BelgeBilgileri?.Belge
    ? 'İmzalı onay formu eksik.'
    : undefined;
}

/**
 * For the `Kurum` portal this depends on the request's own `HatvoxMi`. With it unset, the user is
 * held to the rules for someone asking in their own name.
 */
const actsForOthers = ({ user, talep }: Request): boolean =>
  user.portal === 'Degerlemeci' || (user.portal === 'Kurum' && talep.HatvoxMi);

/**
 * Finds the proxy that the owner gave to the applicant. `mayAsk` accepts it as a right to ask, and
 * `valuationOf` records its id, or null if there is none.
 */
const proxyOf = (world: World, { applicant, malikId }: Request) =>
  world
    .table('proxies')
    .find(({ vekilId, muvekkilId }) => vekilId === applicant.id && muvekkilId === malikId);

/**
 * There are two separate ways to be allowed. A user who acts for others needs an applicant who is
 * the owner, represents the owning organisation or holds the owner's proxy. Any other user must be
 * the applicant and have a right to every share.
 */
function mayAsk(world: World, request: Request): boolean {
  const { user, applicant, malikId, shares } = request;
  if (actsForOthers(request)) {
    if (!actsForCallers(world, user)) return false;
    // An owner who isn't an organisation gives undefined here, which counts as not represented.
    const represents = world.find('organisations', malikId)?.temsilciler.includes(applicant.id);
    return applicant.id === malikId || !!represents || !!proxyOf(world, request);
  }

  return (
    isAmong(world, user, ['Vatandas', 'Sirket', roles.valuation]) &&
    applicant.id === user.kisiId &&
    shares.every((share) => actsOn(world, user, share.id))
  );
}

/**
 * Only builds the row; the caller stores it. The purpose comes from the first detail alone:
 * `DegerlemeAmacID` 1 gives 'Satis', and any other value gives 'Diger'.
 */
function valuationOf(world: World, request: Request): Valuation {
  const { user, applicant, malikId, talep, details } = request;
  // The row keeps the form's name and size, but not its content.
  const consent = talep.BelgeBilgileri;
  return {
    id: world.newId(),
    talepNo: nextNumber(world.table('valuations'), 'talepNo'),
    basvuruId: world.newId(),
    basvuranId: applicant.id,
    kullaniciId: user.id,
    malikId,
    tarih: new Date(),
    durum: 'Ödeme Bekliyor',
    hatvox: talep.HatvoxMi,
    amac: details[0]?.DegerlemeAmacID === 1 ? 'Satis' : 'Diger',
    vekaletId: proxyOf(world, request)?.id ?? null,
    firmaId: null,
    uzmanKullaniciId: null,
    kalemler: details.map((one) => ({
      id: world.newId(),
      hisseId: one.ZeminHisseID,
      tarifeId: one.TarifeID,
      brut: one.ZeminBrut,
      net: one.ZeminNet,
      aciklama: one.Aciklama,
      rapor: null,
    })),
    basvuru: {
      belgeId: talep.OlusturulanBelgeId,
      talepTipi: talep.DegerlemeTalepTip,
      basvuran: {
        sabitTel: talep.SabitTelefon,
        cep: talep.GSM,
        eposta: talep.ePosta,
        adres: talep.Adres,
      },
      malik: {
        sabitTel: talep.MalikSabitTelefon,
        cep: talep.MalikGSM,
        eposta: talep.MalikePosta,
        adres: talep.MalikAdres,
      },
      onayFormu: consent && { ad: consent.BelgeAdi, boyut: consent.Boyut },
    },
  };
}
