import { Component, inject } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { GlobalService } from '../../../core/global.service';
import { OwnEstatesComponent } from '../../../screens/real-estate/lists/own-estates.component';
import { OwnEstatesSettings } from '../../../screens/real-estate/lists/own-estates.settings';

@Component({
  selector: 'app-tasinmazlar-listesi',
  imports: [OwnEstatesComponent],
  template: `<app-own-estates [settings]="settings" />`,
})
export class TasinmazlarListesiComponent {
  private readonly genelService = inject(GenelService);
  private readonly global = inject(GlobalService);

  protected readonly settings: OwnEstatesSettings = {
    yardimKutusu: { portal: 'Vatandas', icerikKod: 'tasinmazlar' },
    headings: {
      zeminId: 'app_tasinmazlar_listesi_ts_1',
      nitelik: 'app_tasinmazlar_listesi_ts_2',
      il: 'app_tasinmazlar_listesi_ts_3',
      ilce: 'app_tasinmazlar_listesi_ts_4',
      mahalle: 'app_tasinmazlar_listesi_ts_5',
      yuzolcum: 'app_tasinmazlar_listesi_ts_6',
      ada: 'app_tasinmazlar_listesi_ts_7',
      parsel: 'app_tasinmazlar_listesi_ts_8',
      bbNo: 'app_tasinmazlar_listesi_ts_9',
      zeminHisseId: 'app_tasinmazlar_listesi_ts_10',
    },
    print: {
      title: 'app_tasinmazlar_listesi_ts_11',
      headings: {
        zeminId: 'app_tasinmazlar_listesi_ts_12',
        nitelik: 'app_tasinmazlar_listesi_ts_13',
        il: 'app_tasinmazlar_listesi_ts_14',
        ilce: 'app_tasinmazlar_listesi_ts_15',
        mahalle: 'app_tasinmazlar_listesi_ts_16',
        yuzolcum: 'app_tasinmazlar_listesi_ts_17',
        ada: 'app_tasinmazlar_listesi_ts_18',
        parsel: 'app_tasinmazlar_listesi_ts_19',
        bbNo: 'app_tasinmazlar_listesi_ts_20',
        zeminHisseId: 'app_tasinmazlar_listesi_ts_21',
      },
    },
    ask: ({ pageSize, page, searchText }) =>
      this.genelService.AktifKullanicininTasinmazlari('', pageSize, page, searchText),
    errorClearsRows: true,
    noRecordText: ({ searchText }) => {
      const { TcKimlikNo = '', Ad = '', Soyad = '' } = this.global.aktifKullanici ?? {};
      return [
        searchText.trim() ? 'app_tasinmazlar_listesi_ts_22' : 'app_tasinmazlar_listesi_ts_23',
        {
          filterMessage: searchText,
          aktifKullaniciTcKimlikNo: TcKimlikNo,
          aktifKullaniciAdSoyad: `${Ad} ${Soyad}`,
        },
      ];
    },
  };
}
