import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { pagesOf, portalRoutes } from '../portal-routes';
import { SirketGuard } from '../portal.guards';

const home = pagesOf(() => import('./pages/home'));
const estates = pagesOf(() => import('./pages/estates'));
const documents = pagesOf(() => import('./pages/documents'));
const applications = pagesOf(() => import('./pages/applications'));
const authorisations = pagesOf(() => import('./pages/authorisations'));
const appointments = pagesOf(() => import('./pages/appointments'));
const valuation = pagesOf(() => import('./pages/valuation'));
const account = pagesOf(() => import('./pages/account'));

const routes = portalRoutes(SirketGuard, [
  { path: '', loadComponent: home('PanelSirketComponent') },
  { path: 'tasinmazlar-liste', loadComponent: estates('SirketTasinmazlariComponent') },
  { path: 'basvuru-yap', loadComponent: applications('BasvuruYapSirketComponent') },
  { path: 'basvuru-takip', loadComponent: applications('BasvuruTakipSirketComponent') },
  { path: 'harc-odeme', loadComponent: applications('BasvuruTapuHarciSirketComponent') },
  { path: 'hizmet-bedeli-odeme', loadComponent: applications('BasvuruDonerSermayeHarciSirketComponent') },
  { path: 'islem-yapilmaz-beyan-liste', loadComponent: authorisations('SirketIslemYapilmazBeyanListeComponent') },
  { path: 'islem-yapilmaz-beyan-kaldir', loadComponent: authorisations('SirketIslemYapilmazBeyanKaldirComponent') },
  { path: 'yetki-ver', loadComponent: authorisations('SirketYetkiVerComponent') },
  { path: 'yetki-kaldir', loadComponent: authorisations('SirketYetkiKaldirComponent') },
  { path: 'yetkilendirildigim-tasinmazlar', loadComponent: authorisations('YetkilendirdigimTasinmazlarComponent') },
  { path: 'mesaj-islemleri', loadComponent: account('MesajIslemleriSirketComponent') },
  { path: 'profil-islemleri', loadComponent: account('ProfilIslemleriSirketComponent') },
  { path: 'belgelerim', loadComponent: documents('SirketBelgelerimComponent') },
  { path: 'ipotek-belgesi', loadComponent: documents('SirketIpotekBelgesiComponent') },
  { path: 'tapu-kayit-ornek', loadComponent: documents('SirketTapuKayitComponent') },
  { path: 'tapu-senedi', loadComponent: documents('SirketTapuSenediComponent') },
  { path: 'e-randevu-islemleri', loadComponent: appointments('ERandevuDashboardComponent') },
  { path: 'e-randevu-islemleri/yeni-randevu-olustur', loadComponent: appointments('RandevuOlusturSirketComponent') },
  { path: 'e-randevu-islemleri/randevu-sorgu-iptal', loadComponent: appointments('RandevuSorgulaIptalComponent') },
  { path: 'e-randevu-islemleri/islem-evraklari', loadComponent: appointments('IslemEvraklariComponent') },
  { path: 'e-randevu-islemleri/mudurluk-iletisim-bilgileri', loadComponent: appointments('MudurlukIletisimBilgileriComponent') },
  { path: 'e-randevu-islemleri/onay', loadComponent: appointments('RandevuOnayComponent') },
  { path: 'degerleme-talep-et', loadComponent: valuation('SirketDegerlemeTalepEtComponent') },
  { path: 'degerleme-takip-et', loadComponent: valuation('SirketDegerlemeTakipEtComponent') },
  { path: 'degerleme-raporlari', loadComponent: valuation('SirketDegerlemeRaporlariComponent') },
  { path: 'degerleme-itiraz-et', loadComponent: valuation('SirketDegerlemeItirazEtComponent') },
]);

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class SirketPortaliRoutingModule {}
