import { filter, map, OperatorFunction, pipe } from 'rxjs';
import { ApiCevabi } from '../../core/api/records';

/**
 * For operations whose answers need not carry `success`. A refusal without data completes like a
 * failed request, or it would read as "no office" or "no free hour".
 */
export const judgedByData = <Data>(): OperatorFunction<Partial<ApiCevabi<Data>>, ApiCevabi<Data>> =>
  pipe(
    filter(({ success, data }) => success !== false || !!data),
    map(({ data }) => ({ success: true, data })),
  );
