import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { filter, map, Observable } from 'rxjs';
import { EmlakciService } from '../../../core/api/emlakci.service';
import { rowsIn } from '../../../core/api/readable';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { onDevice } from '../../../shared/liste/on-device';
import { injectPages, Paging } from '../../../shared/liste/paging';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { printBody } from '../../real-estate/documents/tables';
import { injectAuthorityDetails } from '../yetki-veren-alan-dialog/authority-details';
import { injectAnswers } from './answers';
import { columns, findRequests, headings, printedCells } from './request-list';
import { CreateTasinmazModel, YetkiTalepTasinmazModel } from './yetki-talep-tasinmaz.model';

const noRequests = 'app_yetki_talep_onay_ts_18';

/** An owner answers estate agents' requests: those of the link's code, or else all that are open. */
@Component({
  selector: 'app-yetki-talep-onay',
  imports: [ListeComponent, YardimComponent],
  host: { class: 'page' },
  template: `
    <app-yardim portal="Vatandas" icerikKod="yetkiTalepOnay" />
    <app-liste
      printDataTableBaslik="app_yetki_talep_onay_ts_28"
      [paging]="paging"
      [dataSource]="dataSource()"
      [columns]="columns"
      [rowButtons]="rowButtons"
      [noRecordMessage]="noRecordMessage()"
      [showPrintIcon]="!!dataSource()?.length"
      [_listeIcerik]="listeIcerik()"
    />
  `,
})
export class YetkiTalepOnayComponent {
  private readonly emlakciService = inject(EmlakciService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly showDetails = injectAuthorityDetails();
  private readonly answers = injectAnswers();

  private readonly asked = signal({ guid: null as string | null, afterAnswer: false });
  protected readonly paging = new Paging();
  private readonly requests = onDevice(this.paging, () => this.onGetData(), findRequests);
  protected readonly dataSource = injectPages(this.paging, () => this.requests.load());
  protected readonly noRecordMessage = computed(() => {
    const { guid, afterAnswer } = this.asked();
    const allAnswered = afterAnswer && !this.requests.all().length;
    // Other agents' requests may still wait.
    return guid && allAnswered ? 'app_yetki_talep_onay_ts_30' : noRequests;
  });

  protected readonly columns = columns;
  protected readonly rowButtons: ListeSatirButonu<YetkiTalepTasinmazModel>[] = [
    {
      column: 'yetkiBilgi',
      title: 'app_yetki_talep_onay_ts_14',
      name: 'app_yetki_talep_onay_ts_14',
      icon: 'icon_tasinmazlar',
      picture: 'person',
      func: (row) => this.onYetkiVerenAlanBilgiGoster(row),
    },
    {
      column: 'Reddet',
      title: 'app_yetki_talep_onay_ts_15',
      name: 'Reddet',
      icon: 'icon_cancel',
      condition: { field: 'Red', values: [0] },
      func: (row) => this.answers.Reddet(row).subscribe(() => this.reloadAfterAnswer()),
    },
    {
      column: 'Onayla',
      title: 'app_yetki_talep_onay_ts_16',
      name: 'Onayla',
      icon: 'icon_tasinmazlar',
      picture: 'check_circle_outline',
      condition: { field: 'Onay', values: [0] },
      func: (row) => this.answers.Onayla(row).subscribe(() => this.reloadAfterAnswer()),
    },
  ];
  protected readonly listeIcerik = computed(() => {
    const titles = Object.values(headings).map((key) => this.text(key));
    return printBody(titles, this.dataSource() ?? [], printedCells);
  });

  constructor() {
    inject(ActivatedRoute)
      .paramMap.pipe(takeUntilDestroyed())
      .subscribe((parameters) => this.reload(parameters.get('guid'), false));
  }

  /** The page stays with the link's requests: the next press must not answer another firm's. */
  private reloadAfterAnswer(): void {
    this.reload(this.asked().guid, true);
  }

  private reload(guid: string | null, afterAnswer: boolean): void {
    this.asked.set({ guid, afterAnswer });
    this.requests.forget();
    // Should the load fail, the old rows would still offer a request that has been answered.
    this.dataSource.set(undefined);
    this.paging.load();
  }

  private onGetData(): Observable<YetkiTalepTasinmazModel[]> {
    // The list is outdated after an answer that may have been saved.
    if (this.paging.outdated) this.asked.update((asked) => ({ ...asked, afterAnswer: true }));
    const { guid, afterAnswer } = this.asked();
    return this.emlakciService.GetirEmlakciYetkiTalep(guid).pipe(
      filter(({ success, message }) => {
        if (!success) this.messages.showRefusal(message, 'app_yetki_talep_onay_ts_17');
        return success;
      }),
      map(({ data }) => {
        // The link also brings what has been answered, which would seem to wait still.
        const rows = rowsIn(data).filter(({ Red, Onay }) => !afterAnswer || (!Red && !Onay));
        // After the last answer, "none found" would replace the message that it was saved.
        if (!rows.length && !afterAnswer) this.messages.showError(noRequests);
        return rows.map(CreateTasinmazModel);
      }),
    );
  }

  private onYetkiVerenAlanBilgiGoster(item: YetkiTalepTasinmazModel): void {
    this.showDetails({
      item,
      tip: 'YetkiAlan',
      yetkiOnayData: { EmlakciID: item.EmlakciID, EmlakciTcKimlikNo: item.YetkiliUserTcNo },
      CardTitle: 'app_yetki_talep_onay_ts_19',
    });
  }
}
