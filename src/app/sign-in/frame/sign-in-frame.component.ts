import { booleanAttribute, Component, input, output } from '@angular/core';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DefaultImageDirective } from '../../shared/default-image.directive';

/** Stands around the forms of sign-in and sign-up: a single column on phones, two beside each other from 768 px. */
@Component({
  selector: 'app-sign-in-frame',
  imports: [DefaultImageDirective, MatButton, MatIcon, MatIconButton, TranslatePipe],
  templateUrl: './sign-in-frame.component.html',
  styleUrl: './sign-in-frame.component.scss',
})
export class SignInFrameComponent {
  /** The page's name, above the form or, where there is room, at its head. */
  readonly narrowTitle = input.required<string>();
  readonly wideTitle = input.required<string>();
  /** May hold markup. */
  readonly footer = input.required<string>();
  readonly backOnWide = input(false, { transform: booleanAttribute });
  readonly goBack = output();
}
