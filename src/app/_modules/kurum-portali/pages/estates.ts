import { Component, inject } from '@angular/core';
import { KurumService } from '../../../core/api/kurum.service';
import { GlobalService } from '../../../core/global.service';
import { OwnEstatesComponent } from '../../../screens/real-estate/lists/own-estates.component';
import { OwnEstatesSettings } from '../../../screens/real-estate/lists/own-estates.settings';
import { injectProjectWindow } from '../../../screens/real-estate/mimari-proje-dialog/project-window-host';

@Component({
  selector: 'app-kurum-tasinmazlari',
  imports: [OwnEstatesComponent],
  template: `@if (!showsProject()) {
    <app-own-estates [settings]="settings" />
  }`,
})
export class KurumTasinmazlariComponent {
  private readonly kurumService = inject(KurumService);
  private readonly global = inject(GlobalService);

  protected readonly showsProject = injectProjectWindow();
  protected readonly settings: OwnEstatesSettings = {
    yardimKutusu: { portal: 'Kurum', icerikKod: 'kurumTasinmazlar' },
    projects: true,
    headings: {
      zeminId: 'app_kurum_tasinmazlari_ts_1',
      nitelik: 'app_kurum_tasinmazlari_ts_2',
      il: 'app_kurum_tasinmazlari_ts_3',
      ilce: 'app_kurum_tasinmazlari_ts_4',
      mahalle: 'app_kurum_tasinmazlari_ts_5',
      yuzolcum: 'app_kurum_tasinmazlari_ts_6',
      ada: 'app_kurum_tasinmazlari_ts_7',
      parsel: 'app_kurum_tasinmazlari_ts_8',
      bbNo: 'app_kurum_tasinmazlari_ts_9',
      zeminHisseId: 'app_kurum_tasinmazlari_ts_10',
    },
    print: {
      headings: {
        zeminId: 'app_kurum_tasinmazlari_ts_15',
        nitelik: 'app_kurum_tasinmazlari_ts_16',
        il: 'app_kurum_tasinmazlari_ts_17',
        ilce: 'app_kurum_tasinmazlari_ts_18',
        mahalle: 'app_kurum_tasinmazlari_ts_19',
        yuzolcum: 'app_kurum_tasinmazlari_ts_20',
        ada: 'app_kurum_tasinmazlari_ts_21',
        parsel: 'app_kurum_tasinmazlari_ts_22',
        bbNo: 'app_kurum_tasinmazlari_ts_23',
        zeminHisseId: 'app_kurum_tasinmazlari_ts_24',
      },
    },
    ask: ({ pageSize, page, searchText }) =>
      this.kurumService.KurumTasinmazlari(pageSize, page, searchText),
    refusal: {
      leadsTo: '/kurum',
      refused: 'app_kurum_tasinmazlari_ts_12',
      withoutData: 'app_kurum_tasinmazlari_ts_11',
    },
    explainsOnlyMissingList: true,
    noRecordText: ({ searchText }) => {
      const { ID, KurumAdi } = this.global.aktifKullanici?.Kurum ?? {};
      return [
        searchText.trim() ? 'app_kurum_tasinmazlari_ts_13' : 'app_kurum_tasinmazlari_ts_14',
        {
          filterMessage: ` " ${searchText} " `,
          aktifKullaniciKurumID: ID,
          aktifKullaniciKurumAdi: KurumAdi,
        },
      ];
    },
  };
}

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
    headings: {
      zeminId: 'app_kurum_lehtar_tasinmazlari_ts_10',
      nitelik: 'app_kurum_lehtar_tasinmazlari_ts_11',
      il: 'app_kurum_lehtar_tasinmazlari_ts_12',
      ilce: 'app_kurum_lehtar_tasinmazlari_ts_13',
      mahalle: 'app_kurum_lehtar_tasinmazlari_ts_14',
      yuzolcum: 'app_kurum_lehtar_tasinmazlari_ts_15',
      ada: 'app_kurum_lehtar_tasinmazlari_ts_16',
      parsel: 'app_kurum_lehtar_tasinmazlari_ts_17',
      bbNo: 'app_kurum_lehtar_tasinmazlari_ts_18',
    },
    print: { title: 'app_kurum_lehtar_tasinmazlari_ts_19' },
    types: [
      { key: 0, value: 'app_kurum_lehtar_tasinmazlari_ts_5', all: true },
      { key: 1, value: 'app_kurum_lehtar_tasinmazlari_ts_6' },
      { key: 2, value: 'app_kurum_lehtar_tasinmazlari_ts_7' },
      { key: 3, value: 'app_kurum_lehtar_tasinmazlari_ts_8' },
      { key: 4, value: 'app_kurum_lehtar_tasinmazlari_ts_9' },
    ],
    ask: ({ pageSize, page, searchText, type }) =>
      this.kurumService.KurumLehtariOlduguTasinmazlari(pageSize, page, type?.key ?? 0, searchText),
    differs: () => ({ seciliMi: false }),
    explainsOnlyMissingList: true,
    noRecordText: ({ searchText, type }) => {
      const { ID, KurumAdi } = this.global.aktifKullanici?.Kurum ?? {};
      const texts = type?.key
        ? {
            searched: 'app_kurum_lehtar_tasinmazlari_ts_1',
            all: 'app_kurum_lehtar_tasinmazlari_ts_2',
          }
        : {
            searched: 'app_kurum_lehtar_tasinmazlari_ts_3',
            all: 'app_kurum_lehtar_tasinmazlari_ts_4',
          };
      return [
        searchText.trim() ? texts.searched : texts.all,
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
