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

/** The names under which operations give the reason of a refusal. Some put it in place of the data. */
const reasons = [
  'message',
  'error',
  'err',
  'error_desc',
  'errorMessage',
  'ErrorMessage',
  'Aciklama',
  'SonucAciklama',
  'talepDurumAciklama',
];

/** A text for people: no number, no markup and no record as JSON. */
const isReadable = (value: unknown): value is string =>
  typeof value === 'string' && /^[^[{<]*\p{L}/u.test(value);

/** The reason in a refusal or in a record inside it. A record as the reason is an exception's. */
function reasonIn(refusal: Answer): string | undefined {
  const own = [...reasons, 'data', 'result'].map((field) => refusal[field]).find(isReadable);
  if (own) return own.trim();
  for (const [field, inner] of Object.entries(refusal)) {
    const reason = isRecord(inner) && !reasons.includes(field) && reasonIn(inner);
    if (reason) return reason;
  }
  return undefined;
}

/**
 * Makes `success` say what the whole answer says, and gives the reason of a refusal in `message`,
 * whatever the operation calls it.
 */
export const judged = <T>(): MonoTypeOperatorFunction<T> =>
  map((answer) => {
    if (!isRecord(answer)) return answer;
    const refusal = refusalIn(answer);
    if (!refusal && answer['success']) return answer;
    const message = reasonIn(refusal ?? answer) ?? reasonIn(answer);
    return refusal
      ? { ...answer, ...refusal, success: false, message }
      : { ...answer, ...(message && { message }) };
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
