import { Component, inject } from '@angular/core';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { PagerComponent } from '../pager/pager.component';
import { LISTE } from './liste';

/** Below the rows: where the page stands, the way to others, and how long they are. */
@Component({
  selector: 'app-list-footer',
  imports: [MatFormFieldModule, MatSelectModule, PagerComponent, TranslatePipe],
  templateUrl: './list-footer.component.html',
  styleUrl: './list-footer.component.scss',
  host: { '[class]': '"liste-footer " + (list.isScreenType() ?? "")' },
})
export class ListFooterComponent {
  protected readonly list = inject(LISTE);

  protected readonly gosterilecekKayitSayisi = [8, 16, 24, 32, 64].map((size) => ({
    key: size,
    value: size,
  }));

  protected choosePageSize(size: number): void {
    this.list.pageSize = size;
    this.list.onPageSizeChange();
  }
}
