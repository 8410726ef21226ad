import { Component, computed, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, Observable, of, switchMap } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { rowsIn } from '../../../core/api/readable';
import { Id } from '../../../core/api/records';
import { YetkiVerilebilecekBasvuru } from '../../../core/api/records-valuation';
import { injectDialogs } from '../../../core/dialogs';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { MessageService } from '../../../core/messages/message.service';
import { search } from '../../../core/text/search';
import { injectText } from '../../../core/translation/text';
import { textOf } from '../../../shared/liste/cells';
import { onCards } from '../../../shared/liste/columns';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { onDevice } from '../../../shared/liste/on-device';
import { injectPages, Paging } from '../../../shared/liste/paging';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { printColumns } from '../print-columns';
import { DegerlemeciYetkiVerDialogComponent } from './degerlemeci-yetki-ver-dialog.component';

/** Without `zeminId` the list's record and map would take `ID`, which names the application. */
type Grantable = YetkiVerilebilecekBasvuru & { zeminId: Id; _IslemId: Id };

const grantable = (row: YetkiVerilebilecekBasvuru): Grantable => ({
  ...row,
  BasvuruTarihi: UtilityFunctions.formatDateJustDate(row.BasvuruTarihi),
  OdemeTarihi: UtilityFunctions.formatDateJustDate(row.OdemeTarihi),
  zeminId: row.ZeminId,
  _IslemId: row.IslemId,
});

/** Every field counts but the list's own `guid`, which would match at random. */
const findIn = (rows: readonly Grantable[], text: string): Grantable[] =>
  search((letters) =>
    rows.filter((row) =>
      Object.entries(row).some(
        ([name, value]) =>
          name !== 'guid' && value && letters(textOf(value)).includes(letters(text)),
      ),
    ),
  );

const _columns = [
  { key: 'BasvuruTarihi', value: 'app_yetki_ver_ts_1' },
  { key: 'OdemeTarihi', value: 'app_yetki_ver_ts_2' },
  { key: 'ZeminId', value: 'app_yetki_ver_ts_3', names: true },
  { key: 'Nitelik', value: 'app_yetki_ver_ts_4', maxLength: 15 },
  { key: 'Il', value: 'app_yetki_ver_ts_5' },
  { key: 'Ilce', value: 'app_yetki_ver_ts_6' },
  { key: 'Mahalle', value: 'app_yetki_ver_ts_7', maxLength: 15, names: true },
  { key: 'Ada', value: 'app_yetki_ver_ts_8', names: true },
  { key: 'Parsel', value: 'app_yetki_ver_ts_9', names: true },
  { key: 'bbNo', value: 'app_yetki_ver_ts_10', showOnCardView: false, names: true },
  { key: 'IslemId', value: 'app_yetki_ver_ts_13' },
];

/** The real estates whose records an appraiser has paid for, and may pass on to another. */
@Component({
  selector: 'app-yetki-ver',
  imports: [ListeComponent, YardimComponent],
  template: `
    <app-yardim portal="Degerlemeci" icerikKod="yetkiVer" />
    <app-liste
      noRecordMessage="app_yetki_ver_ts_16"
      printDataTableBaslik="app_yetki_ver_ts_17"
      [paging]="paging"
      [dataSource]="items()"
      [columns]="columns"
      [rowButtons]="rowButtons"
      [_listeIcerik]="_listeIcerik()"
      [showGridIcon]="false"
    />
  `,
  host: { class: 'page' },
})
export class DegerlemeciYetkiVerComponent {
  private readonly service = inject(DegerlemeciService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = injectDialogs();
  private readonly text = injectText();

  protected readonly paging = new Paging();
  private readonly _items = onDevice(this.paging, () => this.onGetData(), findIn);
  protected readonly items = injectPages(this.paging, () => this._items.load());

  protected readonly columns: ListeKolonu[] = [
    ..._columns,
    { key: 'YetkiVer', value: 'app_yetki_ver_ts_14' },
  ].map(onCards);
  protected readonly rowButtons: ListeSatirButonu<Grantable>[] = [
    {
      column: 'YetkiVer',
      title: 'app_yetki_ver_ts_14',
      name: 'app_yetki_ver_ts_14',
      icon: 'icon_clipboard_check',
      func: (row) => this.onYetkiVer(row),
    },
  ];
  protected readonly _listeIcerik = computed(() =>
    printColumns(this.items() ?? [], _columns, this.text),
  );

  private onGetData(): Observable<Grantable[]> {
    return this.service.GetirYetkiVerilebilecekBasvurular().pipe(
      switchMap(({ success, data, err }) => {
        if (success) return of(rowsIn(data).map(grantable));
        if (err) console.warn('The applications could not be loaded', err);
        this.messages.showError('app_yetki_ver_ts_15');
        return EMPTY;
      }),
    );
  }

  private onYetkiVer(degerlemeBasvuru: Grantable): void {
    const size = { width: '65vw', maxWidth: '65vw', maxHeight: '75vh' };
    const panelClass = ['no-padding-dialog', 'mobile-fullscreen'];
    this.dialogs
      .open(DegerlemeciYetkiVerDialogComponent, { degerlemeBasvuru }, { ...size, panelClass })
      .afterClosed()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => {
        this._items.forget();
        this.paging.load();
      });
  }
}
