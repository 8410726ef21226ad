import { Component, DestroyRef, inject, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty } from 'rxjs';
import { IcerikSorguModel, IcerikTur } from '../../../core/api/icerik-sorgu.model';
import { IcerikYonetimService } from '../../../core/api/icerik-yonetim.service';
import { IcerikKaydi } from '../../../core/api/records-site';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { ItemListComponent } from '../item-list/item-list.component';
import { injectOpenNews } from './open-news';

/** All news, nine to a page. */
@Component({
  selector: 'app-haber-liste',
  imports: [ItemListComponent, NotLoadedComponent, TranslatePipe],
  host: { class: 'page' },
  template: `
    @if (news(); as news) {
      <app-item-list
        [dataSource]="news"
        [title]="'app_haber_liste_html_1' | translate"
        [showPagination]="true"
        [totalCount]="totalCount()"
        [pageSize]="9"
        (itemClick)="onItemClick($event)"
        (pageChange)="getNews()"
      />
    } @else {
      <app-not-loaded />
    }
  `,
})
export class HaberListeComponent implements OnInit {
  private readonly icerik = inject(IcerikYonetimService);
  private readonly indicator = inject(IndicatorService);
  private readonly destroyed = inject(DestroyRef);

  /** This is null when the news could not be loaded. */
  protected readonly news = signal<IcerikKaydi[] | null>([]);
  protected readonly totalCount = signal(0);
  protected readonly onItemClick = injectOpenNews();

  ngOnInit(): void {
    this.getNews();
  }

  /** Requests all news at once, because the list pages them itself. */
  protected getNews(): void {
    this.icerik
      .getContents(new IcerikSorguModel(IcerikTur.New, 0, 0, '', true, true))
      .pipe(
        this.indicator.whileWaiting(),
        defaultIfEmpty(undefined),
        takeUntilDestroyed(this.destroyed),
      )
      .subscribe((answer) => {
        if (answer?.success) {
          this.news.set(answer.result ?? []);
          this.totalCount.set(answer.total ?? 0);
        } else if (!this.news()?.length) this.news.set(null);
      });
  }
}
