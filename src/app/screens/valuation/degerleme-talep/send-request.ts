import { inject } from '@angular/core';
import { EMPTY, Observable, of, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { DegerlemeTalepSonucu } from '../../../core/api/records-valuation';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { valuationLetter } from '../valuation-letter';
import {
  degerlemeTalep,
  degerlemeTalepDetay,
  DegerlemeTalepBelgesiIcerigiOlustur,
  RequestDraft,
} from './request-record';

const notSaved = 'app_ortak_degerleme_talep_component_ts_24';

/**
 * Registers the request letter, then sends the request with the letter's id. It emits only when
 * the request was saved; otherwise the user has been told once.
 */
export function injectSendRequest() {
  const genel = inject(GenelService);
  const documents = inject(DocumentPipeline);
  const messages = inject(MessageService);
  const global = inject(GlobalService);

  const DegerlemeTalepBelgesiOlustur = (draft: RequestDraft) =>
    documents.store(
      () => valuationLetter(DegerlemeTalepBelgesiIcerigiOlustur(draft, global.aktifKullanici)),
      notSaved,
    );

  return (draft: RequestDraft): Observable<Partial<DegerlemeTalepSonucu>> =>
    DegerlemeTalepBelgesiOlustur(draft).pipe(
      switchMap(({ id }) =>
        genel.DegerlemeTalepKaydet(
          draft.entries.map(degerlemeTalepDetay),
          degerlemeTalep(draft, id),
        ),
      ),
      switchMap(({ success, data }) => {
        if (success) return of(data ?? {});
        messages.showError(notSaved);
        return EMPTY;
      }),
    );
}
