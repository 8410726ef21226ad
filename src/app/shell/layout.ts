import { InjectionToken } from '@angular/core';

/** The signed-in layout, as the screens inside it see it. */
export interface Layout {
  /** Marks a page in the side menu, for buttons that lead there past the menu. An address has no "/" in front. */
  markInMenu(address: string): void;
}

export const LAYOUT = new InjectionToken<Layout>('the signed-in layout');
