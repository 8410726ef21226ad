import { Component, computed, inject } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { injectStartOver } from '../../../core/start-over';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { ApplicationState } from '../state/application-state';

@Component({
  selector: 'app-result-step',
  imports: [FactsComponent, MatIcon, StepActionsComponent, TranslatePipe],
  templateUrl: './result-step.component.html',
})
export class ResultStepComponent {
  protected readonly YeniBasvuruYap = injectStartOver();
  protected readonly run = inject(ApplicationState).run;

  protected readonly look = computed(() => {
    if (this.run.basvuruSucceed()) return { tone: 'success', icon: 'check_circle' };
    return this.run.running()
      ? { tone: 'waiting', icon: 'clock' }
      : { tone: 'refused', icon: 'error' };
  });
  protected readonly facts = computed((): Fact[] => [
    ...this.run.sonuc().map(({ key, value }) => ({ label: key, value })),
    { label: 'app_basvuru_yap_component_html_61', value: this.run.office()?.Adi },
    { label: 'app_basvuru_yap_component_html_62', value: this.run.office()?.ilAdi },
  ]);
}
