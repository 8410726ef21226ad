import { inject } from '@angular/core';
import { EMPTY, filter, Observable, switchMap, tap } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { ApiCevabi } from '../../core/api/records';
import { SozlesmeKodu } from '../../core/api/records-applications';
import { injectDialogs } from '../../core/dialogs';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { Question } from '../../core/messages/confirm-dialog.component';
import { MessageService } from '../../core/messages/message.service';
import { injectUntilLeft } from '../../core/until-left';
import {
  SozlesmeDialogVerisi,
  UserAgreementDialogComponent,
} from '../../shared/user-agreement-dialog/user-agreement-dialog.component';

/** The dialog shows these fixed keys. The record fetched by the code only decides whether it opens. */
export interface AgreementTexts extends SozlesmeDialogVerisi {
  code: SozlesmeKodu;
}

export const cancelAgreement: AgreementTexts = {
  code: 'YETKI_IPTAL_SOZLESME',
  title: 'sozlesme_4_baslik',
  agreement_content: 'sozlesme_4_sozlesme',
};

export interface AgreedSave {
  question: Question;
  agreement: AgreementTexts;
  /** Leaves the agreement a small dialog on a phone too. */
  small?: boolean;
  request: Observable<ApiCevabi>;
  /** The messages for a success, and for a refusal without a reason. */
  saved: string;
  notSaved: string;
}

/**
 * Asks, has the agreement accepted, saves and tells the outcome. It emits only after a successful
 * save, and goes on when the component that started it has been destroyed.
 */
export function injectSaveAfterAgreement() {
  const genelService = inject(GenelService);
  const indicator = inject(IndicatorService);
  const messages = inject(MessageService);
  const dialogs = injectDialogs();
  const oneAtATime = injectOneAtATime();
  const untilLeft = injectUntilLeft();

  const accept = ({ agreement: { code, ...texts }, question, small }: AgreedSave) => {
    const config = {
      width: '700px',
      // Without a limit, large text pushes the buttons below the edge of the screen. With a margin,
      // the check box would be out of sight on a phone held sideways.
      maxHeight: '100dvh',
      panelClass: small ? '' : 'mobile-fullscreen',
    };
    return genelService.GetirSozlesme(code).pipe(
      indicator.whileWaiting(),
      // Whoever goes back on a slow line would be asked on another page.
      untilLeft,
      switchMap(({ success, data, message }) => {
        if (success && data) {
          const shown = { about: question.about, ...texts };
          return dialogs.open(UserAgreementDialogComponent, shown, config).afterClosed();
        }
        // In silence the owner, who has already confirmed, would take it for done.
        messages.showRefusal(success ? undefined : message);
        return EMPTY;
      }),
      filter((result) => result === 'AGREEMENT_OK'),
    );
  };

  return (save: AgreedSave): Observable<unknown> =>
    dialogs.ask(save.question).pipe(
      filter(Boolean),
      switchMap(() => accept(save)),
      switchMap(() => oneAtATime(save.request)),
      tap(({ success, message }) => {
        if (success) messages.showSuccess(save.saved);
        else if (message) messages.showRefusal(message);
        else messages.showWarning(save.notSaved);
      }),
      filter(({ success }) => success),
    );
}
