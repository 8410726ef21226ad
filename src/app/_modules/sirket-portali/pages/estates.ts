import { Component, inject } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { GlobalService } from '../../../core/global.service';
import { nameOfCompany, readCompany } from '../../../core/session/company';
import { OwnEstatesComponent } from '../../../screens/real-estate/lists/own-estates.component';
import { OwnEstatesSettings } from '../../../screens/real-estate/lists/own-estates.settings';

@Component({
  selector: 'app-sirket-tasinmazlari',
  imports: [OwnEstatesComponent],
  template: `<app-own-estates [settings]="settings" />`,
})
export class SirketTasinmazlariComponent {
  private readonly genelService = inject(GenelService);
  private readonly global = inject(GlobalService);

  protected readonly settings: OwnEstatesSettings = {
    yardimKutusu: { portal: 'Sirket', icerikKod: 'tasinmazlar' },
    headings: {
      zeminId: 'app_sirket_tasinmazlari_ts_1',
      nitelik: 'app_sirket_tasinmazlari_ts_2',
      il: 'app_sirket_tasinmazlari_ts_3',
      ilce: 'app_sirket_tasinmazlari_ts_4',
      mahalle: 'app_sirket_tasinmazlari_ts_5',
      yuzolcum: 'app_sirket_tasinmazlari_ts_6',
      ada: 'app_sirket_tasinmazlari_ts_7',
      parsel: 'app_sirket_tasinmazlari_ts_8',
      bbNo: 'app_sirket_tasinmazlari_ts_9',
      zeminHisseId: 'app_sirket_tasinmazlari_ts_10',
    },
    print: {
      title: 'app_sirket_tasinmazlari_ts_21',
      headings: {
        zeminId: 'app_sirket_tasinmazlari_ts_11',
        nitelik: 'app_sirket_tasinmazlari_ts_12',
        il: 'app_sirket_tasinmazlari_ts_13',
        ilce: 'app_sirket_tasinmazlari_ts_14',
        mahalle: 'app_sirket_tasinmazlari_ts_15',
        yuzolcum: 'app_sirket_tasinmazlari_ts_16',
        ada: 'app_sirket_tasinmazlari_ts_17',
        parsel: 'app_sirket_tasinmazlari_ts_18',
        bbNo: 'app_sirket_tasinmazlari_ts_19',
        zeminHisseId: 'app_sirket_tasinmazlari_ts_20',
      },
    },
    ask: ({ pageSize, page, searchText }) =>
      this.genelService.AktifKullanicininTasinmazlari('', pageSize, page, searchText),
    differs: ({ ParselNo }) => ({ parsel: ParselNo || 0 }),
    errorClearsRows: true,
    noRecordText: ({ searchText }) => {
      const company = readCompany();
      if (!company) {
        const unvan = nameOfCompany(this.global.aktifKullanici);
        return ['app_sirket_tasinmazlari_ts_24', { unvan }];
      }
      return [
        searchText.trim() ? 'app_sirket_tasinmazlari_ts_22' : 'app_sirket_tasinmazlari_ts_23',
        {
          filterMessage: searchText,
          sirketInfoVergino: company.vergino,
          sirketInfoUnvan: company.unvan,
        },
      ];
    },
  };
}
