import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler, inject } from '@angular/core';
import { config, TimeoutError } from 'rxjs';
import { MayBeSaved } from '../failure-text';
import { MessageService } from './message.service';

/**
 * An answer that a subscriber can't read would stop its screen without a word. Failed requests come
 * here too when they were quiet and nobody handles them: they stay on the console.
 */
export function tellUnreadAnswers(): void {
  const messages = inject(MessageService);
  const errors = inject(ErrorHandler);
  config.onUnhandledError = (error: unknown) => {
    errors.handleError(error);
    const isFailure = [HttpErrorResponse, TimeoutError, MayBeSaved].some(
      (kind) => error instanceof kind,
    );
    if (!isFailure) messages.showError('app_api_interceptor_ts_7');
  };
}
