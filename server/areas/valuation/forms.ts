/*
 * Hands out the fields of a valuation form, and saves, lists, returns and updates the forms
 * themselves, each for the roles in formAuthors. Answers arrive as key and value pairs, which
 * answersOf gathers into one object. formFields then decides which fields apply, faultOf looks for
 * a fault in the answers, and toStored makes what is kept. Saved forms are reached through
 * formsOf, so a user gets no further than the forms it returns for them.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  DegerlemeFormCevabi,
  GirilenDegerlemeFormu,
} from '../../../src/app/core/api/records-valuation.ts';
import { anything, bytes, id, json, list, number, orNull, record, text } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { newestFirst } from '../../world/calendar.ts';
import { isActive } from '../../world/land.ts';
import { formAuthors } from '../../world/roles.ts';
import { authorOf, formsOf } from './form-access.ts';
import { isSound, storedDocument } from './form-documents.ts';
import {
  answersOf,
  faultOf,
  firstCodeOf,
  formFields,
  sectionFields,
  toStored,
} from './form-fields.ts';

/**
 * The pairs come as JSON text inside the body. Value may be anything here, so judging it is left
 * to faultOf, which knows the fields.
 */
const pairs = json(list(record({ Key: text, Value: anything })));
/**
 * The same answer serves an unknown section, a form out of the user's reach, a wrong code and a
 * wrong property, so the caller can't tell which it was.
 */
const noSuchForm = refusal('Form bulunamadı.');

/** /degerlemeci/api: the valuation forms of appraisers and institutions. */
export const operations: Operations = {
  '/degerlemeci/api/GetirTasinmazDegerlemeFormSurec': signedIn(
    { islemKodu: id, istenecekBolum: id },
    ({ islemKodu, istenecekBolum }): DegerlemeFormCevabi => {
      const data = sectionFields(istenecekBolum, islemKodu);
      return data ? { success: true, data } : noSuchForm;
    },
    ...formAuthors,
  ),

  '/degerlemeci/api/KaydetTasinmazDegerlemeForm': signedIn(
    {
      form: pairs,
      files: orNull(list(record({ Belge: bytes, BelgeAdi: text, Boyut: number }))),
      TasinmazID: orNull(id),
    },
    ({ form, files, TasinmazID }, { state: { world }, session: { user } }): ApiCevabi<number> => {
      const estate = world.find('estates', TasinmazID);
      if (!estate || !isActive(estate)) return refusal('Taşınmaz bulunamadı.');
      // All refusals come before the row is built, so a refused form stores neither answers nor
      // documents. Null files skip this check and are saved as an empty list.
      if (files && !files.every(isSound)) return refusal('Eklenen belge okunamadı.');
      const answers = answersOf(form);
      // The fields depend on the answers, so the answers must be gathered first and are then
      // checked against the fields they led to.
      const fields = formFields(user, answers);
      const fault = faultOf(fields, answers);
      if (fault) return refusal(fault);
      // A form carries two ids from separate newId calls. The client gets formId back, and an
      // update must name both.
      const saved = {
        id: world.newId(),
        formId: world.newId(),
        kullaniciId: user.id,
        tasinmazId: estate.id,
        tarih: new Date(),
        yanitlar: toStored(fields, answers),
        belgeler: (files ?? []).map((file) => storedDocument(world, user, file)),
      };
      world.table('valuation-forms').push(saved);
      return { success: true, data: saved.formId };
    },
    ...formAuthors,
  ),

  '/degerlemeci/api/GetirTasinmazDegerlemeListesi': signedIn(
    {},
    (_, { state: { world }, session: { user } }): ApiCevabi<GirilenDegerlemeFormu[]> => {
      // Here the answers go out as JSON text in DegerlemeTalepData, while the operation for a
      // single form returns them as an object.
      const data = formsOf(world, user)
        .sort(newestFirst)
        .map((form) => ({
          ID: form.id,
          KaydetDegerlemeFormID: form.formId,
          TasinmazID: form.tasinmazId,
          Tarih: form.tarih.toISOString(),
          ...authorOf(world, form.kullaniciId),
          DegerlemeTalepData: JSON.stringify(form.yanitlar),
        }));
      return { success: true, data };
    },
    ...formAuthors,
  ),

  '/degerlemeci/api/GetirTasinmazDegerlemeFormveSurec': signedIn(
    { islemKodu: id, DegerlemeFormID: id },
    (
      { islemKodu, DegerlemeFormID },
      { state: { world }, session: { user } },
    ): DegerlemeFormCevabi => {
      // DegerlemeFormID is compared with formId, not with the row's id.
      const form = formsOf(world, user).find(({ formId }) => formId === DegerlemeFormID);
      if (!form || islemKodu !== firstCodeOf(user)) return noSuchForm;
      return {
        success: true,
        data: formFields(user, form.yanitlar),
        tasinmazDegerlemeForm: form.yanitlar,
      };
    },
    ...formAuthors,
  ),

  '/degerlemeci/api/GuncelleTasinmazDegerlemeForm': signedIn(
    { ID: id, KaydetDegerlemeFormID: id, form: pairs },
    (body, { state: { world }, session: { user } }): ApiCevabi => {
      const form = formsOf(world, user).find(
        (one) => one.id === body.ID && one.formId === body.KaydetDegerlemeFormID,
      );
      // TasinmazId travels among the pairs but is no answer. It is taken out so that it is neither
      // checked as a field nor stored as one.
      const { TasinmazId, ...answers } = answersOf(body.form);
      // This also covers a form that wasn't found: its side is then undefined, which Number never
      // returns. A missing TasinmazId becomes NaN, which equals nothing, and is refused too.
      if (form?.tasinmazId !== Number(TasinmazId)) return noSuchForm;
      // The fields that the user was shown, even if the new criteria lead to others.
      const fields = formFields(user, form.yanitlar);
      const fault = faultOf(fields, answers);
      if (fault) return refusal(fault);
      // A field without a pair is emptied: that is how "Evet" becomes "Hayır".
      const others = Object.entries(form.yanitlar).filter(
        ([key]) => !fields.some(({ Bilgi }) => Bilgi.KodAdi === key),
      );
      // Stored answers outside the shown fields survive. If KiradaMi is '1' and a shown field, and
      // its pair is missing, it is in neither part and disappears.
      form.yanitlar = { ...Object.fromEntries(others), ...toStored(fields, answers) };
      return { success: true };
    },
    ...formAuthors,
  ),
};
