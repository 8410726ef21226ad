import { Component, computed, input, output } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { pagerEntries } from './pager-entries';

/** The way to other pages: one back, one on, and some by their number. */
@Component({
  selector: 'app-pager',
  imports: [MatIcon, MatIconButton, TranslatePipe],
  templateUrl: './pager.component.html',
  styleUrl: './pager.component.scss',
})
export class PagerComponent {
  readonly page = input.required<number>();
  readonly lastPage = input.required<number>();
  /** How many numbers there is room for. */
  readonly most = input.required<number>();
  readonly pageChange = output<number>();

  protected readonly entries = computed(() =>
    pagerEntries(this.page(), this.lastPage(), this.most()),
  );

  protected turnTo(page: number): void {
    if (page !== this.page() && page >= 1 && page <= this.lastPage()) this.pageChange.emit(page);
  }
}
