import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IcerikSorguModel, IcerikTur } from '../../../core/api/icerik-sorgu.model';
import { IcerikYonetimService } from '../../../core/api/icerik-yonetim.service';
import { DefaultImageDirective } from '../../../shared/default-image.directive';
import { loadPage } from '../contents';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { PicturePipe } from '../picture.pipe';

/** Lists what a visitor can do here, with one block for each service. */
@Component({
  selector: 'app-neler-yapabilirsiniz',
  imports: [DefaultImageDirective, NotLoadedComponent, PicturePipe, TranslatePipe],
  host: { class: 'page' },
  templateUrl: './neler-yapabilirsiniz.component.html',
  styleUrl: './neler-yapabilirsiniz.component.scss',
})
export class NelerYapabilirsinizComponent {
  protected readonly items = loadPage(
    inject(IcerikYonetimService).getContents(
      new IcerikSorguModel(IcerikTur.WhatCanYouDo, 0, 0, ''),
    ),
  );
}
