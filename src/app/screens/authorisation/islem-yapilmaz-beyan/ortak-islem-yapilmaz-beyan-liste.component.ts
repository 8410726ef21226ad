import { Component, inject, input } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { DeclarationListComponent } from './declaration-list.component';
import { DeclarationSettings } from './declaration-settings';

/** Places the declaration that bars all transactions on a share. */
@Component({
  selector: 'app-ortak-islem-yapilmaz-beyan-liste',
  imports: [DeclarationListComponent],
  template: `<app-declaration-list [yardimKutusu]="yardimKutusu()" [settings]="settings" />`,
})
export class OrtakIslemYapilmazBeyanListeComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly genelService = inject(GenelService);

  protected readonly settings: DeclarationSettings = {
    filter_type: 'beyantesis',
    headings: {
      tasinmazKimlikNo: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_1',
      Nitelik: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_2',
      Il: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_3',
      Ilce: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_4',
      Mahalle: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_5',
      Yuzolcum: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_6',
      Ada: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_7',
      Parsel: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_8',
      bbNo: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_9',
      hisseID: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_10',
    },
    action: {
      column: 'BeyanTesisEt',
      heading: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_11',
      title: 'Beyan Tesis Et',
      icon: 'icon_clipboard_check',
    },
    question: {
      title: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_15',
      body: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_16',
      confirm: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_17',
    },
    agreement: {
      code: 'BEYAN_TESIS_SOZLESME',
      title: 'sozlesme_5_baslik',
      agreement_content: 'sozlesme_5_sozlesme',
    },
    save: (row) => this.genelService.KaydetWebBeyan(row),
    saved: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_13',
    notSaved: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_14',
    printDataTableBaslik: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_12',
    noRecord: {
      citizenSearched: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_18',
      citizen: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_19',
      companySearched: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_20',
      company: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_21',
      companyName: 'app_ortak_islem_yapilmaz_beyan_liste_component_ts_22',
    },
  };
}
