import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { notFound, pagesOf, portalRoutes } from '../portal-routes';
import { DegerlemeciGuard } from '../portal.guards';

const home = pagesOf(() => import('./pages/home'));
const valuation = pagesOf(() => import('./pages/valuation'));
const account = pagesOf(() => import('./pages/account'));

const routes = portalRoutes(DegerlemeciGuard, [
  { path: '', loadComponent: home('DegerlemeciPanelComponent') },
  { path: 'basvuru-yap', loadComponent: notFound },
  { path: 'yetkilendirildigim-tasinmazlar', loadComponent: notFound },
  { path: 'tasinmaz-sorgula', loadComponent: notFound },
  { path: 'tasinmaz-bilgi-formu', loadComponent: notFound },
  { path: 'tasinmaz-degerleme-takip', loadComponent: notFound },
  { path: 'basvuru-takip', loadComponent: notFound },
  { path: 'harc-odeme', loadComponent: notFound },
  { path: 'doner-sermaye-harci-odeme', loadComponent: notFound },
  { path: 'yetkiverdigim-tasinmazlar', loadComponent: notFound },
  { path: 'yetki-ver', loadComponent: notFound },
  { path: 'mesaj-islemleri', loadComponent: account('MesajIslemleriDegerlemeciComponent') },
  { path: 'profil-islemleri', loadComponent: account('ProfilIslemleriDegerlemeciComponent') },
  { path: 'degerleme-talep-et', loadComponent: valuation('DegerlemeciDegerlemeTalepEtComponent') },
  { path: 'degerleme-takip-et', loadComponent: valuation('DegerlemeciDegerlemeTakipEtComponent') },
  { path: 'degerleme-raporlari', loadComponent: valuation('DegerlemeciDegerlemeRaporlariComponent') },
  { path: 'degerleme-itiraz-et', loadComponent: valuation('DegerlemeciDegerlemeItirazEtComponent') },
  { path: 'log-goruntule', loadComponent: account('DegerlemeciLogGoruntuleComponent') },
]);

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class DegerlemeciPortaliRoutingModule {}
