import { Component, input, output } from '@angular/core';
import { MimariProjeKaydi } from '../../../../core/api/records-institutions';
import { ListeKolonu, ListeSatirButonu } from '../../../../shared/liste/descriptors';
import { ListeComponent } from '../../../../shared/liste/liste.component';

/** The records that a query has found. */
@Component({
  selector: 'app-project-record-list',
  imports: [ListeComponent],
  template: `
    <app-liste
      [dataSource]="items()"
      [totalCount]="items().length"
      [columns]="columns"
      [rowButtons]="rowButtons"
      [showPrintIcon]="false"
      [showGridIcon]="false"
      [showInfoIcon]="false"
      [showLocationIcon]="false"
      [showSearchBox]="false"
    />
  `,
})
export class RecordListComponent {
  readonly items = input.required<readonly MimariProjeKaydi[]>();
  readonly details = output<MimariProjeKaydi>();
  readonly newDocument = output<MimariProjeKaydi>();

  protected readonly columns: ListeKolonu[] = [
    { key: 'DurumAciklama', value: 'app_belge_gonder_ts_7' },
    { key: 'IlAdi', value: 'app_belge_gonder_ts_8' },
    { key: 'IlceAdi', value: 'app_belge_gonder_ts_9' },
    { key: 'MahalleAdi', value: 'app_belge_gonder_ts_10', names: true },
    { key: 'AdaNo', value: 'app_belge_gonder_ts_11', names: true },
    { key: 'ParselNo', value: 'app_belge_gonder_ts_12', names: true },
    { key: 'Aciklama', value: 'app_belge_gonder_ts_13' },
    { key: 'BelgeKayitSayisi', value: 'app_belge_gonder_ts_14' },
    { key: 'BelgeDosyaSayisi', value: 'app_belge_gonder_ts_15' },
    { key: 'KayitTarihi', value: 'app_belge_gonder_ts_16', isDate: true, names: true },
    { key: 'YeniKayit', value: 'app_belge_gonder_ts_17' },
    { key: 'Ayrıntı', value: 'app_belge_gonder_ts_18' },
  ];
  protected readonly rowButtons: ListeSatirButonu<MimariProjeKaydi>[] = [
    {
      title: 'Ayrıntılar',
      name: 'Ayrıntılar',
      column: 'Ayrıntı',
      icon: 'icon_tasinmazlar',
      picture: 'icon_list',
      func: (row) => this.details.emit(row),
    },
    {
      title: 'Yeni Kayıt',
      name: 'Yeni Kayit',
      column: 'YeniKayit',
      icon: 'icon_attachment',
      func: (row) => this.newDocument.emit(row),
    },
  ];
}
