/*
 * Lists the documents of an existing application and adds new ones to it. Both operations go
 * through ownApplication, so somebody else's application gives the same answer as one that doesn't
 * exist. The listing joins what is attached with what documentsFor finds in the transaction.
 * Saving compares the whole batch with the uploaded files in state.memory(files) and then adds
 * records to the application's belgeler. kindOf decides which document a file counts as, and
 * save.ts relies on it too when it files a new application.
 */
import type { ApiCevabi, JsonText } from '../../../src/app/core/api/records.ts';
import type {
  BasvuruBelgeleri,
  EklenebilirBelge,
  EklenmisBelge,
} from '../../../src/app/core/api/records-applications.ts';
import { id, json, list, nothing, number, record, text } from '../../body.ts';
import { files } from '../../files.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { applicants } from '../../world/roles.ts';
import type { Application } from '../../world/tables.ts';
import { applicationStates, isOwnApplication } from '../../world/tracking.ts';
import { transactions, type Transactions } from '../../world/transactions.ts';

/** “Diğer belge” */
export const otherDocument = 30;

/**
 * The lists travel as JSON text inside the JSON answer, so the reader has to parse each of them a
 * second time.
 */
const asText = <T>(value: T): JsonText<T> => JSON.stringify(value);

/** /genel/api: documents that join an application which is still being worked on. */
export const operations: Operations = {
  '/genel/api/GetirBelgeListesiForBelgeEkle': signedIn(
    { islemtipi: nothing, BasvuruId: id },
    ({ BasvuruId }, call): ApiCevabi<BasvuruBelgeleri> => {
      const application = ownApplication(call, BasvuruId);
      if (!application) return refusal('Başvuru bulunamadı.');
      const attached = application.belgeler.map(
        ({ belgeId, dosya, tarih, boyut }): EklenmisBelge => ({
          Adi: `belge_${belgeId}_belgeadi`,
          BelgeAdi: dosya,
          Tarih: tarih.toISOString(),
          Boyut: boyut,
        }),
      );
      // Documents that are attached already stay in this list, because documentsFor looks at the
      // transaction alone.
      const addable = documentsFor(application).map(
        ({ belgeid, belgeadi, ordesabelgeid }): EklenebilirBelge => ({
          belgeid,
          belgeadi,
          yardim: `belge_${belgeid}_yardim`,
          ordesabelgeid,
        }),
      );
      return {
        success: true,
        data: { eklenebilirBelgeler: asText(addable), eklenmisBelgeler: asText(attached) },
      };
    },
    ...applicants,
  ),

  '/genel/api/KaydetWebBasvuruBelge': signedIn(
    {
      belge_data: json(
        list(
          record({
            BasvuruID: id,
            Boyut: number,
            BelgeAdi: text,
            BelgeTip: id,
            Duzenleyen: text,
            DuzenlemeTarihi: text,
            Sayi: number,
          }),
        ),
      ),
    },
    ({ belge_data }, call): ApiCevabi => {
      const { state, session } = call;
      const kept = state.memory(files);
      // Checks the entries before any is stored, so a batch is added whole or not at all. A file
      // that didn't arrive has no length, and undefined doesn't equal Boyut. An empty batch passes
      // and adds nothing.
      const complete = belge_data.every(({ BasvuruID, BelgeAdi, BelgeTip, Boyut }) => {
        const application = ownApplication(call, BasvuruID);
        return (
          application &&
          takesDocuments(application) &&
          kindOf(application, BelgeTip) &&
          kept.of(session.user, BelgeAdi)?.length === Boyut
        );
      });
      if (!complete) {
        // The next file of this name and size must not count as sent already.
        for (const { BelgeAdi } of belge_data) kept.remove(session.user, BelgeAdi);
        return refusal('Belgeler başvuruya eklenemedi.');
      }
      for (const { BasvuruID, BelgeAdi, BelgeTip, Boyut } of belge_data) {
        const application = state.world.row('applications', BasvuruID);
        // Looked up anew for each file, because the push before it can change the answer: with
        // documents 1 and 31 both under type 10, the first file becomes 1 and the second 31.
        application.belgeler.push({
          belgeId: kindOf(application, BelgeTip)?.belgeid ?? otherDocument,
          dosya: BelgeAdi,
          tarih: new Date(),
          boyut: Boyut,
        });
      }
      return { success: true };
    },
    ...applicants,
  ),
};

const takesDocuments = ({ durum }: Application): boolean =>
  [applicationStates.received, applicationStates.inProgress].includes(durum);

function ownApplication({ state, session }: SignedInCall, id: number): Application | undefined {
  const application = state.world.find('applications', id);
  return application && isOwnApplication(session.user, application) ? application : undefined;
}

/** All documents that the transaction names anywhere, and any other. */
function documentsFor({ islemId }: Application): Transactions['belgeler'] {
  const { islemler, belgeler } = transactions();
  const named = new Set([otherDocument]);
  // Serves as a walk through the nested transaction: the replacer runs for each key at each depth,
  // and the resulting text is dropped. An unknown islemId leaves just otherDocument in the set.
  JSON.stringify(
    islemler.find(({ ID }) => ID === islemId),
    (key, value: unknown) => {
      if (key === 'zorunluBelge' || key === 'digerBelge') {
        (value as number[]).forEach((id) => named.add(id));
      }
      // JSON.stringify goes on into whatever is returned here; without it the walk would stop at
      // the top.
      return value;
    },
  );
  // Keeps the order of belgeler, which is also the order in which kindOf hands out documents.
  return belgeler.filter(({ belgeid }) => named.has(belgeid));
}

/** Two documents may share one `ordesabelgeid`, so this picks the one that is still missing. */
export function kindOf(application: Application, ordesabelgeid: number) {
  const kinds = documentsFor(application).filter((one) => one.ordesabelgeid === ordesabelgeid);
  const attached = application.belgeler.map(({ belgeId }) => belgeId);
  // Once all kinds are attached, a further file goes to the first one. Undefined means that the
  // transaction names no document of this type.
  return kinds.find(({ belgeid }) => !attached.includes(belgeid)) ?? kinds[0];
}
