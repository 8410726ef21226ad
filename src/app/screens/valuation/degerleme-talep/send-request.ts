import { inject } from '@angular/core';
import { catchError, EMPTY, map, Observable, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { DegerlemeTalepSonucu } from '../../../core/api/records-valuation';
import { refusalText } from '../../../core/failure-text';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { Saving } from '../../../shared/wizard/saving';
import { DocumentPipeline, StoredDocument } from '../../real-estate/documents/document-pipeline';
import {
  degerlemeTalep,
  degerlemeTalepDetay,
  DegerlemeTalepBelgesiIcerigiOlustur,
  RequestDraft,
} from './request-record';

const notSaved = 'app_ortak_degerleme_talep_component_ts_24';

/**
 * Registers and renders the request letter, then sends the request with the letter's id. It emits
 * only when the request was saved; otherwise the user has been told once, and `saving` has the reason.
 */
export function injectSendRequest(saving: Saving) {
  const genel = inject(GenelService);
  const documents = inject(DocumentPipeline);
  const messages = inject(MessageService);
  const global = inject(GlobalService);

  const createFile = ({ id, definition }: StoredDocument) =>
    documents
      .base64(definition, notSaved)
      .pipe(map((pdf) => ({ id, ...documents.attachment(pdf) })));

  // The letter is opened later by its id, so one that can't be rendered must not go out.
  function DegerlemeTalepBelgesiOlustur(draft: RequestDraft) {
    const pdfTemplate = DegerlemeTalepBelgesiIcerigiOlustur(draft, global.aktifKullanici);
    return documents
      .store(() => pdfTemplate, notSaved)
      .pipe(
        switchMap(createFile),
        catchError((error: unknown) => {
          console.warn('The request letter could not be made', error);
          messages.showError(notSaved);
          return EMPTY;
        }),
      );
  }

  return (draft: RequestDraft): Observable<Partial<DegerlemeTalepSonucu>> => {
    const request = DegerlemeTalepBelgesiOlustur(draft).pipe(
      switchMap(({ id }) =>
        genel.quiet.DegerlemeTalepKaydet(
          draft.entries.map(degerlemeTalepDetay),
          degerlemeTalep(draft, id),
          draft.hatvoxMi,
        ),
      ),
      saving.accepted(({ message }) => refusalText(message, notSaved)),
      map(({ data }) => data ?? {}),
    );
    return saving.run(request, notSaved);
  };
}
