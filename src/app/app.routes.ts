import { Routes } from '@angular/router';

/** The root pages, in the order in which the router tries them. */
export const AppRoutes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: () => import('./shell/welcome.component').then((m) => m.WelcomeComponent),
  },
  { path: '**', redirectTo: '' },
];
