import { map, MonoTypeOperatorFunction } from 'rxjs';

type Answer = Record<string, unknown>;

/** The fields in which operations say whether they succeeded. */
const verdicts = ['success', 'data', 'result', 'islemDurum'];

const isRecord = (value: unknown): value is Answer =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * The first thing that is found in an answer or in a record inside it, as the registry wraps the
 * answers of the systems behind it. A list says nothing, because its entries have their own outcomes,
 * and a record as the error is an exception's.
 */
function find<T>(answer: unknown, look: (record: Answer) => T | undefined): T | undefined {
  if (!isRecord(answer)) return undefined;
  let found = look(answer);
  for (const field in answer) if (field !== 'error') found ??= find(answer[field], look);
  return found;
}

/** The record that says no in the answer to a save or a check. A missing field says nothing. */
export const refusalIn = (answer: unknown): Answer | undefined =>
  find(answer, (record) =>
    verdicts.some((field) => record[field] === false) ? record : undefined,
  );

/** The fields in which operations give the reason of a refusal: "error_desc", "SonucAciklama" … */
const reason = /^(message|err(or)?(_desc|message)?|\w*aciklama|data|result)$/i;

/** A text for people: no number, no markup and no record as JSON. */
const isReadable = (value: unknown): value is string =>
  typeof value === 'string' && /^[^[{<]*\p{L}/u.test(value);

const reasonIn = (refusal: unknown): string | undefined =>
  find(refusal, (record) =>
    Object.keys({ message: '', ...record })
      .filter((field) => reason.test(field))
      .map((field) => record[field])
      .find(isReadable)
      ?.trim(),
  );

/**
 * Makes `success` say what the whole answer says, and gives the reason of a refusal in `message`,
 * whatever the operation calls it.
 */
export const judged = <T>(): MonoTypeOperatorFunction<T> =>
  map((answer) => {
    if (!isRecord(answer)) return answer;
    const refusal = refusalIn(answer);
    if (!refusal && answer['success']) return answer;
    const message = reasonIn(refusal) ?? reasonIn(answer);
    return { ...answer, ...refusal, ...(refusal && { success: false }), message };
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
