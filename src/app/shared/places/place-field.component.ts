import { booleanAttribute, Component, computed, input } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../core/api/records';
import { SearchSelectComponent } from '../forms/search-select.component';
import { Level } from './level';

/** One level of a cascade as a form field. Projected buttons stand beside it. Its texts are keys. */
@Component({
  selector: 'app-place-field',
  imports: [MatIcon, MatIconButton, SearchSelectComponent, TranslatePipe],
  templateUrl: './place-field.component.html',
  styleUrl: './place-field.component.scss',
})
export class PlaceFieldComponent<Row extends { ID: Id }> {
  readonly level = input.required<Level<Row>>();
  readonly label = input.required<string>();
  readonly placeholder = input('');
  readonly hint = input('');
  readonly error = input('');
  readonly refreshable = input(false, { transform: booleanAttribute });

  protected readonly text = (row: Row) => this.level().text(row);
  /** Picking the same row above again loads nothing, so a failed level always needs the button. */
  protected readonly offersRefresh = computed(() => this.refreshable() || this.level().failed());
  protected readonly failure = computed(() => (this.level().failed() ? 'app_place_field_2' : ''));
}
