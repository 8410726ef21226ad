import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, FormGroupDirective, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton, MatIconButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatInput } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { exhaustMap, Subject, switchMap } from 'rxjs';
import { CaptchaService } from '../../../../core/api/captcha.service';
import { DialogScreen } from '../../../../core/dialogs';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { MessageService } from '../../../../core/messages/message.service';
import { svgAddress } from '../../../../core/text/markup';
import { required } from '../../../../shared/forms/controls';
import { DocumentPipeline } from '../document-pipeline';

/** Opens a registered document for anyone who has its code and solves the captcha. */
@Component({
  selector: 'app-captcha-dialog',
  imports: [
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    MatFormFieldModule,
    MatIcon,
    MatIconButton,
    MatInput,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './captcha-dialog.component.html',
  styleUrl: './captcha-dialog.component.scss',
})
export class CaptchaDialogComponent implements DialogScreen<{ file_uuid: string }, undefined> {
  readonly data = inject<{ file_uuid: string }>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, undefined>>(MatDialogRef);

  private readonly service = inject(CaptchaService);
  private readonly messages = inject(MessageService);
  private readonly documents = inject(DocumentPipeline);

  private readonly wanted = new Subject<void>();
  private readonly answered = new Subject<string>();
  private readonly captcha = signal<{ uuid: string; svg: string } | undefined>(undefined);

  protected readonly picture = computed(() => {
    const svg = this.captcha()?.svg;
    return svg && svgAddress(svg);
  });
  protected readonly form = this.initForm();
  private readonly sentForm = viewChild.required(FormGroupDirective);

  constructor() {
    this.wanted
      .pipe(
        switchMap(() => this.service.GetCaptcha(this.service.GenerateGuid())),
        takeUntilDestroyed(),
      )
      .subscribe((captcha) => this.captcha.set(captcha));

    const indicator = inject(IndicatorService);
    this.answered
      .pipe(
        exhaustMap((answer) =>
          this.service
            .GetFiledata(this.data.file_uuid, this.captcha()?.uuid ?? '', answer)
            .pipe(indicator.whileWaiting()),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(({ success, data }) => {
        if (success && data) this.open(data as TDocumentDefinitions);
        else this.refuse();
      });

    this.generateCaptcha();
  }

  protected generateCaptcha(): void {
    this.wanted.next();
  }

  protected onRefresh(): void {
    this.generateCaptcha();
  }

  protected onCommit(): void {
    if (this.form.valid) this.answered.next(this.form.controls.captchaFormControl.value);
    else this.messages.showWarning('app_captcha_dialog_ts_2');
  }

  private open(definition: TDocumentDefinitions): void {
    this.dialogRef.close();
    this.documents.show({ docDefinition: definition, file_uuid: this.data.file_uuid });
  }

  private refuse(): void {
    this.messages.showError('app_captcha_dialog_ts_1');
    this.generateCaptcha();
    this.clearForm();
  }

  private initForm() {
    return new FormGroup({
      captchaFormControl: required('', Validators.minLength(5), Validators.maxLength(5)),
    });
  }

  /** Resets the submitted state too, or the emptied field would show an error. */
  private clearForm(): void {
    this.sentForm().resetForm();
  }
}
