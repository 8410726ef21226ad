import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TesisKaydi } from '../../../../core/api/records-institutions';
import { FactsComponent } from '../../../../shared/facts.component';

@Component({
  selector: 'app-found-registration',
  imports: [FactsComponent, TranslatePipe],
  host: { class: 'panel result' },
  template: `
    <h3>{{ 'app_tesis_islem_ara_component_html_13' | translate }}</h3>
    <app-facts [facts]="facts()" />
  `,
})
export class FoundRegistrationComponent {
  readonly record = input.required<TesisKaydi>();

  protected readonly facts = computed(() => {
    const record = this.record();
    return [
      { label: 'app_tesis_islem_ara_component_html_14', value: record.BorcluAdi, wide: true },
      { label: 'app_tesis_islem_ara_component_html_15', value: record.BorcMiktari },
      { label: 'app_tesis_islem_ara_component_html_16', value: record.BasvuruTarihi },
      { label: 'app_tesis_islem_ara_component_html_17', value: record.BasvuruSiraNo },
      { label: 'app_tesis_islem_ara_component_html_18', value: record.BasvuruID },
      { label: 'app_tesis_islem_ara_component_html_19', value: record.IslemID },
      { label: 'app_tesis_islem_ara_component_html_20', value: record.YevmiyeTarihi },
      { label: 'app_tesis_islem_ara_component_html_21', value: record.YevmiyeNumarasi },
    ];
  });
}
