import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { pagesOf, portalRoutes } from '../portal-routes';
import { EmlakciGuard } from '../portal.guards';

const home = pagesOf(() => import('./pages/home'));
const applications = pagesOf(() => import('./pages/applications'));
const authorisations = pagesOf(() => import('./pages/authorisations'));
const request = pagesOf(() => import('./yetki-talep-et/yetki-talep-et.component'));
const account = pagesOf(() => import('./pages/account'));

const routes = portalRoutes(EmlakciGuard, [
  { path: '', loadComponent: home('EmlakciPanelComponent') },
  { path: 'vatandas-yetkilendirdigi-tasinmazlar', loadComponent: authorisations('VatandasYetkilendirdigiTasinmazlarComponent') },
  { path: 'bakanlik-yetkilendirdigi-tasinmazlar', loadComponent: authorisations('BakanlikYetkilendirdigiTasinmazlarComponent') },
  { path: 'yetki-talep-et', loadComponent: request('YetkiTalepEtComponent') },
  { path: 'basvuru-yap', loadComponent: applications('BasvuruYapEmlakciComponent') },
  { path: 'basvuru-takip', loadComponent: applications('BasvuruTakipEmlakciComponent') },
  { path: 'tapu-harci-odeme', loadComponent: applications('BasvuruTapuHarciEmlakciComponent') },
  { path: 'doner-sermaye-harci-odeme', loadComponent: applications('BasvuruDonerSermayeHarciEmlakciComponent') },
  { path: 'mesaj-islemleri', loadComponent: account('MesajIslemleriEmlakciComponent') },
  { path: 'profil-islemleri', loadComponent: account('ProfilIslemleriEmlakciComponent') },
]);

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class EmlakciPortaliRoutingModule {}
