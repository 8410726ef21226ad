import { Routes } from '@angular/router';
import { signedIn } from './core/session/signed-in';
import { publicLayout, publicRoutes } from './shell/public/public.routes';
import { tokenOutOfAddress } from './sign-in/edevlet/gateway-token';

const returnPages = () => import('./sign-in/edevlet/return-pages');
const entryPages = () => import('./sign-in/entry/entry-pages');

/** The root pages, in the order in which the router tries them. */
export const AppRoutes: Routes = [
  {
    path: '',
    loadComponent: publicLayout,
    children: publicRoutes,
  },
  {
    path: 'giris',
    loadComponent: () => import('./sign-in/giris/giris.component').then((m) => m.GirisComponent),
  },
  {
    path: 'hatvoxgiris',
    loadComponent: () =>
      import('./sign-in/hatvox-giris/hatvox-giris.component').then((m) => m.HatvoxGirisComponent),
  },
  {
    path: 'kayit',
    loadComponent: () => import('./sign-in/kayit/kayit.component').then((m) => m.KayitComponent),
  },
  {
    path: 'sifre-sifirla',
    loadComponent: () =>
      import('./sign-in/reset-password/reset-password.component').then(
        (m) => m.ResetPasswordComponent,
      ),
  },
  {
    path: 'kurum-edevlet',
    canActivate: [tokenOutOfAddress],
    loadComponent: () => returnPages().then((m) => m.KurumEdevletComponent),
  },
  {
    path: 'sirket-edevlet',
    canActivate: [tokenOutOfAddress],
    loadComponent: () => returnPages().then((m) => m.SirketEdevletComponent),
  },
  {
    path: 'vatandas-edevlet',
    canActivate: [tokenOutOfAddress],
    loadComponent: () => returnPages().then((m) => m.VatandasEdevletComponent),
  },
  {
    path: 'emlakci-edevlet',
    canActivate: [tokenOutOfAddress],
    loadComponent: () => returnPages().then((m) => m.EmlakciEdevletComponent),
  },
  {
    path: 'degerlemeci-edevlet',
    canActivate: [tokenOutOfAddress],
    loadComponent: () => returnPages().then((m) => m.DegerlemeciEdevletComponent),
  },
  {
    path: 'secim',
    canActivate: [signedIn],
    loadComponent: () => entryPages().then((m) => m.MersisSorgulaComponent),
  },
  {
    path: 'sicil',
    canActivate: [signedIn],
    loadComponent: () => entryPages().then((m) => m.TicaretSicilSorgulaComponent),
  },
  {
    path: 'degerlemeci-mersis-sorgula',
    canActivate: [signedIn],
    loadComponent: () => entryPages().then((m) => m.DegerlemeciMersisSorgulaComponent),
  },
  {
    path: '404',
    canActivate: [signedIn],
    loadComponent: () =>
      import('./shell/not-found/not-found.component').then((m) => m.NotFoundComponent),
  },
  {
    path: '',
    canActivate: [signedIn],
    loadComponent: () =>
      import('./shell/panel/arayuz-panel.component').then((m) => m.ArayuzPanelComponent),
    children: [
      {
        path: 'vatandas',
        loadChildren: () =>
          import('./_modules/vatandas-portali/vatandas-portali.module').then(
            (m) => m.VatandasPortaliModule,
          ),
      },
      {
        path: 'sirket',
        loadChildren: () =>
          import('./_modules/sirket-portali/sirket-portali.module').then(
            (m) => m.SirketPortaliModule,
          ),
      },
      {
        path: 'kurum',
        loadChildren: () =>
          import('./_modules/kurum-portali/kurum-portali.module').then((m) => m.KurumPortaliModule),
      },
      {
        path: 'emlakci',
        loadChildren: () =>
          import('./_modules/emlakci-portali/emlakci-portali.module').then(
            (m) => m.EmlakciPortaliModule,
          ),
      },
      {
        path: 'degerlemeci',
        loadChildren: () =>
          import('./_modules/degerlemeci-portali/degerlemeci-portali.module').then(
            (m) => m.DegerlemeciPortaliModule,
          ),
      },
      {
        path: 'hatvox',
        loadChildren: () =>
          import('./_modules/hatvox-portali/hatvox-portali.module').then(
            (m) => m.HatvoxPortaliModule,
          ),
      },
    ],
  },
  {
    path: 'yetkisiz-erisim',
    loadComponent: () =>
      import('./shell/unauthorised/yetkisiz-erisim.component').then(
        (m) => m.YetkisizErisimComponent,
      ),
  },
  { path: '**', redirectTo: '' },
];
