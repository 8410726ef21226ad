import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { DegerlemeTalepDetaySatiri } from '../requests/request-rows';

/** A report has no verification code, but the viewer wants one. */
const noCode = 132;

/** Byte by byte: a whole report as the arguments of one call would overflow the stack. */
const convertBufferPdfToBase64 = (bytes: number[]): string =>
  btoa(bytes.map((byte) => String.fromCharCode(byte)).join(''));

/** Fetches the report of a property and hands it to the viewer. */
export function injectShowReport() {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const indicator = inject(IndicatorService);
  const documents = inject(DocumentPipeline);
  const screen = inject(DestroyRef);

  function DegerlemeTalepRaporunuGoster(bytes: number[]): void {
    const docDefinition = convertBufferPdfToBase64(bytes);
    if (docDefinition) documents.show({ docDefinition, file_uuid: noCode, base64Mu: true });
    else messages.showError('app_ortak_degerleme_raporlari_ts_4');
  }

  function getirTasinmazDegerlemeTalepRapor(no: Id, zeminId: Id, hisseId: Id): void {
    genel
      .GetirTasinmazDegerlemeTalepRapor(no, zeminId, hisseId)
      .pipe(indicator.whileWaiting(), takeUntilDestroyed(screen))
      .subscribe(({ success, data, ErrorMessage }) => {
        if (success && data) DegerlemeTalepRaporunuGoster(data.data ?? []);
        else messages.showRefusal(ErrorMessage, 'app_ortak_degerleme_raporlari_ts_3');
      });
  }

  return ({ DegerlemeTalepNo, ZeminID, ZeminHisseID }: DegerlemeTalepDetaySatiri): void => {
    if (!DegerlemeTalepNo || !ZeminID || !ZeminHisseID) {
      messages.showError('app_ortak_degerleme_raporlari_ts_2');
      return;
    }
    getirTasinmazDegerlemeTalepRapor(DegerlemeTalepNo, ZeminID, ZeminHisseID);
  };
}
