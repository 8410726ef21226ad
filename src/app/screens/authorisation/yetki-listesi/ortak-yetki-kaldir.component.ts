import { Component, inject, input } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { TasinmazHisseKaydi } from '../../../core/api/records-land';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { unitNumber } from '../share-lists';
import { AuthorityListComponent, AuthorityListSettings } from './authority-list.component';

/** The shares over which the user has granted authority. */
@Component({
  selector: 'app-ortak-yetki-kaldir',
  imports: [AuthorityListComponent],
  template: `<app-authority-list [yardimKutusu]="yardimKutusu()" [settings]="settings" />`,
})
export class OrtakYetkiKaldirComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly genelService = inject(GenelService);

  protected readonly settings: AuthorityListSettings<TasinmazHisseKaydi> = {
    ask: (page, pageSize) => this.genelService.GetirYetkiVerdigimTasinmazlar(page, pageSize),
    differs: (row) => ({ IslemYapilamazBeyanBilgileri: {}, bbNo: unitNumber(row) || null }),
    headings: {
      ID: 'app_ortak_yetki_kaldir_ts_1',
      Nitelik: 'app_ortak_yetki_kaldir_ts_2',
      Il: 'app_ortak_yetki_kaldir_ts_3',
      Ilce: 'app_ortak_yetki_kaldir_ts_4',
      Mahalle: 'app_ortak_yetki_kaldir_ts_5',
      Yuzolcum: 'app_ortak_yetki_kaldir_ts_6',
      Ada: 'app_ortak_yetki_kaldir_ts_7',
      Parsel: 'app_ortak_yetki_kaldir_ts_8',
      bbNo: 'app_ortak_yetki_kaldir_ts_9',
      hisseID: 'app_ortak_yetki_kaldir_ts_10',
    },
    details: { title: 'app_ortak_yetki_kaldir_ts_21', tip: 'YetkiAlan' },
    popupHeight: '75vh',
    noRecord: { searched: 'app_ortak_yetki_kaldir_ts_23', none: 'app_ortak_yetki_kaldir_ts_24' },
    printDataTableBaslik: 'app_ortak_yetki_kaldir_ts_22',
    printHeadings: {
      ID: 'app_ortak_yetki_kaldir_ts_11',
      Nitelik: 'app_ortak_yetki_kaldir_ts_12',
      Il: 'app_ortak_yetki_kaldir_ts_13',
      Ilce: 'app_ortak_yetki_kaldir_ts_14',
      Mahalle: 'app_ortak_yetki_kaldir_ts_15',
      Yuzolcum: 'app_ortak_yetki_kaldir_ts_16',
      Ada: 'app_ortak_yetki_kaldir_ts_17',
      Parsel: 'app_ortak_yetki_kaldir_ts_18',
      bbNo: 'app_ortak_yetki_kaldir_ts_19',
      hisseID: 'app_ortak_yetki_kaldir_ts_20',
    },
  };
}
