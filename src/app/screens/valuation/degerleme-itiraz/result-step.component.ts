import { Component, computed, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { SaveResultComponent } from '../../../shared/wizard/save-result.component';
import { feeAmount } from '../fee-amount';
import { ObjectionResult } from './send-objection';

/** What the server answered to the objection, or why it wasn't sent. */
@Component({
  selector: 'app-objection-result-step',
  imports: [FactsComponent, MatIcon, SaveResultComponent, TranslatePipe],
  template: `
    <app-save-result
      another="app_ortak_degerleme_itiraz_et_html_25"
      [failure]="failure()"
      [withoutResult]="result() === null ? 'app_ortak_degerleme_itiraz_et_ts_5' : ''"
    >
      @if (itirazBilgileri(); as facts) {
        <div class="panel result">
          <h3>{{ 'app_ortak_degerleme_itiraz_et_html_19' | translate }}</h3>
          <p class="notice success" role="status">
            <mat-icon svgIcon="check_circle" />{{
              'app_ortak_degerleme_itiraz_et_html_20' | translate
            }}
          </p>
          <app-facts [facts]="facts" />
        </div>
      }
    </app-save-result>
  `,
})
export class ResultStepComponent {
  /** Null when the objection was accepted without a result. */
  readonly result = input.required<ObjectionResult | null | undefined>();
  readonly failure = input.required<string>();

  protected readonly itirazBilgileri = computed((): Fact[] | undefined => {
    const result = this.result();
    if (!result) return undefined;
    const { fee, TalepDurumAciklama } = result;
    const status = { label: 'app_ortak_degerleme_itiraz_et_html_23', value: TalepDurumAciklama };
    if (!fee) return [{ ...status, wide: true }];
    const OdemeTutari = feeAmount(fee.odemeTutari);
    const SonOdemeTarihi = UtilityFunctions.tarihFormatlandir(fee.sonOdemeTarihi);
    return [
      { label: 'app_ortak_degerleme_itiraz_et_html_21', value: fee.tahakkukNo },
      { label: 'app_ortak_degerleme_itiraz_et_html_22', value: OdemeTutari },
      status,
      { label: 'app_ortak_degerleme_itiraz_et_html_24', value: SonOdemeTarihi },
    ];
  });
}
