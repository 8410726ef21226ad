import { filter, MonoTypeOperatorFunction } from 'rxjs';
import { ApiCevabi } from '../api/records';
import { MessageService } from './message.service';

type Verdict = Partial<Pick<ApiCevabi, 'success' | 'error' | 'message'>> & {
  data?: unknown;
  result?: unknown;
};

const bringsNothing = ({ success, data, error }: Verdict): boolean =>
  !!error || (!success && !data);

/**
 * For the operations whose good answer may come without `success` and without rows. An answer that
 * brings a list, even an empty one, is no refusal: a server may say "no rows" that way.
 */
export const saysNo = ({ success, data, result, error }: Verdict): boolean =>
  !!error || (success === false && !Array.isArray(data ?? result));

/**
 * For the operations that say "nothing there" with a plain no. Only one with a reason is a refusal:
 * it says why there is no answer.
 */
export const saysWhy = ({ success, error, message }: Verdict): boolean =>
  !success && !!(error || message);

const bringsRows = (value: unknown): boolean =>
  Array.isArray(value)
    ? value.length > 0
    : !!value && typeof value === 'object' && Object.values(value).some(bringsRows);

/** The same where rows count also without `success`. The message beside them may say "done". */
export const saysOnlyWhy = (answer: Verdict): boolean =>
  saysWhy(answer) && !bringsRows(answer.data ?? answer.result);

/** Reports a refused load and drops it. An empty list would tell the user that nothing was found. */
export const unlessRefused = <Answer extends Verdict>(
  messages: MessageService,
  isRefusal = bringsNothing,
): MonoTypeOperatorFunction<Answer> =>
  filter((answer) => {
    const refused = isRefusal(answer);
    if (refused) messages.showRefusal(answer.error || answer.message);
    return !refused;
  });
