import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IcerikSorguModel, IcerikTur } from '../../../core/api/icerik-sorgu.model';
import { IcerikYonetimService } from '../../../core/api/icerik-yonetim.service';
import { CarouselComponent, CarouselOptions } from '../carousel/carousel.component';
import { loadBlock } from '../contents';
import { ItemListComponent } from '../item-list/item-list.component';
import { injectOpenNews } from '../news/open-news';

/** The public home page. Its blocks appear as they come; nobody has to wait for them to sign in. */
@Component({
  selector: 'app-anasayfa',
  imports: [CarouselComponent, ItemListComponent, TranslatePipe],
  templateUrl: './anasayfa.component.html',
  styleUrl: './anasayfa.component.scss',
})
export class AnasayfaComponent {
  private readonly icerik = inject(IcerikYonetimService);
  private readonly router = inject(Router);

  protected readonly news = this.contents(IcerikTur.New, 3);
  protected readonly toUseSlideItems = this.contents(IcerikTur.WhatCanYouDo);
  protected readonly mainSlideItems = this.contents(IcerikTur.Slider);

  protected readonly toUseSlideOptions: CarouselOptions = {
    width: 'min(100%, 17rem)',
    titles: true,
  };
  protected readonly mainSlideOptions: CarouselOptions = { width: '100%', titles: false };

  protected readonly onItemClick = injectOpenNews();

  protected onButtonClick(): void {
    void this.router.navigate(['/haberler']);
  }

  private contents(kind: IcerikTur, limit = 0) {
    return loadBlock(this.icerik.getContents(new IcerikSorguModel(kind, 0, limit, '')));
  }
}
