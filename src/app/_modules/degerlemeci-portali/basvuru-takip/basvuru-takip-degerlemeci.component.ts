import { Component, computed, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, Observable, switchMap } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { rowsIn } from '../../../core/api/readable';
import { injectDialogs } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { saysNo, unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { printBody } from '../../../screens/real-estate/documents/tables';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { rowName } from '../../../shared/liste/row-view';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { injectCoveredEstates } from './covered-estates';
import {
  CreateDegerlemeciBasvuruModel,
  DegerlemeciBasvuruModel,
} from './degerlemeci-basvuru.model';

const columns: ListeKolonu[] = [
  {
    key: 'KurumAdi',
    value: 'app_basvuru_takip_degerlemeci_ts_2',
    showOnCardView: true,
    names: true,
  },
  {
    key: 'BasvuruTarih',
    value: 'app_basvuru_takip_degerlemeci_ts_3',
    showOnCardView: true,
    names: true,
  },
  { key: 'BasvuruSiraNo', value: 'app_basvuru_takip_degerlemeci_ts_4', names: true },
  { key: 'OdemeDurumu', value: 'app_basvuru_takip_degerlemeci_ts_5' },
  { key: 'eOdemeSeriNo', value: 'E-Tahsilat No', showOnCardView: true },
  ...[
    { key: 'tasinmazlar', value: 'app_basvuru_takip_degerlemeci_ts_6', dynamicButton: 'ID' },
    {
      key: 'basvuruIptal',
      value: 'app_basvuru_takip_degerlemeci_ts_7',
      dynamicButton: 'BasvuruKaldirDynamicRowButton',
    },
  ].map((column) => ({ ...column, isButton: true, showOnCardView: true })),
];

/** Lists an appraiser's applications by their payment state, and withdraws unpaid ones. */
@Component({
  selector: 'app-basvuru-takip-degerlemeci',
  imports: [ListeComponent, TranslatePipe, YardimComponent],
  templateUrl: './basvuru-takip-degerlemeci.component.html',
  host: { class: 'page' },
})
export class BasvuruTakipDegerlemeciComponent {
  private readonly service = inject(DegerlemeciService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();
  private readonly text = injectText();
  protected readonly estates = injectCoveredEstates();

  // The list writes the user's choice into this select.
  private readonly odemeDurum = {
    id: 0,
    placeholder: 'app_basvuru_takip_degerlemeci_ts_15',
    modelValue: 2,
    items: [
      { key: 2, value: 'app_basvuru_takip_degerlemeci_ts_11' },
      { key: 1, value: 'app_basvuru_takip_degerlemeci_ts_12' },
      { key: 3, value: 'app_basvuru_takip_degerlemeci_ts_13' },
      { key: 4, value: 'Ödenmemiş' },
    ],
  };
  protected readonly selectBoxes = [this.odemeDurum];

  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.onGetData());
  protected readonly columns = columns;
  protected readonly rowButtons: ListeSatirButonu<DegerlemeciBasvuruModel>[] = [
    {
      column: 'tasinmazlar',
      title: 'app_basvuru_takip_degerlemeci_ts_8',
      name: 'app_basvuru_takip_degerlemeci_ts_8',
      icon: 'icon_tasinmazlar',
      func: (row) =>
        this.estates.GetirTasinmazBilgileri(row, 'app_basvuru_takip_degerlemeci_ts_30'),
    },
    {
      column: 'basvuruIptal',
      title: 'app_basvuru_takip_degerlemeci_ts_10',
      name: 'app_basvuru_takip_degerlemeci_ts_10',
      icon: 'icon_cancel',
      condition: { field: 'BasvuruKaldirDynamicRowButton', values: [true] },
      func: (row) => this.onDeleteItem(row),
    },
  ];
  protected readonly listeIcerik = computed(() =>
    this.printBasvuruTakipIcerikDoldur(this.items() ?? []),
  );

  protected onSearch(text: string): void {
    if (text === ' ') this.paging.restart();
  }

  /** Drops the rows first: if the load fails, they must not stay under another payment state. */
  protected onSelectBoxChange(): void {
    this.paging.searchText.set('');
    this.items.set(undefined);
    this.paging.restart();
  }

  protected pressOnCard(row: DegerlemeciBasvuruModel, column: string): void {
    this.rowButtons.find((button) => button.column === column)?.func(row);
  }

  private onGetData(): Observable<Page<DegerlemeciBasvuruModel>> {
    const { page, pageSize, searchText } = this.paging;
    return this.service
      .GetirBasvuruTakipDegerlemeci(page(), pageSize(), searchText(), this.odemeDurum.modelValue)
      .pipe(
        unlessRefused(this.messages, saysNo),
        map(({ data, ToplamKayitSayisi }) => ({
          rows: rowsIn(data).map((row) => CreateDegerlemeciBasvuruModel(row, this.text)),
          totalCount: ToplamKayitSayisi ?? 0,
        })),
      );
  }

  private onDeleteItem(row: DegerlemeciBasvuruModel): void {
    const { ID, BasvuruId, IslemId } = row;
    this.dialogs
      .ask({
        title: 'app_basvuru_takip_degerlemeci_ts_17',
        about: rowName(row, columns, this.text),
        body: 'app_basvuru_takip_degerlemeci_ts_18',
        confirm: 'app_basvuru_takip_degerlemeci_ts_19',
      })
      .pipe(
        filter(Boolean),
        takeUntilDestroyed(this.destroyRef),
        switchMap(() => this.oneAtATime(this.service.BasvuruKaldir(ID, BasvuruId, IslemId))),
      )
      .subscribe(({ success, message }) => {
        if (success) {
          this.messages.showSuccess('app_basvuru_takip_degerlemeci_ts_20');
          this.items.update((rows) => rows?.filter((row) => row.ID !== ID));
        } else {
          this.messages.showRefusal(message, 'app_basvuru_takip_degerlemeci_ts_21');
        }
        this.paging.load();
      });
  }

  private printBasvuruTakipIcerikDoldur(rows: DegerlemeciBasvuruModel[]) {
    const date = this.text('app_basvuru_takip_degerlemeci_ts_22');
    return printBody(
      ['Kurum Adı', date, 'Başvuru Sıra No', 'Ödeme Durumu', 'E-Tahsilat No'],
      rows,
      (row) => [
        row.KurumAdi,
        row.BasvuruTarih,
        row.BasvuruSiraNo,
        row.OdemeDurumu,
        row.eOdemeSeriNo,
      ],
    );
  }
}
