/*
 * Lets a signed-in user publish a project drawing as a map layer, provided nothing speaks against
 * it. The operation asks objectionTo, which looks at the upload, the project's state and, for
 * appraisers, the payment. If there is no objection, it records the layer for that user in the
 * server's memory. The record carries the same check as a function, so whoever draws the layer
 * later can ask again.
 */
import type { HaritaKatmani } from '../../../src/app/core/api/records-institutions.ts';
import { flag, id, json, optional, orNull, record } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { applicationsFor, isValid } from '../../world/appraisals.ts';
import { parcelOf } from '../../world/land.ts';
import { projectViewers } from '../../world/roles.ts';
import type { Project, User } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { projectBounds, publishedLayers } from './drawing-page.ts';
import { states } from './rules.ts';

const element = record({
  DosyaId: orNull(id),
  ZeminId: orNull(id),
  IslemId: orNull(id),
  withAuthority: optional(flag),
});

/** /genel/api: publishes an approved drawing on the map server. */
export const operations: Operations = {
  '/genel/api/AddToGeoserver': signedIn(
    { element: json(element) },
    ({ element }, { state, session: { user } }): HaritaKatmani => {
      // Kept as a function because it is needed twice: now, and at each later call of
      // isStillAllowed. It reads the world afresh, so a payment that lapses or a project that
      // loses its approval counts from then on.
      const objection = () => objectionTo(state.world, user, element);
      const error = objection();
      if (error) return refusal(error, 'error');
      const [workspace, coverage] = ['projeler', `dosya_${element.DosyaId}`];
      state.memory(publishedLayers).push({
        userId: user.id,
        layer: `${workspace}:${coverage}`,
        isStillAllowed: () => !objection(),
      });
      return { success: true, workspace, coverage, projection: 'EPSG:5253', bounds: projectBounds };
    },
    ...projectViewers,
  ),
};

/** Says why a user may not see a drawing, if there is a reason. */
function objectionTo(
  world: World,
  user: User,
  wanted: ReturnType<typeof element>,
): string | undefined {
  // A file counts only once all its bytes have arrived: with 300 of 500 transferred it is treated
  // as not found. A null DosyaId matches nothing, since a document without a file yields undefined
  // here.
  const document = world
    .table('project-documents')
    .find(({ dosya }) => dosya?.id === wanted.DosyaId && dosya.aktarilan === dosya.boyut);
  if (!document) return 'Proje dosyası bulunamadı.';
  const project = world.row('projects', document.projeId);
  if (project.durum !== states.approved) return 'Proje onaylanmamış.';
  // Only the appraiser portal has to show a payment. Users of the other admitted portals need just
  // a complete file and an approved project.
  if (user.portal === 'Degerlemeci' && !hasPaidFor(world, user, project, wanted)) {
    return 'Bu taşınmaz için geçerli bir ödemeniz yok.';
  }
  return undefined;
}

/** An appraiser sees the project of a real estate while an application that covers it is paid for. */
function hasPaidFor(
  world: World,
  user: User,
  project: Project,
  { ZeminId, IslemId }: ReturnType<typeof element>,
): boolean {
  // Projects hang on the parcel, while the user may name a flat on it, so the estate is first
  // traced to its parcel. A paid flat therefore opens no project of another parcel.
  const estate = world.find('estates', ZeminId);
  if (!estate || parcelOf(world, estate).id !== project.tasinmazId) return false;
  // A null IslemId lets any of the user's applications for the estate count, and one valid one is
  // enough.
  return applicationsFor(world, user, estate.id)
    .filter(({ islemNo }) => IslemId === null || islemNo === IslemId)
    .some((application) => isValid(world, application));
}
