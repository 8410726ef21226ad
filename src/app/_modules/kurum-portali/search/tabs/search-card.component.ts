import { NgComponentOutlet } from '@angular/common';
import { Component, computed, input, Type } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TabsComponent } from '../../../../shared/tabs/tabs.component';
import { AdSoyadIleSorguComponent } from './ad-soyad-ile-sorgu.component';
import { TcknIleSorguComponent, VknIleSorguComponent } from './number-tabs';
import { TasinmazBilgileriIleSorguComponent } from './tasinmaz-bilgileri-ile-sorgu.component';
import { ZeminIdIleSorguComponent } from './zemin-id-ile-sorgu.component';

interface SearchTab {
  /** The input of app-tasinmaz-ara that offers the tab. */
  flag:
    'tcknIleArama' | 'vknIleArama' | 'tasinmazBilgiArama' | 'adSoyadIleArama' | 'zeminIdIleArama';
  label: string;
  form: Type<unknown>;
}

export const searchTabs: readonly SearchTab[] = [
  { flag: 'tcknIleArama', label: 'T.C Kimlik No ile Sorgu', form: TcknIleSorguComponent },
  { flag: 'vknIleArama', label: 'Vergi Numarası ile Sorgu', form: VknIleSorguComponent },
  {
    flag: 'tasinmazBilgiArama',
    label: 'Tasinmaz Bilgileri İle Sorgula',
    form: TasinmazBilgileriIleSorguComponent,
  },
  {
    flag: 'adSoyadIleArama',
    label: 'Ad Soyad / Ünvan ile Sorgula',
    form: AdSoyadIleSorguComponent,
  },
  {
    flag: 'zeminIdIleArama',
    label: 'Tasinmaz Sistem Numarasi ile Sorgula',
    form: ZeminIdIleSorguComponent,
  },
];

/** The search forms as tabs. Each keeps what was typed while another is open. */
@Component({
  selector: 'app-search-card',
  imports: [NgComponentOutlet, TabsComponent, TranslatePipe],
  templateUrl: './search-card.component.html',
  styleUrl: './search-card.component.scss',
  host: { class: 'panel' },
})
export class SearchCardComponent {
  readonly tabs = input.required<readonly SearchTab[]>();

  protected readonly labels = computed(() => this.tabs().map(({ label }) => label));
}
