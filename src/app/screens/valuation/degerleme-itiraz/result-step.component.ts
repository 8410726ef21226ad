import { Component, computed, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { injectStartOver } from '../../../core/start-over';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { feeAmount } from '../fee-amount';
import { ObjectionResult } from './send-objection';

/** What the server answered to the objection. */
@Component({
  selector: 'app-objection-result-step',
  imports: [FactsComponent, MatIcon, StepActionsComponent, TranslatePipe],
  template: `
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
    } @else if (letterFailed()) {
      <p class="notice refused">
        <mat-icon svgIcon="error" />{{ 'app_ortak_degerleme_itiraz_et_ts_3' | translate }}
      </p>
    }
    <app-step-actions
      next="app_ortak_degerleme_itiraz_et_html_25"
      [back]="canGoBack() ? 'app_ortak_degerleme_itiraz_et_html_16' : ''"
      (forward)="YeniItirazOlustur()"
    />
  `,
})
export class ResultStepComponent {
  readonly result = input.required<ObjectionResult | null>();
  /** A passing message about the letter doesn't say that the objection wasn't sent. */
  readonly letterFailed = input(false);
  readonly canGoBack = input(false);

  protected readonly YeniItirazOlustur = injectStartOver();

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
