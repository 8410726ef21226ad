import { inject, Injector, Type } from '@angular/core';
import { MatDialog, MatDialogConfig, MatDialogRef } from '@angular/material/dialog';
import { MAT_FORM_FIELD_DEFAULT_OPTIONS } from '@angular/material/form-field';
import { map, Observable } from 'rxjs';
import { formFieldDefaults } from './kit/form-field-defaults';
import { ConfirmDialogComponent, Question } from './messages/confirm-dialog.component';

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
  const injector = withFieldDefaults(inject(Injector));
  return {
    open<In, Out>(
      screen: Type<DialogScreen<In, Out>>,
      data: In,
      config: Omit<MatDialogConfig<In>, 'data' | 'injector'> = {},
    ): MatDialogRef<DialogScreen<In, Out>, Out> {
      return dialog.open<DialogScreen<In, Out>, In, Out>(screen, { ...config, data, injector });
    },

    /** Emits true when the user confirms, and false when the dialog closes in any other way. */
    ask(question: Question): Observable<boolean> {
      return ConfirmDialogComponent.open(dialog, question).afterClosed().pipe(map(Boolean));
    },
  };
}

/** A root service or the layout opens its dialogs outside the portals, which provide the defaults. */
function withFieldDefaults(opener: Injector): Injector {
  if (opener.get(MAT_FORM_FIELD_DEFAULT_OPTIONS, null)) return opener;
  return Injector.create({ parent: opener, providers: formFieldDefaults });
}
