// What the buttons of the tracking list do.
import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { filter, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { injectDialogs } from '../../../core/dialogs';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { DegerlemeciBilgileriDialogComponent } from '../degerlemeci-bilgileri-dialog/degerlemeci-bilgileri-dialog.component';
import { DegerlemeDurumu } from '../requests/degerleme-durumu';
import { DegerlemeTalepDetaySatiri, DegerlemeTalepSatiri } from '../requests/request-rows';
import { Requests } from '../requests/requests';

/** Asks, cancels the request, and shows its new status among the loaded rows. */
export function injectCancellation({ AllItems }: Requests) {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const dialogs = injectDialogs();
  const oneAtATime = injectOneAtATime();
  const { Iptal } = DegerlemeDurumu;

  return ({ BasvuruID, DegerlemeTalepNo }: DegerlemeTalepSatiri): void => {
    const request = genel.DegerlemeTalebiIptal({
      BasvuruID,
      DegerlemeDurumu: Iptal,
      DegerlemeTalepNo,
      DurumKod: Iptal,
    });
    dialogs
      .ask({
        title: 'app_ortak_degerleme_takip_component_ts_23',
        body: 'app_ortak_degerleme_takip_component_ts_24',
        confirm: 'app_ortak_degerleme_takip_component_ts_25',
      })
      .pipe(
        filter(Boolean),
        switchMap(() => oneAtATime(request)),
      )
      .subscribe(({ success }) => {
        if (!success) {
          messages.showError('app_ortak_degerleme_takip_component_ts_27');
          return;
        }
        messages.showSuccess('app_ortak_degerleme_takip_component_ts_26');
        AllItems.update((rows) =>
          rows?.map((row) =>
            row.DegerlemeTalepNo === DegerlemeTalepNo ? { ...row, Durumu: Iptal } : row,
          ),
        );
      });
  };
}

/** Shows the letter that went with a request. */
export function injectRequestLetter() {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const indicator = inject(IndicatorService);
  const documents = inject(DocumentPipeline);
  const screen = inject(DestroyRef);

  return ({ OlusturulanBelgeId }: DegerlemeTalepSatiri): void => {
    if (!OlusturulanBelgeId) {
      messages.showInfo('app_ortak_degerleme_takip_component_ts_45');
      return;
    }
    genel
      .GetFileByID(OlusturulanBelgeId)
      .pipe(indicator.whileWaiting(), takeUntilDestroyed(screen))
      .subscribe(({ success, data }) => {
        if (!success || !data) return;
        const docDefinition = JSON.parse(data.filedata) as TDocumentDefinitions;
        documents.show({ docDefinition, file_uuid: data.uuid });
      });
  };
}

/** Shows who values a property. The server answers with one record, or with all of the request. */
export function injectAppraiserCard() {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const indicator = inject(IndicatorService);
  const dialogs = injectDialogs();
  const screen = inject(DestroyRef);

  return (row: DegerlemeTalepDetaySatiri): void => {
    genel
      .GetirDegerlemeTalepDegerlemeciBilgileri(
        row.DegerlemeciID,
        row.DegerlemeTalepNo,
        row.BasvuruId,
      )
      .pipe(indicator.whileWaiting(), takeUntilDestroyed(screen))
      .subscribe(({ success, data }) => {
        if (!success || !data) {
          messages.showInfo('app_ortak_degerleme_takip_component_ts_47');
          return;
        }
        const record = Array.isArray(data)
          ? data.find(
              ({ HisseId, TasinmazId }) =>
                String(HisseId) === String(row.ZeminHisseID) &&
                String(TasinmazId) === String(row.ZeminID),
            )
          : data;
        if (!record) {
          messages.showInfo('app_ortak_degerleme_takip_component_ts_46');
          return;
        }
        dialogs.open(DegerlemeciBilgileriDialogComponent, record, {
          panelClass: 'mobile-fullscreen',
        });
      });
  };
}
