import { Component, computed, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ErrorStateMatcher } from '@angular/material/core';
import { finalize } from 'rxjs';
import { MessageService } from '../../../core/messages/message.service';
import { ErrorsOnceTouched } from '../../../shared/forms/fields';
import { StepDirective } from '../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../shared/wizard/stepper.component';
import { Steps } from '../../../shared/wizard/steps';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { validity } from '../../../shared/wizard/validity';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { AppointmentFrameComponent } from '../appointment-frame.component';
import { injectAppointmentPages } from '../appointment-pages';
import { injectDistrictOffice } from '../district-office';
import { contactForm, getirKullaniciBilgileri } from './booking-forms';
import { ContactStepComponent } from './contact-step.component';
import { injectDayAndHour, injectHolidays } from './day-and-hour';
import { DayStepComponent } from './day-step.component';
import { IdentityStepComponent } from './identity-step.component';
import { Kind, KindStepComponent } from './kind-step.component';
import { OfficeStepComponent } from './office-step.component';
import { injectSaveBooking } from './save-booking';
import { SummaryStepComponent } from './summary-step.component';

type StepName = 'kimlik' | 'iletisim' | 'mudurluk' | 'islem' | 'tarih' | 'ozet';

/** Books an appointment at a land registry office in six steps. */
@Component({
  selector: 'app-randevu-olustur',
  imports: [
    AppointmentFrameComponent,
    ContactStepComponent,
    DayStepComponent,
    IdentityStepComponent,
    KindStepComponent,
    OfficeStepComponent,
    StepDirective,
    StepperComponent,
    SummaryStepComponent,
  ],
  providers: [{ provide: ErrorStateMatcher, useClass: ErrorsOnceTouched }],
  templateUrl: './randevu-olustur.component.html',
})
export class RandevuOlusturComponent {
  readonly yardimKutusu = input.required<YardimKutusu>();
  /** Emits the number of the step that is now shown, counted from 1. */
  readonly stepChange = output<number>();

  private readonly messages = inject(MessageService);
  private readonly unsaved = injectUnsaved();
  private readonly save = injectSaveBooking();
  protected readonly pages = injectAppointmentPages();

  protected readonly kimlikBilgileriFormGroup = getirKullaniciBilgileri(this.pages.user);
  protected readonly iletisimBilgileriFormGroup = contactForm(this.pages.user);
  protected readonly place = injectDistrictOffice({
    required: true,
    provincePicked: () => {
      this.onChange();
      this.forgetOffice();
    },
    districtPicked: () => this.forgetOffice(),
  });
  protected readonly kind = signal<Kind | undefined>(undefined);
  private readonly islemNext = computed(() => !!this.kind());
  private readonly mudurlukID = computed(() => this.place.mudurlukBilgileri()?.ID ?? '');
  private readonly islemSecimi = computed(() => this.kind()?.tip ?? 'Basvuru');
  protected readonly holidays = injectHolidays(this.mudurlukID);
  protected readonly time = injectDayAndHour(this.mudurlukID, this.islemSecimi);

  protected readonly saving = signal(false);
  private refused = false;

  protected readonly stepper = new Steps<StepName>([
    {
      name: 'kimlik',
      label: 'app_randevu_olustur_component_html_1',
      complete: validity(this.kimlikBilgileriFormGroup),
    },
    {
      name: 'iletisim',
      label: 'app_randevu_olustur_component_html_10',
      complete: validity(this.iletisimBilgileriFormGroup),
    },
    {
      name: 'mudurluk',
      label: 'app_randevu_olustur_component_html_14',
      complete: () => !!this.place.mudurlukBilgileri(),
    },
    {
      name: 'islem',
      label: 'app_randevu_olustur_component_html_19',
      complete: this.islemNext,
    },
    {
      name: 'tarih',
      label: 'app_randevu_olustur_component_html_23',
      complete: () => !!this.time.randevuTarihv2(),
    },
    { name: 'ozet', label: 'app_randevu_olustur_component_html_27' },
  ]);

  constructor() {
    this.stepper.moved.pipe(takeUntilDestroyed()).subscribe((move) => this.onStepChange(move));
  }

  protected onChange(): void {
    this.unsaved(true);
  }

  protected onMudurlukNext(): void {
    this.stepper.next();
  }

  protected changeIslemSecimi(kind: Kind): void {
    this.kind.set(kind);
    this.time.forget();
  }

  protected next4Step(): void {
    if (!this.stepper.next()) this.messages.showWarning('Lütfen işlem seçimi yapınız.');
  }

  protected canContinueToEnd(): void {
    if (!this.stepper.next()) this.messages.showWarning('Lütfen bir tarih ve saat seçiniz.');
  }

  protected onaylaRandevu(): void {
    // The appointment is saved, but its confirmation hasn't opened yet.
    if (this.stepper.locked()) this.pages.open('onay');
    if (this.stepper.locked() || this.saving()) return;

    this.saving.set(true);
    this.save({
      ...this.kimlikBilgileriFormGroup.getRawValue(),
      ...this.iletisimBilgileriFormGroup.getRawValue(),
      mudurlukID: this.mudurlukID(),
      mudurlukAdres: this.place.mudurlukAdres(),
      islemSecimi: this.islemSecimi(),
      randevuTarihReq: this.time.randevuTarihReq(),
      randevuTarihv2: this.time.randevuTarihv2(),
    })
      .pipe(finalize(() => this.saving.set(false)))
      .subscribe((accepted) => {
        this.refused = !accepted;
        if (!accepted) {
          // The keyboard can leave the summary under the loading indicator.
          if (this.stepper.current() !== 'ozet') this.reloadAfterRefusal();
          return;
        }
        this.stepper.lock();
        this.unsaved(false);
        this.pages.open('onay');
      });
  }

  protected resetRandevu(): void {
    this.messages.showInfo('İşlem iptal edildi!');
    this.pages.open('yeni-randevu-olustur');
  }

  /** Loads here and not on the buttons, because the header moves between the steps too. */
  private onStepChange({ from, to }: { from: StepName; to: StepName }): void {
    this.stepChange.emit(this.stepper.position());
    const comesBack = from === 'tarih' || from === 'ozet';
    if ((to === 'islem' || to === 'tarih') && !comesBack) this.holidays.getirTatilGunleri();
    this.reloadAfterRefusal();
  }

  /** The refused hour has probably been taken meanwhile. */
  private reloadAfterRefusal(): void {
    if (this.refused) this.time.hoursLoader.load();
    this.refused = false;
  }

  private forgetOffice(): void {
    this.holidays.forget();
    this.time.forget();
  }
}
