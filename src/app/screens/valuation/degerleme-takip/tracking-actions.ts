// What the buttons of the tracking list do.
import { DestroyRef, inject, Signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { filter } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { DegerlemeciBilgisi } from '../../../core/api/records-valuation';
import { injectDialogs } from '../../../core/dialogs';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { rowName } from '../../../shared/liste/row-view';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { DegerlemeciBilgileriDialogComponent } from '../degerlemeci-bilgileri-dialog/degerlemeci-bilgileri-dialog.component';
import { DegerlemeDurumu } from '../requests/degerleme-durumu';
import { DegerlemeTalepDetaySatiri, DegerlemeTalepSatiri } from '../requests/request-rows';
import { Requests } from '../requests/requests';

/** Asks, cancels the request, and shows its new status among the loaded rows. */
export function injectCancellation(
  { AllItems }: Requests,
  columns: Signal<readonly ListeKolonu[]>,
) {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const dialogs = injectDialogs();
  const text = injectText();
  const oneAtATime = injectOneAtATime();
  const { Iptal } = DegerlemeDurumu;

  function IptalEtDegerlemeTalebi({ BasvuruID, DegerlemeTalepNo }: DegerlemeTalepSatiri): void {
    const body = { BasvuruID, DegerlemeDurumu: Iptal, DegerlemeTalepNo, DurumKod: Iptal };
    oneAtATime(genel.DegerlemeTalebiIptal(body)).subscribe(({ success, message }) => {
      if (!success) {
        messages.showRefusal(message, 'app_ortak_degerleme_takip_component_ts_27');
        return;
      }
      messages.showSuccess('app_ortak_degerleme_takip_component_ts_26');
      AllItems.update((rows) =>
        rows?.map((row) =>
          row.DegerlemeTalepNo === DegerlemeTalepNo ? { ...row, Durumu: Iptal } : row,
        ),
      );
    });
  }

  return (row: DegerlemeTalepSatiri): void => {
    dialogs
      .ask({
        title: 'app_ortak_degerleme_takip_component_ts_23',
        about: rowName(row, columns(), text),
        body: 'app_ortak_degerleme_takip_component_ts_24',
        confirm: 'app_ortak_degerleme_takip_component_ts_25',
      })
      .pipe(filter(Boolean))
      .subscribe(() => IptalEtDegerlemeTalebi(row));
  };
}

/** Shows the letter that went with a request. */
export function injectRequestLetter() {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const indicator = inject(IndicatorService);
  const documents = inject(DocumentPipeline);
  const screen = inject(DestroyRef);

  function onShowPdf(id: Id): void {
    genel
      .GetFileByID(id)
      .pipe(indicator.whileWaiting(), takeUntilDestroyed(screen))
      .subscribe(({ success, data }) => {
        if (!success || !data) return;
        const docDefinition = JSON.parse(data.filedata) as TDocumentDefinitions;
        documents.show({ docDefinition, file_uuid: data.uuid });
      });
  }

  return ({ OlusturulanBelgeId }: DegerlemeTalepSatiri): void => {
    if (OlusturulanBelgeId) onShowPdf(OlusturulanBelgeId);
    else messages.showInfo('app_ortak_degerleme_takip_component_ts_45');
  };
}

/** Shows who values a property. The server answers with one record, or with all of the request. */
export function injectAppraiserCard() {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const indicator = inject(IndicatorService);
  const dialogs = injectDialogs();
  const screen = inject(DestroyRef);

  const getirDegerlemeciBilgileri = (row: DegerlemeTalepDetaySatiri) =>
    genel
      .GetirDegerlemeTalepDegerlemeciBilgileri(
        row.DegerlemeciID,
        row.DegerlemeTalepNo,
        row.BasvuruId,
      )
      .pipe(indicator.whileWaiting(), takeUntilDestroyed(screen));

  return (row: DegerlemeTalepDetaySatiri): void => {
    getirDegerlemeciBilgileri(row).subscribe(({ success, data }) => {
      if (!success || !data) {
        messages.showInfo('app_ortak_degerleme_takip_component_ts_47');
        return;
      }
      const record = Array.isArray(data) ? appraiserOf(row, data) : data;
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

/** An empty list gives a card without values. Only a list of other properties gives none. */
function appraiserOf(
  { ZeminHisseID, ZeminID }: DegerlemeTalepDetaySatiri,
  records: DegerlemeciBilgisi[],
): Partial<DegerlemeciBilgisi> | undefined {
  if (!records.length) return {};
  return records.find(
    ({ HisseId, TasinmazId }) =>
      String(HisseId) === String(ZeminHisseID) && String(TasinmazId) === String(ZeminID),
  );
}
