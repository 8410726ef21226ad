/*
 * Ties a transferred file to a project document, and takes a file off again. Registering takes the
 * bytes out of the transfer memory, checks the kind, finds or makes the document and only then
 * stores the bytes under a new file id. ownDocument and addDocument return either a document or
 * the text of a refusal, which the handlers tell apart by typeof. The file's details stand in the
 * document's row and its bytes in the memory of documentFiles; dosya.id joins the two, so they
 * must change together.
 */
import type { ApiCevabi, Id } from '../../../src/app/core/api/records.ts';
import {
  id,
  json,
  moment,
  number,
  oneOf,
  optional,
  orNull,
  record,
  row,
  text,
} from '../../body.ts';
import { files } from '../../files.ts';
import { refusal, type InstitutionCall, type Operations } from '../../operation.ts';
import type { State } from '../../state.ts';
import { isActive, placeOf } from '../../world/land.ts';
import type { Project, ProjectDocument } from '../../world/tables.ts';
import {
  documentFiles,
  documentsOf,
  forSenders,
  ownProject,
  ownProjects,
  projectLists,
  states,
} from './rules.ts';

const file = { name: text, mime: text, size: number, type: oneOf(1) };
const submission = record({
  form: record({
    DuzenleyenTipi: oneOf(3),
    BelgeTipiRef: number,
    BelgeTipi: text,
    Tarih: moment,
    Sayi: text,
    Aciklama: orNull(text),
    Konu: text,
  }),
  orjinalDosya: record(file),
  // The name is only the transfer's key. The two paths are never used.
  aktarilanDosya: record({ ...file, path: text, destination: oneOf('./uploads/') }),
  tasinmaz: row({ MahalleId: optional(id), Ada: optional(id), Parsel: optional(id) }),
  DosyaRef: optional(id),
  BelgeRef: optional(id),
  BelgeKarsilamaRef: optional(id),
});
/**
 * Derived from the reader, so the type follows each change to the checks above.
 */
type Submission = ReturnType<typeof submission>;

/** /genel/api: registers a project document with its transferred file, and removes a file. */
export const operations: Operations = {
  '/genel/api/kaydetMimariProje': forSenders(
    { kayit: json(submission) },
    ({ kayit }, call): ApiCevabi<{ BelgeKarsilamaId: Id }> => {
      const { state, session } = call;
      const { name, size, mime } = kayit.aktarilanDosya;
      const bytes = state.memory(files).of(session.user, name);
      // Without a transfer the length is undefined, which differs from size too, so a missing and
      // a partial file get the same refusal. The transfer is kept here, so that sending can go on.
      if (bytes?.length !== size) return refusal('Dosyanın tamamı gönderilmemiş.', 'error');
      // Even after a refusal, the next file of this name and size must not count as sent already.
      state.memory(files).remove(session.user, name);
      const kinds = projectLists().projeBelgeTurleri;
      const kind = kinds.find(({ BelgeTipRef }) => BelgeTipRef === kayit.form.BelgeTipiRef);
      // kind.dosya only has to occur in the MIME type: "tif" is found in "image/tiff". The check
      // comes before addDocument, so a wrong file leaves no new rows behind.
      if (!kind || !mime.includes(kind.dosya))
        return refusal('Dosya belge türüne uymuyor.', 'error');
      // Without BelgeRef a new document is made. With it, the file replaces that of an existing
      // document, as long as the record waits or is under review.
      const document =
        kayit.BelgeRef === undefined
          ? addDocument(call, kayit)
          : ownDocument(call, kayit.BelgeRef, [states.waiting, states.underReview]);
      if (typeof document === 'string') return refusal(document, 'error');

      // Must run before dosya is overwritten, because the old id is the only key to the old bytes.
      dropFile(state, document);
      // Both sizes are equal because the whole file is here; drawings.ts leaves out a file whose
      // aktarilan is below its boyut.
      document.dosya = { id: state.world.newId(), ad: name, boyut: size, aktarilan: size };
      state.memory(documentFiles).set(document.dosya.id, bytes);
      return { success: true, data: { BelgeKarsilamaId: document.projeId } };
    },
  ),

  '/genel/api/KaldirMimariProjeDosyaBaglanti': forSenders(
    { BelgeRef: id },
    ({ BelgeRef }, call): ApiCevabi => {
      const document = ownDocument(call, BelgeRef, [states.waiting, states.rejected]);
      if (typeof document === 'string') return refusal(document, 'error');
      dropFile(call.state, document);
      return { success: true };
    },
  ),
};

/**
 * Without a file this changes nothing, so it can also be called for a document that was just made.
 */
function dropFile(state: State, document: ProjectDocument): void {
  if (document.dosya) state.memory(documentFiles).delete(document.dosya.id);
  document.dosya = null;
}

/** A document of the institution whose record is in one of these states, or the reason why not. */
function ownDocument(call: InstitutionCall, id: number, open: number[]): ProjectDocument | string {
  const document = call.state.world.find('project-documents', id);
  // An unknown document and one whose project ownProject doesn't find end in the same text.
  const project = ownProject(call, document?.projeId);
  if (!document || !project) return 'Belge bulunamadı.';
  return open.includes(project.durum) ? document : 'Kaydın durumu bu işleme uygun değil.';
}

/** The new document, or the reason why there is none. */
function addDocument(call: InstitutionCall, kayit: Submission): ProjectDocument | string {
  const { world } = call.state;
  const { form, BelgeKarsilamaRef } = kayit;
  // A submission either names its record or gives a location, for which waitingRecord finds or
  // makes one.
  const project =
    BelgeKarsilamaRef === undefined
      ? waitingRecord(call, kayit)
      : ownProject(call, BelgeKarsilamaRef);
  if (!project) return 'Kayıt bulunamadı.';
  // Concerns named records only, since waitingRecord returns none but waiting ones.
  if (project.durum === states.approved) return 'Onaylanmış kayda belge eklenemez.';
  // Kind and number together mark a repeat within a record; the same number under another kind is
  // accepted.
  const isKnown = documentsOf(world, project).some(
    ({ belgeTipi, sayi }) => belgeTipi === form.BelgeTipiRef && sayi === form.Sayi,
  );
  if (isKnown) return 'TekrarMsg';

  // Starts without a file, which the handler attaches as soon as this returns.
  const document: ProjectDocument = {
    id: world.newId(),
    projeId: project.id,
    belgeTipi: form.BelgeTipiRef,
    duzenleyenTipi: form.DuzenleyenTipi,
    tarih: form.Tarih,
    sayi: form.Sayi,
    konu: form.Konu,
    aciklama: form.Aciklama,
    dosya: null,
  };
  world.table('project-documents').push(document);
  return document;
}

/** A document for a location joins the parcel's waiting record, which is made when there is none. */
function waitingRecord(call: InstitutionCall, { tasinmaz, form }: Submission): Project | undefined {
  const { state, session, kurumId } = call;
  const { world } = state;
  // Only active estates without a parent can match. A parcel whose ada is null is found with Ada
  // 0; a submission that leaves Ada out finds none.
  const parcel = world
    .table('estates')
    .filter((one) => one.ustId === null && isActive(one) && one.mahalleId === tasinmaz.MahalleId)
    .find(({ ada, parsel }) => (ada ?? 0) === tasinmaz.Ada && parsel === tasinmaz.Parsel);
  if (!parcel) return undefined;
  // No list means no limit by province, while an empty list would allow none. A parcel outside the
  // list is answered like an unknown one.
  const provinces = world.row('organisations', kurumId).yetkiliIller;
  if (provinces && !provinces.includes(placeOf(world, parcel).il.id)) return undefined;

  // A record in another state is not joined; a new one is made beside it.
  const waiting = ownProjects(call).find(
    ({ tasinmazId, durum }) => tasinmazId === parcel.id && durum === states.waiting,
  );
  if (waiting) return waiting;
  const project: Project = {
    id: world.newId(),
    tasinmazId: parcel.id,
    kurumId,
    kullaniciId: session.user.id,
    durum: states.waiting,
    aciklama: form.Aciklama ?? '',
    kayit: new Date(),
    redSayisi: 0,
  };
  // A new record has no documents yet, so the check for repeats in addDocument can't refuse and
  // leave it empty.
  world.table('projects').push(project);
  return project;
}
