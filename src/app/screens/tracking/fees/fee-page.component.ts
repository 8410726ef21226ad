import { Component, computed, inject, input } from '@angular/core';
import { map, Observable } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { MessageService } from '../../../core/messages/message.service';
import { saysNo, unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { onDevice } from '../../../shared/liste/on-device';
import { injectPages, Paging } from '../../../shared/liste/paging';
import { shareSearch } from '../../../shared/liste/share-search';
import { printBody } from '../../real-estate/documents/tables';
import {
  BasvuruModel,
  CreateBasvuruModel,
  openStates,
} from '../../real-estate/models/basvuru.model';
import { injectApplicationEstates } from '../application-estates';
import { BasvuruDonerSermayeHarciComponent } from './basvuru-doner-sermaye-harci.component';
import { BasvuruTapuHarciComponent } from './basvuru-tapu-harci.component';
import { FeePageSettings, PrintedRow } from './fee-page.settings';

const isInProgress = ({ DurumKod }: BasvuruModel) => openStates.includes(Number(DurumKod));

const isOfKind = ({ IslemTipi }: BasvuruModel, kind: string) => (IslemTipi ?? '').includes(kind);

/** Loads, filters and prints the applications in progress that a list of fees shows. */
@Component({
  selector: 'app-fee-page',
  imports: [BasvuruDonerSermayeHarciComponent, BasvuruTapuHarciComponent],
  templateUrl: './fee-page.component.html',
})
export class FeePageComponent {
  readonly settings = input.required<FeePageSettings>();

  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  protected readonly estates = injectApplicationEstates();

  private selectedIslemTuru = 'Tapu';
  protected readonly paging = new Paging();
  /** A search uses the loaded rows. Another kind, page or page size asks the server again. */
  private readonly applications = onDevice(
    this.paging,
    () => this.load(),
    shareSearch({ words: ['IslemTanim', 'KurumAdi', 'EOdemeSeriNo', 'BasvuruId'] }),
  );
  protected readonly items = injectPages(this.paging, () => this.applications.load());

  protected readonly yardimKutusu = computed(() => {
    const { portal, fee } = this.settings();
    return { portal, icerikKod: fee === 'deed' ? 'basvuruHarcOdeme' : 'basvuruDonerSermayeOdeme' };
  });

  protected readonly rowButtons = computed((): ListeSatirButonu<BasvuruModel>[] => {
    const { estatesButton, noIdMessage } = this.settings();
    return [
      {
        title: estatesButton,
        name: estatesButton,
        column: 'tasinmazlar',
        icon: 'icon_tasinmazlar',
        func: (row) => this.estates.getirTasinmazList(row, noIdMessage),
      },
    ];
  });

  protected readonly printAnahtarListesi = computed(() => {
    const { print, withKeyList } = this.settings();
    return withKeyList ? Object.values(print) : [];
  });

  protected readonly listeIcerik = computed(() => {
    const { print, withKeyList } = this.settings();
    const fields = Object.keys(print) as (keyof PrintedRow)[];
    const headings = Object.values(print).map((key) => (withKeyList ? key : this.text(key)));
    const rows = (this.items() ?? []).map((row) => this.asPrinted(row));
    return printBody(headings, rows, (row) => fields.map((field) => row[field]));
  });

  /** Drops the rows first: if the load fails, they must not stay under the name of another kind. */
  protected onGetData(kind: string): void {
    this.selectedIslemTuru = kind;
    this.items.set(undefined);
    this.applications.forget();
    this.paging.page.set(1);
    this.paging.load();
  }

  protected onPage(): void {
    this.applications.forget();
  }

  protected onPageSize(): void {
    this.applications.forget();
  }

  private load(): Observable<BasvuruModel[]> {
    const kind = this.selectedIslemTuru;
    return this.genelService.GetirAktifKullanicininBasvurulari().pipe(
      unlessRefused(this.messages, saysNo),
      map(({ success, data }) => (success ? rowsIn(data).map(CreateBasvuruModel) : [])),
      map((rows) => rows.filter((row) => isInProgress(row) && isOfKind(row, kind))),
    );
  }

  private asPrinted(row: BasvuruModel): PrintedRow {
    return {
      ...row,
      BasvuruTarihi: row.BasvuruTarihi && new Date(row.BasvuruTarihi).toLocaleString('tr-TR'),
      Durumu: row.Durumu && this.text(row.Durumu),
    };
  }
}
