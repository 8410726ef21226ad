/*
 * Takes the requests to enter or remove a seizure or a declaration, and turns each into a
 * registration that waits for its signature. A handler first compares the records that repeat each
 * other within the body, then passes on to `register` for a new entry or `remove` for a removal.
 * Both complete the operation and end in `awaitSignature`, which checks the letter and the
 * signature data, asks `obstacleOf` and stores the row. The caller gets the signing code, under
 * which the signing page later finds that row. Refusals are returned as ordinary answers, not
 * thrown.
 */
import { isDeepStrictEqual } from 'node:util';
import type { EImzaBaslangici } from '../../../src/app/core/api/records-institutions.ts';
import {
  notAllowed,
  refusal,
  signedIn,
  type Operations,
  type SignedInCall,
} from '../../operation.ts';
import { newCode } from '../../world/numbers.ts';
import { numberOf } from '../../world/parties.ts';
import { partyOf } from '../../world/rights.ts';
import type { Registration } from '../../world/tables.ts';
import {
  declarationBody,
  declarationRemovalBody,
  seizureBody,
  seizureRemovalBody,
  type SignatureRequest,
} from './bodies.ts';
import { declaration, isInYear, mayHandle, obstacleOf, operationsOf, status } from './registry.ts';

/** /genel/api: the four requests that end in a letter to sign. Nothing changes in the register before it is signed. */
export const operations: Operations = {
  '/genel/api/HacizTesisi': signedIn(
    seizureBody,
    ({ hacizIslemiTesis: seizure, tesisIslemi: request, eImza }, call): EImzaBaslangici => {
      const hisseler = seizure.HacizIslemleriTasinmaz.map((row) => row.ZeminHisseID);
      // The comparison is strict about type and order: the same shares listed in a different order
      // count as a contradiction.
      const agree = isDeepStrictEqual(
        [hisseler, seizure.BorcMiktari, seizure.HacizTip, seizure.BorcluKimlikNo],
        [
          request.HisseList.Hisse.map((row) => row.HisseID),
          request.BorcVeAlacakliBilgi.Borc,
          request.HacizTip,
          eImza.TCYK,
        ],
      );
      if (!agree) return contradictory;
      return register(call, eImza, seizure.AlacakliKurumId, String(seizure.BorcMiktari), {
        tip: seizure.HacizTip,
        mirasciAdi: seizure.MirasciVeyaUcuncuKisininAdi ?? null,
        dosyaNo: seizure.TakipDosyaNo,
        mudurlukId: seizure.TapuMudurluguId,
        hisseler,
        talepBelgeId: seizure.TalepBelgeID,
      });
    },
    'Kurum',
  ),

  '/genel/api/KatilimBeyanTesisiEImza': signedIn(
    declarationBody,
    ({ tesisIslemi: request, tasinmazData, eImza }, call): EImzaBaslangici => {
      if (
        !isDeepStrictEqual([request.Tasinmazlar, request.BorcluTcNo], [tasinmazData, eImza.TCYK])
      ) {
        return contradictory;
      }
      // The shares may come from `tasinmazData` alone, since it has just been found equal to the
      // request's own list.
      return register(call, eImza, request.AlacakliKurumId, request.BorcMiktari, {
        tip: declaration,
        mirasciAdi: null,
        dosyaNo: request.TakipDosyaNo,
        mudurlukId: request.TapuMudurluguId,
        hisseler: tasinmazData.map((row) => row.zeminHisseId),
        talepBelgeId: request.TalepBelgeID,
      });
    },
    'Kurum',
  ),

  '/genel/api/HacizTerkini': signedIn(
    seizureRemovalBody,
    ({ hacizIslemiTerkin: seizure, terkinIslemi, tesisIslemi, eImza }, call): EImzaBaslangici => {
      const agree = isDeepStrictEqual(
        [seizure.IslemReferansNo, seizure.HacizIslemleriTasinmaz.map((row) => row.HisseID)],
        [tesisIslemi.ID, terkinIslemi.SBIHisseList.SBIHisse.map((row) => row.HisseID)],
      );
      // Declarations have their own removal route. Without this test one could pass here, because
      // `remove` takes the kind from the stored registration and not from the body.
      if (!agree || eImza.IslemEnumDegeri === declaration) return contradictory;
      return remove(call, eImza, {
        ...terkinIslemi,
        tesisID: tesisIslemi.ID,
        TalepBelgeID: seizure.TalepBelgeID,
      });
    },
    'Kurum',
  ),

  '/genel/api/KatilimBeyanTerkinEImza': signedIn(
    declarationRemovalBody,
    ({ terkinIslemi, eImza }, call): EImzaBaslangici =>
      eImza.IslemEnumDegeri === declaration ? remove(call, eImza, terkinIslemi) : contradictory,
    'Kurum',
  ),
};

/**
 * Defined after the handlers that use it. That works because they read it only when a request
 * arrives, after the module has loaded.
 */
const contradictory = refusal('Talebin kayıtları birbirini tutmuyor.', 'error');

/**
 * The part of a registration that the body supplies for a new entry. For a removal the same fields
 * come mostly from the stored registration.
 */
type Asked = Pick<
  Registration,
  'tip' | 'mirasciAdi' | 'dosyaNo' | 'mudurlukId' | 'hisseler' | 'talepBelgeId'
>;

function register(
  call: SignedInCall,
  eImza: SignatureRequest,
  creditor: number,
  amount: string,
  asked: Asked,
): EImzaBaslangici {
  const { world } = call.state;
  const { user } = call.session;
  // The user needs the role for this kind, and may only name his own institution as creditor.
  if (!mayHandle(world, user, asked.tip) || creditor !== partyOf(user)) return notAllowed;
  // Accepts "10", "10.5", "10." and ".5", but not "", ".", "-1", "1e3" or "10,5", so
  // `Number(amount)` below always gives a number.
  if (!/^(\d+\.?\d*|\.\d+)$/.test(amount)) return refusal('Borç miktarı geçersiz.', 'error');

  // Only the first share is looked up here. Its owner becomes the debtor, and `obstacleOf` then
  // requires that all the other shares belong to the same owner.
  const share = world.find('shares', asked.hisseler[0]);
  // Some old owners have no number. The search then gives an empty one, or "0".
  const named = eImza.TCYK && eImza.TCYK !== '0' ? eImza.TCYK : null;
  // An owner without a number matches only a blank number or "0", since both sides are then null.
  if (!share || numberOf(world, share.malikId) !== named)
    return refusal('Hisse borçluya ait değil.', 'error');
  return awaitSignature(call, eImza, {
    ...asked,
    islem: 'Tesis',
    borcluTip: share.malikTip,
    borcluId: share.malikId,
    borc: Number(amount),
    tesisId: null,
  });
}

type Removal = ReturnType<typeof declarationRemovalBody.terkinIslemi>;

function remove(
  call: SignedInCall,
  eImza: SignatureRequest,
  removal: Omit<Removal, 'HacizTip' | 'TesisIslemBilgi'> & {
    /**
     * The seizure route need not supply this id or the `HacizTip` left out above, as `remove`
     * reads neither.
     */
    TesisIslemBilgi: Omit<Removal['TesisIslemBilgi'], 'IslemID'>;
  },
): EImzaBaslangici {
  const { YevmiyeNo, YevmiyeYil, YevmiyeKurumID } = removal.TesisIslemBilgi;
  // Searches only what the user's institution and roles cover, so another institution's
  // registration gets the same answer as one that does not exist.
  const tesis = operationsOf(call.state.world, call.session.user).find(
    ({ id, islem }) => id === removal.tesisID && islem === 'Tesis',
  );
  if (!tesis) return refusal('Kurumunuzun böyle bir kaydı bulunamadı.', 'error');
  // An operation that was never journalled has no number and fails here. The year is tolerant by
  // 14 hours: an entry of 31 December 23:00 UTC counts for that year and, being 13:00 on 1 January
  // after the shift, for the next one as well.
  const isNamed = tesis.yevmiye?.yevmiyeNo === YevmiyeNo && isInYear(tesis.yevmiye, YevmiyeYil);
  if (!isNamed || tesis.mudurlukId !== YevmiyeKurumID) return contradictory;
  // Kind, debtor, amount and office are carried over from the original registration. The removal
  // has its own letter, file number and shares, and points back through `tesisId`.
  return awaitSignature(call, eImza, {
    ...tesis,
    islem: 'Terkin',
    dosyaNo: removal.TerkinYazisi.Sayi,
    hisseler: removal.SBIHisseList.SBIHisse.map((row) => row.HisseID),
    tesisId: tesis.id,
    talepBelgeId: removal.TalepBelgeID,
  });
}

function awaitSignature(
  { state: { world }, session: { user } }: SignedInCall,
  eImza: SignatureRequest,
  asked: Asked & Pick<Registration, 'islem' | 'borcluTip' | 'borcluId' | 'borc' | 'tesisId'>,
): EImzaBaslangici {
  // The signature data carries some ids in another type, and the comparison is strict, hence the
  // conversions with `Number` and `String`.
  const agree = isDeepStrictEqual(
    [asked.tip, asked.talepBelgeId, asked.dosyaNo, partyOf(user), String(user.id)],
    [
      eImza.IslemEnumDegeri,
      Number(eImza.TalepBelgeID),
      eImza.BelgeNo,
      eImza.ReferansID,
      eImza.ImzalayanKullID,
    ],
  );
  if (!agree) return contradictory;
  const all = world.table('registrations');
  const isOwnLetter =
    world.find('registered-documents', asked.talepBelgeId)?.kayitEdenId === partyOf(user);
  // An operation in any state uses up its letter, a failed one too, so a new attempt after a
  // rejection needs a new letter.
  if (!isOwnLetter || all.some(({ talepBelgeId }) => talepBelgeId === asked.talepBelgeId)) {
    return refusal('Talep yazısı bulunamadı veya başka bir işlemde kullanılmış.', 'error');
  }
  // `asked` has to be spread first. For a removal it holds the whole original registration, whose
  // id, journal entry, status and signing code must be replaced by the new ones below.
  const operation: Registration = {
    ...asked,
    id: world.newId(),
    kurumId: partyOf(user),
    kullaniciId: user.id,
    basvuruId: null,
    siraNo: null,
    islemNo: null,
    basvuruTarihi: new Date(),
    yevmiye: null,
    imzaDurumu: status.waiting,
    islemKodu: newCode(all.map(({ islemKodu }) => islemKodu)),
  };
  // Asked before the row is stored, so a refused request leaves no operation behind and its letter
  // can still be used.
  const obstacle = obstacleOf(world, operation);
  if (obstacle) return refusal(obstacle, 'error');
  all.push(operation);
  return { success: true, islemKodu: operation.islemKodu };
}
