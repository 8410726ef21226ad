import { Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { YetkiTuruKaydi } from '../../../core/api/records-authorities';
import { DialogScreen } from '../../../core/dialogs';
import { GlobalService } from '../../../core/global.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { AgreementComponent } from '../../../shared/agreement/agreement.component';
import { wholePhone } from '../../../shared/forms/mask';
import { PhoneDirective } from '../../../shared/forms/phone.directive';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../shared/wizard/stepper.component';
import { grantForms } from '../yetki-ver-dialog/grant-forms';
import { personGrant } from '../yetki-ver-dialog/grant-record';
import { injectGrantSteps } from '../yetki-ver-dialog/grant-steps';
import { KindChoiceComponent } from '../yetki-ver-dialog/kind-choice.component';
import { RightsStepComponent, RightsTexts } from '../yetki-ver-dialog/rights-step.component';
import { SelectedSharesComponent } from '../yetki-ver-dialog/selected-shares.component';

export interface EskiYetkiVerVerisi {
  selectedItemList: readonly { zeminHisseId: Id }[];
  columns: readonly ListeKolonu[];
}

const stepLabels = {
  shares: 'app_yetki_ver_vatandas_dialog_html_1',
  kind: 'app_yetki_ver_vatandas_dialog_html_3',
  grantee: 'Yetkili Bilgileri',
  rights: 'Yetkiler',
  agreement: 'Sözleşme',
};

const personFields = [
  { name: 'yetkiliTc', text: 'Yetkili T.C. Kimlik No' },
  { name: 'yetkiliAd', text: 'Yetkili Adı' },
  { name: 'yetkiliSoyad', text: 'Yetkili Soyadı' },
  { name: 'yetkiliBabaAd', text: 'Yetkili Baba Adı' },
];

const rightsTexts: RightsTexts = {
  basvuru_yapabilir: 'Başvuru yapabilir mi?',
  takyidat_gorebilir: 'Takyidatı görebilir mi?',
  endDate: 'Yetki Bitiş Tarihi',
  noRight: 'Yetki seçiniz.',
  back: 'Geri',
  next: 'İleri',
};

/** The older grant dialog: persons only, and all shares in one request. No screen opens it at present. */
@Component({
  selector: 'app-yetki-ver-dialog',
  imports: [
    AgreementComponent,
    KindChoiceComponent,
    MatButton,
    MatDialogModule,
    MatIcon,
    MatInputModule,
    PhoneDirective,
    ReactiveFormsModule,
    RightsStepComponent,
    SelectedSharesComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TranslatePipe,
  ],
  templateUrl: './yetki-ver-dialog.component.html',
})
export class YetkiVerDialogComponent implements DialogScreen<EskiYetkiVerVerisi, 'OK'> {
  readonly data = inject<EskiYetkiVerVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, 'OK'>>(MatDialogRef);

  private readonly genelService = inject(GenelService);
  private readonly globalService = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly oneAtATime = injectOneAtATime();

  protected readonly grant = injectGrantSteps(grantForms({ yetkiliTel: [wholePhone] }), stepLabels);
  protected readonly personFields = personFields;
  protected readonly rightsTexts = rightsTexts;
  protected readonly kindName = ({ YETKI_ADI }: YetkiTuruKaydi) => YETKI_ADI;
  private readonly check_agreement_alert = signal(false);
  protected readonly agreementWarning = computed(() =>
    this.check_agreement_alert() ? 'Sözleşmeyi onaylamadan işlemi tamamlayamazsınız.' : '',
  );

  protected goToStep(): void {
    if (!this.grant.validate(this.grant.forms.KimlikBilgiFormGroup)) return;
    this.grant.kimlikDogrula('result', 'Kullanıcı bulunamadı.');
  }

  /** Only the kind is cleared, but every step has to be passed again. */
  protected startOver(): void {
    const { forms, steps } = this.grant;
    forms.yetkilendirmeTuruFormGroup.reset();
    forms.yetkiBilgiFormComplated.set(false);
    steps.restart();
  }

  protected kaydetYetki(): void {
    this.check_agreement_alert.set(true);
    if (!this.grant.terms.accepted()) return;
    const shareIds = new Set(this.data.selectedItemList.map(({ zeminHisseId }) => zeminHisseId));
    const record = personGrant(this.globalService.aktifKullanici, this.grant.forms, [...shareIds]);
    this.oneAtATime(this.genelService.KaydetHisseYetki(record)).subscribe(
      ({ success, message }) => {
        if (!success) {
          this.messages.showWarning(message || 'Yetki verme işleminde hata oluştu.');
          return;
        }
        this.messages.showSuccess('Yetki verme işlemi gerçekleşmiştir.');
        this.dialogRef.close('OK');
      },
    );
  }
}
