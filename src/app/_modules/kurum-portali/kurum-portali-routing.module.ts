import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { notFound, portalRoutes } from '../portal-routes';
import { KurumGuard } from '../portal.guards';

const routes = portalRoutes(KurumGuard, [
  {
    path: '',
    loadComponent: () => import('./kurum-panel.component').then((m) => m.KurumPanelComponent),
  },
  {
    path: 'tasinmazlar-liste',
    loadComponent: () =>
      import('./kurum-tasinmazlari.component').then((m) => m.KurumTasinmazlariComponent),
  },
  { path: 'tasinmaz-ara', loadComponent: notFound },
  { path: 'yetkili-tasinmaz-sorgula', loadComponent: notFound },
  {
    path: 'lehtar-tasinmazlar-liste',
    loadComponent: () =>
      import('./kurum-lehtar-tasinmazlari.component').then(
        (m) => m.KurumLehtarTasinmazlariComponent,
      ),
  },
  { path: 'basvuru-yap', loadComponent: notFound },
  { path: 'basvuru-takip', loadComponent: notFound },
  { path: 'tapu-harci-odeme', loadComponent: notFound },
  { path: 'doner-sermaye-harci-odeme', loadComponent: notFound },
  {
    path: 'hizmet-bedeli-odeme',
    loadComponent: () => import('./hizmet-bedeli.component').then((m) => m.HizmetBedeliComponent),
  },
  { path: 'haciz-islemleri/tesis/kamu-haciz', loadComponent: notFound },
  { path: 'haciz-islemleri/terkin/kamu-haciz', loadComponent: notFound },
  { path: 'haciz-islemleri/tesis/miras-haciz', loadComponent: notFound },
  { path: 'haciz-islemleri/terkin/miras-haciz', loadComponent: notFound },
  { path: 'haciz-islemleri/haciz-takip', loadComponent: notFound },
  { path: 'beyan-islemleri/ortak-giderlere-katilim-payi-tesisi', loadComponent: notFound },
  { path: 'beyan-islemleri/ortak-giderlere-katilim-payi-terkini', loadComponent: notFound },
  { path: 'beyan-islemleri/beyan-yapilan-islemler', loadComponent: notFound },
  { path: 'tapu-senedi', loadComponent: notFound },
  { path: 'ipotek-belgesi', loadComponent: notFound },
  { path: 'tapu-kayit-ornek', loadComponent: notFound },
  { path: 'belge-gonder', loadComponent: notFound },
  { path: 'belgelerim', loadComponent: notFound },
  { path: 'yetki-ver', loadComponent: notFound },
  { path: 'yetki-duzenle-kaldir', loadComponent: notFound },
  {
    path: 'mesaj-islemleri',
    loadComponent: () =>
      import('./mesaj-islemleri-kurum.component').then((m) => m.MesajIslemleriKurumComponent),
  },
  {
    path: 'profil-islemleri',
    loadComponent: () =>
      import('./profil-islemleri-kurum.component').then((m) => m.ProfilIslemleriKurumComponent),
  },
  { path: 'degerleme-talep-et', loadComponent: notFound, data: { HatvoxMi: false } },
  { path: 'degerleme-takip-et', loadComponent: notFound, data: { HatvoxMi: false } },
  { path: 'degerleme-raporlari', loadComponent: notFound, data: { HatvoxMi: false } },
  { path: 'degerleme-itiraz-et', loadComponent: notFound, data: { HatvoxMi: false } },
  { path: 'hatvox/degerleme-talep-et', loadComponent: notFound, data: { HatvoxMi: true } },
  { path: 'hatvox/degerleme-takip-et', loadComponent: notFound, data: { HatvoxMi: true } },
  { path: 'hatvox/degerleme-raporlari', loadComponent: notFound, data: { HatvoxMi: true } },
  { path: 'hatvox/degerleme-itiraz-et', loadComponent: notFound, data: { HatvoxMi: true } },
  { path: 'tasinmaz-degerleme-formu', loadComponent: notFound },
  { path: 'tasinmaz-degerleme-takip', loadComponent: notFound },
  { path: 'log-goruntule', loadComponent: notFound },
]);

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class KurumPortaliRoutingModule {}
