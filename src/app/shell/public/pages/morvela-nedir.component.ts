import { Component, inject } from '@angular/core';
import { IcerikSorguModel, IcerikTur } from '../../../core/api/icerik-sorgu.model';
import { IcerikYonetimService } from '../../../core/api/icerik-yonetim.service';
import { ArticleComponent } from '../article/article.component';
import { loadPage } from '../contents';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';

/** The "about" page. Its first record gives the heading. */
@Component({
  selector: 'app-morvela-nedir',
  imports: [ArticleComponent, NotLoadedComponent],
  host: { class: 'page' },
  template: `
    @for (item of items(); track item.ID) {
      <app-article [item]="item" [part]="!$first" />
    }
    @if (items() === null) {
      <app-not-loaded />
    }
  `,
})
export class MorvelaNedirComponent {
  protected readonly items = loadPage(
    inject(IcerikYonetimService).getContents(
      new IcerikSorguModel(IcerikTur.WhatIsMorvela, 0, 0, ''),
    ),
  );
}
