import { Provider } from '@angular/core';
import { MAT_MENU_DEFAULT_OPTIONS, MatMenuDefaultOptions } from '@angular/material/menu';
import { MAT_TOOLTIP_DEFAULT_OPTIONS, MatTooltipDefaultOptions } from '@angular/material/tooltip';

/**
 * For the signed-in layout, outside of which there are no menus and tooltips: provided at the root,
 * they would bring both into the first download.
 */
export const menuDefaults: Provider[] = [
  {
    provide: MAT_MENU_DEFAULT_OPTIONS,
    useValue: {
      overlapTrigger: true,
      xPosition: 'after',
      yPosition: 'below',
      backdropClass: 'cdk-overlay-transparent-backdrop',
    } satisfies MatMenuDefaultOptions,
  },
  {
    provide: MAT_TOOLTIP_DEFAULT_OPTIONS,
    useValue: {
      showDelay: 0,
      hideDelay: 0,
      touchendHideDelay: 1500,
    } satisfies MatTooltipDefaultOptions,
  },
];
