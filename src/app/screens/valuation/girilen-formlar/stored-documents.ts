import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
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
type Listed = Pick<DegerlemeFormBelgeKaydi, 'BelgeAdi' | 'Boyut' | 'Belge'> & { ID?: Id };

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
    oneAtATime(degerlemeci.GetirTasinmazDegerlemeBelge(formId))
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
    belgeList: Listed[] = received.map((one) => ({
      ...one,
      BelgeyiEkleyenKullanici: userName(one),
    })),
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
    dialog.afterClosed().subscribe(() => {
      areOpen.set(false);
      const removed = received
        .map(({ ID }) => ID)
        .filter((id) => !belgeList.some(({ ID }) => ID === id));
      const added = belgeList
        .filter(({ ID }) => ID === undefined)
        .map(({ BelgeAdi, Boyut, Belge }) => ({
          BelgeAdi,
          Boyut: String(Boyut),
          Belge,
          DegerlemeFormID,
        }));
      if (!removed.length && !added.length) return;
      send([...new Set(removed)], added, () => edit(DegerlemeFormID, received, belgeList));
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
