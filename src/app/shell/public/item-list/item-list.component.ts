import { Component, computed, input, output, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IcerikKaydi } from '../../../core/api/records-site';
import { DefaultImageDirective } from '../../../shared/default-image.directive';
import { lastPage } from '../../../shared/pager/pager-entries';
import { PagerComponent } from '../../../shared/pager/pager.component';
import { PicturePipe } from '../picture.pipe';
import { RecordDateComponent } from '../record-date.component';

/** Shows records of the site as cards. The parent decides what a press opens. */
@Component({
  selector: 'app-item-list',
  imports: [
    DefaultImageDirective,
    MatButton,
    PagerComponent,
    PicturePipe,
    RecordDateComponent,
    RouterLink,
    TranslatePipe,
  ],
  host: { '(window:resize)': 'onResize()' },
  templateUrl: './item-list.component.html',
  styleUrl: './item-list.component.scss',
})
export class ItemListComponent {
  readonly dataSource = input.required<IcerikKaydi[]>();
  readonly title = input('');
  readonly buttonText = input('');
  readonly showAllButton = input(false);
  readonly showPagination = input(false);
  readonly totalCount = input(0);
  /** 0 shows all cards at once. */
  readonly pageSize = input(0);

  readonly itemClick = output<IcerikKaydi>();
  readonly buttonClick = output();
  readonly pageChange = output<number>();

  protected readonly page = signal(1);
  protected readonly maxPagiSize = signal(pagesThatFit());

  protected readonly cards = computed(() => {
    const size = this.pageSize() || this.dataSource().length;
    return this.dataSource().slice((this.page() - 1) * size, this.page() * size);
  });
  protected readonly lastPage = computed(() => lastPage(this.totalCount(), this.pageSize()));

  protected onItemClick(item: IcerikKaydi): void {
    this.itemClick.emit(item);
  }

  protected onButtonClick(): void {
    this.buttonClick.emit();
  }

  protected onPageChange(page: number): void {
    this.page.set(page);
    this.pageChange.emit(page);
  }

  protected onResize(): void {
    this.maxPagiSize.set(pagesThatFit());
  }
}

const pagesThatFit = (): number => (innerWidth <= 768 ? 5 : 10);
