/*
 * Keeps documents made by the application under a unique code, so that they can later be checked.
 * A client first asks for an unused code, builds the document with it and then registers both.
 * That first step reserves nothing: the code is taken only when register stores the row, which is
 * why register tests it again. Documents of a paid order pass isOwnAndPaid before they reach the
 * same function.
 */
import type { ApiCevabi, Id } from '../../../src/app/core/api/records.ts';
import { anything, id, json, orNull, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { documentStateOf, documentStates } from '../../world/document-requests.ts';
import { newCode } from '../../world/numbers.ts';
import { partyOf } from '../../world/rights.ts';
import type { RegisteredDocument } from '../../world/tables.ts';

/** /genel/api: documents that the application has made, kept for whoever checks them by their code. */
export const operations: Operations = {
  '/genel/api/GenereteIDforFile': signedIn({}, (_, { state: { world } }): ApiCevabi<string> => ({
    success: true,
    data: newCode(world.table('registered-documents').map(({ kod }) => kod)),
  })),

  '/genel/api/GenerateFile': signedIn(
    { file_data: json(anything), uuid: text },
    ({ file_data, uuid }, call): ApiCevabi => register(call, { kod: uuid, belge: file_data }),
  ),

  '/genel/api/GenerateUcretliFile': signedIn(
    { file_data: json(anything), qrURL: orNull(text), uuid: text, BelgeIslemleriRef: id },
    ({ file_data, qrURL, uuid, BelgeIslemleriRef }, call): ApiCevabi =>
      isOwnAndPaid(call, BelgeIslemleriRef)
        ? register(call, { kod: uuid, belge: file_data, qrURL, belgeTalebiId: BelgeIslemleriRef })
        : refusal('Belgenin ücreti ödenmemiş.'),
  ),

  '/genel/api/UcretliBelgeVarMi': signedIn(
    { BelgeIslemleriRef: id },
    (
      { BelgeIslemleriRef },
      { state: { world }, session: { user } },
    ): ApiCevabi<{ uuid: string; qrURL: string | null }[]> => ({
      success: true,
      data: world
        .table('registered-documents')
        .filter(
          (row) => row.belgeTalebiId === BelgeIslemleriRef && row.kayitEdenId === partyOf(user),
        )
        .map(({ kod, qrURL = null }) => ({ uuid: kod, qrURL })),
    }),
  ),

  '/genel/api/GetFileIDByUUID': signedIn(
    { uuid: text },
    ({ uuid }, { state: { world }, session: { user } }): ApiCevabi<Id> => {
      // Whether the code is unknown or the document is somebody else's, the answer is the same, so
      // a caller cannot tell the two apart.
      const found = world.table('registered-documents').find(({ kod }) => kod === uuid);
      return found?.kayitEdenId === partyOf(user) ? { success: true, data: found.id } : notFound;
    },
  ),

  // Only its maker gets a document by its number. Everybody else needs the code.
  '/genel/api/GetFileByID': signedIn(
    { id },
    (
      { id },
      { state: { world }, session: { user } },
    ): ApiCevabi<{ filedata: string; uuid: string }> => {
      // The content goes out as JSON text, although it is stored as the parsed value.
      const found = world.find('registered-documents', id);
      return found?.kayitEdenId === partyOf(user)
        ? { success: true, data: { filedata: JSON.stringify(found.belge), uuid: found.kod } }
        : notFound;
    },
  ),
};

/**
 * The operations above may use this constant although it is defined after them, because their
 * handlers run only once the module has loaded. Using it directly while the operations object is
 * built would throw.
 */
const notFound = refusal('Belge bulunamadı.');

/** What is registered stays as it is: a second document under its code would be a forgery. */
function register(
  { state: { world }, session: { user } }: SignedInCall,
  document: Omit<RegisteredDocument, 'id' | 'kayitEdenId'>,
): ApiCevabi {
  const documents = world.table('registered-documents');
  // Test and insertion run without an await between them, so two calls with the same code cannot
  // both pass. The code must be unused by everyone, its first owner included.
  if (documents.some(({ kod }) => kod === document.kod)) return refusal('Bu kod kullanılmış.');
  documents.push({ id: world.newId(), kayitEdenId: partyOf(user), ...document });
  return { success: true };
}

/**
 * Guards the registration of paid documents only. An unknown request counts as not the user's own,
 * and any state other than paid, such as partly paid or run out, is refused.
 */
function isOwnAndPaid({ state: { world }, session: { user } }: SignedInCall, requestId: number) {
  const request = world.find('document-requests', requestId);
  return (
    request?.kullaniciId === user.id && documentStateOf(world, request) === documentStates.paid
  );
}
