import { Component, inject } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { MAT_SNACK_BAR_DATA } from '@angular/material/snack-bar';

@Component({
  selector: 'app-success-snack-bar',
  imports: [MatIcon],
  template: `<mat-icon class="snack-icon" svgIcon="check_circle" /> {{ data }}`,
})
export class SuccessSnackBarComponent {
  readonly data = inject<string>(MAT_SNACK_BAR_DATA);
}

@Component({
  selector: 'info-snack-bar',
  imports: [MatIcon],
  template: `<mat-icon class="snack-icon" svgIcon="info" /> {{ data }}`,
})
export class InfoSnackBarComponent {
  readonly data = inject<string>(MAT_SNACK_BAR_DATA);
}

@Component({
  selector: 'warning-snack-bar',
  imports: [MatIcon],
  template: `<mat-icon class="snack-icon" svgIcon="warning" /> {{ data }}`,
})
export class WarningSnackBarComponent {
  readonly data = inject<string>(MAT_SNACK_BAR_DATA);
}

@Component({
  selector: 'app-error-snack-bar',
  imports: [MatIcon],
  template: `<mat-icon class="snack-icon" svgIcon="error" /> {{ data }}`,
})
export class ErrorSnackBarComponent {
  readonly data = inject<string>(MAT_SNACK_BAR_DATA);
}
