/*
 * Takes in files in two ways, in pieces as JSON or whole as a form, and keeps both in the same
 * store in the server's memory, separately for each user. For pieces, the status request announces
 * the total size and tells how much is held, uploads then add from that point, and each answer
 * gives the new count. A form upload is checked and kept in one request.
 */
import { buffer } from 'node:stream/consumers';
import type { ParcaliYuklemeCevabi } from '../../../src/app/core/api/records-applications.ts';
import { bytes, number, text } from '../../body.ts';
import { files } from '../../files.ts';
import {
  noSession,
  sendJson,
  signedIn,
  type Operations,
  type Page,
  type Pages,
} from '../../operation.ts';

/** /resumable: files in pieces. */
export const operations: Operations = {
  '/resumable/status': signedIn(
    { totalSize: number, name: text },
    ({ totalSize, name }, { state, session }): ParcaliYuklemeCevabi & { uploadSucc: boolean } => {
      const kept = state.memory(files);
      // Must come before the length is read: a total size other than the one expected so far makes
      // the store start the file anew.
      kept.expect(session.user, name, totalSize);
      const held = kept.of(session.user, name)?.length;
      if (held === totalSize) {
        const message = 'Bu dosya daha önce gönderilmiş.';
        return { success: true, uploadSucc: true, uploadedBytes: held, message };
      }
      // A file of which nothing is held yet starts at 0.
      return { success: true, uploadSucc: false, uploadedBytes: held ?? 0 };
    },
  ),

  '/resumable/upload': signedIn(
    { name: text, uploadedBytes: number, arr: bytes },
    ({ name, uploadedBytes, arr }, { state, session }): ParcaliYuklemeCevabi => ({
      success: true,
      uploadedBytes: state.memory(files).add(session.user, name, uploadedBytes, arr),
    }),
  ),

  '/resumable/remove': signedIn({ fileName: text }, ({ fileName }, { state, session }) => {
    state.memory(files).remove(session.user, fileName);
    return { success: true };
  }),
};

/**
 * 20971520 bytes. A file of exactly this size is still accepted.
 */
const largest = 20 * 1024 * 1024;

/** /upload/file/: one file as a form. */
const upload: Page = async (request, response, { state, session }) => {
  const answer = (status: number, body: object) => sendJson(response, status, body);
  // A page gets its session as possibly missing, unlike the `signedIn` operations, so it has to
  // check for itself.
  if (!session) {
    answer(403, noSession);
    return;
  }
  // `Response` is used only for its form parser. It needs the request's own content type, which
  // holds the boundary between the parts.
  const form = await new Response(await buffer(request), {
    headers: { 'content-type': request.headers['content-type'] ?? '' },
  }).formData();
  // Takes the first file under whatever field name it has. The empty array lets both names become
  // undefined when there is none.
  const [fieldname, file] = [...form].find(([, value]) => value instanceof File) ?? [];
  if (!(file instanceof File)) {
    answer(400, { message: 'Dosya yok.' });
  } else if (!file.size) {
    answer(400, { message: 'Dosya boş.' });
  } else if (file.size > largest) {
    answer(413, { message: 'Dosya çok büyük.' });
  } else {
    // The new id keeps two uploads of the same name apart. The client must use this `filename`
    // from the answer to refer to the file later.
    const filename = `${state.world.newId()}_${file.name}`;
    state.memory(files).keep(session.user, filename, Buffer.from(await file.arrayBuffer()));
    answer(200, {
      destination: './uploads/',
      encoding: '7bit',
      fieldname,
      filename,
      mimetype: file.type,
      originalname: file.name,
      path: `uploads/${filename}`,
      size: file.size,
    });
  }
};

export const pages: Pages = { '/upload/file/': upload };
