/*
 * Lets an institution's user follow its operations: poll or give up a signature, find the
 * registration that a removal refers to, and list seizures or declarations. The lookups start from
 * operationsOf, so what a user can reach is settled there, and the finder and the lists also ask
 * mayHandle about the kind. Rows are turned into records only after filtering. Giving up a
 * signature changes an operation's state, and listing may write missing letters, so not all of
 * these requests leave the world as it was.
 */
import type {
  BeyanIslemiKaydi,
  BeyanSonucKaydi,
  EImzaDurumCevabi,
  HacizIslemiKaydi,
  IslemSonucKaydi,
  TesisKaydi,
} from '../../../src/app/core/api/records-institutions.ts';
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import { either, id, json, oneOf, orNull, record, text } from '../../body.ts';
import {
  notAllowed,
  refusal,
  signedIn,
  type Operations,
  type SignedInCall,
} from '../../operation.ts';
import { nameOf } from '../../world/parties.ts';
import { partyOf } from '../../world/rights.ts';
import { rowsWith } from '../../world/search.ts';
import type { Registration } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { anyKind } from './bodies.ts';
import { letterIdOf } from './letters.ts';
import { estateRecords, journalRecord, registrationRecord } from './rows.ts';
import { declaration, isInYear, isWaiting, mayHandle, operationsOf, status } from './registry.ts';

/**
 * The three signature operations take the same body, a code that withCode resolves.
 */
const byCode = { islemKodu: text };

/** How an institution's operations stand: their signatures, the finder and the two lists. */
export const operations: Operations = {
  '/yonetim/AktifKurumVeKullaniciBilgileriniGetir': signedIn(
    { KullaniciID: id, kurumID: id },
    (
      { KullaniciID, kurumID },
      { state: { world }, session: { user } },
    ): SonucCevabi<{ birim: string; unvan: string | null }[]> => {
      // The request repeats ids that the session already knows. They must agree with it, so one
      // user can't ask for another's units.
      if (KullaniciID !== user.id || kurumID !== partyOf(user)) return notAllowed;
      // A user may belong to several units, so this is a list. Deleted memberships stay out of it.
      const own = world
        .table('memberships')
        .filter((row) => row.kullaniciId === user.id && !row.silindi);
      return { success: true, result: own.map(({ birim, unvan }) => ({ birim, unvan })) };
    },
    'Kurum',
  ),

  '/genel/api/eImzaIslemDurumu': signedIn(
    byCode,
    ({ islemKodu }, call): EImzaDurumCevabi<IslemSonucKaydi> => {
      const found = withCode(call, islemKodu);
      // A declaration's code counts as unknown here, because declarations are polled through the
      // next operation, whose record has another shape.
      if (!found || found.tip === declaration) return unknownCode;
      return { success: true, islemDurum: found.imzaDurumu, data: journalRecord(found) };
    },
    'Kurum',
  ),

  '/genel/api/eImzaBeyanIslemDurumu': signedIn(
    byCode,
    ({ islemKodu }, call): EImzaDurumCevabi<BeyanSonucKaydi> => {
      const found = withCode(call, islemKodu);
      // Covers a missing operation as well as a seizure, since undefined isn't the declaration's
      // kind either.
      if (found?.tip !== declaration) return unknownCode;
      const journalled = journalRecord(found);
      // Before the journal entry exists, only the signature's state goes out, and the answer has
      // no data field at all.
      if (!journalled) return { success: true, islemDurum: found.imzaDurumu };
      // The declaration's record calls the application number BasvuruNo, so the field is renamed
      // and the rest is kept.
      const { BasvuruSiraNo: BasvuruNo, ...rest } = journalled;
      const Tasinmazlar = estateRecords(call.state.world, found.hisseler);
      return {
        success: true,
        islemDurum: found.imzaDurumu,
        data: { ...rest, BasvuruNo, Tasinmazlar },
      };
    },
    'Kurum',
  ),

  // What was signed after the last poll stays registered.
  '/genel/api/eImzaIslemDurumuGuncelle': signedIn(
    byCode,
    ({ islemKodu }, call): ApiCevabi => {
      const found = withCode(call, islemKodu);
      if (!found) return unknownCode;
      // Only a waiting signature is turned into a failed one. The answer is a success either way,
      // so the caller has to poll again to learn the state.
      if (isWaiting(found)) found.imzaDurumu = status.failed;
      return { success: true };
    },
    'Kurum',
  ),

  '/genel/api/HacizIslemiSorgulaByTesisBilgi': signedIn(
    {
      tesisBilgi: json(
        record({
          HacizTipi: anyKind,
          TapuMudurluguId: id,
          YevmiyeNumarasi: text,
          YevmiyeTarihi: text,
        }),
      ),
    },
    ({ tesisBilgi: query }, { state: { world }, session: { user } }): ApiCevabi<TesisKaydi> => {
      if (!mayHandle(world, user, query.HacizTipi)) return notAllowed;
      // Looks for the original registration, not its removal. The number and year come as text:
      // "abc" becomes NaN, which equals nothing, so bad input ends as not found. An operation
      // without a journal entry fails at the number and never reaches the year.
      const found = operationsOf(world, user).find(
        ({ islem, tip, mudurlukId, yevmiye }) =>
          islem === 'Tesis' &&
          tip === query.HacizTipi &&
          mudurlukId === query.TapuMudurluguId &&
          yevmiye?.yevmiyeNo === Number(query.YevmiyeNumarasi) &&
          isInYear(yevmiye, Number(query.YevmiyeTarihi)),
      );
      const data = found && registrationRecord(world, found);
      // Nothing found leaves data undefined, so this one test handles it.
      if (!data) return refusal('Kurumunuzun bu bilgilerle bir kaydı bulunamadı.', 'error');
      // The application itself refuses a lifted declaration, but not a lifted seizure.
      if (data.IslemReferansNo && data.HacizTipi !== declaration) {
        return refusal('Bu haciz daha önce terkin edilmiş.', 'error');
      }
      return { success: true, data };
    },
    'Kurum',
  ),

  '/genel/api/HacizIslemiSorgula': signedIn(
    {
      filters: json(
        record({
          islemTipi: oneOf(0, 'Tesis', 'Terkin'),
          hacizTipi: either(oneOf(0), anyKind),
          YevmiyeNumarasi: orNull(text),
        }),
      ),
    },
    ({ filters }, { state: { world }, session: { user } }): SonucCevabi<HacizIslemiKaydi[]> => {
      // The permission is asked for the plain seizure kind, whichever kind the filter names.
      if (!mayHandle(world, user, 'Kamu_Haczi')) return notAllowed;
      // Null and blank text both become the empty text, which each number contains, so operations
      // without a journal entry are listed too. With "12", the numbers 12, 312 and 1204 match.
      const number = filters.YevmiyeNumarasi?.trim() ?? '';
      // In the kind and type filters 0 means no choice. For a row of kind 'Kamu_Haczi' the list is
      // [0, 'Kamu_Haczi'], so both 0 and that kind let it through. Declarations are left out even
      // then.
      const result = operationsOf(world, user)
        .filter(({ tip }) => tip !== declaration && [0, tip].includes(filters.hacizTipi))
        .filter(({ islem }) => [0, islem].includes(filters.islemTipi))
        .filter(({ yevmiye }) => String(yevmiye?.yevmiyeNo ?? '').includes(number))
        .map((row) => ({
          ...listRow(world, row),
          HacizTip: row.tip,
          IslemTip: row.islem,
          BorcluAdi: nameOf(world, row.borcluId),
        }));
      return { success: true, result };
    },
    'Kurum',
  ),

  '/genel/api/BeyanIslemiSorgula': signedIn(
    { filters: json(record({ aramaMetni: text })) },
    ({ filters }, { state: { world }, session: { user } }): SonucCevabi<BeyanIslemiKaydi[]> => {
      if (!mayHandle(world, user, declaration)) return notAllowed;
      // This list shows every row that it gets, and has no place to say that one was never signed.
      const rows = operationsOf(world, user)
        .filter(({ tip, yevmiye }) => tip === declaration && yevmiye)
        .map((row) => ({ ...listRow(world, row), AlacakliKurumAdi: nameOf(world, row.kurumId) }));
      // The search sees the year instead of the whole date, so the digits of a month or day don't
      // cause a match.
      const result = rowsWith(rows, filters.aramaMetni, (row) => [
        row.YevmiyeNumarasi,
        row.YevmiyeTarihi && new Date(row.YevmiyeTarihi).getFullYear(),
        row.AlacakliKurumAdi,
        row.TapuMudurluguAdi,
      ]);
      return { success: true, result };
    },
    'Kurum',
  ),
};

/**
 * Gives the same answer for a code that doesn't exist and for one outside the user's operations.
 */
const unknownCode = refusal('Bu kodla bir işlem bulunamadı.', 'error');

/**
 * Searches only the operations of the session's user, so knowing a code isn't enough to reach an
 * operation.
 */
const withCode = ({ state, session }: SignedInCall, code: string) =>
  operationsOf(state.world, session.user).find(({ islemKodu }) => islemKodu === code);

/**
 * The part that both lists share. Asking for the letter's id writes the letter if there is none
 * yet, so call this only for rows that will be shown. Without a journal entry the date and number
 * are null.
 */
const listRow = (world: World, row: Registration) => ({
  ID: row.id,
  BasvuruID: row.basvuruId,
  IslemID: row.islemNo,
  TalepBelgeID: letterIdOf(world, row),
  TapuMudurluguAdi: world.row('offices', row.mudurlukId).ad,
  YevmiyeTarihi: row.yevmiye?.tarih.toISOString() ?? null,
  YevmiyeNumarasi: row.yevmiye?.yevmiyeNo ?? null,
});
