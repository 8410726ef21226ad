import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  input,
  viewChild,
} from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { NotLoadedComponent } from '../not-loaded.component';
import { Agreement } from './agreement';

/** An agreement to read and tick. Without a heading or projected text, it shows the server's own. */
@Component({
  selector: 'app-agreement',
  imports: [MatCheckbox, MatIcon, NotLoadedComponent, TranslatePipe],
  templateUrl: './agreement.component.html',
  styleUrl: './agreement.component.scss',
})
export class AgreementComponent {
  readonly agreement = input.required<Agreement>();
  /** A key or a text. */
  readonly heading = input<string>();
  /** The key of the check box's label. */
  readonly tick = input.required<string>();
  /** The key of a warning that stands below the box while it is not ticked. */
  readonly warning = input('');

  private readonly warningLine = viewChild<ElementRef<HTMLElement>>('warningLine');

  protected readonly warns = computed(() => !!this.warning() && !this.agreement().accepted());

  constructor() {
    // The save button stays in sight, but the warning may appear far below a long text.
    afterRenderEffect(() => this.warningLine()?.nativeElement.scrollIntoView({ block: 'center' }));
  }
}
