import { Component, computed, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DegerlemeTalepSonucu } from '../../../core/api/records-valuation';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { SaveResultComponent } from '../../../shared/wizard/save-result.component';
import { feeAmount } from '../fee-amount';

/** The fee of the saved request, or why it wasn't saved. */
@Component({
  selector: 'app-valuation-result-step',
  imports: [FactsComponent, MatIcon, SaveResultComponent, TranslatePipe],
  template: `
    <app-save-result
      another="app_ortak_degerleme_talep_component_html_52"
      [failure]="failure()"
      [withoutResult]="result() && !facts() ? 'app_save_result_2' : ''"
    >
      @if (facts(); as facts) {
        <div class="panel result">
          <h3>{{ 'app_ortak_degerleme_talep_component_html_46' | translate }}</h3>
          <p class="notice success" role="status">
            <mat-icon svgIcon="check_circle" />
            {{ 'app_ortak_degerleme_talep_component_html_47' | translate }}
          </p>
          <app-facts [facts]="facts" />
        </div>
      }
    </app-save-result>
  `,
})
export class ResultStepComponent {
  readonly result = input.required<Partial<DegerlemeTalepSonucu> | undefined>();
  readonly failure = input.required<string>();

  private readonly degerlemeTalepBilgileri = computed(() => {
    const fee = this.result()?.odemeListesi?.[0];
    return (
      fee && {
        tahakkukNo: fee.tahakkukNo,
        OdemeTutari: feeAmount(fee.odemeTutari),
        TalepDurumAciklama: this.result()?.talepDurumAciklama,
        SonOdemeTarihi: UtilityFunctions.tarihFormatlandir(fee.sonOdemeTarihi),
      }
    );
  });
  protected readonly facts = computed((): Fact[] | undefined => {
    const fee = this.degerlemeTalepBilgileri();
    return (
      fee && [
        { label: 'app_ortak_degerleme_talep_component_html_48', value: fee.tahakkukNo },
        { label: 'app_ortak_degerleme_talep_component_html_49', value: fee.OdemeTutari },
        { label: 'app_ortak_degerleme_talep_component_html_50', value: fee.TalepDurumAciklama },
        { label: 'app_ortak_degerleme_talep_component_html_51', value: fee.SonOdemeTarihi },
      ]
    );
  });
}
