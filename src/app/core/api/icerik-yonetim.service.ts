import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { IcerikSorguModel } from './icerik-sorgu.model';
import { Id, SonucCevabi } from './records';
import { Gorselli, IcerikCevabi, IcerikKaydi, SiteMenusu, SoruGrubu } from './records-site';

/** What the administration publishes: menu, news, pages, pictures, switches. */
@Injectable({ providedIn: 'root' })
export class IcerikYonetimService extends ApiService {
  protected readonly apibase = '/yonetim/api';

  getMenu() {
    return this.post<SonucCevabi<SiteMenusu[]>>('MenuGetir', null);
  }

  getContentById(icerik: Id | object) {
    return this.post<unknown>('IcerikGetirById', icerik);
  }

  getContentBySlug(Slug: string) {
    return this.post<SonucCevabi<IcerikKaydi>>('IcerikGetirBySlug', { Slug });
  }

  getContents(sorgu: IcerikSorguModel) {
    window.scrollTo(0, 0);
    return this.post<IcerikCevabi>('IcerikGetir', sorgu);
  }

  getQuestions() {
    return this.post<SonucCevabi<SoruGrubu[]>>('IcerikGetirSoru', null);
  }

  getImageStream() {
    return this.post<unknown>('GetImageStream', null);
  }

  getLangMenuIsActive(location = 'app') {
    return this.post<{ data?: boolean }>('getLangMenuIsActive', { location });
  }

  getERandevuIsActive(location = 'app') {
    return this.post<{ data?: boolean }>('getERandevuIsActive', { location });
  }

  /** Puts pictures that came as bytes where their file names stand. A missing value stays missing. */
  settingGorselUrl<Item extends Gorselli>(items: Item | Item[]): Item[];
  settingGorselUrl<Item extends Gorselli>(items?: Item | Item[] | null): Item[] | null | undefined;
  settingGorselUrl<Item extends Gorselli>(items?: Item | Item[] | null) {
    if (!items) return items;
    const list = Array.isArray(items) ? items : [items];
    for (const item of list) {
      if (item.GorselData && item.GorselUrl) {
        const bytes = item.GorselData.data.map((byte) => String.fromCharCode(byte)).join('');
        item.GorselUrl = `data:image/jpg;base64,${btoa(bytes)}`;
      }
    }
    return list;
  }

  /** Where an image element finds the picture. */
  getImageUrl({ GorselUrl }: Gorselli): string | null {
    return GorselUrl ? `${this.apihost}${this.apibase}/GetImageStream?fileName=${GorselUrl}` : null;
  }
}
