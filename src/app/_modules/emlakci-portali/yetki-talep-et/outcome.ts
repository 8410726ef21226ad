import { TalepSonucu } from '../../../core/api/records-authorities';

/** The answer's entries name no share, so this only tells whether all, some or none were requested. */
export interface Outcome {
  requested: 'all' | 'some' | 'none';
  /** Keys or texts, each once. Empty only when all were requested. */
  errors: string[];
}

export function outcomeOf(answer: unknown): Outcome {
  const entries = entriesOf(answer);
  const failures = entries.filter((entry) => !entry?.success);
  const anyRequested = failures.length < entries.length;
  if (anyRequested && !failures.length) return { requested: 'all', errors: [] };

  const general = anyRequested ? 'app_yetki_talep_et_ts_30' : 'app_yetki_talep_et_ts_29';
  const reasons = failures.map((entry) =>
    typeof entry?.message === 'string' && entry.message.trim() ? entry.message : general,
  );
  return {
    requested: anyRequested ? 'some' : 'none',
    errors: reasons.length ? [...new Set(reasons)] : [general],
  };
}

/**
 * The entries may come inside another list, whose other elements mean nothing. An answer that is no
 * list speaks for the whole request.
 */
function entriesOf(answer: unknown): (Partial<TalepSonucu> | null)[] {
  if (!Array.isArray(answer)) return [answer as Partial<TalepSonucu> | null];
  return (Array.isArray(answer[0]) ? answer[0] : answer) as Partial<TalepSonucu>[];
}
