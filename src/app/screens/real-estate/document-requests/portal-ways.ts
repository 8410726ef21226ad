import { inject, Signal } from '@angular/core';
import { Router } from '@angular/router';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { BelgeTipi } from '../belgelerim/document-kinds';

/** The ways out of a request screen, within the portal that its help box names. */
export function injectPortalWays(yardimKutusu: Signal<YardimKutusu>) {
  const router = inject(Router);
  const root = () => `/${yardimKutusu().portal.toLowerCase()}`;
  return {
    home: (): void => void router.navigateByUrl(root()),
    myDocuments: (belgeTipi: BelgeTipi): void => {
      const redirect = `${root()}/belgelerim`;
      window.belgeTipi = belgeTipi;
      void router.navigateByUrl(redirect);
    },
  };
}
