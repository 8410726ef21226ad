import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { map, Observable } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { rowsIn } from '../../../core/api/readable';
import { MessageService } from '../../../core/messages/message.service';
import { saysNo, unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { onCards } from '../../../shared/liste/columns';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { ProjectDocuments } from '../../../shared/liste/project-documents';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { projectHeadings } from '../project-headings';
import {
  CreateDegerlemeciTasinmazSorguModel,
  DegerlemeciTasinmazSorguModel,
  printTasinmazListeIcerikDoldur,
} from './degerlemeci-tasinmaz-sorgu.model';

const columns: ListeKolonu[] = [
  { key: 'basvuruSiraNo', value: 'app_tasinmaz_sorgula_ts_2' },
  { key: 'basvuruTarihi', value: 'app_tasinmaz_sorgula_ts_3', isDate: true, showOnCardView: false },
  { key: 'eTahsilatDurumu', value: 'app_tasinmaz_sorgula_ts_4' },
  { key: 'kalanGunSayisi', value: 'app_tasinmaz_sorgula_ts_5' },
  { key: 'zeminId', value: 'app_tasinmaz_sorgula_ts_6', names: true },
  { key: 'il', value: 'app_tasinmaz_sorgula_ts_7' },
  { key: 'nitelik', value: 'app_tasinmaz_sorgula_ts_8' },
  { key: 'ilce', value: 'app_tasinmaz_sorgula_ts_9' },
  { key: 'mahalle', value: 'app_tasinmaz_sorgula_ts_10', maxLength: 15, names: true },
  { key: 'ada', value: 'app_tasinmaz_sorgula_ts_11', names: true },
  { key: 'parsel', value: 'app_tasinmaz_sorgula_ts_12', names: true },
  { key: 'bbNo', value: 'bbNo', names: true },
  {
    key: 'MimariProjeGoster',
    value: 'app_tasinmaz_sorgula_ts_14',
    isButton: true,
    dynamicButton: 'zeminId',
  },
].map(onCards);

/** The real estates of an appraiser's applications, with the days left, their records and projects. */
@Component({
  selector: 'app-applied-estates',
  imports: [ListeComponent, TranslatePipe, YardimComponent],
  templateUrl: './applied-estates.component.html',
  host: { class: 'page' },
})
export class AppliedEstatesComponent {
  private readonly service = inject(DegerlemeciService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  protected readonly projects = new ProjectDocuments({
    alwaysList: true,
    IslemId: true,
    headings: projectHeadings,
  });

  // The list writes the user's tick into this box.
  private readonly SadeceOdemesiYapilanlar = {
    id: 0,
    text: 'app_tasinmaz_sorgula_ts_15',
    modelValue: true,
  };
  protected readonly headerCheckBoxes = [this.SadeceOdemesiYapilanlar];

  protected readonly paging = new Paging();
  protected readonly items = injectPages(this.paging, () => this.onGetData());
  protected readonly columns = columns;
  protected readonly rowButtons: ListeSatirButonu<DegerlemeciTasinmazSorguModel>[] = [
    {
      column: 'MimariProjeGoster',
      title: 'app_tasinmaz_sorgula_ts_14',
      name: 'app_tasinmaz_sorgula_ts_14',
      icon: 'icon_tasinmazlar',
      func: (row) => this.onShowMimariProje(row),
    },
  ];
  protected readonly listeIcerik = computed(() =>
    printTasinmazListeIcerikDoldur(this.items() ?? [], this.text),
  );

  protected onSearch(text: string): void {
    if (text === ' ') this.paging.restart();
  }

  /** Drops the rows first: if the load fails, they must not stay under the other setting. */
  protected onHeaderCheckBoxChange(): void {
    this.items.set(undefined);
    this.paging.load();
  }

  protected onShowMimariProje(row: DegerlemeciTasinmazSorguModel): void {
    this.projects.onItemMimariProje(row);
  }

  private onGetData(): Observable<Page<DegerlemeciTasinmazSorguModel>> {
    const { page, pageSize, searchText } = this.paging;
    const onlyPaid = this.SadeceOdemesiYapilanlar.modelValue;
    return this.service
      .GetirDegerlemeciTasinmazSorgula(onlyPaid, page(), pageSize(), searchText())
      .pipe(
        unlessRefused(this.messages, saysNo),
        map(({ data, ToplamKayitSayisi }) => ({
          rows: rowsIn(data).map(CreateDegerlemeciTasinmazSorguModel),
          totalCount: ToplamKayitSayisi ?? 0,
        })),
      );
  }
}
