import { Component, DestroyRef, inject, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MAT_DIALOG_DATA, MatDialogRef, MatDialogState } from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { interval } from 'rxjs';
import { plainText } from '../../core/text/markup';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { injectOpenGateway } from './gateway-visit';

/** Tells the user that the e-government gateway is about to open. The dialog data is its address. */
@Component({
  selector: 'app-edevletpopup',
  imports: [DefaultImageDirective, TranslatePipe],
  templateUrl: './edevletpopup.component.html',
  styleUrl: './edevletpopup.component.scss',
})
export class EdevletpopupComponent implements OnInit {
  readonly data = inject<string>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, undefined>>(MatDialogRef);
  private readonly openGateway = injectOpenGateway();
  private readonly destroyed = inject(DestroyRef);

  /** Seconds until the gateway opens by itself. */
  private readonly forwardCount = signal(5);
  protected readonly strip = plainText;

  ngOnInit(): void {
    interval(1000)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(() => {
        this.forwardCount.update((left) => Math.max(left - 1, 0));
        if (this.forwardCount() === 0) this.gotoEdevlet();
      });
  }

  protected getForwardCountParams() {
    return { forwardCount: this.forwardCount() };
  }

  protected gotoEdevlet(): void {
    // The user has dismissed the dialog, or is already on the way to the gateway.
    if (this.dialogRef.getState() !== MatDialogState.OPEN) return;
    this.dialogRef.close();
    this.openGateway(this.data);
  }
}
