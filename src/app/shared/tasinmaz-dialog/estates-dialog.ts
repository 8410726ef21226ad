import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, map, Observable, switchMap } from 'rxjs';
import { injectDialogs } from '../../core/dialogs';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { AranabilirTasinmaz } from './estate-search';
import { TasinmazDialogComponent } from './tasinmaz-dialog.component';

const size = { width: '100%', maxWidth: '1000px', panelClass: 'mobile-fullscreen' };

/** Requests real estates and lists them in a dialog. Park the screen's list while `isOpen`. */
export function injectEstatesDialog() {
  const destroyRef = inject(DestroyRef);
  const dialogs = injectDialogs();
  // This is a read, but a double tap would open the dialog twice.
  const oneAtATime = injectOneAtATime();
  const isOpen = signal(false);

  /** After a refusal `estatesIn` tells the user and returns undefined. */
  function open<Answer>(
    request: Observable<Answer>,
    estatesIn: (answer: Answer) => AranabilirTasinmaz[] | undefined,
  ): void {
    oneAtATime(request, { saves: false })
      .pipe(
        map(estatesIn),
        filter(Boolean),
        switchMap((estates) => {
          isOpen.set(true);
          return dialogs.open(TasinmazDialogComponent, estates, size).beforeClosed();
        }),
        takeUntilDestroyed(destroyRef),
      )
      .subscribe(() => isOpen.set(false));
  }

  return { open, isOpen: isOpen.asReadonly() };
}
