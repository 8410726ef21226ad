import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { pagesOf, portalRoutes } from '../portal-routes';
import { DegerlemeciGuard } from '../portal.guards';

const home = pagesOf(() => import('./pages/home'));
const valuation = pagesOf(() => import('./pages/valuation'));
const applications = pagesOf(() => import('./pages/applications'));
const authorisations = pagesOf(() => import('./pages/authorisations'));
const estates = pagesOf(() => import('./pages/estates'));
const valuationForms = pagesOf(() => import('./pages/valuation-forms'));
const account = pagesOf(() => import('./pages/account'));

const routes = portalRoutes(DegerlemeciGuard, [
  { path: '', loadComponent: home('DegerlemeciPanelComponent') },
  { path: 'basvuru-yap', loadComponent: applications('BasvuruYapDegerlemeciComponent') },
  { path: 'yetkilendirildigim-tasinmazlar', loadComponent: authorisations('DegerlemeciYetkilendirildigimTasinmazlarComponent') },
  { path: 'tasinmaz-sorgula', loadComponent: estates('TasinmazSorgulaComponent') },
  { path: 'tasinmaz-bilgi-formu', loadComponent: valuationForms('TasinmazBilgiFormuComponent') },
  { path: 'tasinmaz-degerleme-takip', loadComponent: valuationForms('TasinmazDegerlemeTakipComponent') },
  { path: 'basvuru-takip', loadComponent: applications('BasvuruTakipDegerlemeciComponent') },
  { path: 'harc-odeme', loadComponent: applications('BasvuruTapuHarciDegerlemeciComponent') },
  { path: 'doner-sermaye-harci-odeme', loadComponent: applications('BasvuruDonerSermayeHarciDegerlemeciComponent') },
  { path: 'yetkiverdigim-tasinmazlar', loadComponent: authorisations('YetkiverdigimTasinmazlarComponent') },
  { path: 'yetki-ver', loadComponent: authorisations('DegerlemeciYetkiVerComponent') },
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
