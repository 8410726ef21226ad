import {
  Component,
  effect,
  inject,
  input,
  signal,
  untracked,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import { filter, map, Observable, switchMap, tap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { Id } from '../../../core/api/records';
import { SmsLogModel } from '../../../core/api/sms-log.model';
import { injectDialogs } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { rowNames } from '../../../shared/liste/row-view';
import { ticked } from '../../../shared/liste/ticked';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { columns, Message, smsLogModel, takeHandedOver } from './message-rows';

/** The messages that the administration has sent to the user's phone. */
@Component({
  selector: 'app-mesaj-islemleri',
  imports: [ListeComponent, MatButton, YardimComponent],
  templateUrl: './mesaj-islemleri.component.html',
  styleUrl: './mesaj-islemleri.component.scss',
  // These styles must reach the rows inside app-liste.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'page' },
})
export class MesajIslemleriComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly list = viewChild.required<ListeComponent<SmsLogModel>>(ListeComponent);

  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();

  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.load());
  /** The ticked messages of all pages. */
  protected readonly selectedItemList = signal<SmsLogModel[]>([]);

  protected readonly columns = columns;
  protected readonly rowButtons: ListeSatirButonu<SmsLogModel>[] = [
    {
      title: 'app_mesaj_islemleri_ts_1',
      name: 'MesajOku',
      column: 'MesajOku',
      icon: 'icon_info',
      func: (row) => this.onReadMessage(row),
    },
  ];

  constructor() {
    // Messages that were deleted without an answer must not stay chosen out of sight.
    this.messages.doubtRead.pipe(takeUntilDestroyed()).subscribe(() => {
      this.list().selection.clear();
    });
    effect(() => {
      const items = this.items();
      if (!items) return;
      untracked(() => {
        if (items.length) this.readHandedOver();
        else this.tellNothingFound();
      });
    });
  }

  private load(): Observable<Page<SmsLogModel>> {
    const { pageSize, page, searchText } = this.paging;
    return this.genelService
      .GetAktifKullanicininSmsLog(pageSize(), page(), searchText(), 'orderByTarihDesc', null, 0)
      .pipe(
        unlessRefused(this.messages, ({ success }) => !success),
        map(({ data, kayitSayisi }) => ({
          totalCount: kayitSayisi ?? 0,
          rows: ticked(rowsIn(data).map(smsLogModel), this.selectedItemList(), 'ID'),
        })),
      );
  }

  private tellNothingFound(): void {
    this.paging.totalCount.set(0);
    this.messages.showError('app_mesaj_islemleri_ts_4');
  }

  private readHandedOver(): void {
    const message = takeHandedOver();
    if (message) this.onReadMessage(message);
  }

  private onReadMessage({ ID, SmsIcerik, Okundu }: Message): void {
    this.mark(ID, { SelectRowBorderPaint: true });
    this.dialogs
      .ask({
        title: 'app_mesaj_islemleri_ts_5',
        body: SmsIcerik,
        confirm: 'app_mesaj_islemleri_ts_6',
        disableClose: true,
      })
      .pipe(
        tap(() => this.mark(ID, { SelectRowBorderPaint: false })),
        filter((read) => read && Okundu === 0),
        switchMap(() => this.oneAtATime(this.genelService.ReadAktifKullanicininSmsLog(ID ?? ''))),
      )
      .subscribe(({ success }) => {
        if (success) this.mark(ID, { BoldRow: false, Okundu: 1 });
      });
  }

  /** The page and the selection may hold different objects for one message, so change both. */
  private mark(id: Id | null, change: Partial<SmsLogModel>): void {
    for (const row of [...(this.items() ?? []), ...this.selectedItemList()]) {
      if (String(row.ID) === String(id)) Object.assign(row, change);
    }
    this.items.update((rows) => rows && [...rows]);
  }

  protected onDelete(): void {
    const chosen = this.selectedItemList();
    const ids = chosen.map(({ ID }) => ID ?? '');
    const unread = chosen.filter(({ Okundu }) => Okundu === 0).length;
    this.dialogs
      .ask({
        title: 'app_mesaj_islemleri_ts_8',
        about: rowNames(chosen, columns, this.text, 'app_mesaj_islemleri_ts_12'),
        body: 'app_mesaj_islemleri_ts_9',
        confirm: 'app_mesaj_islemleri_ts_10',
      })
      .pipe(
        filter(Boolean),
        switchMap(() => this.oneAtATime(this.genelService.DelAktifKullanicininSmsLog(ids, unread))),
      )
      .subscribe(({ success, message }) => {
        if (!success) {
          this.messages.showRefusal(message);
          return;
        }
        this.messages.showSuccess('app_mesaj_islemleri_ts_7');
        this.list().selection.clear();
        this.list().search.onClearSearch();
        this.paging.searchText.set('');
        this.paging.restart();
      });
  }
}
