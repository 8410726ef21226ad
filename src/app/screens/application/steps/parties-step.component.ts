import { Component, computed, inject, viewChild } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { MessageService } from '../../../core/messages/message.service';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { TasinmazListComponent } from '../../real-estate/tasinmaz-list/tasinmaz-list.component';
import { infoText, isSuccess } from '../rules/party-checks';
import { ApplicationState } from '../state/application-state';
import { PartyChoiceComponent } from './party-choice.component';
import { PartyFormComponent } from './party-form.component';

@Component({
  selector: 'app-parties-step',
  imports: [
    MatIcon,
    NotLoadedComponent,
    PartyChoiceComponent,
    PartyFormComponent,
    StepActionsComponent,
    TasinmazListComponent,
    TranslatePipe,
  ],
  templateUrl: './parties-step.component.html',
})
export class PartiesStepComponent {
  private readonly messages = inject(MessageService);
  private readonly shares = viewChild(TasinmazListComponent);
  protected readonly state = inject(ApplicationState);
  protected readonly parties = this.state.basvuru5;

  /** A list of one, so that the template draws each entry's fields anew. */
  protected readonly shown = computed(() => [this.parties.shown() ?? []].flat());
  protected readonly savedShares = computed(() =>
    this.parties.data().flatMap((entry) => (entry.submitted() && entry.item ? [entry.item] : [])),
  );
  /** All faults share one text, which shows once. */
  protected readonly notice = computed(() => {
    const [kod] = this.parties.infoBox();
    return kod && this.parties.shown() && { infoText: infoText(kod), success: isSuccess(kod) };
  });
  protected readonly askAgain = () => this.parties.load();

  protected showNextShare(): void {
    if (!this.parties.valid()) this.shares()?.showRest();
  }

  protected form5IlerleButton(): void {
    if (!this.state.steps.next()) this.messages.showWarning('app_basvuru_yap_component_ts_23');
  }
}
