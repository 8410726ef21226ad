import { inject } from '@angular/core';
import { EMPTY, Observable, of, switchMap } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { Id } from '../../../core/api/records';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { DocumentPipeline } from '../../../screens/real-estate/documents/document-pipeline';
import { ApplicationDocument, pdfOlustur } from './application-document';
import { shareRows } from './degerlemeci-tasinmaz.model';

export interface SavedApplication {
  makbuzNo: Id;
  /** Missing when the answer names no fees, which doesn't mean that there are none. */
  Ucret?: number;
  TapuMudurluk: string;
  BasvuruSiraNo: Id;
}

/**
 * Renders the application's PDF and sends both. Whatever goes wrong, the user is told once and the
 * stream completes without a value.
 */
export function injectSendApplication() {
  const service = inject(DegerlemeciService);
  const pipeline = inject(DocumentPipeline);
  const messages = inject(MessageService);
  const text = injectText();

  const degerlemeBasvurusuKaydet = (estates: ApplicationDocument['estates'], pdf: string) =>
    service.KaydetBasvuru(shareRows(estates), [{ BasvuruBelge: pipeline.attachment(pdf) }]);

  return (application: ApplicationDocument): Observable<SavedApplication> =>
    pipeline.base64(pdfOlustur(application)).pipe(
      switchMap((pdf) => degerlemeBasvurusuKaydet(application.estates, pdf)),
      switchMap(({ success, result, MakbuzNo, BasvuruSiraNo }) => {
        if (!success) {
          const reason = typeof result === 'string' && result ? text(result) : '';
          messages.showError(text('app_basvuru_yap_degerlemeci_ts_17') + reason);
          return EMPTY;
        }
        const fees = typeof result === 'object' ? result?.OlusanTahakkukBilgileri : undefined;
        return of({
          makbuzNo: MakbuzNo ?? '',
          Ucret: fees?.reduce((sum, { Ucret }) => sum + Number(Ucret), 0),
          TapuMudurluk: application.estates[0]?.kurum ?? '',
          BasvuruSiraNo: BasvuruSiraNo ?? '',
        });
      }),
    );
}
