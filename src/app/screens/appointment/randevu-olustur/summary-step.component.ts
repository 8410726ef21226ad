import { Component, computed, input, output } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { injectText } from '../../../core/translation/text';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { DistrictOffice } from '../district-office';
import { DayAndHour } from './day-and-hour';
import { Kind } from './kind-step.component';

/** What is about to be booked. */
@Component({
  selector: 'app-booking-summary-step',
  imports: [FactsComponent, MatButton, MatIcon, StepActionsComponent, TranslatePipe],
  templateUrl: './summary-step.component.html',
  styleUrl: './summary-step.component.scss',
})
export class SummaryStepComponent {
  readonly place = input.required<DistrictOffice>();
  readonly kind = input.required<Kind | undefined>();
  readonly time = input.required<DayAndHour>();
  /** The booking is on its way or saved, so giving it up here would cancel nothing. */
  readonly sent = input.required<boolean>();
  readonly confirmed = output();
  readonly cancelled = output();

  private readonly text = injectText();

  private readonly durumu = computed(() => {
    const kind = this.kind();
    return kind && this.text(kind.label);
  });
  private readonly ilAd = computed(() => this.place().mudurlukIlListe.chosen()?.Ad);
  private readonly ilceAd = computed(() => this.place().mudurlukIlceListe.chosen()?.Ad);

  protected readonly facts = computed((): Fact[] => [
    {
      label: 'app_randevu_olustur_component_html_31',
      value: [this.ilAd(), this.ilceAd()].join(' / '),
    },
    { label: 'app_randevu_olustur_component_html_32', value: this.durumu() },
    { label: 'app_randevu_olustur_component_html_33', value: this.time().randevuTarihv2() },
    { label: 'app_randevu_olustur_component_html_34', value: this.time().kayitTarih() },
  ]);
}
