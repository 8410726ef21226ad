import { inject } from '@angular/core';
import { concat, defaultIfEmpty, defer, EMPTY, map, Observable, tap } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { ApiCevabi, Id } from '../../core/api/records';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { Refusals } from './selection-rules';

const failed = 'Bir hata meydana geldi. Listede seçim yapılamamıştır.';

interface ServerRules {
  checkBasvurusuVarMi: boolean;
  checkSerhBeyanli: boolean;
}

interface Verdict {
  /** The shares that may not stay selected. */
  refused: Id[];
  /** They could not be checked, and the user has been told so. */
  unchecked?: boolean;
}

/**
 * Asks the server about shares that have just been selected. Gives those that may not stay so, and
 * notes the reasons in `refusals`. A share that could not be checked may not stay either.
 */
export function injectShareCheck() {
  const service = inject(GenelService);
  const messages = inject(MessageService);
  const indicator = inject(IndicatorService);

  return (shares: Id[], rules: ServerRules, refusals: Refusals): Observable<Verdict> => {
    let open = shares;

    const ask = <T>(
      question: (shares: Id[]) => Observable<ApiCevabi<T>>,
      refused: (data: T) => Id[] | undefined,
      reason: unknown[],
      unsure: (data: T) => Id[] = () => [],
    ) =>
      defer(() => {
        const asked = open;
        if (asked.length === 0) return EMPTY;
        const unchecked = { refused: asked, unchecked: true };
        return question(asked).pipe(
          indicator.whileWaiting(),
          map(({ success, data, message }): Verdict => {
            const found = success && data ? refused(data) : undefined;
            if (found && data) {
              reason.push(...found);
              const doubtful = unsure(data);
              if (doubtful.length) messages.showError(failed);
              return { refused: [...found, ...doubtful] };
            }
            messages.showRefusal(message, failed);
            return unchecked;
          }),
          // The request failed, and the interceptor has told the user.
          defaultIfEmpty(unchecked),
          tap((found) => (open = asked.filter((share) => !isAmong(found.refused, share)))),
        );
      });

    const applications = ask(
      (asked) => service.getBasvusuVarmiControl(asked),
      (data) =>
        data.filter(({ success, basvuru }) => success && basvuru).map((item) => item.hisseId),
      refusals.basvurusuVar,
      // These could not be checked, though others could.
      (data) => data.filter(({ success }) => !success).map((item) => item.hisseId),
    );
    const annotations = ask(
      (asked) => service.getSerhBeyanliHisseIds(asked),
      // An empty list may be left out. With neither list, nothing was checked.
      ({ serhBeyanli, serhBeyansiz }) => serhBeyanli ?? (serhBeyansiz ? [] : undefined),
      refusals.serhBeyanli,
    );
    return concat(
      rules.checkBasvurusuVarMi ? applications : EMPTY,
      rules.checkSerhBeyanli ? annotations : EMPTY,
    );
  };
}

/** The server may write as a text what it gave as a number. */
export const isAmong = (shares: readonly Id[], share: unknown): boolean =>
  shares.some((other) => String(other) === String(share));
