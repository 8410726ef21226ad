import { Type } from '@angular/core';
import { CanActivateFn, Route, Routes } from '@angular/router';
import { signedIn } from '../core/session/signed-in';
// Only portals write dates, so the first page doesn't wait for this.
import '../core/text/compact-date';

/**
 * Puts the portal's guard on its pages. The guard sends users without a phone number to their
 * profile, so the profile itself only requires a session.
 */
export const portalRoutes = (guard: CanActivateFn, pages: Route[]): Routes =>
  pages.map((page) => ({
    ...page,
    pathMatch: 'full',
    ...(page.path === 'profil-islemleri' ? asProfile : { canActivate: [guard] }),
  }));

/** The page shows the user whom its guard loads, so it needs the guard also when it is opened anew. */
const asProfile: Partial<Route> = { canActivate: [signedIn], runGuardsAndResolvers: 'always' };

/**
 * Makes the `loadComponent` of each page in a lazily loaded file, by class name. The compiler
 * checks the name, and that the file exports nothing but classes.
 */
export const pagesOf =
  <File extends Record<keyof File, Type<unknown>>>(file: () => Promise<File>) =>
  (name: keyof File) =>
  async () =>
    (await file())[name];
