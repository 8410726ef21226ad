import { Component, computed, input, linkedSignal, ViewEncapsulation } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MatOptionSelectionChange } from '@angular/material/core';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { KullaniciAdiKaydi, LogSorgusu } from '../../../core/api/records-institutions';
import { injectControlState } from '../../../shared/forms/control-state';
import { SelectSearchComponent } from '../../../shared/select-search/select-search.component';

const mostNames = 10;

/**
 * Chooses any number of users. The select isn't bound to the control: its value also holds the
 * select-all entry, and the control may hold null or an empty text, which Material refuses.
 */
@Component({
  selector: 'app-user-select',
  imports: [MatSelectModule, SelectSearchComponent, TranslatePipe],
  templateUrl: './user-select.component.html',
  styleUrl: './user-select.component.scss',
  // The styles must reach the panel of options, which Material creates.
  encapsulation: ViewEncapsulation.None,
})
export class UserSelectComponent {
  readonly control = input.required<FormControl<LogSorgusu['user']>>();
  readonly users = input.required<readonly KullaniciAdiKaydi[]>();

  private readonly state = injectControlState(this.control);
  private readonly chosen = computed(() => {
    const { value } = this.state();
    return Array.isArray(value) ? value : [];
  });

  protected readonly matches = linkedSignal(this.users);
  protected readonly allChosen = computed(() =>
    this.matches().every((user) => this.chosen().includes(user)),
  );
  protected readonly ticked = computed(() => [
    ...(this.allChosen() ? ['all'] : []),
    ...this.chosen(),
  ]);
  protected readonly summary = computed(() => {
    const names = this.chosen().map(({ KullaniciAdi }) => KullaniciAdi);
    const shown = names.slice(0, mostNames).join(', ');
    return names.length > mostNames ? `${shown} +${names.length - mostNames}` : shown;
  });

  /** Ticks or unticks these users, and leaves alone those that the search hides. */
  protected toggle(
    { isUserInput, source }: MatOptionSelectionChange,
    toggled: readonly KullaniciAdiKaydi[],
  ): void {
    if (!isUserInput) return;
    const isChosen = (user: KullaniciAdiKaydi) =>
      toggled.includes(user) ? source.selected : this.chosen().includes(user);
    this.control().setValue(this.users().filter(isChosen));
  }
}
