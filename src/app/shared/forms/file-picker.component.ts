import {
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  inject,
  Injector,
  input,
  output,
} from '@angular/core';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { injectPickedFile } from '../../core/upload/picked-files';
import { injectTellChange } from './tell-change';

/**
 * Picks one file at a time and lists those that the screen has kept. It refuses an empty file; the
 * screen checks the largest size, the kind and doubles. Projected content, such as a mark for
 * "required", stands beside the label.
 */
@Component({
  selector: 'app-file-picker',
  imports: [MatButton, MatIcon, MatIconButton, TranslatePipe],
  templateUrl: './file-picker.component.html',
  styleUrl: './file-picker.component.scss',
})
export class FilePickerComponent {
  readonly label = input.required<string>();
  readonly button = input('app_file_picker_1');
  readonly accept = input('');
  readonly names = input<readonly string[]>([]);
  /** Dims the button, which still takes further files. */
  readonly done = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  /** Emits before the device's chooser opens, which the user may close without a file. */
  readonly opening = output();
  readonly picked = output<File>();
  /** Emits the file's index in `names`. */
  readonly removed = output<number>();

  /** Each change makes new rows: a file with the pressed bin of another would go by a double tap. */
  protected readonly files = computed(() => this.names().map((name) => ({ name })));

  private readonly injector = inject(Injector);
  private readonly pickedFile = injectPickedFile();
  private readonly tellChange = injectTellChange();

  protected take(chooser: HTMLInputElement): void {
    const file = this.pickedFile(chooser);
    if (!file) return;
    const before = this.names().length;
    this.picked.emit(file);
    const tellIfKept = () => {
      if (this.names().length > before) this.tellChange();
    };
    afterNextRender(tellIfKept, { injector: this.injector });
  }
}
