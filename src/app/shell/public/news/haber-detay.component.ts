import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IcerikSorguModel, IcerikTur } from '../../../core/api/icerik-sorgu.model';
import { IcerikYonetimService } from '../../../core/api/icerik-yonetim.service';
import { DefaultImageDirective } from '../../../shared/default-image.directive';
import { ArticleComponent } from '../article/article.component';
import { loadBlock, loadBySlug } from '../contents';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { PicturePipe } from '../picture.pipe';
import { RecordDateComponent } from '../record-date.component';
import { injectOpenNews } from './open-news';

/** One news record, and the newest others that have a page. */
@Component({
  selector: 'app-haber-detay',
  imports: [
    ArticleComponent,
    DefaultImageDirective,
    NotLoadedComponent,
    PicturePipe,
    RecordDateComponent,
    RouterLink,
    TranslatePipe,
  ],
  host: { class: 'page' },
  templateUrl: './haber-detay.component.html',
  styleUrl: './haber-detay.component.scss',
})
export class HaberDetayComponent {
  protected readonly item = loadBySlug();
  protected readonly onItemClick = injectOpenNews();

  private readonly news = loadBlock(
    inject(IcerikYonetimService).getContents(new IcerikSorguModel(IcerikTur.New, 0, 5, '')),
  );
  protected readonly others = computed(() =>
    this.news()
      ?.filter(({ ID, Url }) => Url && ID !== this.item()?.ID)
      .slice(0, 3),
  );
}
