import { Component, inject } from '@angular/core';
import { KurumService } from '../../core/api/kurum.service';
import { GlobalService } from '../../core/global.service';
import { OwnEstatesComponent } from '../../screens/real-estate/lists/own-estates.component';
import { keysOf, OwnEstatesSettings } from '../../screens/real-estate/lists/own-estates.settings';

const stem = 'app_kurum_tasinmazlari_ts';

@Component({
  selector: 'app-kurum-tasinmazlari',
  imports: [OwnEstatesComponent],
  template: `<app-own-estates [settings]="settings" />`,
})
export class KurumTasinmazlariComponent {
  private readonly kurumService = inject(KurumService);
  private readonly global = inject(GlobalService);

  protected readonly settings: OwnEstatesSettings = {
    yardimKutusu: { portal: 'Kurum', icerikKod: 'kurumTasinmazlar' },
    headings: keysOf(stem, 1, 10),
    print: { headings: keysOf(stem, 15, 10) },
    ask: ({ pageSize, page, searchText }) =>
      this.kurumService.KurumTasinmazlari(pageSize, page, searchText),
    differs: ({ YuzOlcum, BagimsizBolumArsaPay }) => ({
      yuzolcum: YuzOlcum ?? BagimsizBolumArsaPay,
    }),
    refusal: { leadsTo: '/kurum', refused: `${stem}_12`, withoutData: `${stem}_11` },
    noRecordText: ({ searchText }) => {
      const { ID, KurumAdi } = this.global.aktifKullanici?.Kurum ?? {};
      return [
        searchText.trim() ? `${stem}_13` : `${stem}_14`,
        {
          filterMessage: ` " ${searchText} " `,
          aktifKullaniciKurumID: ID,
          aktifKullaniciKurumAdi: KurumAdi,
        },
      ];
    },
  };
}
