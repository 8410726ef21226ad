import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { pagesOf, portalRoutes } from '../portal-routes';
import { VatandasGuard } from '../portal.guards';

const home = pagesOf(() => import('./pages/home'));
const estates = pagesOf(() => import('./pages/estates'));
const documents = pagesOf(() => import('./pages/documents'));
const applications = pagesOf(() => import('./pages/applications'));
const authorisations = pagesOf(() => import('./pages/authorisations'));
const appointments = pagesOf(() => import('./pages/appointments'));
const valuation = pagesOf(() => import('./pages/valuation'));
const account = pagesOf(() => import('./pages/account'));

export const vatandasRoutes = portalRoutes(VatandasGuard, [
  { path: '', loadComponent: home('VatandasPanelComponent') },
  { path: 'tasinmazlar-liste', loadComponent: estates('TasinmazlarListesiComponent') },
  { path: 'basvuru-yap', loadComponent: applications('BasvuruYapVatandasComponent') },
  { path: 'basvuru-takip', loadComponent: applications('BasvuruTakipVatandasComponent') },
  { path: 'harc-odeme', loadComponent: applications('BasvuruTapuHarciVatandasComponent') },
  { path: 'hizmet-bedeli-odeme', loadComponent: applications('BasvuruDonerSermayeHarciVatandasComponent') },
  { path: 'islem-yapilmaz-beyan-liste', loadComponent: authorisations('IslemYapilmazBeyanListeComponent') },
  { path: 'islem-yapilmaz-beyan-kaldir', loadComponent: authorisations('IslemYapilmazBeyanKaldirComponent') },
  { path: 'yetki-ver', loadComponent: authorisations('YetkiVerComponent') },
  { path: 'yetki-kaldir', loadComponent: authorisations('YetkiKaldirComponent') },
  { path: 'yetkilendirildigim-tasinmazlar', loadComponent: authorisations('YetkilendirildigimTasinmazlarComponent') },
  { path: 'mesaj-islemleri', loadComponent: account('MesajIslemleriVatandasComponent') },
  { path: 'profil-islemleri', loadComponent: account('ProfilIslemleriVatandasComponent') },
  { path: 'belgelerim', loadComponent: documents('VatandasBelgelerimComponent') },
  { path: 'ipotek-belgesi', loadComponent: documents('VatandasIpotekBelgesiComponent') },
  { path: 'tapu-kayit-ornek', loadComponent: documents('VatandasTapuKayitComponent') },
  { path: 'tapu-senedi', loadComponent: documents('VatandasTapuSenediComponent') },
  { path: 'e-randevu-islemleri', loadComponent: appointments('ERandevuDashboardComponent') },
  { path: 'e-randevu-islemleri/yeni-randevu-olustur', loadComponent: appointments('RandevuOlusturVatandasComponent') },
  { path: 'e-randevu-islemleri/randevu-sorgu-iptal', loadComponent: appointments('RandevuSorgulaIptalComponent') },
  { path: 'e-randevu-islemleri/islem-evraklari', loadComponent: appointments('IslemEvraklariComponent') },
  { path: 'e-randevu-islemleri/mudurluk-iletisim-bilgileri', loadComponent: appointments('MudurlukIletisimBilgileriComponent') },
  { path: 'e-randevu-islemleri/onay', loadComponent: appointments('RandevuOnayComponent') },
  { path: 'degerleme-talep-et', loadComponent: valuation('DegerlemeTalepEtComponent') },
  { path: 'degerleme-takip-et', loadComponent: valuation('DegerlemeTakipEtComponent') },
  { path: 'degerleme-raporlari', loadComponent: valuation('DegerlemeRaporlariComponent') },
  { path: 'degerleme-itiraz-et', loadComponent: valuation('DegerlemeItirazEtComponent') },
  { path: 'yetki-talep-onay', loadComponent: authorisations('YetkiTalepOnayComponent') },
  { path: 'yetki-talep-onay/:guid', loadComponent: authorisations('YetkiTalepOnayComponent') },
]);

@NgModule({ imports: [RouterModule.forChild(vatandasRoutes)] })
export class VatandasPortaliRoutingModule {}
