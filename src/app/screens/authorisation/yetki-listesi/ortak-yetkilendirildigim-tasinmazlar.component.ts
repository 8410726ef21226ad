import { Component, inject, input } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { YetkiAlinanHisse } from '../../../core/api/records-authorities';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { unitNumber } from '../share-lists';
import { AuthorityListComponent, AuthorityListSettings } from './authority-list.component';

/** The shares over which somebody has granted the user authority. */
@Component({
  selector: 'app-ortak-yetkilendirildigim-tasinmazlar',
  imports: [AuthorityListComponent],
  template: `<app-authority-list [yardimKutusu]="yardimKutusu()" [settings]="settings" />`,
})
export class OrtakYetkilendirildigimTasinmazlarComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly genelService = inject(GenelService);

  protected readonly settings: AuthorityListSettings<YetkiAlinanHisse> = {
    ask: (page, pageSize) => this.genelService.GetirYetkiAldigimTasinmazlar(page, pageSize),
    differs: (row) => ({
      TakyidatGorebilir: allowed(row.TakyidatGorebilir),
      BasvuruYapabilir: allowed(row.BasvuruYapabilir),
      tasinmazKimlikNo: null,
      bbNo: unitNumber(row),
      YetkiID: row.YetkiID,
    }),
    headings: {
      ID: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_1',
      Nitelik: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_2',
      Il: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_3',
      Ilce: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_4',
      Mahalle: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_5',
      Yuzolcum: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_6',
      Ada: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_7',
      Parsel: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_8',
      bbNo: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_9',
      hisseID: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_10',
    },
    details: { title: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_21', tip: 'YetkiVeren' },
    noRecord: {
      searched: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_22',
      none: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_23',
    },
    printDataTableBaslik: 'Yetki Aldığım Taşınmazlar',
    printHeadings: {
      ID: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_11',
      Nitelik: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_12',
      Il: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_13',
      Ilce: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_14',
      Mahalle: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_15',
      Yuzolcum: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_16',
      Ada: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_17',
      Parsel: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_18',
      bbNo: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_19',
      hisseID: 'app_ortak_yetkilendirildigim_tasinmazlar_ts_20',
    },
  };
}

/** A right that the server doesn't mention counts as granted. */
const allowed = (right: boolean | undefined) => (right === false ? 0 : 1);
