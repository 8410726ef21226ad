import { Component, input } from '@angular/core';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { belgeTipEnums } from '../belgelerim/document-kinds';
import { TitleRequestComponent, TitleRequestSettings } from './title-request.component';

/** Orders title deeds. */
@Component({
  selector: 'app-ortak-tapu-senedi',
  imports: [TitleRequestComponent],
  template: `<app-title-request [yardimKutusu]="yardimKutusu()" [settings]="settings" />`,
})
export class OrtakTapuSenediComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  protected readonly settings: TitleRequestSettings = {
    belgeTipi: belgeTipEnums.tapu_senedi,
    headings: {
      zeminId: 'app_tapu_senedi_component_ts_1',
      nitelik: 'app_tapu_senedi_component_ts_2',
      il: 'app_tapu_senedi_component_ts_3',
      ilce: 'app_tapu_senedi_component_ts_4',
      mahalle: 'app_tapu_senedi_component_ts_5',
      yuzolcum: 'app_tapu_senedi_component_ts_6',
      ada: 'app_tapu_senedi_component_ts_7',
      parsel: 'app_tapu_senedi_component_ts_8',
      bbNo: 'app_tapu_senedi_component_ts_9',
      zeminHisseId: 'app_tapu_senedi_component_ts_10',
    },
    action: 'app_tapu_senedi_component_html_1',
    withoutData: 'app_tapu_senedi_component_ts_12',
    refused: 'app_tapu_senedi_component_ts_13',
    question: {
      title: 'app_tapu_senedi_component_ts_15',
      body: 'app_tapu_senedi_component_ts_16',
      confirm: 'app_tapu_senedi_component_ts_17',
    },
    ordered: {
      title: 'app_tapu_senedi_component_ts_19',
      confirm: 'app_tapu_senedi_component_ts_20',
    },
  };
}
