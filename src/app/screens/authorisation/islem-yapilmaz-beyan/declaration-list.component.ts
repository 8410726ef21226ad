import { Component, computed, DestroyRef, inject, input, viewChild } from '@angular/core';
import { map, Observable } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { TasinmazHisseKaydi } from '../../../core/api/records-land';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { estateColumns } from '../../../shared/liste/columns';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { rowName } from '../../../shared/liste/row-view';
import { onDevice } from '../../../shared/liste/on-device';
import { injectPages, Paging } from '../../../shared/liste/paging';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { printBody } from '../../real-estate/documents/tables';
import {
  CreateTasinmazHisseModel,
  TasinmazHisseModel,
} from '../../real-estate/models/tasinmaz-hisse.model';
import { injectSaveAfterAgreement } from '../after-agreement';
import { answeredSearch, GelenVeriIcindeAramaYap, printedCells, unitNumber } from '../share-lists';
import { DeclarationSettings, getNoRecordMessage } from './declaration-settings';

const printHeadings = [
  'Taşınmaz No',
  'Nitelik',
  'İl',
  'İlçe',
  'Mahalle',
  'YüzÖlçüm',
  'Ada',
  'Parsel',
  'BB No',
];

/** The owner's shares with a button each, which places the no-transaction declaration or lifts it. */
@Component({
  selector: 'app-declaration-list',
  imports: [ListeComponent, YardimComponent],
  templateUrl: './declaration-list.component.html',
  host: { class: 'page' },
})
export class DeclarationListComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();
  readonly settings = input.required<DeclarationSettings>();

  private readonly genelService = inject(GenelService);
  private readonly globalService = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly text = injectText();
  private readonly saveAfterAgreement = injectSaveAfterAgreement();
  private readonly list = viewChild.required(ListeComponent);

  protected readonly paging = new Paging();
  private readonly dataSource = onDevice(
    this.paging,
    () => this.onGetData(),
    GelenVeriIcindeAramaYap,
  );
  protected readonly items = injectPages(this.paging, () => this.dataSource.load());
  private readonly aramaMetni = answeredSearch(this.paging, this.items);

  protected readonly noRecordMessage = computed(() =>
    getNoRecordMessage(
      this.settings(),
      this.globalService.aktifKullanici,
      // Without any share, the search is not the reason why the list is empty.
      this.dataSource.all().length ? this.aramaMetni() : '',
      this.text,
    ),
  );
  protected readonly columns = computed((): ListeKolonu[] => {
    const { headings, action } = this.settings();
    const button = { isButton: true, dynamicButton: 'showbuttonCardView', showOnCardView: true };
    return [...estateColumns(headings), { key: action.column, value: action.heading, ...button }];
  });
  protected readonly rowButtons = computed((): ListeSatirButonu<TasinmazHisseModel>[] => {
    const { column, title, icon } = this.settings().action;
    return [{ column, name: column, title, icon, func: (row) => this.askAndSave(row) }];
  });
  protected readonly listeIcerik = computed(() =>
    printBody(printHeadings, this.dataSource.all(), printedCells),
  );

  protected onClickCardButton({
    item,
    colKey,
  }: {
    item: TasinmazHisseModel;
    colKey: string;
  }): void {
    if (colKey === this.settings().action.column) this.askAndSave(item);
  }

  private askAndSave(row: TasinmazHisseModel): void {
    const { question, agreement, save, saved, notSaved } = this.settings();
    this.saveAfterAgreement({
      question: { ...question, body: this.text(question.body, this.nameOf(row)) },
      agreement: { ...agreement, about: rowName(row, this.columns(), this.text) },
      // These two operations have failed when they name an error, whatever `success` says.
      request: save(row).pipe(
        map(({ success, error, message }) =>
          success && error ? { success: false, message: error } : { success, message },
        ),
      ),
      saved,
      notSaved,
    }).subscribe(() => this.reload());
  }

  /** All flats of a building lie on one parcel, so the question must say which of them is meant. */
  private nameOf({ Il, Ilce, Mahalle, Ada, Parsel, bbNo, hisseID }: Partial<TasinmazHisseModel>) {
    const unit = bbNo && this.text('app_estate_name_4', { bbNo });
    const share = this.text('app_estate_name_3', { zeminHisseId: hisseID });
    return {
      // A missing name would show as "null", or as its placeholder.
      il: Il ?? '',
      ilce: Ilce ?? '',
      mahalle: Mahalle ?? '',
      ada: Ada,
      parsel: Parsel,
      hisse: [unit, share].filter(Boolean).join(', '),
    };
  }

  private reload(): void {
    if (this.destroyRef.destroyed) return;
    this.dataSource.forget();
    // Should the reload fail, the old rows would still show the share as it was.
    this.items.set(undefined);
    this.list().search.onClearSearch();
    this.paging.load();
  }

  private onGetData(): Observable<TasinmazHisseModel[]> {
    return this.genelService.AktifKullanicininTasinmazlari(this.settings().filter_type).pipe(
      unlessRefused(this.messages),
      map(({ data }) => rowsIn(data).map((row) => this.rowOf(row))),
    );
  }

  private rowOf(row: TasinmazHisseKaydi): TasinmazHisseModel {
    const lifts = this.settings().filter_type === 'beyanterkin';
    return CreateTasinmazHisseModel(row, {
      IslemYapilamazBeyanBilgileri: lifts ? row.Hisse?.IslemYapilamazBeyanBilgileri : null,
      tasinmazKimlikNo: row.Hisse?.TasinmazID,
      bbNo: unitNumber(row),
    });
  }
}
