import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MatDialog,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';

/** What a message or question dialog says; texts may be keys of the dictionary. */
export interface Question {
  title: string;
  /** Names the record that the question is about, as `rowName` does. It stays above a long body. */
  about?: string;
  body?: string;
  confirm: string;
  kapatButonGoster?: boolean;
  phoneNumber?: string;
  /** A key whose text holds markup. */
  htmlContent?: string;
  /** Only the buttons close it: no tap outside and no Escape. */
  disableClose?: boolean;
}

/** A message to read, or a question: closes with true when the user agrees, with "" by the other button. */
@Component({
  selector: 'app-confirm-dialog',
  imports: [
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    TranslatePipe,
  ],
  templateUrl: './confirm-dialog.component.html',
  styleUrl: './confirm-dialog.component.scss',
})
export class ConfirmDialogComponent implements Question {
  // The opener sets these right after opening, before the first rendering.
  title = '';
  about?: string;
  body?: string;
  confirm = '';
  kapatButonGoster = true;
  phoneNumber?: string;
  htmlContent?: string;

  /** Beyond this many characters a text is a passage to read, such as an agreement. */
  protected readonly longText = 180;

  /**
   * Lets the focused button say the text, and the record before it: after a press on a row's button, a
   * screen reader may leave out the title. The dialog before may still be fading out.
   */
  protected readonly contentId: string;

  constructor() {
    const dialog = inject(MatDialogRef);
    dialog.updateSize('480px');
    this.contentId = `${dialog.id}-content`;
  }

  static open(
    dialog: MatDialog,
    question: Question,
  ): MatDialogRef<ConfirmDialogComponent, boolean | ''> {
    const opened = dialog.open<ConfirmDialogComponent, undefined, boolean | ''>(
      ConfirmDialogComponent,
      {
        autoFocus: '[cdkFocusInitial]',
        disableClose: question.disableClose ?? false,
        // Without a limit, large text pushes the buttons below the edge of the screen.
        maxHeight: 'calc(100dvh - 32px)',
      },
    );
    Object.assign(opened.componentInstance, question);
    return opened;
  }
}
