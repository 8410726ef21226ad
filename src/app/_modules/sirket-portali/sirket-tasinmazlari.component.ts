import { Component, inject } from '@angular/core';
import { GenelService } from '../../core/api/genel.service';
import { readCompany } from '../../core/session/company';
import { OwnEstatesComponent } from '../../screens/real-estate/lists/own-estates.component';
import { keysOf, OwnEstatesSettings } from '../../screens/real-estate/lists/own-estates.settings';

const stem = 'app_sirket_tasinmazlari_ts';

@Component({
  selector: 'app-sirket-tasinmazlari',
  imports: [OwnEstatesComponent],
  template: `<app-own-estates [settings]="settings" />`,
})
export class SirketTasinmazlariComponent {
  private readonly genelService = inject(GenelService);

  protected readonly settings: OwnEstatesSettings = {
    yardimKutusu: { portal: 'Sirket', icerikKod: 'tasinmazlar' },
    headings: keysOf(stem, 1, 10),
    print: { title: `${stem}_21`, headings: keysOf(stem, 11, 10) },
    ask: ({ pageSize, page, searchText }) =>
      this.genelService.AktifKullanicininTasinmazlari('', pageSize, page, searchText),
    differs: ({ ParselNo }) => ({ parsel: ParselNo || 0 }),
    errorClearsRows: true,
    noRecordText: ({ searchText }) => {
      const company = readCompany();
      return (
        company && [
          searchText.trim() ? `${stem}_22` : `${stem}_23`,
          {
            filterMessage: searchText,
            sirketInfoVergino: company.vergino,
            sirketInfoUnvan: company.unvan,
          },
        ]
      );
    },
  };
}
