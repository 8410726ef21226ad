import { Component, input, output } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { ResumableSender } from '../belge-gonder-ayrinti/resumable-sender';

/** The percentage of a transfer, and the button that stops and continues it. */
@Component({
  selector: 'app-transfer-progress',
  imports: [MatButton],
  template: `
    @let progress = transfer().progress();
    @if (progress !== 100) {
      <button
        type="button"
        matButton="outlined"
        disabledInteractive
        [disabled]="transfer().disableContinueStopButton()"
        (click)="pressed.emit()"
      >
        {{ transfer().stopUploadText() }}
      </button>
      <span class="ring"></span>
    }
    <span role="status">% {{ progress }}</span>
  `,
  styleUrl: './transfer-progress.component.scss',
})
export class TransferProgressComponent {
  readonly transfer = input.required<ResumableSender>();
  readonly pressed = output();
}
