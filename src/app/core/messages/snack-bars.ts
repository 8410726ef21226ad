import { Component, Directive, inject, Injector, signal } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { MAT_SNACK_BAR_DATA } from '@angular/material/snack-bar';
import { pageKit } from '../kit/with-page-kit';

@Directive()
abstract class SnackBar {
  readonly data = inject<string>(MAT_SNACK_BAR_DATA);
  /** The icons come with the first page, and a message can show before it: that the session has ended. */
  protected readonly hasIcons = signal(false);

  constructor() {
    const injector = inject(Injector);
    pageKit()
      .then((kit) => injector.get(kit))
      .then(() => this.hasIcons.set(true))
      .catch(() => undefined); // Without a connection the text must do.
  }
}

@Component({
  selector: 'app-success-snack-bar',
  imports: [MatIcon],
  template: `@if (hasIcons()) {
      <mat-icon class="snack-icon" svgIcon="check_circle" />
    }
    {{ data }}`,
})
export class SuccessSnackBarComponent extends SnackBar {}

@Component({
  selector: 'info-snack-bar',
  imports: [MatIcon],
  template: `@if (hasIcons()) {
      <mat-icon class="snack-icon" svgIcon="info" />
    }
    {{ data }}`,
})
export class InfoSnackBarComponent extends SnackBar {}

@Component({
  selector: 'warning-snack-bar',
  imports: [MatIcon],
  template: `@if (hasIcons()) {
      <mat-icon class="snack-icon" svgIcon="warning" />
    }
    {{ data }}`,
})
export class WarningSnackBarComponent extends SnackBar {}

@Component({
  selector: 'app-error-snack-bar',
  imports: [MatIcon],
  template: `@if (hasIcons()) {
      <mat-icon class="snack-icon" svgIcon="error" />
    }
    {{ data }}`,
})
export class ErrorSnackBarComponent extends SnackBar {}
