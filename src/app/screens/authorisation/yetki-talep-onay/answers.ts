import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, filter, map, Observable, of, switchMap, tap } from 'rxjs';
import { EmlakciService } from '../../../core/api/emlakci.service';
import { GenelService } from '../../../core/api/genel.service';
import { ApiCevabi } from '../../../core/api/records';
import { injectDialogs } from '../../../core/dialogs';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { Question } from '../../../core/messages/confirm-dialog.component';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { rowName } from '../../../shared/liste/row-view';
import { partyName } from '../party-name';
import { columns } from './request-list';
import { YetkiTalepTasinmazModel } from './yetki-talep-tasinmaz.model';

const rejectQuestion: Question = {
  title: 'app_yetki_talep_onay_ts_20',
  body: 'app_yetki_talep_onay_ts_21',
  confirm: 'app_yetki_talep_onay_ts_22',
};

/** The owner's two answers. Each asks, saves and tells the outcome, and emits only after a success. */
export function injectAnswers() {
  const emlakciService = inject(EmlakciService);
  const genelService = inject(GenelService);
  const indicator = inject(IndicatorService);
  const messages = inject(MessageService);
  const destroyRef = inject(DestroyRef);
  const text = injectText();
  const dialogs = injectDialogs();
  const oneAtATime = injectOneAtATime();

  /**
   * Asks for the agent before the question: the row doesn't hold the name, and two firms may want the
   * same share. Without the name there is no question.
   */
  const about = (row: YetkiTalepTasinmazModel): Observable<string> =>
    genelService.GetirAktifYetkiBilgiForYetkiOnay(row.EmlakciID, row.YetkiliUserTcNo).pipe(
      indicator.whileWaiting(),
      takeUntilDestroyed(destroyRef),
      switchMap(({ success, result, err, message }) => {
        const agent = partyName(result, true);
        if (success && agent) return of(`${agent}\n${rowName(row, columns, text)}`);
        messages.showRefusal(err || message, 'app_yetki_talep_onay_ts_29');
        return EMPTY;
      }),
    );

  const askAndSave = (question: Question, request: Observable<ApiCevabi>, saved: string) =>
    dialogs.ask(question).pipe(
      filter(Boolean),
      switchMap(() => oneAtATime(request)),
      tap(({ success, message }) => {
        if (success) messages.showSuccess(saved);
        else messages.showRefusal(message, 'app_yetki_talep_onay_ts_23');
      }),
      filter(({ success }) => success),
    );

  const Reddet = (row: YetkiTalepTasinmazModel): Observable<unknown> =>
    about(row).pipe(
      switchMap((name) =>
        askAndSave(
          { ...rejectQuestion, about: name },
          emlakciService.TalepReddet(row),
          'app_yetki_talep_onay_ts_24',
        ),
      ),
    );

  const Onayla = (row: YetkiTalepTasinmazModel): Observable<unknown> =>
    about(row).pipe(
      switchMap((name) =>
        genelService.GetirSozlesme('YETKI_SOZLESME').pipe(
          indicator.whileWaiting(),
          takeUntilDestroyed(destroyRef),
          map((answer) => ({ ...answer, name })),
        ),
      ),
      switchMap(({ success, data, name }) => {
        if (!success || !data?.id) {
          messages.showError('app_yetki_talep_onay_ts_27');
          return EMPTY;
        }
        const agreement = {
          title: `sozlesme_${data.id}_baslik`,
          about: name,
          body: `sozlesme_${data.id}_sozlesme`,
          confirm: 'app_yetki_talep_onay_ts_25',
        };
        return askAndSave(agreement, emlakciService.TalepOnayla(row), 'app_yetki_talep_onay_ts_26');
      }),
    );

  return { Reddet, Onayla };
}
