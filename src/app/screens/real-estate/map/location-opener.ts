import { inject, Injectable } from '@angular/core';
import { EMPTY, filter, map, switchMap } from 'rxjs';
import { CbsService } from '../../../core/api/cbs.service';
import type { CbsCevabi } from '../../../core/api/records-land';
import { injectDialogs } from '../../../core/dialogs';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectCodeFetcher } from '../../../core/fetch-code';
import { injectUntilLeft } from '../../../core/until-left';
import { estateId, LocatedRow } from './location';

/** Shows on a map where a real estate lies, if anybody knows and the user wants to see it. */
@Injectable({ providedIn: 'root' })
export class LocationOpener {
  private readonly service = inject(CbsService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly dialogs = injectDialogs();
  private readonly fetchCode = injectCodeFetcher();
  private readonly untilLeft = injectUntilLeft();

  open(row: LocatedRow): void {
    const id = estateId(row);
    if (!id) {
      this.messages.showError(
        'Kayıtta taşınmaz numarası bulunmadığından konum bilgisi getirilemedi',
      );
      return;
    }
    this.service
      .GetirTasinmazCbsData(id)
      .pipe(
        this.indicator.whileWaiting(),
        switchMap((answer) => {
          const cbs_data = this.outlineOf(answer);
          if (!cbs_data) return EMPTY;
          const data = { title: 'Konum Bilgisi', tasinmaz_data: answer.tasinmaz_data, cbs_data };
          return this.dialogs.ask(consent).pipe(
            filter(Boolean),
            map(() => data),
          );
        }),
        this.untilLeft,
      )
      .subscribe((data) =>
        this.fetchCode(
          () => import('./konum.component'),
          ({ KonumComponent }) =>
            this.dialogs.open(KonumComponent, data, {
              width: '580px',
              panelClass: 'mobile-fullscreen',
            }),
        ),
      );
  }

  /** Tells the user what the answer lacks. */
  private outlineOf({ success, err, message, cbs_data, tasinmaz_data }: CbsCevabi) {
    if (!success) {
      if (err) this.messages.showRefusal(message, 'app_tasinmaz_service_ts_11');
      else this.messages.showInfo('app_tasinmaz_service_ts_12');
      return undefined;
    }
    // When both are missing, a second snack bar would replace the first before anyone read it.
    if (!cbs_data?.length) {
      this.messages.showWarning('Konum bilgileri getirilemedi');
      return undefined;
    }
    if (!tasinmaz_data) this.messages.showWarning('Taşınmaz bilgileri getirilmedi');
    return cbs_data;
  }
}

const consent = {
  title: 'app_tasinmaz_service_ts_13',
  body: 'app_tasinmaz_service_ts_14',
  confirm: 'app_tasinmaz_service_ts_15',
};
