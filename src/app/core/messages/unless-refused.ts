import { filter, MonoTypeOperatorFunction } from 'rxjs';
import { ApiCevabi } from '../api/records';
import { MessageService } from './message.service';

/** Reports a refused load and drops it. An empty list would tell the owner that no share fits. */
export const unlessRefused = <Answer extends ApiCevabi>(
  messages: MessageService,
): MonoTypeOperatorFunction<Answer> =>
  filter(({ success, data, error, message }) => {
    const refused = !!error || !(success || data);
    if (refused) messages.showRefusal(error || message);
    return !refused;
  });
