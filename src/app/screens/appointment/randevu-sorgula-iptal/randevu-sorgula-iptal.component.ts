import { Component, inject, Signal } from '@angular/core';
import { EMPTY, filter, finalize, Observable, of, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { RandevuSatiri } from '../../../core/api/records-appointments';
import { injectDialogs } from '../../../core/dialogs';
import { GlobalService } from '../../../core/global.service';
import { HelperService } from '../../../core/helpers/helper.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { onCards } from '../../../shared/liste/columns';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { rowName } from '../../../shared/liste/row-view';
import { AppointmentFrameComponent } from '../appointment-frame.component';
import { injectAppointmentPages } from '../appointment-pages';
import { convertDate } from '../office-time';
import { asShown, cancelled, matching, ShownAppointment } from './shown-appointment';

const columns: ListeKolonu[] = [
  { key: 'No', value: 'app_randevu_sorgula_iptal_component_ts_1' },
  { key: 'Ad', value: 'app_randevu_sorgula_iptal_component_ts_2' },
  { key: 'Soyad', value: 'app_randevu_sorgula_iptal_component_ts_3' },
  { key: 'RandevuTarihi', value: 'app_randevu_sorgula_iptal_component_ts_4', names: true },
  { key: 'LokasyonId', value: 'app_randevu_sorgula_iptal_component_ts_7', names: true },
  { key: 'Tip', value: 'app_randevu_sorgula_iptal_component_ts_8', names: true },
  { key: 'Durum', value: 'app_randevu_sorgula_iptal_component_ts_9' },
  { key: 'Iptal', value: 'app_randevu_sorgula_iptal_component_ts_10' },
].map(onCards);

/** Lists the user's appointments, and cancels one. */
@Component({
  selector: 'app-randevu-sorgula-iptal',
  imports: [AppointmentFrameComponent, ListeComponent],
  templateUrl: './randevu-sorgula-iptal.component.html',
})
export class RandevuSorgulaIptalComponent {
  private readonly genelService = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly helper = inject(HelperService);
  private readonly messages = inject(MessageService);
  private readonly dialogs = injectDialogs();
  private readonly text = injectText();
  protected readonly pages = injectAppointmentPages();

  protected readonly yardimKutusu = { portal: this.pages.portal, icerikKod: 'eRandevuSorguIptal' };
  protected readonly paging = new Paging();
  protected readonly items: Signal<ShownAppointment[] | undefined> = injectPages(this.paging, () =>
    this.getirRandevuBilgileri(),
  );
  protected readonly columns = columns;
  protected readonly rowButtons: ListeSatirButonu<ShownAppointment>[] = [
    {
      title: 'app_randevu_sorgula_iptal_component_ts_10',
      name: 'app_randevu_sorgula_iptal_component_ts_10',
      column: 'Iptal',
      icon: 'icon_cancel',
      condition: { field: 'iptalButton', values: [true] },
      func: (row) => this.onRandevuIptal(row),
    },
  ];

  /** The numbers that are being cancelled. No loading indicator covers the list meanwhile. */
  private readonly cancelling = new Set<ShownAppointment['No']>();

  private getirRandevuBilgileri(): Observable<Page<ShownAppointment>> {
    return this.genelService.GetirRandevuListe(this.pages.user.TcKimlikNo).pipe(
      switchMap(({ data }) => {
        const all = data?.GetirRandevuTCKNDenResult?.Randevu;
        if (!Array.isArray(all)) {
          this.messages.showInfo('app_randevu_sorgula_iptal_component_ts_14');
          // Without a value the rows shown stay, and a list without rows offers to try again.
          return EMPTY;
        }
        this.forgetCancelled(all);
        const shown = all.map((row) => asShown(row, (name) => this.helper.toTitleCase(name)));
        const rows = matching(shown.reverse(), this.paging.searchText());
        return of({ rows, totalCount: rows.length });
      }),
    );
  }

  /** The phone's back button would otherwise show a cancelled appointment's confirmation again. */
  private forgetCancelled(all: RandevuSatiri[]): void {
    const booked = String(this.global.randevuData?.No);
    if (all.some(({ No, Durum }) => String(No) === booked && Durum === cancelled)) {
      this.global.randevuData = undefined;
    }
  }

  private onRandevuIptal(row: ShownAppointment): void {
    if (this.cancelling.has(row.No)) return;
    this.cancelling.add(row.No);
    this.dialogs
      .ask({
        title: 'app_randevu_sorgula_iptal_component_ts_11',
        about: rowName(row, columns, this.text),
        body: 'app_randevu_sorgula_iptal_component_ts_12',
        confirm: 'app_randevu_sorgula_iptal_component_ts_13',
      })
      .pipe(
        filter(Boolean),
        switchMap(() => this.genelService.IptalRandevu(row, convertDate(row.RandevuTarihi))),
        finalize(() => this.cancelling.delete(row.No)),
      )
      .subscribe((answer) => {
        this.paging.load();
        if (answer?.success === false) {
          this.messages.showRefusal(answer.message);
          return;
        }
        this.messages.showWarning('app_randevu_sorgula_iptal_component_ts_15');
      });
  }
}
