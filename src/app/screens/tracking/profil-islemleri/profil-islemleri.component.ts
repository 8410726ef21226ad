import { Component, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatInput } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, switchMap } from 'rxjs';
import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { GenelService } from '../../../core/api/genel.service';
import { inBackground } from '../../../core/api/in-background';
import { ProfilKaydi } from '../../../core/api/records-site';
import { injectDialogs } from '../../../core/dialogs';
import { refusalText } from '../../../core/failure-text';
import { GlobalService } from '../../../core/global.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { ifTyped, locked } from '../../../shared/forms/controls';
import { emailValidator } from '../../../shared/forms/email-validator';
import { injectValidate } from '../../../shared/forms/fields';
import { wholePhone } from '../../../shared/forms/mask';
import { PhoneDirective } from '../../../shared/forms/phone.directive';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { SifreGuncelleComponent } from '../../../sign-in/sifre-guncelle/sifre-guncelle.component';
import { SmsDogrulamaDialogComponent } from '../../../sign-in/sms-dogrulama/sms-dogrulama-dialog.component';

/** The user's name and contact details. A new mobile number is saved only with the code sent to it. */
@Component({
  selector: 'app-profil-islemleri',
  imports: [
    MatButton,
    MatFormFieldModule,
    MatInput,
    PhoneDirective,
    ReactiveFormsModule,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './profil-islemleri.component.html',
  styleUrl: './profil-islemleri.component.scss',
  host: { class: 'page' },
})
export class ProfilIslemleriComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();

  private readonly genelService = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();
  private readonly unsaved = injectUnsaved();
  private readonly validate = injectValidate();

  protected readonly profilFormGroup = new FormGroup({
    tcKimlikNoFormControl: locked(this.user?.TcKimlikNo ?? ''),
    isimFormControl: locked(this.user?.Ad),
    soyisimFormControl: locked(this.user?.Soyad),
    cepTelefonuFormControl: new FormControl(this.user?.Telefon, [
      Validators.required,
      // The save tells of a leading 0 in words of its own.
      ifTyped(Validators.pattern(/^(?!90)\d{10}$/)),
    ]),
    sabitTelefonFormControl: new FormControl(this.user?.SabitTel, ifTyped(wholePhone)),
    epostaFormControl: new FormControl(this.user?.Email, emailValidator),
  });

  /** A new number may have been saved, so the one known here may be out of date. */
  private numberInDoubt = false;

  constructor() {
    this.profilFormGroup.valueChanges
      .pipe(
        filter(() => this.profilFormGroup.dirty),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.unsaved(true));
    // Not every portal loads the user again, and requests carry these details.
    this.messages.doubtRead
      .pipe(
        switchMap(() => this.genelService.quiet.GetirAktifKullaniciDetay().pipe(inBackground())),
        takeUntilDestroyed(),
      )
      .subscribe(({ success, data }) => {
        if (!success || !data) return;
        this.global.aktifKullanici = AktifKullaniciModel.from(data);
        this.numberInDoubt = false;
      });
  }

  protected UpdateProfile(): void {
    if (!this.validate(this.profilFormGroup)) {
      this.messages.showWarning('app_profil_islemleri_component_ts_5');
      return;
    }
    const profile = this.profile();
    const isNew = this.numberInDoubt || profile.gsm !== this.user?.Telefon;
    if (!isNew) this.save(profile);
    else if (profile.gsm.startsWith('0')) {
      this.messages.showError('app_profil_islemleri_component_ts_4');
    } else this.saveWithCode(profile);
  }

  protected updateProfileFromNVI(): void {
    this.oneAtATime(this.genelService.updateProfileFromNVI()).subscribe(
      ({ success, data, message }) => {
        if (!success) {
          this.messages.showRefusal(message);
        } else if (data) {
          this.remember(data);
          this.profilFormGroup.patchValue({
            isimFormControl: data.Ad,
            soyisimFormControl: data.Soyad,
          });
          this.messages.showSuccess("NVİ'den bilgileriniz güncellenmiştir.");
        } else {
          this.messages.showSuccess(message);
        }
      },
    );
  }

  protected changePassword(): void {
    this.dialogs
      .open(SifreGuncelleComponent, undefined, {
        width: '35vw',
        maxWidth: '35vw',
        // On a tablet that share of the window is too narrow for the labels.
        minWidth: 'min(360px, 100vw)',
        height: '60vh',
        maxHeight: '60vh',
        panelClass: 'mobile-fullscreen',
      })
      .afterClosed()
      .subscribe((result) => {
        if (result === 'OK') this.messages.showSuccess('app_profil_islemleri_component_ts_3');
      });
  }

  private get user(): AktifKullaniciModel | null {
    return this.global.aktifKullanici;
  }

  private profile(): ProfilKaydi {
    const form = this.profilFormGroup.getRawValue();
    return {
      Adi: form.isimFormControl,
      Soyadi: form.soyisimFormControl,
      gsm: form.cepTelefonuFormControl ?? '',
      // An untouched control turns undefined into null, so send back what the server gave.
      phone: form.sabitTelefonFormControl ?? this.user?.SabitTel,
      email: form.epostaFormControl ?? this.user?.Email,
    };
  }

  private save(profile: ProfilKaydi): void {
    this.oneAtATime(this.genelService.UpdateProfile(profile)).subscribe(({ success, message }) => {
      if (success) this.tellSaved(profile);
      else this.tellRefused(message);
    });
  }

  /** The dialog saves the profile itself, together with the code. */
  private saveWithCode(profileData: ProfilKaydi): void {
    this.dialogs
      .open(
        SmsDogrulamaDialogComponent,
        {
          gsm: profileData.gsm,
          profileData,
          isFirst: !this.user?.Telefon && !this.numberInDoubt,
        },
        { panelClass: 'custom-dialog-container' },
      )
      .afterClosed()
      .subscribe((result = { codeVerification: false }) => {
        if (result.codeVerification === false) {
          if (result.reason) this.tellRefused(result.reason);
          else this.messages.showInfo(notProven);
          return;
        }
        this.numberInDoubt = !result.codeVerification;
        if (result.codeVerification) this.tellSaved(profileData);
      });
  }

  private tellSaved({ gsm, phone, email }: ProfilKaydi): void {
    this.remember({ Telefon: gsm, SabitTel: phone, Email: email });
    this.profilFormGroup.markAsPristine();
    this.unsaved(false);
    this.messages.showSuccess('app_profil_islemleri_component_ts_1');
  }

  private tellRefused(reason: unknown): void {
    const text = this.text('app_profil_islemleri_component_ts_2');
    this.messages.showError(text + refusalText(reason, ''), true);
  }

  /** Applications and other requests carry these details, and not every portal loads them again. */
  private remember(saved: Partial<AktifKullaniciModel>): void {
    const user = Object.create(AktifKullaniciModel.prototype) as AktifKullaniciModel;
    this.global.aktifKullanici = Object.assign(user, this.user, saved);
  }
}

const notProven =
  'Kod doğrulama işlemi başarısız oldu. Lütfen tekrar cep telefon numaranızı güncelleyiniz.';
