import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { portalRoutes } from '../portal-routes';
import { HatvoxGuard } from '../portal.guards';
import { vatandasRoutes } from '../vatandas-portali/vatandas-portali-routing.module';

const agentRoutes = portalRoutes(HatvoxGuard, [
  {
    path: '',
    loadComponent: () => import('./hatvox-panel.component').then((m) => m.HatvoxPanelComponent),
  },
  {
    path: 'mesaj-islemleri',
    loadComponent: () =>
      import('./mesaj-islemleri-hatvox.component').then((m) => m.MesajIslemleriHatvoxComponent),
  },
  {
    path: 'profil-islemleri',
    loadComponent: () =>
      import('./profil-islemleri-hatvox.component').then((m) => m.ProfilIslemleriHatvoxComponent),
  },
]);

/** The window that an agent opens for a citizen starts at "vatandas"; its appointment pages have addresses of their own. */
const citizenRoutes = vatandasRoutes
  .filter(({ path }) => !path?.startsWith('e-randevu-islemleri/'))
  .map((page) => ({ ...page, path: page.path ? `vatandas/${page.path}` : 'vatandas' }));

@NgModule({ imports: [RouterModule.forChild([...agentRoutes, ...citizenRoutes])] })
export class HatvoxPortaliRoutingModule {}
