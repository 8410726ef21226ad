import { inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { catchError, map, Observable, of } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { RandevuKaydi } from '../../../core/api/records';
import { GlobalService } from '../../../core/global.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { Booking, randevuKaydi, smsOf } from './randevu-kaydi';

/** Saves a booking, tells the user of a refusal, and emits whether the server accepted it. */
export function injectSaveBooking(): (booking: Booking) => Observable<boolean> {
  const genel = inject(GenelService);
  const global = inject(GlobalService);
  const messages = inject(MessageService);
  const oneAtATime = injectOneAtATime();
  const randevuSiraNo = toSignal(getirSiraNo(genel));

  function sendSms(record: RandevuKaydi): void {
    // The general failure text would make the user doubt the appointment itself.
    genel.quiet
      .SmsGonder(smsOf(record))
      .pipe(catchError(() => of({ success: false })))
      .subscribe((answer) => {
        if (answer?.success === false) messages.showWarning('app_randevu_olustur_component_ts_3');
      });
  }

  return (booking) => {
    const record = randevuKaydi(booking, randevuSiraNo());
    return oneAtATime(genel.EkleYeniRandevu(record)).pipe(
      map(({ success, data, message }) => {
        const result = data?.KaydetRandevuResult;
        if (result?.Aciklama) {
          messages.showInfo(result.Aciklama);
          return false;
        }
        if (!result && success) {
          messages.showWarning('app_randevu_olustur_component_ts_4');
          // Without a record the confirmation passes on to the page that leads to the list.
          global.randevuData = undefined;
          return true;
        }
        if (!result || success === false) {
          messages.showRefusal(message);
          return false;
        }

        global.randevuData = { ...record, No: result.No };
        sendSms(global.randevuData);
        return true;
      }),
    );
  };
}

/** A booking does without the provisional number, so the user needn't hear that it didn't come. */
const getirSiraNo = (genel: GenelService): Observable<number | undefined> =>
  genel.quiet.GetirRandevuListeSayisi().pipe(
    map(({ success, kS }) => (success && 1000 + Number(kS?.[0]?.kS) + 1) || undefined),
    catchError(() => of(undefined)),
  );
