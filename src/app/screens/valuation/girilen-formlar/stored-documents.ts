import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { map, Observable, of, switchMap, tap } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { Id } from '../../../core/api/records';
import { DegerlemeFormBelgeKaydi, EklenenFormBelgesi } from '../../../core/api/records-valuation';
import { injectDialogs } from '../../../core/dialogs';
import { refusalText } from '../../../core/failure-text';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { UploadDialogComponent } from '../../../shared/upload-dialog/upload-dialog.component';
import { userName } from './degerleme-form.model';

/** A document that was added in the dialog has no `ID` yet. */
type Listed = Pick<DegerlemeFormBelgeKaydi, 'BelgeAdi' | 'Boyut' | 'Belge'> & {
  ID?: Id;
  BelgeyiEkleyenKullanici?: string;
};

const listed = (one: DegerlemeFormBelgeKaydi): Listed => ({
  ...one,
  BelgeyiEkleyenKullanici: userName(one),
});

const dialogSettings = {
  columns: [
    { key: 'BelgeAdi', value: 'app_tasinmaz_degerleme_takip_ts_11', showOnCardView: true },
    { key: 'Boyut', value: 'app_tasinmaz_degerleme_takip_ts_12', showOnCardView: true },
    {
      key: 'BelgeyiEkleyenKullanici',
      value: 'app_tasinmaz_degerleme_takip_ts_13',
      showOnCardView: true,
    },
  ],
  downloadButton: true,
  Ad: 'BelgeAdi',
  convertUnit8Array: true,
} satisfies Partial<UploadDialogComponent>;

/** Shows the documents of an entered form, and sends what has changed when their dialog closes. */
export function injectStoredDocuments() {
  const degerlemeci = inject(DegerlemeciService);
  const messages = inject(MessageService);
  const text = injectText();
  const indicator = inject(IndicatorService);
  const screen = inject(DestroyRef);
  const dialogs = injectDialogs();
  const oneAtATime = injectOneAtATime();
  const areOpen = signal(false);

  function onBelgeGoruntule(formId: Id): void {
    oneAtATime(degerlemeci.GetirTasinmazDegerlemeBelge(formId), { saves: false })
      .pipe(takeUntilDestroyed(screen))
      .subscribe(({ success, data, message }) => {
        if (success)
          edit(
            formId,
            (data?.succ ?? []).map(({ item }) => item),
          );
        else messages.showRefusal(message);
      });
  }

  function edit(
    DegerlemeFormID: Id,
    received: DegerlemeFormBelgeKaydi[],
    belgeList: Listed[] = received.map(listed),
  ): void {
    const belge = { belgeList, DegerlemeFormID };
    const dialog = dialogs.open(
      UploadDialogComponent,
      { item: belge },
      {
        disableClose: true,
        width: '65vw',
        maxWidth: '65vw',
        maxHeight: '75vh',
        panelClass: 'mobile-fullscreen',
      },
    );
    Object.assign(dialog.componentInstance, dialogSettings);
    areOpen.set(true);
    dialog
      .afterClosed()
      .pipe(
        tap(() => areOpen.set(false)),
        switchMap(() => {
          const removed = received.filter((one) => !belgeList.some(({ ID }) => ID === one.ID));
          const added = belgeList.filter(({ ID }) => ID === undefined);
          return mayRemove(removed, added.length > 0).pipe(
            map((agreed) => ({ removed: agreed ? removed : [], added })),
          );
        }),
      )
      .subscribe(({ removed, added }) => {
        if (!removed.length && !added.length) return;
        const files = added.map(({ BelgeAdi, Boyut, Belge }) => ({
          BelgeAdi,
          Boyut: String(Boyut),
          Belge,
          DegerlemeFormID,
        }));
        const kept = received.filter((one) => !removed.includes(one)).map(listed);
        send([...new Set(removed.map(({ ID }) => ID))], files, () =>
          edit(DegerlemeFormID, received, [...kept, ...added]),
        );
      });
  }

  /** The dialog's own button only closes it, so nobody expects it to delete. */
  function mayRemove(removed: DegerlemeFormBelgeKaydi[], adds: boolean): Observable<boolean> {
    if (!removed.length) return of(true);
    return dialogs.ask({
      title: 'app_tasinmaz_degerleme_takip_ts_19',
      about: removed.map(({ BelgeAdi }) => BelgeAdi).join('\n'),
      body: adds ? 'app_tasinmaz_degerleme_takip_ts_16' : 'app_tasinmaz_degerleme_takip_ts_18',
      confirm: 'app_tasinmaz_degerleme_takip_ts_17',
    });
  }

  // Not through oneAtATime: the dialog closes only once, and an ignored request would lose the changes.
  function send(removed: Id[], added: EklenenFormBelgesi[], editAgain: () => void): void {
    degerlemeci
      .DegerlemeFormBelgeEkleSil(removed, added)
      .pipe(indicator.whileWaiting({ saves: true }))
      .subscribe((answer) => {
        if (answer?.success !== false) {
          messages.showSuccess('app_tasinmaz_degerleme_takip_ts_15');
          return;
        }
        const reason = text(refusalText(answer.message, 'app_tasinmaz_degerleme_takip_ts_14'));
        // The files are only here, so a refusal leads back to them.
        if (added.length && !screen.destroyed) editAgain();
        const names = added.map(({ BelgeAdi }) => BelgeAdi).join(', ');
        messages.showError(names ? `${names}: ${reason}` : reason);
      });
  }

  return { onBelgeGoruntule, areOpen: areOpen.asReadonly() };
}
