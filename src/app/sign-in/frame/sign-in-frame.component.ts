import { booleanAttribute, Component, input, output } from '@angular/core';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DefaultImageDirective } from '../../shared/default-image.directive';

/** The frame of the sign-in and sign-up forms: one column on phones, and two from 768 px. */
@Component({
  selector: 'app-sign-in-frame',
  imports: [DefaultImageDirective, MatButton, MatIcon, MatIconButton, TranslatePipe],
  templateUrl: './sign-in-frame.component.html',
  styleUrl: './sign-in-frame.component.scss',
})
export class SignInFrameComponent {
  /** The page's heading on narrow screens and on wide ones. */
  readonly narrowTitle = input.required<string>();
  readonly wideTitle = input.required<string>();
  /** May hold markup. */
  readonly footer = input.required<string>();
  readonly backOnWide = input(false, { transform: booleanAttribute });
  readonly goBack = output();
}
