import { Component, DestroyRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, filter, Observable, of, switchMap } from 'rxjs';
import { settings } from '../../../../environments/settings';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { rowsIn } from '../../../core/api/readable';
import { DegerlemeFormCevabi } from '../../../core/api/records-valuation';
import { injectDialogs } from '../../../core/dialogs';
import { GlobalService } from '../../../core/global.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { onCards } from '../../../shared/liste/columns';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { rowName } from '../../../shared/liste/row-view';
import { shareSearch } from '../../../shared/liste/share-search';
import { injectOutsidePage } from '../../../shared/outside-page';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { toControls } from '../degerleme-formu/form-values';
import { CreateModel, DegerlemeFormModel } from './degerleme-form.model';
import { OrtakTasinmazDegerlemeEditDialogComponent } from './ortak-tasinmaz-degerleme-edit-dialog.component';
import { injectStoredDocuments } from './stored-documents';

const formColumns = [
  { key: 'TasinmazId', value: 'app_tasinmaz_degerleme_takip_ts_2', names: true },
  { key: 'RaporTarihi', value: 'app_tasinmaz_degerleme_takip_ts_5' },
  { key: 'DegerlemeTarihi', value: 'app_tasinmaz_degerleme_takip_ts_6', names: true },
  { key: 'DegerlemeyiYapanKullanici', value: 'app_tasinmaz_degerleme_takip_ts_7' },
  { key: 'BelgeGoruntule', value: 'app_tasinmaz_degerleme_takip_ts_8' },
  { key: 'Duzenle', value: 'app_tasinmaz_degerleme_takip_ts_1' },
].map(onCards);
const feeColumn = {
  key: 'doner_sermaye_harci',
  value: 'app_basvuru_doner_sermaye_harci_component_ts_17',
};
const payFee = 'app_basvuru_doner_sermaye_harci_component_ts_20';

const search = shareSearch<DegerlemeFormModel>({
  words: ['TasinmazId', 'RaporTarihi', 'DegerlemeTarihi', 'DegerlemeyiYapanKullanici'],
});

/** The entered valuation forms, with their answers and documents. */
@Component({
  selector: 'app-ortak-tasinmaz-degerleme-takip',
  imports: [ListeComponent, YardimComponent],
  host: { class: 'page' },
  template: `
    <app-yardim [portal]="yardimKutusu().portal" [icerikKod]="yardimKutusu().icerikKod" />
    <app-liste
      [paging]="paging"
      [dataSource]="items()"
      [columns]="columns"
      [rowButtons]="rowButtons"
      [parked]="documents.areOpen()"
      [showPrintIcon]="false"
    />
  `,
})
export class OrtakTasinmazDegerlemeTakipComponent {
  /** Without effect: the signed-in user's portal decides. */
  readonly kurumDegerlemeVeriGirisMi = input(false);
  readonly yardimKutusu = input<YardimKutusu>({
    portal: 'Kurum',
    icerikKod: 'kurumDegerlemeTakip',
  });

  private readonly degerlemeci = inject(DegerlemeciService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();
  private readonly text = injectText();
  private readonly openOutside = injectOutsidePage(() => this.paging.renew());
  private readonly isAppraiser =
    inject(GlobalService).aktifKullanici?.Portal.toLowerCase() === 'degerlemeci';
  private readonly islemKodu = this.isAppraiser ? '1020' : '2000';

  /** Every form, whatever is searched. */
  private forms: DegerlemeFormModel[] = [];
  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.onGetData());
  protected readonly documents = injectStoredDocuments();

  protected readonly columns = this.isAppraiser ? [...formColumns, feeColumn] : formColumns;
  /** A button shows only where its column does. */
  protected readonly rowButtons: ListeSatirButonu<DegerlemeFormModel>[] = [
    {
      title: 'app_tasinmaz_degerleme_takip_ts_1',
      name: 'app_tasinmaz_degerleme_takip_ts_1',
      column: 'Duzenle',
      icon: 'icon_tasinmazlar',
      picture: 'icon_edit',
      func: (row) => this.onDuzenle(row),
    },
    {
      title: 'app_tasinmaz_degerleme_takip_ts_9',
      name: 'BelgeGoruntule',
      column: 'BelgeGoruntule',
      icon: 'icon_tasinmazlar',
      picture: 'icon_document',
      func: (row) => this.documents.onBelgeGoruntule(row.Id),
    },
    {
      title: payFee,
      name: payFee,
      column: 'doner_sermaye_harci',
      icon: 'icon_redirect',
      func: () => this.onClickRedirect(),
    },
  ];

  private onGetData(): Observable<Page<DegerlemeFormModel>> {
    return this.degerlemeci.GetirTasinmazDegerlemeListesi().pipe(
      switchMap(({ success, data, message }) => {
        if (!success) {
          this.messages.showRefusal(message, 'app_tasinmaz_degerleme_takip_ts_4');
          return EMPTY;
        }
        // Forms are never deleted, so an empty answer doesn't take away those already shown.
        const sent = rowsIn(data);
        if (sent.length) this.forms = sent.map(CreateModel);
        const rows = search(this.forms, this.paging.searchText().trim());
        return of({ rows, totalCount: rows.length });
      }),
    );
  }

  private onClickRedirect(): void {
    this.openOutside(payFee, settings.feePaymentPage);
  }

  private onDuzenle(item: DegerlemeFormModel): void {
    this.oneAtATime(
      this.degerlemeci.GetirTasinmazDegerlemeFormveSurec(
        this.islemKodu,
        item.KaydetDegerlemeFormID,
      ),
      { saves: false },
    )
      .pipe(
        switchMap((answer) => this.edit(item, answer)),
        filter(Boolean),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => this.paging.load());
  }

  /** Emits true after a save. */
  private edit(
    item: DegerlemeFormModel,
    { success, data, message, tasinmazDegerlemeForm }: DegerlemeFormCevabi,
  ): Observable<true | undefined> {
    if (!success) this.messages.showRefusal(message, 'app_tasinmaz_bilgi_formu_ts_9');
    else if (!data) this.messages.showError('app_tasinmaz_bilgi_formu_ts_8');
    else if (!tasinmazDegerlemeForm) this.messages.showError('app_tasinmaz_degerleme_takip_ts_10');
    else {
      const form = toControls(data, tasinmazDegerlemeForm);
      return this.dialogs
        .open(
          OrtakTasinmazDegerlemeEditDialogComponent,
          { form, item, about: rowName(item, this.columns, this.text) },
          { width: '720px', panelClass: 'mobile-fullscreen', autoFocus: 'first-tabbable' },
        )
        .afterClosed();
    }
    return EMPTY;
  }
}
