import { Component, inject, input } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { injectMayDiscard } from '../../core/messages/may-discard';
import { injectStartOver } from '../../core/start-over';
import { StepActionsComponent } from './step-actions.component';
import { StepperComponent } from './stepper.component';

/**
 * What a result step shows around its card. After a failure it keeps the reason on the page, and its
 * main button leads back to what was entered.
 */
@Component({
  selector: 'app-save-result',
  imports: [MatButton, MatIcon, StepActionsComponent, TranslatePipe],
  template: `
    @if (failure()) {
      <p class="notice refused" role="alert">
        <mat-icon svgIcon="error" /><span>{{ failure() | translate }}</span>
      </p>
    } @else if (withoutResult()) {
      <p class="notice waiting">
        <mat-icon svgIcon="warning" /><span>{{ withoutResult() | translate }}</span>
      </p>
    }
    <ng-content />
    @if (failure()) {
      <app-step-actions next="app_save_result_1" (forward)="stepper.steps().previous()">
        <button type="button" matButton="outlined" (click)="discard()">
          {{ another() | translate }}
        </button>
      </app-step-actions>
    } @else if (another()) {
      <app-step-actions [next]="another()" (forward)="startOver()" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class SaveResultComponent {
  /** A key or a text; empty unless the save has failed. */
  readonly failure = input.required<string>();
  /** The same for a save that was accepted by an answer without a result. */
  readonly withoutResult = input('');
  /** The key of the button that starts anew. */
  readonly another = input.required<string>();

  protected readonly stepper = inject<StepperComponent<string>>(StepperComponent);
  protected readonly startOver = injectStartOver();
  private readonly mayDiscard = injectMayDiscard();

  protected discard(): void {
    this.mayDiscard().subscribe(() => this.startOver());
  }
}
