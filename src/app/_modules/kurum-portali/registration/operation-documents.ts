import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { exhaustMap, map, Observable, Subject } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { readJson } from '../../../core/api/json-text';
import { Id, JsonText } from '../../../core/api/records';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { injectLikeLost } from '../../../core/messages/like-lost';
import { MessageService } from '../../../core/messages/message.service';
import { DocumentPipeline } from '../../../screens/real-estate/documents/document-pipeline';

export interface Archived {
  BasvuruID?: Id | null;
  IslemID?: Id | null;
}

/** Opens the documents of an operation in the viewer. A double tap opens one. */
export function injectOperationDocuments() {
  const genel = inject(GenelService);
  const documents = inject(DocumentPipeline);
  const messages = inject(MessageService);
  const indicator = inject(IndicatorService);
  const likeLost = injectLikeLost();

  const wanted = new Subject<Observable<unknown>>();
  wanted
    .pipe(
      exhaustMap((opening) => opening.pipe(likeLost, indicator.whileWaiting())),
      takeUntilDestroyed(inject(DestroyRef)),
    )
    .subscribe();
  const open = <T>(request: Observable<T>, show: (answer: T) => void) =>
    wanted.next(request.pipe(map(show)));
  const showPdf = (docDefinition: string, file_uuid: Id) =>
    documents.show({ docDefinition, file_uuid, base64Mu: true });

  return {
    /** The letter that waits for its signature. */
    draft(letter: TDocumentDefinitions): void {
      open(documents.base64(letter), (pdf) => showPdf(pdf, ''));
    },

    /** The stored letter. `missing` is the warning for an operation without one. */
    letter(id: Id | null, missing: string): void {
      if (!id) {
        messages.showWarning(missing);
        return;
      }
      open(genel.GetFileByID(id), ({ success, data }) => {
        const docDefinition = success && definitionIn(data?.filedata);
        if (data && docDefinition) documents.show({ docDefinition, file_uuid: data.uuid });
        else messages.showError('app_takip_ts_30');
      });
    },

    /** `missing` is the warning for an operation without an application. `refused` replaces the server's reason. */
    archived(operation: Archived, type: number, missing: string, refused?: string): void {
      const { BasvuruID, IslemID = null } = operation;
      if (!BasvuruID) {
        messages.showWarning(missing);
        return;
      }
      open(genel.GetirArsivBelge(BasvuruID, IslemID, type), ({ success, data, error }) => {
        if (success && data) showPdf(data.BelgeData, data.BelgeID);
        else messages.showRefusal(refused ?? error);
      });
    },
  };
}

/** A letter that can't be read is told like a missing one. */
function definitionIn(filedata: JsonText | undefined): TDocumentDefinitions | undefined {
  try {
    return readJson(filedata) as TDocumentDefinitions | undefined;
  } catch (error) {
    console.warn('The stored letter could not be read', error);
    return undefined;
  }
}
