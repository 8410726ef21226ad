import { Component, computed, input, output } from '@angular/core';
import { MimariProjeBelgesi } from '../../../../core/api/records-institutions';
import { onCards } from '../../../../shared/liste/columns';
import { ListeKolonu, ListeSatirButonu } from '../../../../shared/liste/descriptors';
import { ListeComponent } from '../../../../shared/liste/liste.component';
import { ProjectRecord } from '../project-screen';
import { locationInfoObject } from './record-card';

export const documentColumns: ListeKolonu[] = [
  { key: 'DuzenleyenTipAdi', value: 'app_belge_gonder_ayrinti_ts_4' },
  { key: 'Duzenleyen', value: 'app_belge_gonder_ayrinti_ts_5' },
  { key: 'BelgeTipAdi', value: 'app_belge_gonder_ayrinti_ts_6', names: true },
  { key: 'Tarih', value: 'app_belge_gonder_ayrinti_ts_7', isDate: true },
  { key: 'Sayi', value: 'app_belge_gonder_ayrinti_ts_8', names: true },
  { key: 'Konu', value: 'app_belge_gonder_ayrinti_ts_9', names: true },
  { key: 'Aciklama', value: 'app_belge_gonder_ayrinti_ts_10' },
  { key: 'AktarilanDosyaBoyutu', value: 'app_belge_gonder_ayrinti_ts_11' },
  { key: 'Boyutu', value: 'app_belge_gonder_ayrinti_ts_12' },
  { key: 'dosyaGonder', value: 'app_belge_gonder_ayrinti_ts_13' },
  { key: 'kaydiSil', value: 'app_belge_gonder_ayrinti_ts_14' },
].map(onCards);

/** The documents of a record. The record's state decides whether files can be sent and removed. */
@Component({
  selector: 'app-project-document-list',
  imports: [ListeComponent],
  template: `
    <app-liste
      [dataSource]="items()"
      [totalCount]="documents().length"
      [columns]="columns"
      [rowButtons]="rowButtons"
      [showPrintIcon]="false"
      [showInfoIcon]="false"
      [showLocationIcon]="false"
      [showMiniLocation]="false"
      [showSearchBox]="false"
      [showMimariProjeIcon]="true"
    />
  `,
})
export class DocumentListComponent {
  readonly record = input.required<ProjectRecord>();
  readonly documents = input.required<readonly MimariProjeBelgesi[]>();
  readonly send = output<MimariProjeBelgesi>();
  readonly remove = output<MimariProjeBelgesi>();

  /** The project viewer takes the place that it names from the row. */
  protected readonly items = computed(() => {
    const { mahalle, ada, parsel } = locationInfoObject(this.record());
    const _durumu = this.record().Durumu;
    return this.documents().map((row) => ({ ...row, _durumu, mahalle, ada, parsel }));
  });

  protected readonly columns = documentColumns;
  protected readonly rowButtons: ListeSatirButonu<MimariProjeBelgesi>[] = [
    {
      title: 'app_belge_gonder_ayrinti_ts_1',
      name: 'app_belge_gonder_ayrinti_ts_1',
      column: 'dosyaGonder',
      condition: { field: '_durumu', values: [0, 1] },
      icon: 'upload',
      func: (row) => this.send.emit(row),
    },
    {
      title: 'app_belge_gonder_ayrinti_ts_2',
      name: 'app_belge_gonder_ayrinti_ts_2',
      column: 'kaydiSil',
      condition: { field: '_durumu', values: [0, 3] },
      icon: 'icon_cancel',
      func: (row) => this.remove.emit(row),
    },
  ];
}
