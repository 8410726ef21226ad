import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { notFound, portalRoutes } from '../portal-routes';
import { SirketGuard } from '../portal.guards';

const routes = portalRoutes(SirketGuard, [
  {
    path: '',
    loadComponent: () => import('./panel-sirket.component').then((m) => m.PanelSirketComponent),
  },
  {
    path: 'tasinmazlar-liste',
    loadComponent: () =>
      import('./sirket-tasinmazlari.component').then((m) => m.SirketTasinmazlariComponent),
  },
  { path: 'basvuru-yap', loadComponent: notFound },
  { path: 'basvuru-takip', loadComponent: notFound },
  { path: 'harc-odeme', loadComponent: notFound },
  { path: 'hizmet-bedeli-odeme', loadComponent: notFound },
  { path: 'islem-yapilmaz-beyan-liste', loadComponent: notFound },
  { path: 'islem-yapilmaz-beyan-kaldir', loadComponent: notFound },
  { path: 'yetki-ver', loadComponent: notFound },
  { path: 'yetki-kaldir', loadComponent: notFound },
  { path: 'yetkilendirildigim-tasinmazlar', loadComponent: notFound },
  {
    path: 'mesaj-islemleri',
    loadComponent: () =>
      import('./mesaj-islemleri-sirket.component').then((m) => m.MesajIslemleriSirketComponent),
  },
  {
    path: 'profil-islemleri',
    loadComponent: () =>
      import('./profil-islemleri-sirket.component').then((m) => m.ProfilIslemleriSirketComponent),
  },
  { path: 'belgelerim', loadComponent: notFound },
  { path: 'ipotek-belgesi', loadComponent: notFound },
  { path: 'tapu-kayit-ornek', loadComponent: notFound },
  { path: 'tapu-senedi', loadComponent: notFound },
  { path: 'e-randevu-islemleri', loadComponent: notFound },
  { path: 'e-randevu-islemleri/yeni-randevu-olustur', loadComponent: notFound },
  { path: 'e-randevu-islemleri/randevu-sorgu-iptal', loadComponent: notFound },
  { path: 'e-randevu-islemleri/islem-evraklari', loadComponent: notFound },
  { path: 'e-randevu-islemleri/mudurluk-iletisim-bilgileri', loadComponent: notFound },
  { path: 'e-randevu-islemleri/onay', loadComponent: notFound },
  { path: 'degerleme-talep-et', loadComponent: notFound },
  { path: 'degerleme-takip-et', loadComponent: notFound },
  { path: 'degerleme-raporlari', loadComponent: notFound },
  { path: 'degerleme-itiraz-et', loadComponent: notFound },
]);

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class SirketPortaliRoutingModule {}
