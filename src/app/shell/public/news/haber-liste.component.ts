import { Component, DestroyRef, inject, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { IcerikSorguModel, IcerikTur } from '../../../core/api/icerik-sorgu.model';
import { IcerikYonetimService } from '../../../core/api/icerik-yonetim.service';
import { IcerikKaydi } from '../../../core/api/records-site';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { ItemListComponent } from '../item-list/item-list.component';
import { injectOpenNews } from './open-news';

/** All news, nine to a page. */
@Component({
  selector: 'app-haber-liste',
  imports: [ItemListComponent, TranslatePipe],
  host: { class: 'page' },
  template: `
    <app-item-list
      [dataSource]="news()"
      [title]="'app_haber_liste_html_1' | translate"
      [showPagination]="true"
      [totalCount]="totalCount()"
      [pageSize]="9"
      (itemClick)="onItemClick($event)"
      (pageChange)="getNews()"
    />
  `,
})
export class HaberListeComponent implements OnInit {
  private readonly icerik = inject(IcerikYonetimService);
  private readonly indicator = inject(IndicatorService);
  private readonly destroyed = inject(DestroyRef);

  protected readonly news = signal<IcerikKaydi[]>([]);
  protected readonly totalCount = signal(0);
  protected readonly onItemClick = injectOpenNews();

  ngOnInit(): void {
    this.getNews();
  }

  /** Asks for all of them whatever the page: the list cuts the page out. */
  protected getNews(): void {
    this.icerik
      .getContents(new IcerikSorguModel(IcerikTur.New, 0, 0, '', true, true))
      .pipe(this.indicator.whileWaiting(), takeUntilDestroyed(this.destroyed))
      .subscribe(({ success, result, total }) => {
        if (!success) return;
        this.news.set(result ?? []);
        this.totalCount.set(total ?? 0);
      });
  }
}
