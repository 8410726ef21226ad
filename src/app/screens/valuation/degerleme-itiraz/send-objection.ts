import { inject } from '@angular/core';
import { catchError, defaultIfEmpty, EMPTY, filter, map, Observable, switchMap, tap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import {
  DegerlemeItirazi,
  DegerlemeOdemesi,
  MetinItirazSonucu,
  UcretItirazSonucu,
} from '../../../core/api/records-valuation';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { DocumentPipeline, StoredDocument } from '../../real-estate/documents/document-pipeline';
import {
  Objection,
  DegerlemeTalepBelgesiIcerigiOlustur,
  objectionRecord,
  ucreteItiraz,
} from './objection';

export interface ObjectionResult {
  TalepDurumAciklama: string;
  fee?: DegerlemeOdemesi;
}

const notSent = 'app_ortak_degerleme_itiraz_et_ts_3';

/**
 * Registers and renders the letter, then sends the objection with it. It emits only when the server
 * took the objection: its result, or null when the answer lacks one. Otherwise the user has been told.
 * `withoutLetter` runs when the letter couldn't be made, so that the objection never left the device.
 */
export function injectSendObjection() {
  const genel = inject(GenelService);
  const documents = inject(DocumentPipeline);
  const messages = inject(MessageService);
  const global = inject(GlobalService);

  const createFile = ({ definition }: StoredDocument) => documents.base64(definition, notSent);

  const DegerlemeTalepBelgesiOlustur = (objection: Objection) =>
    documents
      .store(() => DegerlemeTalepBelgesiIcerigiOlustur(objection, global.aktifKullanici), notSent)
      .pipe(
        switchMap(createFile),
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

  return (objection: Objection, withoutLetter: () => void): Observable<ObjectionResult | null> => {
    const isUcreteItiraz = objection.itirazSebebi === ucreteItiraz;
    return DegerlemeTalepBelgesiOlustur(objection).pipe(
      defaultIfEmpty(null),
      switchMap((letter) => {
        if (!letter) {
          withoutLetter();
          return EMPTY;
        }
        const record = objectionRecord(objection, letter);
        return isUcreteItiraz ? objectToValue(record) : objectToText(record);
      }),
    );
  };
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
