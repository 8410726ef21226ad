import { computed, inject, signal } from '@angular/core';
import {
  catchError,
  defer,
  EMPTY,
  finalize,
  MonoTypeOperatorFunction,
  Observable,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { failureText } from '../../core/failure-text';
import { MessageService } from '../../core/messages/message.service';

/**
 * The save of a wizard that leaves its form before the answer comes. It keeps the reason of a failure
 * for the page, because a message soon goes. Create it in a field initialiser.
 */
export class Saving {
  private readonly messages = inject(MessageService);
  private readonly isRunning = signal(false);
  private readonly reason = signal('');

  readonly running = this.isRunning.asReadonly();
  /** Why the last try failed, as a key or a text. Empty when it didn't, and during the next one. */
  readonly failure = computed(() => (this.running() ? '' : this.reason()));

  /**
   * Makes one try. `notSent` is the reason when it ends before the request, for lack of a letter or
   * a file. The user has been told of that.
   */
  run<T>(save: Observable<T>, notSent: string): Observable<T> {
    return defer(() => {
      this.reason.set(notSent);
      this.isRunning.set(true);
      return save.pipe(
        tap(() => this.reason.set('')),
        finalize(() => this.isRunning.set(false)),
      );
    });
  }

  /**
   * Follows the request that files, which must be a quiet one. After a refusal or a lost answer it
   * completes without a value. The page tells why. Of a lost answer a message warns as well, because
   * whoever overlooks it may file twice.
   */
  accepted<Answer extends { success: boolean }>(
    refusal: (answer: Answer) => string,
  ): MonoTypeOperatorFunction<Answer> {
    return (request) =>
      request.pipe(
        catchError((error: unknown) => {
          this.messages.showError(failureText(error));
          return this.fail(failureText(error));
        }),
        switchMap((answer) => (answer.success ? of(answer) : this.fail(refusal(answer)))),
      );
  }

  private fail(reason: string): Observable<never> {
    this.reason.set(reason);
    return EMPTY;
  }
}
