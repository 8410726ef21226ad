import { InjectionToken } from '@angular/core';
import type { ListeComponent } from './liste.component';

/** The list whose part injects this. */
export const LISTE = new InjectionToken<ListeComponent<object>>('The list around this part');
