import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { GlobalService } from '../global.service';
import { injectMayDiscard } from '../messages/may-discard';
import { injectText } from '../translation/text';
import { NAMES_IN_TRANSFER } from '../upload/names-in-transfer';

/** Asks before the user ends a session that still holds typed input or a project's transfer. */
export function injectMayEndSession(): () => Observable<unknown> {
  const global = inject(GlobalService);
  const transfers = inject(NAMES_IN_TRANSFER);
  const text = injectText();
  const mayDiscard = injectMayDiscard(() => global.changed || transfers().length > 0);
  return () => {
    const files = transfers().join(', ');
    const body = text('app_arayuz_panel_ts_10', { files });
    return mayDiscard(files ? { title: signOut, body, confirm: signOut } : undefined);
  };
}

const signOut = 'app_arayuz_panel_html_6';
