/*
 * Holds what the project operations share: the state codes, the role check, the parameter lists
 * and the lookups that keep an institution to its own projects. The lookups build on each other,
 * ownProject searching only what ownProjects lets through.
 */
import { forRole, type InstitutionCall } from '../../operation.ts';
import { roles } from '../../world/roles.ts';
import type { Project, ProjectDocument } from '../../world/tables.ts';
import { read, type World } from '../../world/world.ts';

/**
 * These numbers are stored in a project's durum and matched against Durumu in the parameter lists,
 * so they must change together.
 */
export const states = { waiting: 0, underReview: 1, approved: 2, rejected: 3 };

export const forSenders = forRole(roles.projects);

export const projectLists = () =>
  read<{
    projeBelgeTurleri: { BelgeTipRef: number; BelgeTipAdi: string; dosya: string }[];
    projeDuzenleyenTurleri: { DuzenleyenTipRef: number; DuzenleyenTipAdi: string }[];
    projeDurumlari: { Durumu: number; DurumAciklama: string }[];
  }>('contents/parameters.json');

/** For `state.memory(documentFiles)`: the bytes of registered files, by the file's id. */
export const documentFiles = () => new Map<number, Buffer>();

/**
 * The filter returns a new array, so callers may sort it in place without reordering the table.
 */
export const ownProjects = ({ state, kurumId }: InstitutionCall): Project[] =>
  state.world.table('projects').filter((project) => project.kurumId === kurumId);

/**
 * An id that is undefined, unknown or of another institution gives undefined alike, so callers
 * need only one check.
 */
export const ownProject = (call: InstitutionCall, id: number | undefined): Project | undefined =>
  ownProjects(call).find((project) => project.id === id);

export const documentsOf = (world: World, project: Project): ProjectDocument[] =>
  world.table('project-documents').filter(({ projeId }) => projeId === project.id);
