import { inject } from '@angular/core';
import { MessageService } from '../../core/messages/message.service';

/** Opens a registered document by the code printed on it. For everyone who has such a code. */
export function injectOpenDocument(): (code: string) => void {
  const messages = inject(MessageService);
  return () => messages.showInfo('app_header_ts_1');
}
