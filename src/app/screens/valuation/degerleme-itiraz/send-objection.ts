import { inject } from '@angular/core';
import { catchError, EMPTY, filter, map, Observable, switchMap, tap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import {
  DegerlemeItirazi,
  DegerlemeOdemesi,
  MetinItirazSonucu,
  UcretItirazSonucu,
} from '../../../core/api/records-valuation';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { Objection, objectionLetter, objectionRecord, ucreteItiraz } from './objection';

export interface ObjectionResult {
  TalepDurumAciklama: string;
  fee?: DegerlemeOdemesi;
}

const notSent = 'app_ortak_degerleme_itiraz_et_ts_3';

/**
 * Registers and renders the letter, then sends the objection with it. It emits only when the server
 * took the objection: its result, or null when the answer lacks one. Otherwise the user has been told.
 */
export function injectSendObjection() {
  const genel = inject(GenelService);
  const documents = inject(DocumentPipeline);
  const messages = inject(MessageService);
  const global = inject(GlobalService);

  const letter = (objection: Objection) =>
    documents
      .store(() => objectionLetter(objection, global.aktifKullanici), notSent)
      .pipe(
        switchMap(({ definition }) => documents.base64(definition, notSent)),
        map((pdf) => documents.attachment(pdf)),
        catchError((error: unknown) => {
          console.warn('İtiriaz Kaydetme işlemleri sırasında hata oluştu: ', error);
          messages.showError(notSent);
          return EMPTY;
        }),
      );

  const objectToValue = (record: DegerlemeItirazi) =>
    genel.DegerlemeTalepUcreteItirazEt(record).pipe(
      tap(({ success, ErrorMessage }) => {
        if (!success) messages.showRefusal(ErrorMessage, notSent);
      }),
      filter(({ success }) => success),
      map(({ data }) => revaluation(data)),
    );

  const objectToText = (record: DegerlemeItirazi) =>
    genel.DegerlemeTalepMetinHatalarınaItirazEt(record).pipe(
      tap(({ success }) => {
        if (!success) messages.showError('app_ortak_degerleme_takip_component_ts_22');
      }),
      filter(({ success }) => success),
      map(({ data }) => correction(data)),
    );

  return (objection: Objection): Observable<ObjectionResult | null> =>
    letter(objection).pipe(
      map((attached) => objectionRecord(objection, attached)),
      switchMap(objection.itirazSebebi === ucreteItiraz ? objectToValue : objectToText),
    );
}

function revaluation(data?: UcretItirazSonucu | null): ObjectionResult | null {
  const result = data?.degerlemeTalepResult?.YenidenDegerlemeTalepKayitResult;
  const fee = result?.odemeListesi?.[0];
  return fee ? { TalepDurumAciklama: result.talepDurumAciklama ?? '', fee } : null;
}

const correction = (data?: MetinItirazSonucu | null): ObjectionResult | null =>
  data?.duzeltmeTalepResult?.DuzeltmeTalepKayitResult?.islemDurum
    ? { TalepDurumAciklama: 'Düzeltme Talebiniz TDUB iletilmiştir.' }
    : null;
