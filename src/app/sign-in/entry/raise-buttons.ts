import { Component, input, output } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { DefaultImageDirective } from '../../shared/default-image.directive';

const styles = ':host { display: grid; }';

/** The entry pages' button that continues. */
@Component({
  selector: 'app-raise-button-blue',
  imports: [DefaultImageDirective, MatButton, MatIcon],
  template: `
    <button type="button" matButton="filled" (click)="ButtonClick.emit()">
      @if (iconType() === 'icon') {
        <mat-icon [svgIcon]="iconName()" />
      } @else {
        <img matButtonIcon width="22" height="22" alt="" [src]="customIconUrl()" />
      }
      {{ buttonText() }}
    </button>
  `,
  styles,
})
export class RaiseButtonBlueComponent {
  readonly buttonText = input.required<string>();
  readonly iconType = input<'icon' | 'image'>('icon');
  readonly iconName = input('arrow_forward');
  readonly customIconUrl = input('');
  readonly ButtonClick = output();
}

/** The entry pages' button that goes back. */
@Component({
  selector: 'app-raise-button-orange',
  imports: [MatButton, MatIcon],
  template: `
    <button type="button" matButton="filled" class="orange" (click)="ButtonClick.emit()">
      <mat-icon [svgIcon]="iconName()" />{{ buttonText() }}
    </button>
  `,
  styles,
})
export class RaiseButtonOrangeComponent {
  readonly buttonText = input.required<string>();
  readonly iconName = input('arrow_back');
  readonly ButtonClick = output();
}
