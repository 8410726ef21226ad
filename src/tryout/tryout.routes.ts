import { Routes } from '@angular/router';
import { GenelService } from '../app/core/api/genel.service';
import { formFieldDefaults } from '../app/core/kit/form-field-defaults';
import { ESTATE_TOOLS, EstateTools } from '../app/shared/liste/estate-tools';
import { MiniMap, PlayedDocuments, PlayedServer } from './played';

/** In this build they stand in the place of the application's own. */
export const AppRoutes: Routes = [
  {
    path: 'dialogs',
    providers: [formFieldDefaults],
    loadComponent: () => import('./dialogs.component').then((m) => m.DialogsComponent),
  },
  {
    path: '**',
    loadComponent: () => import('./tryout.component').then((m) => m.TryoutComponent),
    providers: [
      formFieldDefaults,
      { provide: GenelService, useClass: PlayedServer },
      {
        provide: ESTATE_TOOLS,
        useValue: {
          documents: () => Promise.resolve(PlayedDocuments),
          miniMap: () => Promise.resolve(MiniMap),
        } satisfies EstateTools,
      },
    ],
  },
];
