import { inject } from '@angular/core';
import { catchError, EMPTY, map, Observable, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { BasvuruBelge } from '../../../core/api/records-applications';
import {
  DegerlemeItirazi,
  DegerlemeOdemesi,
  MetinItirazSonucu,
  UcretItirazSonucu,
} from '../../../core/api/records-valuation';
import { refusalText } from '../../../core/failure-text';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { Saving } from '../../../shared/wizard/saving';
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
 * took the objection: its result, or null when the answer lacks one. Otherwise the user has been told,
 * and `saving` has the reason.
 */
export function injectSendObjection(saving: Saving) {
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

  const objectToValue = (record: DegerlemeItirazi, forCaller: boolean) =>
    genel.quiet.DegerlemeTalepUcreteItirazEt(record, forCaller).pipe(
      saving.accepted(({ message }) => refusalText(message, notSent)),
      map(({ data }) => revaluation(data)),
    );

  const objectToText = (record: DegerlemeItirazi, forCaller: boolean) =>
    genel.quiet.DegerlemeTalepMetinHatalarınaItirazEt(record, forCaller).pipe(
      saving.accepted(({ message }) =>
        refusalText(message, 'app_ortak_degerleme_takip_component_ts_22'),
      ),
      map(({ data }) => correction(data)),
    );

  return (objection: Objection, forCaller: boolean): Observable<ObjectionResult | null> => {
    const sendWith = (letter: BasvuruBelge) => {
      const record = objectionRecord(objection, letter);
      const send = objection.itirazSebebi === ucreteItiraz ? objectToValue : objectToText;
      return send(record, forCaller);
    };
    return saving.run(DegerlemeTalepBelgesiOlustur(objection).pipe(switchMap(sendWith)), notSent);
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
