import { inject } from '@angular/core';
import { EMPTY, filter, Observable, switchMap } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { BelgeSiparisi, BelgeTalebi } from '../../core/api/records-applications';
import { Id } from '../../core/api/records';
import { injectDialogs } from '../../core/dialogs';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { Question } from '../../core/messages/confirm-dialog.component';
import { MessageService } from '../../core/messages/message.service';

/** The share that a document is ordered for, with the office that keeps its record. */
export interface OrderedShare {
  zeminId: Id | null;
  zeminHisseId: Id | null;
  kurumId: Id | null;
  kurum: string | null;
}

export const orderItem = (Tip: BelgeTalebi['Tip'], share: OrderedShare): BelgeTalebi => ({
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

/**
 * Orders title documents: asks first, then tells the fee. Emits whether the user wants to go on to
 * his documents; ends without a value when nothing was ordered.
 */
export function injectDocumentOrder() {
  const genelService = inject(GenelService);
  const indicator = inject(IndicatorService);
  const messages = inject(MessageService);
  const dialogs = injectDialogs();

  const tell = (answer: BelgeSiparisi, ordered: Omit<Question, 'body'>): Observable<boolean> => {
    const goOn = answer.success ? dialogs.ask({ ...ordered, body: feeText(answer) }) : EMPTY;
    if (!answer.success) messages.showRefusal(answer.error);
    if (answer.bozukTasinmazlar?.length) messages.showWarning(failedText(answer.bozukTasinmazlar));
    return goOn;
  };

  return (documents: BelgeTalebi[], question: Question, ordered: Omit<Question, 'body'>) =>
    dialogs.ask(question).pipe(
      filter(Boolean),
      switchMap(() => genelService.BelgeEkle(documents).pipe(indicator.whileWaiting())),
      switchMap((answer) => tell(answer, ordered)),
    );
}

const feeText = ({ BasvuruSiraNo, ToplamUcret, eTahsilatNumarasi }: BelgeSiparisi): string =>
  `${BasvuruSiraNo} sıra numaralı belge başvurunuzu toplam ${ToplamUcret} ₺  ücretini ${eTahsilatNumarasi} e-tahsilat numarası ile belgelerinizi belgelerim sekmesinde altında ödeyerek görüntüleyebilirsiniz.`;

const failedText = (estates: Id[]): string =>
  `Taşınmaz numarası: ${estates.join(', ')} olan ${estates.length === 1 ? 'tasinmaz' : 'taşınmazlar'} belge oluşturulurken hata verdiğinden başvurusu yapılmamıştır.`;
