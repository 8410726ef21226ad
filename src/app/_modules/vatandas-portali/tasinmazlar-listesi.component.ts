import { Component, inject } from '@angular/core';
import { GenelService } from '../../core/api/genel.service';
import { GlobalService } from '../../core/global.service';
import { OwnEstatesComponent } from '../../screens/real-estate/lists/own-estates.component';
import { keysOf, OwnEstatesSettings } from '../../screens/real-estate/lists/own-estates.settings';

const stem = 'app_tasinmazlar_listesi_ts';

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
    headings: keysOf(stem, 1, 10),
    print: { title: `${stem}_11`, headings: keysOf(stem, 12, 10) },
    ask: ({ pageSize, page, searchText }) =>
      this.genelService.AktifKullanicininTasinmazlari('', pageSize, page, searchText),
    errorClearsRows: true,
    noRecordText: ({ searchText }) => {
      const { TcKimlikNo = '', Ad = '', Soyad = '' } = this.global.aktifKullanici ?? {};
      return [
        searchText.trim() ? `${stem}_22` : `${stem}_23`,
        {
          filterMessage: searchText,
          aktifKullaniciTcKimlikNo: TcKimlikNo,
          aktifKullaniciAdSoyad: `${Ad} ${Soyad}`,
        },
      ];
    },
  };
}
