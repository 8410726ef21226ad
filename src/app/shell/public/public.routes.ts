import { Routes } from '@angular/router';

export const publicLayout = () =>
  import('./public-layout.component').then((m) => m.PublicLayoutComponent);
const home = () => import('./home/anasayfa.component').then((m) => m.AnasayfaComponent);

// Most visitors open the home page, so fetch its code while the texts are still loading.
if (/^(#\/?)?$/.test(location.hash)) {
  Promise.all([publicLayout(), home()]).catch(() => undefined); // The router retries and reports it.
}

/** The pages between the public header and footer. */
export const publicRoutes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: home,
  },
  {
    path: 'haberler',
    loadComponent: () => import('./news/haber-liste.component').then((m) => m.HaberListeComponent),
  },
  {
    path: 'haber/:slug',
    loadComponent: () => import('./news/haber-detay.component').then((m) => m.HaberDetayComponent),
  },
  {
    path: 'sayfa',
    children: [
      { path: '', pathMatch: 'full', redirectTo: '/' },
      {
        path: 'nasil-calisir',
        loadComponent: () =>
          import('./pages/nasil-calisir.component').then((m) => m.NasilCalisirComponent),
      },
      {
        path: 'morvela-nedir',
        loadComponent: () =>
          import('./pages/morvela-nedir.component').then((m) => m.MorvelaNedirComponent),
      },
      {
        path: 'neler-yapabilirsiniz',
        loadComponent: () =>
          import('./pages/neler-yapabilirsiniz.component').then(
            (m) => m.NelerYapabilirsinizComponent,
          ),
      },
      {
        path: ':slug',
        loadComponent: () =>
          import('./pages/icerik-sayfa.component').then((m) => m.IcerikSayfaComponent),
      },
    ],
  },
];
