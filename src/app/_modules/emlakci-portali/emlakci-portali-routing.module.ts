import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { notFound, portalRoutes } from '../portal-routes';
import { EmlakciGuard } from '../portal.guards';

const routes = portalRoutes(EmlakciGuard, [
  {
    path: '',
    loadComponent: () => import('./emlakci-panel.component').then((m) => m.EmlakciPanelComponent),
  },
  { path: 'vatandas-yetkilendirdigi-tasinmazlar', loadComponent: notFound },
  { path: 'bakanlik-yetkilendirdigi-tasinmazlar', loadComponent: notFound },
  { path: 'yetki-talep-et', loadComponent: notFound },
  { path: 'basvuru-yap', loadComponent: notFound },
  { path: 'basvuru-takip', loadComponent: notFound },
  { path: 'tapu-harci-odeme', loadComponent: notFound },
  { path: 'doner-sermaye-harci-odeme', loadComponent: notFound },
  {
    path: 'mesaj-islemleri',
    loadComponent: () =>
      import('./mesaj-islemleri-emlakci.component').then((m) => m.MesajIslemleriEmlakciComponent),
  },
  {
    path: 'profil-islemleri',
    loadComponent: () =>
      import('./profil-islemleri-emlakci.component').then((m) => m.ProfilIslemleriEmlakciComponent),
  },
]);

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class EmlakciPortaliRoutingModule {}
