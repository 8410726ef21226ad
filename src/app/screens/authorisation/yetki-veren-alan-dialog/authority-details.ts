import { MatDialogConfig } from '@angular/material/dialog';
import { injectDialogs } from '../../../core/dialogs';
import { injectText } from '../../../core/translation/text';
import {
  OrtakYetkiVerenAlanDialogComponent,
  titleOf,
  YetkiAyrintisiVerisi,
} from './ortak-yetki-veren-alan-dialog.component';

/** Opens the details of the authority on a row's share: `showDetails({ item, tip: 'YetkiAlan' })`. */
export function injectAuthorityDetails() {
  const dialogs = injectDialogs();
  const text = injectText();
  return (
    data: YetkiAyrintisiVerisi,
    config: Pick<MatDialogConfig, 'disableClose' | 'height'> = {},
  ): void => {
    dialogs.open(OrtakYetkiVerenAlanDialogComponent, data, {
      width: '65vw',
      maxWidth: '65vw',
      maxHeight: '75vh',
      panelClass: ['no-padding-dialog', 'mobile-fullscreen'],
      // The title goes with the card when the lookup is refused.
      ariaLabel: text(titleOf(data)),
      ...config,
    });
  };
}
