import { inject, Injectable } from '@angular/core';
import type { Content, TableCell, TDocumentDefinitions } from 'pdfmake/interfaces';
import { filter, map, Observable, switchMap } from 'rxjs';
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
import { injectText } from '../../core/translation/text';
import { appointment, RandevuBelgeVerisi } from './documents/appointment';
import { isPaidFor } from './documents/appraiser-payment';
import { DocumentPipeline } from './documents/document-pipeline';
import { estateRows, PrintedEstate, usualHeadings } from './documents/estate-rows';
import { annotatedOwner, withoutIdentityNumber } from './documents/owner-summary';
import { PageFrame, pageFrame } from './documents/page-frame';
import { withHeaderRow } from './documents/tables';
import { titleRecord } from './documents/title-record/title-record';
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

  /** The title record of a real estate. `TakyidatGorebilir` 0 leaves its encumbrances out. */
  onConfirmInformation(
    zeminId: Id,
    TakyidatGorebilir: Id | null = null,
    islemId: Id | null = null,
    download = false,
    allTakyidat = false,
    identityNumbers = false,
  ): void {
    this.consented()
      .pipe(
        switchMap(() =>
          this.documents.newCode().pipe(
            switchMap((code) =>
              this.service
                .GetirTapuBilgiTasinmazIcinByTasinmazID(zeminId, islemId, allTakyidat)
                .pipe(map((answer) => ({ ...answer, code }))),
            ),
            this.indicator.whileWaiting(),
          ),
        ),
      )
      .subscribe(({ success, message, data, code }) => {
        if (!success || !data) {
          this.messages.showRefusal(message, 'app_tasinmaz_service_ts_10');
          return;
        }
        const date = UtilityFunctions.formatDateJustDate(new Date(), '-', true);
        const isAppraiser = this.global.aktifKullanici?.Portal === PortalAdi.Degerlemeci;
        if (isAppraiser && !isPaidFor(data.DegerlemeciOdemeBilgisi, this.validDays())) {
          this.OdemesiYapilmamisTasinmazBilgiPDF(date, code, download);
          return;
        }
        try {
          const saved = isAppraiser && download;
          this.TasinmazBilgiPDFBas(data, code, date, TakyidatGorebilir, saved, identityNumbers);
        } catch (error) {
          // a part of the record is missing: a document without it would say that there is none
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
  ): void {
    this.showTcknVknOnTakyidat = identityNumbers;
    const { Ad = '', Soyad = '' } = this.global.aktifKullanici ?? {};
    const owner = (summary: string) => this.MalikOzetBilgiDuzenle(summary);
    const content = titleRecord(record, {
      madeBy: `${Ad} ${Soyad}`,
      encumbrances: Number(TakyidatGorebilir ?? 1) !== 0,
      locality: true,
      owner,
      debtor: owner,
      annotatedShare: {
        header: 'Kısıtlı Malik (Hisse) Ad Soyad',
        text: ({ MalikOzetBilgi }) => this.hisseSerhMalikOzetBilgiAyristir(MalikOzetBilgi),
      },
    });
    this.issue(pageFrame(this.informationFrame(code, date), content), code, download);
  }

  /** What appraisers get who haven't paid, or too long ago. */
  OdemesiYapilmamisTasinmazBilgiPDF(date: string, code: string, download = false): void {
    const content: Content[] = [{ text: notPaid, margin: [0, 8, 0, 0] }];
    this.issue(pageFrame(this.informationFrame(code, date), content), code, download);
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
  ): void {
    if (count < 1 && searched) {
      this.dialogs.ask(nothingFound);
    } else if (count < 1) {
      this.printNoResult(noRecordText);
    } else {
      this.withCode((code) => {
        const cells = body.length
          ? (body as TableCell[][])
          : this.printKurumTasinmazListeIcerikDoldur(rows);
        // Translate first, or a heading is written small enough for its long key to fit.
        const translated = this.translateContent(cells, keys);
        const table = this.TableSutunWidthAyarla(cells[0]?.length ?? 0, translated);
        const definition = pageFrame(this.listFrame(code), [
          { text: title, margin: [0, 8, 0, 0] },
          {
            style: 'tableTasinmazList',
            table: withHeaderRow(table.widths, table.body),
          },
        ]);
        this.documents.issue(definition, code);
      });
    }
  }

  printNoResult(noRecordText: string): void {
    this.withCode((code) => {
      const text: Content = { text: noRecordText, fontSize: 17, margin: [20, 40, 20, 40] };
      this.documents.issue(pageFrame(this.listFrame(code), [text]), code);
    });
  }

  createRandevuPdf(data: RandevuBelgeVerisi): void {
    this.withCode((code) => {
      const header = this.text('yonetim_print_service_ts_8');
      const frame: PageFrame = {
        ...this.listFrame(code),
        header: (pages) => header.replace('{{pageCount}}', String(pages)),
        watermark: this.text('yonetim_print_service_ts_9'),
      };
      this.documents.issue(pageFrame(frame, appointment(data)), code);
    });
  }

  /** An owner's summary as documents show it. Institutions may ask for the whole of it. */
  MalikOzetBilgiDuzenle(summary: string | null | undefined): string {
    return this.showTcknVknOnTakyidat && this.global.aktifKullanici?.Kurum
      ? (summary ?? '')
      : withoutIdentityNumber(summary);
  }

  printKurumTasinmazListeIcerikDoldur(estates: readonly PrintedEstate[]): TableCell[][] {
    return estateRows(usualHeadings, estates);
  }

  /** A table whose columns are equally wide. */
  TableSutunWidthAyarla(columns: number, body: TableCell[][]) {
    return {
      widths: Array.from({ length: columns }, () => `${(100 / columns).toFixed(1)}%`),
      body,
    };
  }

  /** Each key is translated once, where it first stands alone as a text. */
  translateContent<Part>(content: Part, keys: readonly string[]): Part {
    if (!keys.length) return content;
    const left = [...keys];
    return JSON.parse(JSON.stringify(content), (_, value: unknown) => {
      const place = left.indexOf(value as string);
      if (place < 0) return value;
      left.splice(place, 1);
      return this.text(value as string);
    }) as Part;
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

  private withCode(use: (code: string) => void): void {
    this.consented()
      .pipe(switchMap(() => this.documents.newCode().pipe(this.indicator.whileWaiting())))
      .subscribe(use);
  }

  private consented(): Observable<true> {
    const answer = this.dialogs.ask(consent);
    this.documents.prepare();
    return answer.pipe(filter(Boolean));
  }

  private informationFrame(code: string, date: string): PageFrame {
    return {
      code,
      date: this.text('app_tasinmaz_service_ts_24') + date,
      verification: [
        this.text('app_tasinmaz_service_ts_18'),
        this.text('app_tasinmaz_service_ts_19'),
        this.text('app_tasinmaz_service_ts_20'),
        this.text('app_tasinmaz_service_ts_21'),
      ],
      header: (pages) =>
        `${this.text('app_tasinmaz_service_ts_22')}${pages}${this.text('app_tasinmaz_service_ts_23')}`,
      watermark: 'BİLGİ AMAÇLIDIR',
      styles: { header: { bold: true, fontSize: 15 } },
    };
  }

  private listFrame(code: string): PageFrame {
    const today = UtilityFunctions.formatDateJustDate(new Date());
    return { ...this.informationFrame(code, today), styles: { tableTasinmazList: {} } };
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

const notPaid =
  'BİLGİSİNİ ALMAYA ÇALIŞTIĞINIZ TAŞINMAZ İÇİN ÜCRET ÖDENMESİ YAPILMAMIŞ VEYA KULLANIM SÜRESİ DOLMUŞTUR. ÖDEME YAPILMIŞ İSE KALAN GÜN SAYISINI LÜTFEN KONTROL EDİNİZ.';
