import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MessageService } from '../../../core/messages/message.service';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { TasinmazListComponent } from '../../real-estate/tasinmaz-list/tasinmaz-list.component';
import { DocumentsCardComponent, DocumentWording } from '../fields/documents-card.component';
import { TelefonFormatPipe } from '../fields/telefon-format.pipe';
import { rowsOf } from '../rules/descriptors';
import { ApplicationState } from '../state/application-state';

@Component({
  selector: 'app-applicant-step',
  imports: [
    DocumentsCardComponent,
    FactsComponent,
    NotLoadedComponent,
    StepActionsComponent,
    TasinmazListComponent,
    TranslatePipe,
  ],
  templateUrl: './applicant-step.component.html',
  styleUrl: './step.scss',
})
export class ApplicantStepComponent {
  private readonly messages = inject(MessageService);
  private readonly phone = new TelefonFormatPipe();
  protected readonly state = inject(ApplicationState);
  protected readonly applicant = this.state.basvuru4;
  private readonly user = this.state.basvuranKisiBilgileri;

  protected readonly applicantFacts: Fact[] = [
    { label: 'app_basvuru_yap_component_html_39', value: this.user?.TcKimlikNo },
    {
      label: 'app_basvuru_yap_component_html_40',
      value: this.user && `${this.user.Ad} ${this.user.Soyad}`,
    },
    { label: 'app_basvuru_yap_component_html_41', value: this.phone.transform(this.user?.Telefon) },
  ];
  protected readonly isProxy = computed(() => Number(this.state.basvuru2.yetki_tip()) === 12);
  protected readonly ownerFacts = computed(() =>
    this.applicant
      .systemFields()
      .filter(({ isLoginInfo }) => !isLoginInfo)
      .map(({ bilgiadi, value }) => ({
        label: bilgiadi,
        value: this.phone.bindData(bilgiadi, value),
      })),
  );
  protected readonly asksDocuments = computed(() => this.applicant.lists()?.belgeler !== 'NONE');
  protected readonly subtitle = computed(() =>
    this.asksDocuments()
      ? 'app_basvuru_yap_component_html_37'
      : 'app_basvuru_yap_component_html_81',
  );
  protected readonly documents = computed(() => rowsOf(this.applicant.lists()?.belgeler));
  protected readonly wording: DocumentWording = {
    title: 'app_basvuru_yap_component_html_43',
    explanation: 'app_basvuru_yap_component_html_44',
    wrongKind: 'app_basvuru_yap_component_ts_25',
    twice: 'app_basvuru_yap_component_ts_24',
    nameOf: ({ FileName }) => FileName,
  };
  protected readonly askAgain = () => this.applicant.basvuruForm4Load();

  protected controlForm4(): void {
    if (this.state.steps.next()) return;
    if (this.applicant.lists()) this.messages.showWarning('app_basvuru_yap_component_ts_22');
    else this.askAgain();
  }
}
