import { CanActivateFn, Route, Routes } from '@angular/router';
import { signedIn } from '../core/session/signed-in';

/** The pages of a portal. Its guard sends users without a phone number to their profile, which therefore has no such rule. */
export const portalRoutes = (guard: CanActivateFn, pages: Route[]): Routes =>
  pages.map((page) => ({
    ...page,
    pathMatch: 'full',
    canActivate: [page.path === 'profil-islemleri' ? signedIn : guard],
  }));

/** For pages that are still to come. The development server leaves them out of the menu. */
export const notFound = () =>
  import('../shell/not-found/not-found.component').then((m) => m.NotFoundComponent);
