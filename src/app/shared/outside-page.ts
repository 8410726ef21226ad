import { inject } from '@angular/core';
import { filter } from 'rxjs';
import { CihazService } from '../core/device/cihaz.service';
import { injectDialogs } from '../core/dialogs';
import { Question } from '../core/messages/confirm-dialog.component';

/** Asks whether to go to another body's payment page, then opens it in the browser. */
export function injectOutsidePage() {
  const dialogs = injectDialogs();
  const device = inject(CihazService);
  return (title: string, address: string, words?: Pick<Question, 'body' | 'confirm'>): void => {
    dialogs
      .ask({
        title,
        body: 'app_basvuru_doner_sermaye_harci_component_ts_21',
        confirm: 'app_basvuru_doner_sermaye_harci_component_ts_22',
        ...words,
      })
      .pipe(filter(Boolean))
      .subscribe(() => device.openLinkInBrowser(address));
  };
}
