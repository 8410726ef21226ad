import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { Observable, of } from 'rxjs';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { StepDirective } from './step.directive';
import { StepperComponent } from './stepper.component';

/** The buttons that end a step. Projected buttons, such as one that closes, stand before them. */
@Component({
  selector: 'app-step-actions',
  imports: [MatButton, MatIcon, TranslatePipe],
  host: { class: 'actions stay' },
  template: `
    <ng-content />
    @if (showsBack()) {
      <button type="button" matButton="outlined" (click)="goBack()">
        @if (backIcon()) {
          <mat-icon [svgIcon]="backIcon()" />
        }
        {{ back() | translate }}
      </button>
    }
    @if (next()) {
      <button
        matButton="filled"
        class="grow"
        [class]="ready() ? 'btn-next-active' : 'btn-next-passive'"
        [type]="submits() ? 'submit' : 'button'"
        [class.butonuDisabledGoster]="looksDisabled()"
        [class.waits]="waits() && !disabled()"
        [disabled]="disabled() || waits()"
        [disabledInteractive]="waits()"
        (click)="goForward($event)"
      >
        {{ next() | translate }}
        @if (nextIcon()) {
          <mat-icon iconPositionEnd [svgIcon]="nextIcon()" />
        }
      </button>
    }
  `,
  // Turning grey for the moment of a short load would flicker.
  styles: `
    @use '@angular/material' as mat;

    .waits {
      @include mat.button-overrides(
        (
          filled-disabled-container-color: var(--app-ready-button, var(--mat-sys-primary)),
          filled-disabled-label-text-color: var(--mat-sys-on-primary),
        )
      );
    }
  `,
})
export class StepActionsComponent {
  private readonly stepper = inject<StepperComponent<string>>(StepperComponent);
  private readonly indicator = inject(IndicatorService);
  private readonly step = inject(StepDirective, { optional: true });

  /** Keys of the buttons' texts. A button without a text is left out. */
  readonly back = input('');
  readonly next = input('');
  readonly backIcon = input('');
  readonly nextIcon = input('');
  readonly disabled = input(false);
  /** While false, the next button only looks disabled, so that a press can tell what is missing. */
  readonly ready = input(true);
  /** The next button submits the form around it, as Enter then does: handle `ngSubmit`, not `forward`. */
  readonly submits = input(false, { transform: booleanAttribute });
  /** Asks before the way back, where a step loses its input. It goes on once this emits. */
  readonly mayGoBack = input<() => Observable<unknown>>(() => of(true));
  /** Next was pressed. The screen checks and moves on. */
  readonly forward = output();
  /** Back was pressed. The previous step, if there is one, is already shown. */
  readonly backward = output();

  /** A load may answer the latest choice. The button keeps the focus meanwhile. */
  protected readonly waits = computed(() => !this.indicator.isRemoved);
  protected readonly showsBack = computed(() => !!this.back() && !this.stepper.steps().locked());
  protected readonly looksDisabled = computed(() => !this.ready() && !this.disabled());

  protected goForward(tap: MouseEvent): void {
    if (this.isLeft() || this.waits()) tap.preventDefault();
    else this.forward.emit();
  }

  protected goBack(): void {
    if (this.isLeft()) return;
    this.mayGoBack()().subscribe(() => {
      this.stepper.steps().previous();
      this.backward.emit();
    });
  }

  /** A quick second press can reach this step's buttons before the next step is drawn. */
  private isLeft(): boolean {
    return this.step?.shown() === false;
  }
}
