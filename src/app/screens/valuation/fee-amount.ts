import { textOf } from '../../shared/liste/cells';

/** Empty when the server names no amount. */
export const feeAmount = (amount: unknown): string => textOf(amount) && `${textOf(amount)} TL`;
