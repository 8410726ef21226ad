import { Component, computed, inject, input, OnInit, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { defer, EMPTY } from 'rxjs';
import { DegerlemeTalepSonucu } from '../../../core/api/records-valuation';
import { GlobalService } from '../../../core/global.service';
import { HelperService } from '../../../core/helpers/helper.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { injectText } from '../../../core/translation/text';
import { Agreement, injectAgreement } from '../../../shared/agreement/agreement';
import { AgreementComponent } from '../../../shared/agreement/agreement.component';
import { EditedDirective } from '../../../shared/wizard/edited.directive';
import { Saving } from '../../../shared/wizard/saving';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../shared/wizard/stepper.component';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { TasinmazAraGelenBilgi } from '../tasinmaz-ara/found-estate';
import { OrtakDegerlemeciTalepTasinmazAraComponent } from '../tasinmaz-ara/ortak-degerlemeci-talep-tasinmaz-ara.component';
import { Details } from './details';
import { DetailsStepComponent } from './details-step.component';
import { EstateChoice } from './estate-choice';
import { Estate } from './estate-lists';
import { EstateStepComponent } from './estate-step.component';
import { Parties } from './parties';
import { PartiesStepComponent } from './parties-step.component';
import { RequestDraft } from './request-record';
import { getStepCode, injectRequestSteps } from './request-steps';
import { ResultStepComponent } from './result-step.component';
import { injectSendRequest } from './send-request';

/** The wizard in which a user asks for the valuation of own, authorised or other people's shares. */
@Component({
  selector: 'app-ortak-degerleme-talep',
  imports: [
    AgreementComponent,
    DetailsStepComponent,
    EditedDirective,
    EstateStepComponent,
    MatIcon,
    OrtakDegerlemeciTalepTasinmazAraComponent,
    PartiesStepComponent,
    ResultStepComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './ortak-degerleme-talep.component.html',
  host: { class: 'page' },
})
export class OrtakDegerlemeTalepComponent implements OnInit {
  /** Only "Degerlemeci" has an effect: it asks for the owner's signed consent. */
  readonly Portal = input('Kurum');
  readonly tasinmazAramaVarMi = input(false);
  readonly hatvoxMi = input(false);

  private readonly helper = inject(HelperService);
  private readonly text = injectText();
  private readonly oneAtATime = injectOneAtATime();
  protected readonly unsaved = injectUnsaved();
  protected readonly saving = new Saving();
  private readonly send = injectSendRequest(this.saving);
  private readonly estateStep = viewChild.required(EstateStepComponent);
  private readonly portal = inject(GlobalService).aktifKullanici?.Portal ?? '';

  protected readonly hasSearch = computed(() => this.tasinmazAramaVarMi() || this.hatvoxMi());
  protected readonly yetkiDivIsVisible = computed(
    () => this.portal !== 'Kurum' && !this.tasinmazAramaVarMi(),
  );
  protected readonly portalBazliBelgeKontrolu = computed(() => this.Portal() === 'Degerlemeci');

  protected readonly degerleme1 = new EstateChoice();
  protected readonly parties = new Parties(this.degerleme1, this.hatvoxMi);
  protected readonly degerleme2 = new Details(this.degerleme1);
  protected readonly degerleme3: Agreement = injectAgreement('BASVURU_SOZLESME', () => true, {
    ahead: true,
  });
  /** The answer to the save. */
  protected readonly degerleme4 = signal<Partial<DegerlemeTalepSonucu> | undefined>(undefined);
  protected readonly saved = computed(() => !!this.degerleme4());
  private readonly degerlemeTalepSonucValid = computed(
    () => !!this.degerleme4()?.odemeListesi?.length,
  );
  protected readonly stepper = injectRequestSteps({
    hasSearch: this.hasSearch,
    choice: this.degerleme1,
    parties: this.parties,
    details: this.degerleme2,
    contract: this.degerleme3,
    saved: this.saved,
  });

  private readonly stepCode = signal<string | undefined>(undefined);
  protected readonly yardimKutusu = computed(() => ({
    portal: this.portal,
    icerikKod: this.stepCode() ?? (this.hatvoxMi() ? 'hatvox_degerleme_talep_et' : 'degerlemeci_1'),
  }));
  protected readonly sozlesmeBasligi = computed(() =>
    this.helper.toTitleCase(this.degerleme3.record()?.baslik ?? ''),
  );
  protected readonly looksBack = computed(() => this.saved() && this.stepper.current() !== 'sonuc');

  constructor() {
    this.stepper.moved.pipe(takeUntilDestroyed()).subscribe(() => this.onStepChange());
  }

  ngOnInit(): void {
    if (this.portalBazliBelgeKontrolu()) {
      const { belgeOnayFormu } = this.parties.degerlemeFormGroupSabit.controls;
      belgeOnayFormu.addValidators([Validators.required]);
      belgeOnayFormu.updateValueAndValidity();
    }
    if (!this.tasinmazAramaVarMi()) this.parties.getirBasvuranBilgileri();
  }

  protected getTasinmazAraItems(found: TasinmazAraGelenBilgi[]): void {
    this.degerleme1.TasinmazAraGelenBilgileri.set(found);
    this.estateStep().reload();
    this.stepper.goTo('tasinmaz');
    this.parties.getirBasvuranBilgileri();
  }

  protected getcheckedItemList(selection: Estate[]): void {
    const [former] = this.degerleme1.selectedItemList();
    const [first] = selection;
    this.temizleTasinmazSecimEkranindanSonrakiYapilanlari();
    this.degerleme1.selectedItemList.set(selection);
    this.parties.dropOutgrownConsent();
    if (first && first.zeminHisseId !== former?.zeminHisseId) this.parties.followFirstShare();
  }

  protected tamamlaClick(): void {
    // The result step opens only when all steps before it are complete.
    const request = defer(() =>
      !this.saved() && this.stepper.goTo('sonuc')
        ? this.send(this.DegerlemeTalepBilgileriniDuzenle())
        : EMPTY,
    );
    this.oneAtATime(request).subscribe((result) => this.KayitSonucunuGoster(result));
  }

  private temizleTasinmazSecimEkranindanSonrakiYapilanlari(): void {
    this.degerleme2.clear();
    this.degerleme3.accepted.set(false);
  }

  private KayitSonucunuGoster(result: Partial<DegerlemeTalepSonucu>): void {
    this.degerleme4.set(result);
    this.unsaved(false);
  }

  private onStepChange(): void {
    if (this.degerlemeTalepSonucValid())
      this.stepCode.set(getStepCode(this.stepper.position() - 1));
  }

  private DegerlemeTalepBilgileriniDuzenle(): RequestDraft {
    return {
      parties: this.parties.degerlemeFormGroupSabit.getRawValue(),
      malikTip: this.parties.getirMalikTip(),
      malikId: this.parties.malik?.ID,
      entries: this.degerleme2.degerlemeTalepList().map(({ Tasinmaz, Bilgi }) => ({
        Tasinmaz: this.degerleme1.modelOf(Tasinmaz),
        Bilgi,
      })),
      hatvoxMi: this.hatvoxMi(),
      portal: this.portal,
      baslik: this.text(this.degerleme1.baslik()),
      tdubTalepSahibi: this.degerleme1.tdubTalepSahibi(),
    };
  }
}
