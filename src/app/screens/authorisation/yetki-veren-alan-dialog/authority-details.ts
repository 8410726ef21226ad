import { MatDialogConfig } from '@angular/material/dialog';
import { injectDialogs } from '../../../core/dialogs';
import {
  OrtakYetkiVerenAlanDialogComponent,
  YetkiAyrintisiVerisi,
} from './ortak-yetki-veren-alan-dialog.component';

/** Opens the details of the authority on a row's share: `showDetails({ item, tip: 'YetkiAlan' })`. */
export function injectAuthorityDetails() {
  const dialogs = injectDialogs();
  return (
    data: YetkiAyrintisiVerisi,
    config: Pick<MatDialogConfig, 'disableClose' | 'height'> = {},
  ): void => {
    dialogs.open(OrtakYetkiVerenAlanDialogComponent, data, {
      width: '65vw',
      maxWidth: '65vw',
      maxHeight: '75vh',
      panelClass: ['no-padding-dialog', 'mobile-fullscreen'],
      ...config,
    });
  };
}
