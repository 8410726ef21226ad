import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, Observable, of, takeUntil } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { Id, SonucCevabi } from '../../../core/api/records';
import { KullaniciAdiKaydi, LogCevabi } from '../../../core/api/records-institutions';
import { YonetimService } from '../../../core/api/yonetim.service';
import { CsvService } from '../../../core/export/csv.service';
import { ExcelService } from '../../../core/export/excel.service';
import { GlobalService } from '../../../core/global.service';
import { CustomService } from '../../../core/helpers/custom.service';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { LogFilterComponent, setForm } from './log-filter.component';
import {
  asTexts,
  formatDataForDownload,
  limitsOf,
  LogColumn,
  LogRow,
  queryFailure,
  searchLog,
  setColumnsDynamic,
} from './log-rows';

/** Shows how much the users of an institution or an appraisal firm have asked, and exports it. */
@Component({
  selector: 'app-log-goruntule',
  imports: [
    ListeComponent,
    LogFilterComponent,
    MatButton,
    NotLoadedComponent,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './log-goruntule.component.html',
  host: { class: 'page' },
})
export class LogGoruntuleComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly genelService = inject(GenelService);
  private readonly yonetimService = inject(YonetimService);
  private readonly degerlemeciService = inject(DegerlemeciService);
  private readonly customService = inject(CustomService);
  private readonly excelService = inject(ExcelService);
  private readonly csvService = inject(CsvService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly oneAtATime = injectOneAtATime();
  private readonly text = injectText();

  private readonly user = inject(GlobalService).aktifKullanici;
  private readonly isAppraiser = this.user?.Portal.toLowerCase() === 'degerlemeci';
  private readonly organisation = this.isAppraiser ? this.user?.Firma : this.user?.Kurum;

  protected readonly form = setForm(this.user?.Portal ?? '', this.organisation);
  protected readonly userData = signal<KullaniciAdiKaydi[] | null>([]);
  protected readonly maxDate = new Date();

  protected readonly showList = signal(false);
  protected readonly columns = signal<LogColumn[]>([]);
  private readonly _dataSource = signal<LogRow[]>([]);
  private readonly searchText = signal('');
  protected readonly dataSource = computed(() => searchLog(this._dataSource(), this.searchText()));
  protected readonly _listeIcerik = computed(() =>
    UtilityFunctions.setPrint(this.dataSource(), this.columns()),
  );
  protected readonly restrictedTo = signal<string[]>([]);
  protected readonly printDataTableBaslik = this.isAppraiser
    ? 'app_log_goruntule_ts_15'
    : 'app_log_goruntule_ts_16';

  protected readonly loadUsers = (): void => {
    this.askUsers()
      .pipe(
        unlessRefused(this.messages, saysWhy),
        this.indicator.whileWaiting(),
        defaultIfEmpty(null),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((answer) => {
        if (!answer?.success) {
          this.userData.set(answer ? [] : null);
          if (answer) this.messages.showRefusal(answer.error);
          return;
        }
        this.form.controls.user.setValue('');
        // It stays so where the answer can't be read.
        this.userData.set(null);
        this.userData.set(
          (answer.result ?? []).map(({ ID, KullaniciAdi }) => ({ ID, KullaniciAdi })),
        );
      });
  };

  constructor() {
    this.loadUsers();
  }

  protected getLog(): void {
    this.oneAtATime(this.genelService.getLogKurum(this.form.getRawValue()), { saves: false })
      // The list says which days and whom it covers, as the form does.
      .pipe(takeUntil(this.form.valueChanges), takeUntilDestroyed(this.destroyRef))
      .subscribe((answer) => this.show(answer));
  }

  protected onSearch(text: string): void {
    this.searchText.set(text);
  }

  protected hideList(): void {
    this.showList.set(false);
  }

  protected exportAsXLSX(): void {
    this.export((records) => this.excelService.exportAsExcelFile(records, 'Log'));
  }

  protected exportAsCsv(): void {
    this.export((records) => this.csvService.exportAsCsvFile(records, 'Log'));
  }

  private export(write: (records: LogRow[]) => void): void {
    if (this.dataSource().length) write(formatDataForDownload(this.dataSource(), this.columns()));
    else this.messages.showError('app_log_goruntule_ts_20');
  }

  private askUsers(): Observable<SonucCevabi<KullaniciAdiKaydi[]>> {
    const id = this.organisation?.ID;
    if (!id) return of({ success: true });
    return this.isAppraiser ? this.getUserDegerlemeci(id) : this.getUserKurum(id);
  }

  private getUserKurum(institutionId: Id) {
    return this.yonetimService.GetirKurumKullaniciListe([institutionId]);
  }

  private getUserDegerlemeci(firmId: Id) {
    return this.degerlemeciService.getirDegerlemeciKullaniciListe([firmId]);
  }

  private show({ success, result, error }: LogCevabi): void {
    if (!success) {
      this.messages.showRefusal(error && queryFailure(error, this.text));
      return;
    }
    const rows = rowsIn(result);
    const [first] = rows;
    if (!first) {
      this.messages.showError('app_log_goruntule_ts_20');
      return;
    }
    this._dataSource.set(
      rows.map((row) =>
        asTexts(row, (value) => this.customService.getLetterFromNumberOfMonth(value)),
      ),
    );
    this.columns.set(setColumnsDynamic(first, this.text));
    this.searchText.set('');
    this.restrictedTo.set(
      limitsOf(this.form.getRawValue(), this.userData()?.length ?? 0, this.text),
    );
    this.showList.set(true);
  }
}
