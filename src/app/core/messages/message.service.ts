import { inject, Injectable, Type } from '@angular/core';
import { MatDialog, MatDialogRef } from '@angular/material/dialog';
import { MatSnackBar } from '@angular/material/snack-bar';
import { Subject } from 'rxjs';
import { injectText } from '../translation/text';
import { failed, failureText, MayBeSaved, refusalText } from '../failure-text';
import { ConfirmDialogComponent } from './confirm-dialog.component';
import {
  ErrorSnackBarComponent,
  InfoSnackBarComponent,
  SuccessSnackBarComponent,
  WarningSnackBarComponent,
} from './snack-bars';

interface Kind {
  bar: Type<unknown>;
  panelClass: string;
  title: string;
}

const success: Kind = {
  bar: SuccessSnackBarComponent,
  panelClass: 'snack-success',
  title: 'app_message_service_ts_2',
};
const info: Kind = {
  bar: InfoSnackBarComponent,
  panelClass: 'snack-info',
  title: 'app_message_service_ts_3',
};
const warning: Kind = {
  bar: WarningSnackBarComponent,
  panelClass: 'snack-warning',
  title: 'app_message_service_ts_4',
};
const error: Kind = {
  bar: ErrorSnackBarComponent,
  panelClass: 'snack-error',
  title: 'app_message_service_ts_5',
};

/** Nobody reads more than this in the two seconds of a snack bar. */
const longest = 64;

type Result = boolean | '' | undefined;
/** The dialog that was opened; false when the same text is being shown; null for a snack bar. */
type Shown = MatDialogRef<ConfirmDialogComponent, Result> | false | null;

/** Tells the user what happened: short texts in a snack bar, long ones in a dialog. Texts may be keys. */
@Injectable({ providedIn: 'root' })
export class MessageService {
  private readonly text = injectText();
  private readonly snackBar = inject(MatSnackBar);
  private readonly dialog = inject(MatDialog);

  /** The user has closed the notice that something may have been saved. */
  readonly doubtRead = new Subject<void>();

  showSuccess(text: string | null | undefined, onClose?: () => void): Shown {
    return this.show(success, text, false, false, () => onClose?.());
  }

  showInfo(
    text: string | null | undefined,
    forceDialog?: unknown,
    closeButton = false,
    onClose?: (result: Result) => void,
  ): Shown {
    return this.show(info, text, forceDialog, closeButton, onClose);
  }

  showWarning(text: string | null | undefined, onClose?: () => void): Shown {
    return this.show(warning, text, false, false, () => onClose?.());
  }

  showError(
    text: string,
    forceDialog?: unknown,
    closeButton = false,
    onClose?: (result: Result) => void,
  ): Shown {
    return this.show(error, text, forceDialog, closeButton, onClose);
  }

  /**
   * Tells the user that the server refused. `reason` is the field of the answer that says why. The
   * server may leave it empty or put a record there; then `fallback` shows, by default a general text.
   */
  showRefusal(reason: unknown, fallback = failed, forceDialog = false): Shown {
    const text = refusalText(reason, fallback);
    return forceDialog ? this.showError(text, true) : this.showError(text);
  }

  /** Tells the user that a request got no proper answer. */
  showFailure(error: unknown): void {
    const text = failureText(error);
    if (error instanceof MayBeSaved) {
      this.showError(text, false, false, () => this.doubtRead.next());
    } else this.showError(text);
  }

  private show(
    kind: Kind,
    text: string | null | undefined,
    forceDialog: unknown,
    kapatButonGoster: boolean,
    onClose?: (result: Result) => void,
  ): Shown {
    if (!text) return null;
    const body = this.text(text);
    if (body.length <= longest && !forceDialog) {
      this.snackBar.openFromComponent(kind.bar, {
        data: body,
        duration: 2000,
        horizontalPosition: 'end',
        verticalPosition: 'top',
        panelClass: kind.panelClass,
      });
      return null;
    }
    if (this.dialog.openDialogs.some((open) => bodyOf(open.componentInstance) === body)) {
      return false;
    }
    const opened = ConfirmDialogComponent.open(this.dialog, {
      title: kind.title,
      body,
      confirm: 'app_message_service_ts_1',
      kapatButonGoster,
    });
    if (onClose) opened.afterClosed().subscribe(onClose);
    return opened;
  }
}

const bodyOf = (screen: unknown): unknown => (screen as { body?: unknown } | null)?.body;
