import { DOCUMENT, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, fromEvent } from 'rxjs';
import { CihazService } from '../core/device/cihaz.service';
import { injectDialogs } from '../core/dialogs';
import { Question } from '../core/messages/confirm-dialog.component';

/**
 * Asks whether to go to another body's payment page, then opens it in the browser. What was paid there
 * is out of date here, so `returned` loads it anew each time the user comes back.
 */
export function injectOutsidePage(returned?: () => void) {
  const dialogs = injectDialogs();
  const device = inject(CihazService);
  const document = inject(DOCUMENT);
  let wentOut = false;
  fromEvent(document, 'visibilitychange')
    .pipe(
      filter(() => wentOut && !document.hidden),
      takeUntilDestroyed(),
    )
    .subscribe(() => returned?.());
  return (title: string, address: string, words?: Pick<Question, 'body' | 'confirm'>): void => {
    dialogs
      .ask({
        title,
        body: 'app_basvuru_doner_sermaye_harci_component_ts_21',
        confirm: 'app_basvuru_doner_sermaye_harci_component_ts_22',
        ...words,
      })
      .pipe(filter(Boolean))
      .subscribe(() => {
        wentOut = true;
        device.openLinkInBrowser(address);
      });
  };
}
