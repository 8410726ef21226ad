import { Component, computed, inject } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { SaveResultComponent } from '../../../shared/wizard/save-result.component';
import { ApplicationState } from '../state/application-state';

@Component({
  selector: 'app-result-step',
  imports: [FactsComponent, MatIcon, SaveResultComponent, TranslatePipe],
  templateUrl: './result-step.component.html',
})
export class ResultStepComponent {
  protected readonly run = inject(ApplicationState).run;

  protected readonly failure = computed(() =>
    this.run.basvuruSucceed() || this.run.running() ? '' : this.run.told(),
  );
  protected readonly look = computed(() =>
    this.run.basvuruSucceed()
      ? { tone: 'success', icon: 'check_circle' }
      : { tone: 'waiting', icon: 'clock' },
  );
  protected readonly facts = computed((): Fact[] => [
    ...this.run.sonuc().map(({ key, value }) => ({ label: key, value })),
    { label: 'app_basvuru_yap_component_html_61', value: this.run.office()?.Adi },
    { label: 'app_basvuru_yap_component_html_62', value: this.run.office()?.ilAdi },
  ]);
}
