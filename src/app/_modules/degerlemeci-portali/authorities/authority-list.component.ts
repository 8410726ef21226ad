import { Component, computed, input } from '@angular/core';
import { injectText } from '../../../core/translation/text';
import { onCards } from '../../../shared/liste/columns';
import { ListeKolonu, ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { injectPages, Paging } from '../../../shared/liste/paging';
import { ProjectDocuments } from '../../../shared/liste/project-documents';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { printColumns } from '../print-columns';
import { projectHeadings } from '../project-headings';
import { AuthorityListSettings, received } from './authority-list.settings';
import { AuthorityRequests } from './authority-requests';
import { authorityRow, AuthorityRow } from './authority-row';

/** The authorities that an appraiser has received from others, or given to them. */
@Component({
  selector: 'app-appraiser-authority-list',
  imports: [ListeComponent, YardimComponent],
  template: `
    <app-yardim portal="Degerlemeci" [icerikKod]="settings().icerikKod" />
    <app-liste
      [paging]="paging"
      [dataSource]="items()"
      [noRecordMessage]="settings().noRecord"
      [printDataTableBaslik]="settings().printTitle"
      [parked]="projects.listIsOpen()"
      [columns]="columns()"
      [rowButtons]="rowButtons()"
      [_listeIcerik]="_listeIcerik()"
      [showGridIcon]="false"
      [showDeleteIcon]="true"
      [deleteText]="settings().question.title"
      (searchTextChange)="paging.restart()"
      (Delete)="requests.onYetkiKaldir($event)"
    />
  `,
  host: { class: 'page' },
})
export class AuthorityListComponent {
  readonly settings = input.required<AuthorityListSettings>();

  private readonly text = injectText();
  protected readonly projects = new ProjectDocuments({
    alwaysList: true,
    IslemId: true,
    withAuthority: true,
    failure: 'app_tasinmaz_sorgula_ts_26',
    headings: projectHeadings,
  });

  protected readonly paging = new Paging();
  protected readonly requests = new AuthorityRequests(this.settings, this.paging);
  private readonly authorities = injectPages(this.paging, () => this.requests.onGetData());
  protected readonly items = computed(() =>
    this.authorities()?.map((row) => authorityRow(row, this.settings() === received)),
  );

  protected readonly columns = computed((): ListeKolonu[] => {
    const { columns, projects, details } = this.settings();
    return [
      ...columns,
      ...(projects ? [{ key: 'MimariProjeGoster', value: projects, isButton: true }] : []),
      { key: 'YetkiGoruntule', value: details },
    ].map(onCards);
  });
  protected readonly rowButtons = computed((): ListeSatirButonu<AuthorityRow>[] => [
    {
      column: 'YetkiGoruntule',
      title: this.settings().details,
      name: this.settings().details,
      icon: 'icon_tasinmazlar',
      picture: 'person',
      func: (row) => this.requests.onYetkiGoruntule(row),
    },
    {
      column: 'MimariProjeGoster',
      title: 'Mimari Proje Görüntüle',
      name: 'Mimari Proje Görüntüle',
      icon: 'icon_tasinmazlar',
      func: (row) => this.onShowMimariProje(row),
    },
  ]);
  protected readonly _listeIcerik = computed(() =>
    printColumns(this.items() ?? [], this.settings().columns, this.text),
  );

  private onShowMimariProje({ zeminId, Ada, Parsel, Mahalle, _IslemId }: AuthorityRow): void {
    this.projects.onItemMimariProje({
      zeminId,
      ada: Ada,
      parsel: Parsel,
      mahalle: Mahalle,
      _IslemId,
    });
  }
}
