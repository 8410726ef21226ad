import { Component, computed, DestroyRef, inject, input, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { map, Observable } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { estatesIn } from '../../../core/api/readable';
import { YetkiVerilecekTasinmazKaydi } from '../../../core/api/records-land';
import { injectDialogs } from '../../../core/dialogs';
import { MessageService } from '../../../core/messages/message.service';
import { unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { estateColumns } from '../../../shared/liste/columns';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { ticked } from '../../../shared/liste/ticked';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { roundedArea } from '../../real-estate/models/area';
import {
  CreateTasinmazSecimModel,
  TasinmazSecimModel,
} from '../../real-estate/models/tasinmaz-secim.model';
import { answeredSearch, injectNoRecordMessage } from '../share-lists';
import { OrtakYetkiVerDialogComponent } from '../yetki-ver-dialog/ortak-yetki-ver-dialog.component';
import { injectAuthorityDetails } from '../yetki-veren-alan-dialog/authority-details';

const columns = [
  ...estateColumns<TasinmazSecimModel>({
    zeminId: 'app_ortak_yetki_ver_ts_1',
    nitelik: 'app_ortak_yetki_ver_ts_2',
    il: 'app_ortak_yetki_ver_ts_3',
    ilce: 'app_ortak_yetki_ver_ts_4',
    mahalle: 'app_ortak_yetki_ver_ts_5',
    yuzolcum: 'app_ortak_yetki_ver_ts_6',
    ada: 'app_ortak_yetki_ver_ts_7',
    parsel: 'app_ortak_yetki_ver_ts_8',
    bbNo: 'app_ortak_yetki_ver_ts_9',
    zeminHisseId: 'app_ortak_yetki_ver_ts_10',
  }),
  { key: 'yetkiInfo', value: 'app_ortak_yetki_ver_ts_11', showOnCardView: true },
];
const noRecord = { searched: 'app_ortak_yetki_ver_ts_13', none: 'app_ortak_yetki_ver_ts_14' };

/** The owner's shares, to tick those that somebody is to get authority over. */
@Component({
  selector: 'app-ortak-yetki-ver',
  imports: [ListeComponent, MatButton, TranslatePipe, YardimComponent],
  templateUrl: './ortak-yetki-ver.component.html',
  host: { class: 'page' },
})
export class OrtakYetkiVerComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = injectDialogs();
  private readonly text = injectText();
  private readonly showDetails = injectAuthorityDetails();
  private readonly getNoRecordMessage = injectNoRecordMessage();
  private readonly listeComponentViewChild = viewChild.required(ListeComponent);

  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.onGetData());
  private readonly aramaMetni = answeredSearch(this.paging, this.items);
  protected readonly noRecordMessage = computed(() =>
    this.getNoRecordMessage(noRecord, this.aramaMetni()),
  );
  protected readonly selectedItemList = signal<TasinmazSecimModel[]>([]);
  protected readonly yetkiVerButon = computed(() => this.selectedItemList().length > 0);
  protected readonly granting = signal(false);

  protected readonly columns = columns;
  protected readonly rowButtons: ListeSatirButonu<TasinmazSecimModel>[] = [
    {
      title: 'app_ortak_yetki_ver_ts_11',
      name: 'app_ortak_yetki_ver_ts_11',
      column: 'yetkiInfo',
      icon: 'icon_tasinmazlar',
      picture: 'person',
      condition: { field: 'secimYapilamasin', values: [true] },
      func: (row) => this.onYetkiVerenAlanBilgiGoster(row),
    },
  ];

  /** The dialog calls this after it has sent anything. */
  clearAndReload(): void {
    if (this.destroyRef.destroyed) return;
    this.listeComponentViewChild().selection.clear();
    // Should the reload fail, the old rows would still offer the shares that were just granted.
    this.items.set(undefined);
    this.paging.load();
  }

  protected getcheckedItemList(selection: TasinmazSecimModel[]): void {
    this.selectedItemList.set(selection);
  }

  protected getYetkiVer(): void {
    if (this.granting()) return;
    this.granting.set(true);
    const data = {
      selectedItemList: this.selectedItemList(),
      yardimKutusu: this.yardimKutusu(),
      parentComp: this,
    };
    this.dialogs
      .open(OrtakYetkiVerDialogComponent, data, {
        disableClose: true,
        width: '65vw',
        maxWidth: '65vw',
        height: '75vh',
        maxHeight: '75vh',
        panelClass: 'mobile-fullscreen',
        ariaLabel: this.text('app_ortak_yetki_ver_html_1'),
      })
      .beforeClosed()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.granting.set(false));
  }

  private onYetkiVerenAlanBilgiGoster(item: TasinmazSecimModel): void {
    this.showDetails({ item, tip: 'YetkiAlan' }, { disableClose: true });
  }

  private onGetData(): Observable<Page<TasinmazSecimModel>> {
    const { pageSize, page, searchText } = this.paging;
    return this.genelService
      .AktifKullanicininTasinmazlari('yetkiver', pageSize(), page(), searchText())
      .pipe(
        unlessRefused(this.messages),
        map(({ data }) => {
          const rows = estatesIn(data).map((row) => this.CreateTasinmazModel(row));
          return {
            rows: ticked(rows, this.selectedItemList()),
            totalCount: (data?.TasinmazList && data.KayitSayisi) ?? 0,
          };
        }),
      );
  }

  private CreateTasinmazModel(row: YetkiVerilecekTasinmazKaydi): TasinmazSecimModel {
    return CreateTasinmazSecimModel(row, {
      yuzolcum: row.YuzOlcum ? roundedArea(row.YuzOlcum) : null,
      secimYapilamasinAciklama: this.text('app_basvuru_yap_ts_11'),
    });
  }
}
