import { Component, inject } from '@angular/core';
import { KurumService } from '../../core/api/kurum.service';
import { GlobalService } from '../../core/global.service';
import { OwnEstatesComponent } from '../../screens/real-estate/lists/own-estates.component';
import { keysOf, OwnEstatesSettings } from '../../screens/real-estate/lists/own-estates.settings';

const stem = 'app_kurum_lehtar_tasinmazlari_ts';

/** Real estates that are encumbered in the institution's favour. */
@Component({
  selector: 'app-kurum-lehtar-tasinmazlari',
  imports: [OwnEstatesComponent],
  template: `<app-own-estates [settings]="settings" />`,
})
export class KurumLehtarTasinmazlariComponent {
  private readonly kurumService = inject(KurumService);
  private readonly global = inject(GlobalService);

  protected readonly settings: OwnEstatesSettings = {
    yardimKutusu: { portal: 'Kurum', icerikKod: 'lehtarTasinmazlar' },
    headings: keysOf(stem, 10, 9),
    types: keysOf(stem, 5, 5).map((value, key) => ({ key, value })),
    ask: ({ pageSize, page, searchText, type }) =>
      this.kurumService.KurumLehtariOlduguTasinmazlari(pageSize, page, type?.key ?? 0, searchText),
    differs: () => ({ seciliMi: false }),
    noRecordText: ({ searchText, type }) => {
      const { ID, KurumAdi } = this.global.aktifKullanici?.Kurum ?? {};
      const ofKind = !!type?.key;
      const searched = !!searchText.trim();
      const text = ofKind ? (searched ? 1 : 2) : searched ? 3 : 4;
      return [
        `${stem}_${text}`,
        {
          filterMessage: ` " ${searchText} "`,
          lehtarMessage: `${type?.name ?? ''} `,
          aktifKullaniciKurumID: ID,
          aktifKullaniciKurumAdi: KurumAdi,
        },
      ];
    },
  };
}
