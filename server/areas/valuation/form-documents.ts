/*
 * Lists the documents of a valuation form and adds or removes them. Both operations reach forms
 * through formsOf, so a form outside the user's own firm or institution is reported as not found.
 * A change is checked completely first and applied afterwards, form by form. Documents sent by
 * users keep their bytes in the world, while those without bytes are read from the sample folder
 * by name.
 */
import { readFileSync } from 'node:fs';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { DegerlemeFormBelgeleri } from '../../../src/app/core/api/records-valuation.ts';
import { bytes, id, list, orNull, record, text } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { formAuthors } from '../../world/roles.ts';
import type { User, ValuationForm } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { authorOf, formsOf } from './form-access.ts';

type Stored = ValuationForm['belgeler'][number];
interface Sent {
  BelgeAdi: string;
  Boyut: number;
  Belge: Buffer;
}

/**
 * The closing slash matters: without it, new URL(name, samples) would replace the last folder
 * instead of looking inside it.
 */
const samples = new URL('../../data/land/form-documents/', import.meta.url);

/**
 * The stated size must equal the bytes received, which catches a cut-off upload, and an empty file
 * fails. The name decides the type by its ending in either case: "plan.JPEG" passes,
 * "plan.pdf.txt" doesn't.
 */
export const isSound = ({ BelgeAdi, Boyut, Belge }: Sent): boolean =>
  Boyut > 0 && Belge.length === Boyut && /\.(gif|bmp|jpe?g|png|pdf)$/i.test(BelgeAdi);

/**
 * The document records who added it, who may be a colleague of the form's author.
 */
export const storedDocument = (world: World, user: User, { BelgeAdi, Belge }: Sent): Stored => ({
  id: world.newId(),
  ad: BelgeAdi,
  kullaniciId: user.id,
  icerik: Belge,
});

/** /degerlemeci/api: the documents of an entered valuation form. */
export const operations: Operations = {
  '/degerlemeci/api/GetirTasinmazDegerlemeBelge': signedIn(
    { ID: id },
    ({ ID }, { state: { world }, session: { user } }): ApiCevabi<DegerlemeFormBelgeleri> => {
      const form = formsOf(world, user).find((one) => one.id === ID);
      if (!form) return refusal('Form bulunamadı.');
      const succ = form.belgeler.map((one) => {
        // Only missing content (null or undefined) leads to the sample folder.
        const content = one.icerik ?? readFileSync(new URL(one.ad, samples));
        // The buffer is spread into a plain array of byte values under data, the shape in which
        // the other operation takes a document.
        const file = { BelgeAdi: one.ad, Boyut: content.length, Belge: { data: [...content] } };
        return { item: { ID: one.id, ...file, ...authorOf(world, one.kullaniciId) } };
      });
      return { success: true, data: { succ } };
    },
    ...formAuthors,
  ),

  '/degerlemeci/api/DegerlemeFormBelgeEkleSil': signedIn(
    {
      silinenBelgelerIDs: orNull(list(id)),
      eklenenBelgeler: orNull(
        list(
          record({
            BelgeAdi: text,
            Boyut: id,
            Belge: record({ data: bytes }),
            DegerlemeFormID: id,
          }),
        ),
      ),
    },
    (body, { state: { world }, session: { user } }): ApiCevabi => {
      const forms = formsOf(world, user);
      const removed = body.silinenBelgelerIDs ?? [];
      // Lifts the bytes out of their data wrapper, so that isSound and storedDocument receive the
      // buffer itself.
      const added = (body.eklenenBelgeler ?? []).map((one) => ({ ...one, Belge: one.Belge.data }));
      // Collects the document numbers of all forms in the user's reach, as one request may remove
      // documents from several.
      const own = forms.flatMap(({ belgeler }) => belgeler.map((one) => one.id));
      // The three checks come before the first write, so a single bad entry refuses the request
      // and leaves every form as it was. Null lists count as empty.
      if (!removed.every((one) => own.includes(one))) return refusal('Silinecek belge bulunamadı.');
      if (!added.every((one) => forms.some((form) => form.id === one.DegerlemeFormID)))
        return refusal('Form bulunamadı.');
      if (!added.every(isSound)) return refusal('Eklenen belge okunamadı.');
      for (const form of forms) {
        // Kept documents stay in front in their old order, and new ones follow in the order sent.
        form.belgeler = [
          ...form.belgeler.filter((one) => !removed.includes(one.id)),
          ...added
            .filter((one) => one.DegerlemeFormID === form.id)
            .map((one) => storedDocument(world, user, one)),
        ];
      }
      return { success: true };
    },
    ...formAuthors,
  ),
};
