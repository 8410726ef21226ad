import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { pagesOf, portalRoutes } from '../portal-routes';
import { KurumGuard } from '../portal.guards';

const home = pagesOf(() => import('./pages/home'));
const estates = pagesOf(() => import('./pages/estates'));
const documents = pagesOf(() => import('./pages/documents'));
const search = pagesOf(() => import('./pages/search'));
const serviceFee = pagesOf(() => import('./hizmet-bedeli.component'));
const applications = pagesOf(() => import('./pages/applications'));
const valuation = pagesOf(() => import('./pages/valuation'));
const registrations = pagesOf(() => import('./pages/registrations'));
const projects = pagesOf(() => import('./pages/projects'));
const users = pagesOf(() => import('./pages/users'));
const valuationForms = pagesOf(() => import('./pages/valuation-forms'));
const account = pagesOf(() => import('./pages/account'));

const routes = portalRoutes(KurumGuard, [
  { path: '', loadComponent: home('KurumPanelComponent') },
  { path: 'tasinmazlar-liste', loadComponent: estates('KurumTasinmazlariComponent') },
  { path: 'tasinmaz-ara', loadComponent: search('KurumTasinmazlariAraComponent') },
  { path: 'yetkili-tasinmaz-sorgula', loadComponent: search('YetkiliTasinmazSorgulaComponent') },
  { path: 'lehtar-tasinmazlar-liste', loadComponent: estates('KurumLehtarTasinmazlariComponent') },
  { path: 'basvuru-yap', loadComponent: applications('BasvuruYapKurumComponent') },
  { path: 'basvuru-takip', loadComponent: applications('BasvuruTakipKurumComponent') },
  { path: 'tapu-harci-odeme', loadComponent: applications('BasvuruTapuHarciKurumComponent') },
  { path: 'doner-sermaye-harci-odeme', loadComponent: applications('BasvuruDonerSermayeHarciKurumComponent') },
  { path: 'hizmet-bedeli-odeme', loadComponent: serviceFee('HizmetBedeliComponent') },
  { path: 'haciz-islemleri/tesis/kamu-haciz', loadComponent: registrations('KamuHacizTesisComponent') },
  { path: 'haciz-islemleri/terkin/kamu-haciz', loadComponent: registrations('KamuHacizTerkinComponent') },
  { path: 'haciz-islemleri/tesis/miras-haciz', loadComponent: registrations('MirasHacizTesisComponent') },
  { path: 'haciz-islemleri/terkin/miras-haciz', loadComponent: registrations('MirasHacizTerkinComponent') },
  { path: 'haciz-islemleri/haciz-takip', loadComponent: registrations('TakipComponent') },
  { path: 'beyan-islemleri/ortak-giderlere-katilim-payi-tesisi', loadComponent: registrations('OrtakGiderlereKatilimPayiTesisiComponent') },
  { path: 'beyan-islemleri/ortak-giderlere-katilim-payi-terkini', loadComponent: registrations('OrtakGiderlereKatilimPayiTerkiniComponent') },
  { path: 'beyan-islemleri/beyan-yapilan-islemler', loadComponent: registrations('BeyanYapilanIslemlerComponent') },
  { path: 'tapu-senedi', loadComponent: documents('TapuSenediComponent') },
  { path: 'ipotek-belgesi', loadComponent: documents('IpotekBelgesiComponent') },
  { path: 'tapu-kayit-ornek', loadComponent: documents('TapuKayitComponent') },
  { path: 'belge-gonder', loadComponent: projects('BelgeGonderComponent') },
  { path: 'belgelerim', loadComponent: documents('BelgelerimComponent') },
  { path: 'yetki-ver', loadComponent: users('KurumYetkiVerComponent') },
  { path: 'yetki-duzenle-kaldir', loadComponent: users('YetkiDuzenleKaldirComponent') },
  { path: 'mesaj-islemleri', loadComponent: account('MesajIslemleriKurumComponent') },
  { path: 'profil-islemleri', loadComponent: account('ProfilIslemleriKurumComponent') },
  { path: 'degerleme-talep-et', loadComponent: valuation('KurumDegerlemeTalepEtComponent'), data: { HatvoxMi: false } },
  { path: 'degerleme-takip-et', loadComponent: valuation('KurumDegerlemeTakipEtComponent'), data: { HatvoxMi: false } },
  { path: 'degerleme-raporlari', loadComponent: valuation('KurumDegerlemeRaporlariComponent'), data: { HatvoxMi: false } },
  { path: 'degerleme-itiraz-et', loadComponent: valuation('KurumDegerlemeItirazEtComponent'), data: { HatvoxMi: false } },
  { path: 'hatvox/degerleme-talep-et', loadComponent: valuation('KurumDegerlemeTalepEtComponent'), data: { HatvoxMi: true } },
  { path: 'hatvox/degerleme-takip-et', loadComponent: valuation('KurumDegerlemeTakipEtComponent'), data: { HatvoxMi: true } },
  { path: 'hatvox/degerleme-raporlari', loadComponent: valuation('KurumDegerlemeRaporlariComponent'), data: { HatvoxMi: true } },
  { path: 'hatvox/degerleme-itiraz-et', loadComponent: valuation('KurumDegerlemeItirazEtComponent'), data: { HatvoxMi: true } },
  { path: 'tasinmaz-degerleme-formu', loadComponent: valuationForms('KurumDegerlemeVeriGirisiComponent'), data: { KurumDegerlemeVeriGirisMi: true } },
  { path: 'tasinmaz-degerleme-takip', loadComponent: valuationForms('KurumDegerlemeTakipComponent'), data: { KurumDegerlemeTakipMi: true } },
  { path: 'log-goruntule', loadComponent: account('KurumLogGoruntuleComponent') },
]);

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class KurumPortaliRoutingModule {}
