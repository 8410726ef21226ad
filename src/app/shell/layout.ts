import { InjectionToken } from '@angular/core';

/** The signed-in layout, as the screens inside it see it. */
export interface Layout {
  /**
   * Highlights a page in the side menu, for buttons that open it directly. Give the address without
   * a leading "/".
   */
  markInMenu(address: string): void;
}

export const LAYOUT = new InjectionToken<Layout>('the signed-in layout');
