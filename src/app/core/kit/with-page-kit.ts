import { inject, Injector, Type } from '@angular/core';
import { Route } from '@angular/router';

export const pageKit = () => import('./page-kit').then((m) => m.PageKit);

/** Fetches the icons and Turkish dates together with a page, which keeps them out of the first download. */
export function withPageKit(route: Route): Route {
  const load = route.loadComponent as (() => Promise<Type<unknown>>) | undefined;
  if (!load) return route;
  return {
    ...route,
    loadComponent: async () => {
      const injector = inject(Injector);
      const [page, kit] = await Promise.all([load(), pageKit()]);
      injector.get(kit);
      return page;
    },
  };
}
