import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CustomService } from '../../../core/helpers/custom.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { AgreementComponent } from '../../../shared/agreement/agreement.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { ApplicationState } from '../state/application-state';
import { draftOf } from '../state/draft-of';

@Component({
  selector: 'app-agreement-step',
  imports: [AgreementComponent, StepActionsComponent, TranslatePipe],
  template: `
    <app-agreement
      tick="app_basvuru_yap_component_html_57"
      [agreement]="sozlesme"
      [heading]="sozlesme.titleKey()"
    >
      <div [innerHTML]="sozlesme.textKey() | translate"></div>
    </app-agreement>
    <app-step-actions
      back="app_basvuru_yap_component_html_22"
      next="app_basvuru_yap_component_html_80"
      [ready]="sozlesme.accepted()"
      (forward)="startSaveProgress()"
    />
  `,
})
export class AgreementStepComponent {
  private readonly messages = inject(MessageService);
  private readonly custom = inject(CustomService);
  private readonly text = injectText();
  private readonly state = inject(ApplicationState);
  protected readonly sozlesme = this.state.basvuru6;

  protected startSaveProgress(): void {
    if (!this.sozlesme.record()) {
      this.messages.showWarning('app_basvuru_yap_component_ts_39');
      this.sozlesme.load();
      return;
    }
    if (!this.sozlesme.accepted()) {
      this.messages.showWarning('app_basvuru_yap_component_ts_33');
      return;
    }
    const draft = draftOf(this.state, {
      title: this.text(this.sozlesme.titleKey()),
      text: this.custom.strip(this.sozlesme.textKey()) ?? '',
    });
    if (draft && this.state.steps.next()) this.state.run.start(draft);
  }
}
