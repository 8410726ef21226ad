import { Component, computed, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../../core/api/records';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { ChosenEstate } from './ortak-degerleme-veri-girisi-tasinmazsecim.component';

export interface SavedForm {
  Id: Id | undefined;
  DegerlemeBasvuruTarihi: string;
  tasinmaz: ChosenEstate;
}

@Component({
  selector: 'app-saved-form',
  imports: [FactsComponent, MatIcon, TranslatePipe],
  host: { class: 'panel result' },
  template: `
    <h3>{{ 'app_ortak_degerleme_veri_girisi_html_1' | translate }}</h3>
    <p class="notice success">
      <mat-icon svgIcon="check_circle" />
      {{ 'app_ortak_degerleme_veri_girisi_html_2' | translate }}
    </p>
    <app-facts [facts]="facts()" />
  `,
})
export class SavedFormComponent {
  readonly saved = input.required<SavedForm>();

  protected readonly facts = computed((): Fact[] => {
    const { Id, DegerlemeBasvuruTarihi, tasinmaz } = this.saved();
    return [
      { label: 'app_ortak_degerleme_veri_girisi_html_3', value: Id },
      { label: 'app_ortak_degerleme_veri_girisi_html_4', value: tasinmaz.tasinmazID },
      { label: 'app_ortak_degerleme_veri_girisi_html_5', value: DegerlemeBasvuruTarihi },
      { label: 'app_ortak_degerleme_veri_girisi_html_6', value: tasinmaz.il },
      tasinmaz.tapuMudurlugu
        ? { label: 'app_tasinmaz_bilgi_formu_html_3', value: tasinmaz.tapuMudurlugu }
        : { label: 'app_ortak_degerleme_veri_girisi_html_7', value: tasinmaz.ilce },
      { label: 'app_ortak_degerleme_veri_girisi_html_8', value: tasinmaz.mahalle },
      { label: 'app_ortak_degerleme_veri_girisi_html_9', value: tasinmaz.ada },
      { label: 'app_ortak_degerleme_veri_girisi_html_10', value: tasinmaz.parsel },
      ...(tasinmaz.bagimsizBolum
        ? [{ label: 'app_tasinmaz_bilgi_formu_html_11', value: tasinmaz.bagimsizBolum }]
        : []),
    ];
  });
}
