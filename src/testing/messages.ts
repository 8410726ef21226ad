import { inject, Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { MatSnackBar } from '@angular/material/snack-bar';
import { ConfirmDialogComponent } from '../app/core/messages/confirm-dialog.component';

/** A long message stands in a dialog, whose title tells its kind. */
const kindByTitle: Record<string, string> = {
  app_message_service_ts_2: 'success',
  app_message_service_ts_3: 'info',
  app_message_service_ts_4: 'warning',
  app_message_service_ts_5: 'error',
};

@Injectable({ providedIn: 'root' })
class MessageLog {
  /** Entries are read late, because a dialog gets its texts after it has opened. */
  readonly entries: (() => string | undefined)[] = [];

  constructor() {
    const snackBar = inject(MatSnackBar);
    const open = snackBar.openFromComponent.bind(snackBar);
    snackBar.openFromComponent = (component, config) => {
      const kind = String(config?.panelClass).replace('snack-', '');
      this.entries.push(() => `${kind}: ${String(config?.data)}`);
      return open(component, config);
    };
    inject(MatDialog).afterOpened.subscribe((opened) => {
      const dialog: unknown = opened.componentInstance;
      if (!(dialog instanceof ConfirmDialogComponent)) return;
      this.entries.push(() => {
        const kind = kindByTitle[dialog.title];
        return kind && `${kind}: ${dialog.body}`;
      });
    });
  }
}

/** Starts the record of messages. Opening a screen or a dialog, and answering a request, do so too. */
export function watchMessages(): void {
  TestBed.inject(MessageLog);
}

/** Every message shown so far, in a snack bar or a dialog, oldest first: `'error: some_key'`. */
export const messages = (): string[] =>
  TestBed.inject(MessageLog).entries.flatMap((entry) => entry() ?? []);
