import { inject } from '@angular/core';
import { defer, EMPTY, filter, finalize, map, Observable, switchMap } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { BelgeSiparisi, BelgeTalepKalemi } from '../../core/api/records-applications';
import { Id } from '../../core/api/records';
import { injectDialogs } from '../../core/dialogs';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { Question } from '../../core/messages/confirm-dialog.component';
import { MessageService } from '../../core/messages/message.service';

/** The share that a document is ordered for, with the office that keeps its record. */
export interface OrderedShare {
  zeminId: Id | null;
  zeminHisseId: Id | null;
  kurumId: Id | null;
  kurum: string | null;
}

/** The title and the button of the message that tells the fee. */
export type FeeMessage = Omit<Question, 'body'>;

export const orderItem = (Tip: BelgeTalepKalemi['Tip'], share: OrderedShare): BelgeTalepKalemi => ({
  Tip,
  BasvuruId: 0,
  IslemId: 0,
  eOdemeSeriNo: 0,
  BasvuruSiraNo: 0,
  ZeminId: share.zeminId,
  ZeminHisseId: share.zeminHisseId,
  OdendiMi: false,
  Silindi: false,
  KurumID: share.kurumId,
  KurumAdi: share.kurum,
});

export interface Ordered {
  /** The user wants to go on to their documents. */
  goesOn: boolean;
  /** The real estates for which nothing was ordered. */
  failed: Id[];
}

/**
 * Orders title documents: asks first, then tells the fee. It completes without a value when nothing
 * was ordered.
 */
export function injectDocumentOrder() {
  const genelService = inject(GenelService);
  const messages = inject(MessageService);
  const dialogs = injectDialogs();
  const oneAtATime = injectOneAtATime();
  let isOrdering = false;

  const onSuccess = (answer: BelgeSiparisi, ordered: FeeMessage): Observable<Ordered> =>
    dialogs
      .ask({ ...ordered, body: feeText(answer) })
      .pipe(map((goesOn) => ({ goesOn, failed: answer.bozukTasinmazlar ?? [] })));

  const onPdfCreateRequest = (documents: BelgeTalepKalemi[], ordered: FeeMessage) =>
    oneAtATime(genelService.BelgeEkle(documents)).pipe(
      switchMap((answer) => {
        const { success, message, bozukTasinmazlar } = answer;
        const goOn = success ? onSuccess(answer, ordered) : EMPTY;
        if (!success) messages.showRefusal(message);
        if (bozukTasinmazlar?.length) {
          // The answer names only estates. Of several documents for one, some may have been ordered.
          const isPartly =
            success &&
            bozukTasinmazlar.some((id) => documents.filter((one) => one.ZeminId === id).length > 1);
          messages.showWarning(isPartly ? 'app_document_order_1' : failedText(bozukTasinmazlar));
        }
        return goOn;
      }),
    );

  return (documents: BelgeTalepKalemi[], question: Question, ordered: FeeMessage) =>
    defer(() => {
      // The Enter key reaches the order button while the loading indicator covers it.
      if (isOrdering) return EMPTY;
      isOrdering = true;
      return dialogs.ask(question).pipe(
        filter(Boolean),
        switchMap(() => onPdfCreateRequest(documents, ordered)),
        finalize(() => (isOrdering = false)),
      );
    });
}

const feeText = ({ BasvuruSiraNo, ToplamUcret, eTahsilatNumarasi }: BelgeSiparisi): string =>
  `${BasvuruSiraNo ?? ''} sıra numaralı belge başvurunuzu toplam ${ToplamUcret ?? ''} ₺  ücretini ${eTahsilatNumarasi ?? ''} e-tahsilat numarası ile belgelerinizi belgelerim sekmesinde altında ödeyerek görüntüleyebilirsiniz.`;

const failedText = (estates: Id[]): string =>
  `Taşınmaz numarası: ${estates.join(', ')} olan ${estates.length === 1 ? 'tasinmaz' : 'taşınmazlar'} belge oluşturulurken hata verdiğinden başvurusu yapılmamıştır.`;
