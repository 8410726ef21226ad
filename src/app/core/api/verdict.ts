import { map, MonoTypeOperatorFunction } from 'rxjs';

type Answer = Record<string, unknown>;

/** The fields in which operations say whether they succeeded. */
const verdicts = ['success', 'data', 'result', 'islemDurum'];

const isRecord = (value: unknown): value is Answer =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * The record that says no in the answer to a save or a check: the answer itself, or one inside it,
 * as the registry wraps the answers of the systems behind it. A missing field says nothing. Nor does
 * a list, whose entries have their own outcomes.
 */
export function refusalIn(answer: unknown): Answer | undefined {
  if (!isRecord(answer)) return undefined;
  if (verdicts.some((field) => answer[field] === false)) return answer;
  for (const inner of Object.values(answer)) {
    const refusal = refusalIn(inner);
    if (refusal) return refusal;
  }
  return undefined;
}

/** Makes `success` say what the whole answer says, and brings up the reason of a wrapped refusal. */
export const judged = <T>(): MonoTypeOperatorFunction<T> =>
  map((answer) => {
    const refusal = refusalIn(answer);
    return refusal ? { ...answer, ...refusal, success: false } : answer;
  });

/** No value at all, or a record or list of nothing else. */
const isEmpty = (value: unknown): boolean =>
  !value || (typeof value === 'object' && Object.values(value).every(isEmpty));

/**
 * Tells a refused read from an empty list: it brings no records, but a reason or a plain no. Lists
 * would say that there is nothing, and print it.
 */
export const refusedIfEmpty = <T>(): MonoTypeOperatorFunction<T> =>
  map((answer) => {
    if (!isRecord(answer)) return answer;
    const { success, data, result, error, message } = answer;
    const saysNo = data === false || result === false || error || (success === false && message);
    return saysNo && isEmpty([data, result])
      ? { ...answer, success: false, data: undefined, result: undefined }
      : answer;
  });
