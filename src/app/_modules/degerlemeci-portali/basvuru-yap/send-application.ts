import { inject } from '@angular/core';
import { map, Observable, switchMap } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { Id } from '../../../core/api/records';
import { refusalText } from '../../../core/failure-text';
import { injectText } from '../../../core/translation/text';
import { DocumentPipeline } from '../../../screens/real-estate/documents/document-pipeline';
import { Saving } from '../../../shared/wizard/saving';
import { ApplicationDocument, pdfOlustur } from './application-document';
import { shareRows } from './degerlemeci-tasinmaz.model';

export interface SavedApplication {
  makbuzNo: Id;
  /** Missing when the answer names no fees, which doesn't mean that there are none. */
  Ucret?: number;
  TapuMudurluk: string;
  BasvuruSiraNo: Id;
}

const notSaved = 'app_basvuru_yap_degerlemeci_ts_17';

/**
 * Renders the application's PDF and sends both. Whatever goes wrong, the user is told once and the
 * stream completes without a value. `saving` has the reason.
 */
export function injectSendApplication(saving: Saving) {
  const service = inject(DegerlemeciService);
  const pipeline = inject(DocumentPipeline);
  const text = injectText();

  const degerlemeBasvurusuKaydet = (estates: ApplicationDocument['estates'], pdf: string) =>
    service.quiet.KaydetBasvuru(shareRows(estates), [{ BasvuruBelge: pipeline.attachment(pdf) }]);

  return (application: ApplicationDocument): Observable<SavedApplication> => {
    const request = pipeline.base64(pdfOlustur(application)).pipe(
      switchMap((pdf) => degerlemeBasvurusuKaydet(application.estates, pdf)),
      saving.accepted(({ message }) => text(notSaved) + text(refusalText(message, ''))),
      map(({ result, MakbuzNo, BasvuruSiraNo }) => {
        const fees = typeof result === 'object' ? result?.OlusanTahakkukBilgileri : undefined;
        return {
          makbuzNo: MakbuzNo ?? '',
          Ucret: fees?.reduce((sum, { Ucret }) => sum + Number(Ucret), 0),
          TapuMudurluk: application.estates[0]?.kurum ?? '',
          BasvuruSiraNo: BasvuruSiraNo ?? '',
        };
      }),
    );
    return saving.run(request, notSaved);
  };
}
