/*
 * Serves the signed-in user's message inbox: counting, searching page by page, marking as read and
 * deleting. All five operations start from boxOf, which limits the table to the user's own rows,
 * so a message of somebody else is treated as not found. Reading and deleting set flags on those
 * rows in place, and the later counts and lists filter by the same flags. answerOf shapes a row
 * for the reply.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { SmsLogCevabi, SmsLogKaydi } from '../../../src/app/core/api/records-site.ts';
import { id, json, list, number, oneOf, orNull, text } from '../../body.ts';
import { ownAccount, refusal, type Operations, type SignedInCall } from '../../operation.ts';
import { newestFirst } from '../../world/calendar.ts';
import { contactsOf } from '../../world/parties.ts';
import { pageOf, rowsWith } from '../../world/search.ts';
import type { Message } from '../../world/tables.ts';

const mark = orNull(oneOf(0, 1));

/** /genel/api: the user's inbox. */
export const operations: Operations = {
  '/genel/api/GetAktifKullanicininSmsLogAdet': ownAccount(
    { okundu: mark, silindi: mark },
    (marks, call): ApiCevabi<number> => ({ success: true, data: boxOf(call, marks).length }),
  ),

  '/genel/api/GetAktifKullanicininSmsLog': ownAccount(
    {
      okundu: mark,
      silindi: mark,
      sayfadakiKayitSayisi: number,
      sayfaNo: number,
      aramaMetni: text,
      sort: oneOf('', 'orderByTarihDesc'),
    },
    ({ sayfadakiKayitSayisi: size, sayfaNo, aramaMetni, sort, ...marks }, call): SmsLogCevabi => {
      // Search comes before paging, so kayitSayisi counts the matches on all pages, not the rows
      // of this one.
      const found = rowsWith(boxOf(call, marks), aramaMetni, (row) => [row.metin]);
      // An empty sort skips this step. The sort works in place, but boxOf has already filtered
      // into a new array, so the table keeps its order.
      if (sort) found.sort(newestFirst);
      const page = pageOf(found, sayfaNo, size);
      return {
        success: true,
        data: page.map((row) => answerOf(row, call)),
        kayitSayisi: found.length,
      };
    },
  ),

  '/genel/api/ReadAktifKullanicininSmsLog': ownAccount({ id }, (body, call): ApiCevabi => {
    // Without marks the box includes deleted messages, so these can be marked as read too.
    const message = boxOf(call).find((row) => row.id === body.id);
    if (!message) return refusal('Mesaj bulunamadı.');
    message.okundu = true;
    return { success: true };
  }),

  '/genel/api/DelAktifKullanicininSmsLog': ownAccount(
    { ids: json(list(id)), okunmamisSilinecekIdsCount: number },
    ({ ids }, call): ApiCevabi => {
      // Numbers that aren't in the user's box are passed over; the request is refused only when
      // none of them match.
      const chosen = boxOf(call).filter((row) => ids.includes(row.id));
      if (!chosen.length) return refusal('Silinecek mesaj bulunamadı.');
      // The row stays in the table, and a list asked for with silindi 1 still shows it.
      for (const message of chosen) message.silindi = true;
      return { success: true };
    },
  ),

  '/genel/api/DelAktifKullanicininSmsLogAll': ownAccount({}, (_, call): ApiCevabi => {
    for (const message of boxOf(call)) message.silindi = true;
    return { success: true };
  }),
};

/**
 * A mark left out or null doesn't filter; 0 and 1 ask for one state.
 */
interface Marks {
  okundu?: 0 | 1 | null;
  silindi?: 0 | 1 | null;
}

/**
 * A missing mark is replaced by the row's own value, which then equals itself and lets the row
 * through. With okundu 0, a read message compares 0 with 1 and drops out. It has to be ??, since
 * || would take 0 for missing.
 */
const boxOf = ({ state, session }: SignedInCall, { okundu, silindi }: Marks = {}): Message[] =>
  state.world
    .table('messages')
    .filter((row) => row.kullaniciId === session.user.id)
    .filter((row) => (okundu ?? Number(row.okundu)) === Number(row.okundu))
    .filter((row) => (silindi ?? Number(row.silindi)) === Number(row.silindi));

/**
 * GsmNo is the number in the user's contacts at the time of asking, not one kept with the message.
 * Hatalimi is 1 as soon as hata isn't null.
 */
const answerOf = (row: Message, { state, session }: SignedInCall): SmsLogKaydi => ({
  ID: row.id,
  KullaniciID: row.kullaniciId,
  Portal: session.user.portal,
  Tarih: row.tarih.toISOString(),
  SmsIcerik: row.metin,
  Hata: row.hata,
  GsmNo: contactsOf(state.world, session.user).cep ?? '',
  Hatalimi: Number(row.hata !== null),
  Silindi: Number(row.silindi),
  Okundu: Number(row.okundu),
});
