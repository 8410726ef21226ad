import { inject, Injector, Type } from '@angular/core';
import { MatDialog, MatDialogConfig, MatDialogRef } from '@angular/material/dialog';
import { MAT_FORM_FIELD_DEFAULT_OPTIONS } from '@angular/material/form-field';
import { NavigationEnd, Router } from '@angular/router';
import { filter, map, Observable, takeUntil } from 'rxjs';
import { formFieldDefaults } from './kit/form-field-defaults';
import { ConfirmDialogComponent, Question } from './messages/confirm-dialog.component';
import { AuthenticationService } from './session/authentication.service';

/**
 * Lets the compiler check a dialog's data and result. The dialog declares two public fields: `data
 * = inject<In>(MAT_DIALOG_DATA)` and `dialogRef = inject<MatDialogRef<unknown,
 * Out>>(MatDialogRef)`.
 */
export interface DialogScreen<In, Out> {
  readonly data: In;
  readonly dialogRef: MatDialogRef<unknown, Out>;
}

/**
 * Opens dialogs with the caller's injector, so they see the same services. Call it in a field
 * initialiser of the component that opens them.
 */
export function injectDialogs() {
  const dialog = inject(MatDialog);
  const session = inject(AuthenticationService);
  const router = inject(Router);
  const injector = withFieldDefaults(inject(Injector));

  /** A slow answer may open a dialog while the next page is on its way, which it would then cover. */
  function closeWithPage(opened: MatDialogRef<unknown>): void {
    const page = router.url;
    router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd && router.url !== page),
        takeUntil(opened.afterClosed()),
      )
      .subscribe(() => opened.close());
  }

  return {
    open<In, Out>(
      screen: Type<DialogScreen<In, Out>>,
      data: In,
      config: Omit<MatDialogConfig<In>, 'data' | 'injector'> = {},
    ): MatDialogRef<DialogScreen<In, Out>, Out> {
      const opened = dialog.open<DialogScreen<In, Out>, In, Out>(screen, {
        ...config,
        data,
        injector,
      });
      closeWithPage(opened);
      // The end of the session closes the dialog too, which is no answer of the user's.
      const closed = opened.afterClosed().pipe(session.untilItEnds());
      return Object.assign(opened, { afterClosed: () => closed });
    },

    /** Emits true when the user confirms, and false when the dialog closes in any other way. */
    ask(question: Question): Observable<boolean> {
      const opened = ConfirmDialogComponent.open(dialog, question);
      closeWithPage(opened);
      return opened.afterClosed().pipe(session.untilItEnds(), map(Boolean));
    },
  };
}

/** A root service or the layout opens its dialogs outside the portals, which provide the defaults. */
function withFieldDefaults(opener: Injector): Injector {
  if (opener.get(MAT_FORM_FIELD_DEFAULT_OPTIONS, null)) return opener;
  return Injector.create({ parent: opener, providers: formFieldDefaults });
}
