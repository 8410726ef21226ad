import {
  Component,
  DestroyRef,
  ElementRef,
  inject,
  OnInit,
  signal,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  COMPOSITION_BUFFER_MODE,
  FormGroup,
  ReactiveFormsModule,
  Validators,
} from '@angular/forms';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogContent,
  MatDialogRef,
  MatDialogState,
  MatDialogTitle,
} from '@angular/material/dialog';
import { catchError, defaultIfEmpty, defer, interval, map, of } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { ApiCevabi } from '../../core/api/records';
import { ProfilKaydi } from '../../core/api/records-site';
import { DialogScreen } from '../../core/dialogs';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { required } from '../../shared/forms/controls';
import { InputTabFocusDirective } from './input-tab-focus.directive';

export interface SmsDogrulamaVerisi {
  /** The new number, ten digits. */
  gsm: string;
  /** Stored as soon as the code proves the number. */
  profileData: ProfilKaydi;
  /** The user has had no mobile number so far. */
  isFirst: boolean;
}
export interface SmsDogrulamaSonucu {
  /** Null when the save got no answer: it may have arrived, and the user has been told. */
  codeVerification: boolean | null;
  /** Why the server sent no code, or refused the save. */
  reason?: string;
}

const seconds = 100;
const box = () => required('', Validators.maxLength(1));

/**
 * Sends a code to a new mobile number, and stores the profile with the code that the user types.
 * It tells the user nothing: closing without a result means that the number isn't proven.
 */
@Component({
  selector: 'app-sms-dogrulama-dialog',
  imports: [
    DefaultImageDirective,
    InputTabFocusDirective,
    MatButton,
    MatDialogActions,
    MatDialogContent,
    MatDialogTitle,
    ReactiveFormsModule,
  ],
  templateUrl: './sms-dogrulama-dialog.component.html',
  styleUrl: './sms-dogrulama-dialog.component.scss',
  // Else a character that a phone keyboard composes would count only once its box is left.
  providers: [{ provide: COMPOSITION_BUFFER_MODE, useValue: false }],
})
export class SmsDogrulamaDialogComponent
  implements OnInit, DialogScreen<SmsDogrulamaVerisi, SmsDogrulamaSonucu>
{
  readonly data = inject<SmsDogrulamaVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, SmsDogrulamaSonucu>>(MatDialogRef);
  private readonly genelService = inject(GenelService);
  private readonly oneAtATime = injectOneAtATime();
  private readonly destroyed = inject(DestroyRef);
  private readonly inputs = viewChildren<ElementRef<HTMLInputElement>>('box');

  protected readonly codeFormGroup = new FormGroup({
    code1: box(),
    code2: box(),
    code3: box(),
    code4: box(),
    code5: box(),
    code6: box(),
  });
  protected readonly seconds = seconds;
  protected readonly boxes = Object.keys(this.codeFormGroup.controls);
  /** How full the ring is, which is also the number of seconds left. */
  protected readonly percent = signal(seconds);

  constructor() {
    this.dialogRef.updateSize('440px');
  }

  ngOnInit(): void {
    // The request is quiet because the opener already tells the user that the number isn't proven.
    const send = this.genelService.quiet.SmsVerification(this.data.gsm, 1, '', new Date());
    this.oneAtATime(send, { saves: false })
      .pipe(
        catchError(() => of<ApiCevabi>({ success: false })),
        takeUntilDestroyed(this.destroyed),
      )
      .subscribe(({ success, message: reason }) => {
        if (success) this.countDown();
        else this.close({ codeVerification: false, reason });
      });
  }

  protected kodDogrula(): void {
    if (this.codeFormGroup.invalid) return;
    const code = Object.values(this.codeFormGroup.getRawValue()).join('');
    const save = defer(() => {
      // Closed before the answer, the dialog would pass for a failure, though the number is stored.
      this.dialogRef.disableClose = true;
      return this.genelService.UpdateProfileNoGSM(this.data.profileData, code);
    }).pipe(
      map(({ success, message: reason }) => ({ codeVerification: success, reason })),
      defaultIfEmpty({ codeVerification: null }),
    );
    this.oneAtATime(save).subscribe((result) => this.close(result));
  }

  protected beforeInput(event: InputEvent, place: number): void {
    // Phone keyboards often don't name Backspace when it is pressed.
    if (event.inputType === 'deleteContentBackward') this.eraseBefore(event, place);
    else this.fillIn(event);
  }

  /** A pasted or autofilled code arrives in one box, so spread it over all of them. */
  private fillIn(event: InputEvent): void {
    const code = event.data?.replace(/\s/g, '') ?? '';
    if (code.length !== this.boxes.length) return;
    event.preventDefault();
    Object.values(this.codeFormGroup.controls).forEach((field, place) => {
      field.setValue(code.charAt(place));
    });
  }

  /** Backspace in an empty box erases the character before it. */
  protected eraseBefore(event: Event, place: number): void {
    const [box, before] = [this.inputs()[place], this.inputs()[place - 1]];
    if (box?.nativeElement.value || !before) return;
    event.preventDefault();
    Object.values(this.codeFormGroup.controls)[place - 1]?.setValue('');
    before.nativeElement.focus();
  }

  private countDown(): void {
    this.inputs()[0]?.nativeElement.focus();
    const end = Date.now() + seconds * 1000;
    interval(1000)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(() => {
        // Use the clock, because timers pause while the user reads the SMS in another application.
        this.percent.set(Math.max(0, Math.round((end - Date.now()) / 1000)));
        if (this.percent() === 0 && !this.dialogRef.disableClose) this.close();
      });
  }

  /** The answer, the time-out and the user can all close the dialog. Only the first counts. */
  private close(result?: SmsDogrulamaSonucu): void {
    if (this.dialogRef.getState() === MatDialogState.OPEN) this.dialogRef.close(result);
  }
}
