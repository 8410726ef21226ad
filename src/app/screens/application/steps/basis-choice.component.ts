import { Component, computed, inject } from '@angular/core';
import { MatRadioModule } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { ApplicationState } from '../state/application-state';
import { TasinmazSecimKaynagi } from '../state/estate-choice';

const citizensLabels = {
  own: 'app_basvuru_yap_component_html_16',
  authorised: 'app_basvuru_yap_component_html_17',
};
const companysLabels = {
  own: 'app_basvuru_yap_component_html_18',
  authorised: 'app_basvuru_yap_component_html_19',
};

/** Whose shares the list offers. An institution has no such choice. */
@Component({
  selector: 'app-basis-choice',
  imports: [MatRadioModule, TranslatePipe],
  templateUrl: './basis-choice.component.html',
  styleUrl: './step.scss',
})
export class BasisChoiceComponent {
  protected readonly state = inject(ApplicationState);
  protected readonly choice = this.state.basvuru2;
  protected readonly sources = TasinmazSecimKaynagi;
  protected readonly isAgent = computed(() => this.state.host.portal_tip() === 'emlakci');
  protected readonly labels = computed(() =>
    this.state.host.portal_tip() === 'sirket' ? companysLabels : citizensLabels,
  );
}
