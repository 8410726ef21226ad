import { inject } from '@angular/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import {
  catchError,
  defer,
  EMPTY,
  filter,
  map,
  Observable,
  of,
  OperatorFunction,
  switchMap,
} from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { ApiCevabi, Id } from '../../../core/api/records';
import { RehinVeTasinmazCevabi, TapuBilgisi } from '../../../core/api/records-title';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { AuthenticationService } from '../../../core/session/authentication.service';
import { BelgeTalebiModel } from '../../../core/upload/belge-talebi.model';
import { DocumentPipeline } from '../documents/document-pipeline';
import { createIpotekBelgesi, mortgageOf, withVerification } from '../documents/mortgage-document';
import { createTapuKayitBelgesiContent } from '../documents/register-record';
import {
  createTapuSenetBelgesiWithBagimsizBolum,
  createTapuSenetBelgesiWithoutBagimsizBolum,
  Deed,
} from '../documents/title-deed/deed-values';
import { FormPictures } from '../documents/title-deed/form-pictures';
import { titleDeed } from '../documents/title-deed/title-deed';
import { belgeTipEnums } from './document-kinds';

/** One document on its way from the press to the viewer. */
interface Attempt {
  row: BelgeTalebiModel;
  wholeSummaries: boolean;
  /** The code under which the document is registered already. */
  uuid: string | undefined;
  /** True on the first showing, which registers the document. */
  BelgeKayitEdilecekMi: boolean;
}

const somethingFailed = 'Bir hata meydana geldi.';

/** Builds paid documents from today's register. Each screen makes its own, in a field initialiser. */
export class PaidDocuments {
  private readonly service = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly pipeline = inject(DocumentPipeline);
  private readonly session = inject(AuthenticationService);
  private readonly pictures = new FormPictures();

  /** Completes when the viewer is open, or when the user has been told why it isn't. */
  open(row: BelgeTalebiModel, wholeSummaries: boolean): Observable<void> {
    return this.service.UcretliBelgeVarMi(row.BelgeIslemID).pipe(
      switchMap(({ success, data }) => {
        const uuid = success ? data?.[0]?.uuid : undefined;
        return this.build({ row, wholeSummaries, uuid, BelgeKayitEdilecekMi: !uuid });
      }),
      catchError((error: unknown) => {
        console.warn('The document could not be made', error);
        this.messages.showError(somethingFailed);
        return EMPTY;
      }),
    );
  }

  private build(attempt: Attempt): Observable<void> {
    const { tipId, zeminId, RehinID } = attempt.row;
    if (tipId === belgeTipEnums.ipotek) {
      return this.service.GetirRehinVeTasinmazIDDen(zeminId).pipe(
        this.unlessRefused(),
        filter((answer) => this.isInForce(answer, RehinID)),
        map((answer) => createIpotekBelgesi(answer, RehinID, attempt.wholeSummaries)),
        switchMap((definition) => this.openIpotekPdf(definition, attempt)),
      );
    }
    return this.service.GetirTapuBilgiTasinmazIcinByTasinmazID(zeminId, null, false).pipe(
      this.unlessRefused(),
      switchMap(({ data: record }) => {
        if (record && tipId === belgeTipEnums.tapu_senedi) {
          return this.openTapuSenediPdf(deedOf(record, attempt), attempt);
        }
        if (record && tipId === belgeTipEnums.tapu_kayit) {
          return this.openTapuKayitPdf(record, attempt);
        }
        throw new Error(`No document of kind ${tipId} can be made of the answer`);
      }),
    );
  }

  private openTapuSenediPdf(deed: Deed, attempt: Attempt): Observable<void> {
    return defer(() => this.pictures.of(deed.form)).pipe(
      this.session.untilItEnds(),
      switchMap((pictures) =>
        this.code(attempt).pipe(
          map((code) => {
            this.openShowFileDialog(attempt, titleDeed(deed, pictures, code), code, deed.qrContent);
          }),
        ),
      ),
    );
  }

  /** A land-register record is made even when no code comes. The clock gives one then. */
  private openTapuKayitPdf(record: TapuBilgisi, attempt: Attempt): Observable<void> {
    const { uuid, wholeSummaries } = attempt;
    const { Ad = '', Soyad = '' } = this.global.aktifKullanici ?? {};
    return this.service.quiet.GenereteIDforFile().pipe(
      map(({ data }) => data),
      catchError(() => of(undefined)),
      map((fresh) => {
        const code = uuid || fresh || String(Date.now());
        const options = { code, madeBy: `${Ad} ${Soyad}`, wholeSummaries };
        this.openShowFileDialog(attempt, createTapuKayitBelgesiContent(record, options), code);
      }),
    );
  }

  private openIpotekPdf(definition: TDocumentDefinitions, attempt: Attempt): Observable<void> {
    return this.code(attempt).pipe(
      map((code) => this.openShowFileDialog(attempt, withVerification(definition, code), code)),
    );
  }

  /** A new code is requested in every case, but a registered document keeps its own. */
  private code({ uuid }: Attempt): Observable<string> {
    return this.service.GenereteIDforFile().pipe(
      map(({ success, data }) => {
        const code = uuid || data;
        if (!success || !code) throw new Error('The server gave no document code');
        return code;
      }),
    );
  }

  private openShowFileDialog(
    { row, BelgeKayitEdilecekMi }: Attempt,
    definition: TDocumentDefinitions,
    code: string,
    qrContent: string | null = null,
  ): void {
    this.service.GeneratePdf(definition);
    if (BelgeKayitEdilecekMi) {
      this.pipeline.register(definition, code, { qrContent, BelgeIslemleriRef: row.BelgeIslemID });
    }
    this.pipeline.show({ docDefinition: definition, file_uuid: code, qrContent });
  }

  private isInForce(answer: RehinVeTasinmazCevabi, RehinID: Id | null): boolean {
    const hasEnded = !!RehinID && !mortgageOf(answer, RehinID);
    if (hasEnded) this.messages.showWarning('app_belgelerim_component_ts_50');
    return !hasEnded;
  }

  private unlessRefused<Answer extends ApiCevabi>(): OperatorFunction<Answer, Answer> {
    return switchMap((answer) => {
      if (answer.success) return of(answer);
      this.messages.showError('app_belgelerim_component_ts_34');
      return EMPTY;
    });
  }
}

function deedOf(record: TapuBilgisi, { row, wholeSummaries }: Attempt): Deed {
  switch (record.Tip) {
    case 'BagimsizBolum':
      return createTapuSenetBelgesiWithBagimsizBolum(record, wholeSummaries, row.zeminHisseId);
    case 'AnaTasinmaz':
      return createTapuSenetBelgesiWithoutBagimsizBolum(record, wholeSummaries, row.zeminHisseId);
    default:
      throw new Error(`There is no deed form for a ${record.Tip}`);
  }
}
