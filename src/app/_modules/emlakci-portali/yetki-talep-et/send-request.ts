import { inject } from '@angular/core';
import { EMPTY, filter, map, Observable, switchMap, tap } from 'rxjs';
import { EmlakciService } from '../../../core/api/emlakci.service';
import { injectDialogs } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { TasinmazSecimModel } from '../../../screens/real-estate/models/tasinmaz-secim.model';
import { rowNames } from '../../../shared/liste/row-view';
import { foundColumns } from './columns';
import { asSent, hasDocuments } from './found-share';
import { Outcome, outcomeOf } from './outcome';

/** Checks the shares, asks, sends them and tells the outcome. It emits only when the server answered. */
export function injectSendRequest() {
  const emlakciService = inject(EmlakciService);
  const messages = inject(MessageService);
  const dialogs = injectDialogs();
  const oneAtATime = injectOneAtATime();
  const text = injectText();

  function tell({ requested, errors }: Outcome): void {
    if (requested !== 'none') messages.showSuccess('app_yetki_talep_et_ts_26');
    // All errors go into one message, because a snack bar replaces the one before.
    if (errors.length) messages.showError(errors.map((error) => text(error)).join('\n'));
  }

  return (shares: TasinmazSecimModel[]): Observable<Outcome> => {
    const missing = whatIsMissing(shares);
    if (missing) {
      messages.showError(missing);
      return EMPTY;
    }
    return dialogs
      .ask({
        title: 'app_yetki_talep_et_ts_24',
        about: rowNames(shares, foundColumns, text, 'app_estate_name_5'),
        body: shares.length > 1 ? 'app_yetki_talep_et_ts_22' : 'app_yetki_talep_et_ts_23',
        confirm: 'app_yetki_talep_et_ts_25',
      })
      .pipe(
        filter(Boolean),
        switchMap(() => oneAtATime(emlakciService.YetkiTalepEt(shares.map(asSent)))),
        map(outcomeOf),
        tap(tell),
      );
  };
}

/** Returns the key of the reason why these shares can't be requested yet, if there is one. */
export function whatIsMissing(shares: TasinmazSecimModel[]): string | undefined {
  if (!shares.length) return 'app_yetki_talep_et_ts_28';
  return shares.every(hasDocuments) ? undefined : 'app_yetki_talep_et_ts_27';
}
