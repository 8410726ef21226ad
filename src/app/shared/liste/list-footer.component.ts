import { Component, computed, inject } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { LISTE } from './liste';
import { pagerEntries } from './pager';

/** Below the rows: where the page stands, the way to others, and how long they are. */
@Component({
  selector: 'app-list-footer',
  imports: [MatFormFieldModule, MatIcon, MatIconButton, MatSelectModule, TranslatePipe],
  templateUrl: './list-footer.component.html',
  styleUrl: './list-footer.component.scss',
  host: { '[class]': '"liste-footer " + (list.isScreenType() ?? "")' },
})
export class ListFooterComponent {
  protected readonly list = inject(LISTE);

  protected readonly entries = computed(() =>
    pagerEntries(this.list.currentPage(), this.list.lastPage(), this.list.maxPagiSize()),
  );
  protected readonly gosterilecekKayitSayisi = [8, 16, 24, 32, 64].map((size) => ({
    key: size,
    value: size,
  }));

  protected turnTo(page: number): void {
    const { list } = this;
    if (page !== list.currentPage() && page >= 1 && page <= list.lastPage())
      list.onPageChange(page);
  }

  protected choosePageSize(size: number): void {
    this.list.pageSize = size;
    this.list.onPageSizeChange();
  }
}
