import { Component, inject } from '@angular/core';
import { TasinmazAraBilesenService } from '../../../../core/api/tasinmaz-ara-bilesen.service';
import { refusalText } from '../../../../core/failure-text';
import { MessageService } from '../../../../core/messages/message.service';
import { injectText } from '../../../../core/translation/text';
import { refused } from '../results';
import { NumberQueryComponent, NumberQuerySettings } from './number-query.component';

@Component({
  selector: 'app-tckn-ile-sorgu',
  imports: [NumberQueryComponent],
  template: `<app-number-query [settings]="settings" />`,
})
export class TcknIleSorguComponent {
  private readonly messages = inject(MessageService);
  private readonly text = injectText();

  protected readonly settings: NumberQuerySettings = {
    type: 'TCKNileSorgu',
    field: 'tcNo',
    length: 11,
    word: 'tckn',
    filters: inject(TasinmazAraBilesenService).tcknFilterObservable$,
    texts: {
      state: 'app_tasinmaz_ara_component_html_34',
      Aktif: 'app_tasinmaz_ara_component_html_35',
      Pasif: 'app_tasinmaz_ara_component_html_36',
      Hepsi: 'app_tasinmaz_ara_component_html_37',
      label: 'app_tasinmaz_ara_component_html_1',
      placeholder: 'app_tasinmaz_ara_component_html_15',
      missing: 'app_tasinmaz_ara_component_html_2',
      short: 'app_tasinmaz_ara_component_html_3',
    },
    getNoRecordMessage: (tcKimlikNo, durum) =>
      this.text('app_tasinmaz_ara_component_ts_19', { tcKimlikNo, durum }),
    incomplete: () => this.messages.showWarning('app_tasinmaz_ara_component_ts_17'),
    refused: (error) => refused('TCKNileSorgu', refusalText(error)),
  };
}

@Component({
  selector: 'app-vkn-ile-sorgu',
  imports: [NumberQueryComponent],
  template: `<app-number-query [settings]="settings" />`,
})
export class VknIleSorguComponent {
  private readonly messages = inject(MessageService);
  private readonly text = injectText();

  protected readonly settings: NumberQuerySettings = {
    type: 'VKNileSorgu',
    field: 'vkNo',
    length: 10,
    word: 'vkn',
    filters: inject(TasinmazAraBilesenService).vknFilterObservable$,
    texts: {
      state: 'app_tasinmaz_ara_component_html_38',
      Aktif: 'app_tasinmaz_ara_component_html_39',
      Pasif: 'app_tasinmaz_ara_component_html_40',
      Hepsi: 'app_tasinmaz_ara_component_html_41',
      label: 'app_tasinmaz_ara_component_html_4',
      placeholder: 'app_tasinmaz_ara_component_html_16',
      missing: 'app_tasinmaz_ara_component_html_5',
      short: 'app_tasinmaz_ara_component_html_6',
    },
    getNoRecordMessage: (vergiKimlikNo, durum) =>
      this.text('app_tasinmaz_ara_component_ts_20', { vergiKimlikNo, durum }),
    incomplete: () => this.messages.showError('app_tasinmaz_ara_component_ts_28'),
    refused: (error) => {
      this.messages.showWarning(refusalText(error));
      return null;
    },
  };
}
