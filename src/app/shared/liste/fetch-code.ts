import { inject } from '@angular/core';
import { from } from 'rxjs';
import { connectionText } from '../../core/failure-text';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';

/** Fetches code that is needed only now. Without a connection the user is told, and nothing happens. */
export function injectCodeFetcher() {
  const indicator = inject(IndicatorService);
  const messages = inject(MessageService);
  return <T>(load: () => Promise<T>, use: (code: T) => void): void => {
    from(load())
      .pipe(indicator.whileWaiting())
      .subscribe({
        next: use,
        error: (error: unknown) => {
          console.warn('A part of the application could not be fetched', error);
          messages.showError(connectionText());
        },
      });
  };
}
