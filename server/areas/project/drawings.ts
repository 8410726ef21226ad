/*
 * Lists the finished architectural drawings of an estate, or a single one by its file id. Users of
 * the appraisers' portal are stopped first unless they hold a valid application for the estate.
 * One pass over the project documents then picks those that were asked for and pairs each answer
 * row with the estate of its record. The estate isn't sent with the rows; the first one only
 * serves to name the office in zemin.
 */
import type {
  MimariProjeDosyalari,
  MimariProjeDosyasi,
} from '../../../src/app/core/api/records-institutions.ts';
import { either, id, json, record } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { applicationsFor, isValid } from '../../world/appraisals.ts';
import { parcelOf, placeOf } from '../../world/land.ts';
import { nameOf } from '../../world/parties.ts';
import { projectViewers } from '../../world/roles.ts';
import type { Project, User } from '../../world/tables.ts';
import { projectLists, states } from './rules.ts';

/** Until it is approved, a record's files are known to the institution that sent them only. */
const isOpenTo = (user: User, { durum, kurumId }: Project): boolean =>
  durum === states.approved || kurumId === user.tuzelKisiId;

/** /genel/api: the architectural drawings of a real estate, or a single one. */
export const operations: Operations = {
  '/genel/api/GetirMimariProjeDegerleme': signedIn(
    { element: json(either(record({ DosyaId: id }), record({ ZeminId: id }))) },
    ({ element }, { state: { world }, session: { user } }): MimariProjeDosyalari => {
      const isPaidFor = (estateId: number) =>
        applicationsFor(world, user, estateId).some((one) => isValid(world, one));
      // An application belongs to an estate, so on this portal a request by DosyaId is refused
      // outright.
      if (user.portal === 'Degerlemeci' && !('ZeminId' in element && isPaidFor(element.ZeminId))) {
        return refusal('Bu taşınmaz için geçerli bir ödemeniz yok.', 'error');
      }
      const kinds = projectLists().projeBelgeTurleri;
      // An unknown ZeminId leaves parcelId undefined, which matches no record, so the answer is an
      // empty list.
      const estate = 'ZeminId' in element ? world.find('estates', element.ZeminId) : undefined;
      // Records are kept under the parcel's id, so an estate below it gets the drawings of its
      // parcel.
      const parcelId = estate && parcelOf(world, estate).id;
      // An empty array drops a document and an array of one keeps it, so filtering and mapping
      // share one pass.
      const found = world.table('project-documents').flatMap((document) => {
        const { dosya } = document;
        const kind = kinds.find(({ BelgeTipRef }) => BelgeTipRef === document.belgeTipi);
        const project = world.row('projects', document.projeId);
        const isMeant =
          'DosyaId' in element
            ? dosya?.id === element.DosyaId && isOpenTo(user, project)
            : project.tasinmazId === parcelId;
        // Only drawings whose upload has finished count.
        if (!isMeant || !dosya || dosya.aktarilan < dosya.boyut || kind?.dosya !== 'tif') return [];
        const row: MimariProjeDosyasi = {
          DosyaId: dosya.id,
          Durumu: project.durum,
          Duzenleyen: nameOf(world, project.kurumId),
          BelgeTip: kind.BelgeTipAdi,
          BelgeTarih: document.tarih.toISOString(),
          BelgeSayi: document.sayi,
          BelgeKonu: document.konu,
          BelgeAciklama: document.aciklama,
        };
        return [{ row, estate: world.row('estates', project.tasinmazId) }];
      });
      // The first stands for all, since a request by estate finds records of one parcel only.
      // Without a hit, zemin is left out of the answer.
      const [first] = found;
      return {
        success: true,
        data: found.map(({ row }) => row),
        ...(first && { zemin: { KurumAdi: placeOf(world, first.estate).kurum.ad } }),
      };
    },
    ...projectViewers,
  ),
};
