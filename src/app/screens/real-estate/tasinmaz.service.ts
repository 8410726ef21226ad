import { inject, Injectable } from '@angular/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { filter, map, Observable, of, switchMap, tap } from 'rxjs';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { GenelService } from '../../core/api/genel.service';
import { Id } from '../../core/api/records';
import { TapuBilgisi } from '../../core/api/records-title';
import { CihazService } from '../../core/device/cihaz.service';
import { injectDialogs } from '../../core/dialogs';
import { GlobalService } from '../../core/global.service';
import { UtilityFunctions } from '../../core/helpers/utility-functions';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';
import { unlessRefused } from '../../core/messages/unless-refused';
import { injectText } from '../../core/translation/text';
import { injectUntilLeft } from '../../core/until-left';
import { appointmentDocument, RandevuBelgeVerisi } from './documents/appointment';
import { isPaidFor } from './documents/appraiser-payment';
import { DocumentPipeline } from './documents/document-pipeline';
import { informationDocument, notPaidDocument } from './documents/information-document';
import { informationFrame } from './documents/information-frame';
import { listDocument, noResultDocument } from './documents/list-document';
import { annotatedOwner, withoutIdentityNumber } from './documents/owner-summary';
import { rowHeight } from './documents/title-record/values';
import { LocatedRow } from './map/location';
import { LocationOpener } from './map/location-opener';
import { handedOverProject, injectProjectViewer } from './mimari-proje-dialog/project-viewer';

/** Turns real estates and lists into documents, and shows where real estates lie. */
@Injectable({ providedIn: 'root' })
export class TasinmazService {
  /** Whether institutions see identity numbers beside owners; each information document decides anew. */
  showTcknVknOnTakyidat = false;

  readonly hisseSerhMalikOzetBilgiAyristir = annotatedOwner;
  readonly pdfLargerRowHeightFunction = rowHeight;

  private readonly service = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly cihaz = inject(CihazService);
  private readonly documents = inject(DocumentPipeline);
  private readonly indicator = inject(IndicatorService);
  private readonly location = inject(LocationOpener);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly dialogs = injectDialogs();
  private readonly showProject = injectProjectViewer();
  private readonly untilLeft = injectUntilLeft();

  /**
   * The title record of a real estate. `TakyidatGorebilir` 0 leaves its encumbrances out. Without it
   * the record is whole, unless `rightUnknown` says that the caller doesn't know the user's right.
   */
  onConfirmInformation(
    zeminId: Id,
    TakyidatGorebilir: Id | null = null,
    islemId: Id | null = null,
    download = false,
    allTakyidat = false,
    identityNumbers = false,
    rightUnknown = false,
  ): void {
    this.consented()
      .pipe(
        switchMap(() =>
          this.paymentTermKnown().pipe(
            switchMap(() => this.documents.newCode()),
            switchMap((code) =>
              this.service
                .GetirTapuBilgiTasinmazIcinByTasinmazID(zeminId, islemId, allTakyidat)
                .pipe(map((answer) => ({ ...answer, code }))),
            ),
            this.indicator.whileWaiting(),
          ),
        ),
        this.untilLeft,
      )
      .subscribe(({ success, message, data, code }) => {
        if (!success || !data) {
          this.messages.showRefusal(message, 'app_tasinmaz_service_ts_10');
          return;
        }
        const date = UtilityFunctions.formatDateJustDate(new Date(), '-', true);
        const isAppraiser = this.isAppraiser();
        if (isAppraiser && !isPaidFor(data.DegerlemeciOdemeBilgisi, this.validDays())) {
          this.OdemesiYapilmamisTasinmazBilgiPDF(date, code, download, zeminId);
          return;
        }
        try {
          const saved = isAppraiser && download;
          // What an appraiser has paid for is the whole record.
          const mayBePartial = rightUnknown && !isAppraiser;
          const how = [TakyidatGorebilir, saved, identityNumbers, mayBePartial] as const;
          this.TasinmazBilgiPDFBas(data, code, date, ...how);
        } catch (error) {
          // Part of the record is missing, and the document would wrongly say that it doesn't exist.
          console.warn('The document could not be made', error);
          this.messages.showError('app_dosya_goruntuleme_ts_3');
        }
      });
  }

  TasinmazBilgiPDFBas(
    record: TapuBilgisi,
    code: string,
    date: string,
    TakyidatGorebilir: Id | null,
    download = false,
    identityNumbers = false,
    rightUnknown = false,
  ): void {
    this.showTcknVknOnTakyidat = identityNumbers;
    const { Ad = '', Soyad = '' } = this.global.aktifKullanici ?? {};
    const definition = informationDocument(informationFrame(code, date, this.text), record, {
      madeBy: `${Ad} ${Soyad}`,
      encumbrances: Number(TakyidatGorebilir ?? 1) !== 0,
      rightUnknown,
      owner: (summary) => this.MalikOzetBilgiDuzenle(summary),
    });
    this.issue(definition, code, download);
  }

  /** What appraisers get who haven't paid, or too long ago. */
  OdemesiYapilmamisTasinmazBilgiPDF(date: string, code: string, download: boolean, of: Id): void {
    this.issue(notPaidDocument(informationFrame(code, date, this.text), of), code, download);
  }

  onConfirmLocation(row: LocatedRow): void {
    this.location.open(row);
  }

  /** Shows the architectural project that a list has left in this window. */
  openMimariProjeDialog(closed?: () => void): void {
    this.showProject({ parentComp: this, ...handedOverProject() }, { closed });
  }

  /** Prints a list. One that is empty without a search gives a document that says so. */
  onConfirmPrint(
    rows: readonly object[],
    count: number,
    searched: boolean,
    _owner?: object,
    title = 'TAŞINMAZ LİSTESİ',
    body: readonly unknown[][] = [],
    noRecordText = '',
    keys: readonly string[] = [],
    part = '',
  ): void {
    if (count < 1 && searched) {
      this.dialogs.ask(nothingFound);
    } else if (count < 1) {
      this.printNoResult(noRecordText);
    } else {
      this.print((code) => listDocument(code, { title, part, rows, body, keys }, this.text));
    }
  }

  printNoResult(noRecordText: string): void {
    this.print((code) => noResultDocument(code, noRecordText, this.text));
  }

  createRandevuPdf(data: RandevuBelgeVerisi): void {
    this.print((code) => appointmentDocument(code, data, this.text));
  }

  /** An owner's summary as documents show it. Institutions may ask for the whole of it. */
  MalikOzetBilgiDuzenle(summary: string | null | undefined): string {
    return this.showTcknVknOnTakyidat && this.global.aktifKullanici?.Kurum
      ? (summary ?? '')
      : withoutIdentityNumber(summary);
  }

  private issue(definition: TDocumentDefinitions, code: string, download: boolean): void {
    if (!download) {
      this.documents.issue(definition, code);
      return;
    }
    this.service.GeneratePdf(definition);
    this.documents.register(definition, code);
    const file = new Blob([JSON.stringify(definition)], { type: 'text/json;charset=utf-8' });
    this.cihaz
      .downloadFile(file, `${UtilityFunctions.guid()}.json`)
      .catch(() => this.messages.showError('app_dosya_goruntuleme_ts_2'));
  }

  private print(build: (code: string) => TDocumentDefinitions): void {
    this.consented()
      .pipe(
        switchMap(() => this.documents.newCode().pipe(this.indicator.whileWaiting())),
        this.untilLeft,
      )
      .subscribe((code) => this.documents.issue(build(code), code));
  }

  private consented(): Observable<true> {
    const answer = this.dialogs.ask(consent);
    this.documents.prepare();
    return answer.pipe(filter(Boolean));
  }

  private isAppraiser(): boolean {
    return this.global.aktifKullanici?.Portal === PortalAdi.Degerlemeci;
  }

  /**
   * The parameters load in the background. While they are missing, an appraiser's document would
   * say that nothing was paid, so ask for them again.
   */
  private paymentTermKnown(): Observable<unknown> {
    if (!this.isAppraiser() || this.global.genelParametreler) return of(true);
    return this.service.GetirGenelParametrelerByPortal().pipe(
      unlessRefused(this.messages, ({ data }) => !data),
      tap(({ data }) => (this.global.genelParametreler = data)),
    );
  }

  private validDays(): number {
    return Number(this.global.GetirParametreByKod('OdemeGecerlilikGunSayisi')?.DEGER ?? 0);
  }
}

const consent = {
  title: 'app_tasinmaz_service_ts_1',
  body: 'app_tasinmaz_service_ts_2',
  confirm: 'app_tasinmaz_service_ts_3',
};

const nothingFound = {
  title: 'app_tasinmaz_service_ts_4',
  body: 'app_tasinmaz_service_ts_5',
  confirm: 'app_message_service_ts_1',
  kapatButonGoster: false,
};
