import { signal, Type } from '@angular/core';
import { MatDialogConfig } from '@angular/material/dialog';
import { DialogScreen, injectDialogs } from '../../core/dialogs';
import { injectCodeFetcher } from '../../core/fetch-code';

/** Opens dialogs that show a list of their own over this one, whose rows are out of sight meanwhile. */
export class ListDialogs {
  private readonly dialogs = injectDialogs();
  private readonly fetchCode = injectCodeFetcher();

  readonly areOpen = signal(false);

  open<In>(
    dialog: () => Promise<Type<DialogScreen<In, unknown>>>,
    data: In,
    config: Omit<MatDialogConfig<In>, 'data' | 'injector'>,
  ): void {
    this.fetchCode(dialog, (screen) => {
      this.areOpen.set(true);
      this.dialogs
        .open(screen, data, config)
        .afterClosed()
        .subscribe(() => this.areOpen.set(false));
    });
  }
}
