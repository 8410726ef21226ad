import { Component } from '@angular/core';
import { ArticleComponent } from '../article/article.component';
import { loadBySlug } from '../contents';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';

/** A page that the administration wrote. */
@Component({
  selector: 'app-icerik-sayfa',
  imports: [ArticleComponent, NotLoadedComponent],
  host: { class: 'page' },
  template: `
    @if (item(); as item) {
      <app-article [item]="item" />
    } @else if (item() === null) {
      <app-not-loaded />
    }
  `,
})
export class IcerikSayfaComponent {
  protected readonly item = loadBySlug();
}
