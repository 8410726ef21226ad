import { Routes } from '@angular/router';

/** The root pages, in the order in which the router tries them. */
export const AppRoutes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: () => import('./shell/welcome.component').then((m) => m.WelcomeComponent),
  },
  {
    path: 'giris',
    loadComponent: () => import('./sign-in/giris/giris.component').then((m) => m.GirisComponent),
  },
  { path: '**', redirectTo: '' },
];
