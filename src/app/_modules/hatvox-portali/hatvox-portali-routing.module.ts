import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { pagesOf, portalRoutes } from '../portal-routes';
import { HatvoxGuard } from '../portal.guards';
import { vatandasRoutes } from '../vatandas-portali/vatandas-portali-routing.module';

const home = pagesOf(() => import('./hatvox-panel.component'));
const account = pagesOf(() => import('./pages/account'));

const agentRoutes = portalRoutes(HatvoxGuard, [
  { path: '', loadComponent: home('HatvoxPanelComponent') },
  { path: 'mesaj-islemleri', loadComponent: account('MesajIslemleriHatvoxComponent') },
  { path: 'profil-islemleri', loadComponent: account('ProfilIslemleriHatvoxComponent') },
]);

/** The window that an agent opens for a citizen starts at "vatandas"; its appointment pages have addresses of their own. */
const citizenRoutes = vatandasRoutes
  .filter(({ path }) => !path?.startsWith('e-randevu-islemleri/'))
  .map((page) => ({ ...page, path: page.path ? `vatandas/${page.path}` : 'vatandas' }));

@NgModule({ imports: [RouterModule.forChild([...agentRoutes, ...citizenRoutes])] })
export class HatvoxPortaliRoutingModule {}
