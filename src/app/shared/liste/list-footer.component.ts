import { Component, computed, inject, signal, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { delay } from 'rxjs';
import { PagerComponent } from '../pager/pager.component';
import { LISTE } from './liste';

/** Below the rows: where the page stands, the way to others, and how long they are. */
@Component({
  selector: 'app-list-footer',
  imports: [MatFormFieldModule, MatSelectModule, PagerComponent, TranslatePipe],
  templateUrl: './list-footer.component.html',
  styleUrl: './list-footer.component.scss',
  host: { '[class]': '"liste-footer " + (isScreenType() ?? "")', '(window:resize)': 'onResize()' },
})
export class ListFooterComponent {
  protected readonly list = inject(LISTE);
  /** Changes with the rows, and not already when another page was asked for. */
  private readonly shown = computed(() => {
    const { length } = this.list.shownRows();
    return untracked(() => this.list.pageInfoParams(undefined, length));
  });
  /** Screen readers don't tell a text that changes in the same moment as the rows. */
  protected readonly told = toSignal(toObservable(this.shown).pipe(delay(500)), {
    initialValue: this.shown(),
  });

  protected readonly gosterilecekKayitSayisi = [8, 16, 24, 32, 64].map((size) => ({
    key: size,
    value: size,
  }));
  private readonly width = signal(window.innerWidth);
  protected readonly maxPagiSize = computed(() =>
    this.width() <= 768 ? 5 : this.width() <= 1199 ? 7 : 10,
  );

  protected onResize(): void {
    this.onSetPaginationSize();
  }

  private onSetPaginationSize(): void {
    this.width.set(window.innerWidth);
  }

  protected isScreenType(): 'small' | 'medium' | 'large' | undefined {
    const width = this.width();
    if (width <= 768) return 'small';
    if (width <= 1199) return 'medium';
    return width <= 1559 ? 'large' : undefined;
  }

  protected choosePageSize(size: number): void {
    this.list.pageSize = size;
    this.list.onPageSizeChange();
  }
}
