import { Component, computed, inject, input, signal } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../../core/api/genel.service';
import { readJson } from '../../../core/api/json-text';
import { EmlakciKaydi } from '../../../core/api/records-authorities';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../../core/messages/unless-refused';
import { KeysDirective } from '../../../shared/forms/keys.directive';
import { wholePhone } from '../../../shared/forms/mask';
import { PhoneDirective } from '../../../shared/forms/phone.directive';
import { SearchSelectComponent } from '../../../shared/forms/search-select.component';
import { tcKimlikNoValidator } from '../../../shared/forms/tc-kimlik-no-validator';
import { Load } from '../../../shared/load';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { agentKind, PersonRules } from './grant-forms';
import { AyniTCKNControl } from './grant-record';
import { GrantSteps } from './grant-steps';

export const personRules: PersonRules = {
  yetkiliTc: [tcKimlikNoValidator, Validators.pattern(/^[1-9][0-9]{10}$/)],
  yetkiliTel: [wholePhone],
};

/** Firms of one name show their address too. */
function toldApart(agents: EmlakciKaydi[]): EmlakciKaydi[] {
  const seen = new Set<string>();
  const repeated = new Set<string>();
  for (const { Unvan } of agents) (seen.has(Unvan) ? repeated : seen).add(Unvan);
  return agents.map((agent) =>
    repeated.has(agent.Unvan) ? { ...agent, Unvan: `${agent.Unvan}, ${agent.Adres}` } : agent,
  );
}

/** Who gets the authority: a person whose identity the server confirms, or an estate agent. */
@Component({
  selector: 'app-grantee-step',
  imports: [
    KeysDirective,
    MatInputModule,
    NotLoadedComponent,
    PhoneDirective,
    ReactiveFormsModule,
    SearchSelectComponent,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './grantee-step.component.html',
})
export class GranteeStepComponent {
  readonly grant = input.required<GrantSteps>();

  private readonly genelService = inject(GenelService);
  private readonly globalService = inject(GlobalService);
  private readonly messages = inject(MessageService);

  protected readonly person = computed(() => this.grant().forms.KimlikBilgiFormGroup);
  protected readonly agent = computed(() => this.grant().forms.EmlakciBilgiFormGroup);
  protected readonly isAgent = computed(() => this.grant().forms.yetkiTuru() === agentKind);
  protected readonly agentsLoad = new Load();
  protected readonly emlakcilar = signal<EmlakciKaydi[]>([]);
  protected readonly getYetkiliTcError = this.errorOf('yetkiliTc', 'app_tcno_input_html_4');
  private readonly getYetkiliAdError = this.errorOf('yetkiliAd');
  private readonly getYetkiliSoyadError = this.errorOf('yetkiliSoyad');
  private readonly getYetkiliBabaAdError = this.errorOf('yetkiliBabaAd');
  protected readonly getYetkiliTelError = this.errorOf('yetkiliTel', 'app_phone_field_1');
  protected readonly nameFields = [
    {
      name: 'yetkiliAd',
      label: 'app_ortak_yetki_ver_dialog_html_11',
      placeholder: 'app_ortak_yetki_ver_dialog_html_12',
      error: this.getYetkiliAdError,
    },
    {
      name: 'yetkiliSoyad',
      label: 'app_ortak_yetki_ver_dialog_html_13',
      placeholder: 'app_ortak_yetki_ver_dialog_html_14',
      error: this.getYetkiliSoyadError,
    },
    {
      name: 'yetkiliBabaAd',
      label: 'app_ortak_yetki_ver_dialog_html_15',
      placeholder: 'app_ortak_yetki_ver_dialog_html_16',
      error: this.getYetkiliBabaAdError,
    },
  ];

  /** Loads the estate agents each time their kind is pressed. */
  getYetkilendirmeTuru(kind: string): void {
    if (kind === agentKind) this.loadAgents();
  }

  protected readonly loadAgents = (): void => {
    const answer = this.genelService.GetirEmlakci().pipe(unlessRefused(this.messages, saysWhy));
    this.agentsLoad.start(answer, ({ success, data }) => {
      if (success) this.offer(readJson(data) ?? []);
    });
  };

  protected goToStep(): void {
    if (this.isAgent()) this.grant().passGrantee(this.grant().validate(this.agent()));
    else this.checkPerson();
  }

  private checkPerson(): void {
    const grant = this.grant();
    if (!grant.validate(this.person())) return;
    const user = this.globalService.aktifKullanici;
    if (AyniTCKNControl(user, grant.forms.yetkiTuru(), this.person().getRawValue().yetkiliTc)) {
      grant.kimlikDogrula('success', 'app_ortak_yetki_ver_dialog_ts_12');
    } else {
      this.messages.showInfo('app_ortak_yetki_ver_dialog_ts_13');
    }
  }

  private errorOf(field: string, wrong = ''): () => string {
    return () =>
      this.person().hasError('required', field) ? 'app_ortak_yetki_ver_dialog_ts_11' : wrong;
  }

  private offer(agents: EmlakciKaydi[]): void {
    this.emlakcilar.set(toldApart(agents));
    if (!agents.length) this.messages.showInfo('app_ortak_yetki_ver_dialog_ts_16');
    // An agent who has left the list would stay chosen behind a select that looks empty.
    const { emlakciCtrl } = this.agent().controls;
    if (!agents.some(({ ID }) => String(ID) === String(emlakciCtrl.value))) emlakciCtrl.reset();
  }
}
