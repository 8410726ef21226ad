import { inject, Injector, Type } from '@angular/core';
import { MatDialog, MatDialogConfig, MatDialogRef } from '@angular/material/dialog';
import { map, Observable } from 'rxjs';
import { ConfirmDialogComponent, Question } from './messages/confirm-dialog.component';

/**
 * What a dialog shows of itself to its openers: what goes in and what comes out.
 * Both are public fields: `data = inject<In>(MAT_DIALOG_DATA)` and
 * `dialogRef = inject<MatDialogRef<unknown, Out>>(MatDialogRef)`.
 */
export interface DialogScreen<In, Out> {
  readonly data: In;
  readonly dialogRef: MatDialogRef<unknown, Out>;
}

/** Opens dialogs that see the services of whoever calls this: a field of the component that opens them. */
export function injectDialogs() {
  const dialog = inject(MatDialog);
  const injector = inject(Injector);
  return {
    open<In, Out>(
      screen: Type<DialogScreen<In, Out>>,
      data: In,
      config: Omit<MatDialogConfig<In>, 'data' | 'injector'> = {},
    ): MatDialogRef<DialogScreen<In, Out>, Out> {
      return dialog.open<DialogScreen<In, Out>, In, Out>(screen, { ...config, data, injector });
    },

    /** True when the user agrees; false for every other way out. */
    ask(question: Question): Observable<boolean> {
      return ConfirmDialogComponent.open(dialog, question).afterClosed().pipe(map(Boolean));
    },
  };
}
