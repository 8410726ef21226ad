import { Component, input, ViewEncapsulation } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IcerikKaydi } from '../../../core/api/records-site';
import { DefaultImageDirective } from '../../../shared/default-image.directive';
import { SafeHtmlPipe } from '../../../shared/safe-html.pipe';
import { PicturePipe } from '../picture.pipe';
import { RecordDateComponent } from '../record-date.component';

/** Shows a whole news item or page, with the administration's own markup. */
@Component({
  selector: 'app-article',
  imports: [DefaultImageDirective, PicturePipe, RecordDateComponent, SafeHtmlPipe, TranslatePipe],
  host: { class: 'panel', role: 'article' },
  templateUrl: './article.component.html',
  styleUrl: './article.component.scss',
  // These styles must reach the markup that the server sends.
  encapsulation: ViewEncapsulation.None,
})
export class ArticleComponent {
  readonly item = input.required<IcerikKaydi>();
  readonly dated = input(false);
  /** True when the page has several articles and another one gives it its heading. */
  readonly part = input(false);
}
