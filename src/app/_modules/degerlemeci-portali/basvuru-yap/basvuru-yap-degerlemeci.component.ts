import { Component, computed, effect, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, defer } from 'rxjs';
import { GlobalService } from '../../../core/global.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectStartOver } from '../../../core/start-over';
import { escaped } from '../../../core/text/escaped';
import { injectText } from '../../../core/translation/text';
import { DocumentPipeline } from '../../../screens/real-estate/documents/document-pipeline';
import { Agreement, injectAgreement } from '../../../shared/agreement/agreement';
import { AgreementComponent } from '../../../shared/agreement/agreement.component';
import { estateColumns } from '../../../shared/liste/columns';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { EditedDirective } from '../../../shared/wizard/edited.directive';
import { Saving } from '../../../shared/wizard/saving';
import { SendsNextComponent } from '../../../shared/wizard/sends-next.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../shared/wizard/stepper.component';
import { Steps } from '../../../shared/wizard/steps';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { AddStepComponent } from './add-step.component';
import { ChosenEstates } from './chosen-estates';
import { injectSendApplication, SavedApplication } from './send-application';

const columns = estateColumns({
  zeminId: 'app_basvuru_yap_degerlemeci_ts_1',
  nitelik: 'app_basvuru_yap_degerlemeci_ts_2',
  il: 'app_basvuru_yap_degerlemeci_ts_3',
  ilce: 'app_basvuru_yap_degerlemeci_ts_4',
  mahalle: 'app_basvuru_yap_degerlemeci_ts_5',
  yuzolcum: 'app_basvuru_yap_degerlemeci_ts_6',
  ada: 'app_basvuru_yap_degerlemeci_ts_7',
  parsel: 'app_basvuru_yap_degerlemeci_ts_8',
  bbNo: 'app_basvuru_yap_degerlemeci_ts_9',
  zeminHisseId: 'app_basvuru_yap_degerlemeci_ts_10',
});

type LeftStep = 'firstStepDegerlemeci' | 'tasinmazStepDegerlemeci' | 'lastStepDegerlemeci';

const unanswered: SavedApplication = { makbuzNo: 0, Ucret: 0, TapuMudurluk: '', BasvuruSiraNo: '' };

const amount = new Intl.NumberFormat('tr-TR', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
});

/** An appraiser's application for the title information of real estates of one office. */
@Component({
  selector: 'app-basvuru-yap-degerlemeci',
  imports: [
    AddStepComponent,
    AgreementComponent,
    EditedDirective,
    ListeComponent,
    MatButton,
    MatIcon,
    SendsNextComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TranslatePipe,
    YardimComponent,
  ],
  providers: [ChosenEstates],
  templateUrl: './basvuru-yap-degerlemeci.component.html',
  styles: `
    :host {
      --app-ready-button: var(--app-accent-fill);
    }
    .result {
      line-height: 1.75;
    }
  `,
  host: { class: 'page' },
})
export class BasvuruYapDegerlemeciComponent {
  protected readonly estates = inject(ChosenEstates);
  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly pipeline = inject(DocumentPipeline);
  private readonly router = inject(Router);
  protected readonly yeniBasvuruYap = injectStartOver();
  private readonly text = injectText();
  private readonly oneAtATime = injectOneAtATime();
  protected readonly saving = new Saving();
  private readonly send = injectSendApplication(this.saving);
  protected readonly unsaved = injectUnsaved();

  protected readonly columns = columns;
  private readonly BagimsizBolumFormComplated = signal(false);
  private readonly saved = signal<SavedApplication | undefined>(undefined);
  private readonly BasvuruSonucDurum = computed(() =>
    this.saved() ? 'app_basvuru_yap_degerlemeci_ts_16' : '',
  );

  protected readonly steps = new Steps([
    {
      name: 'ekle',
      label: 'app_basvuru_yap_degerlemeci_html_1',
      complete: this.BagimsizBolumFormComplated,
    },
    { name: 'liste', label: 'app_basvuru_yap_degerlemeci_html_17', complete: this.estates.hasAny },
    { name: 'sozlesme', label: '', complete: () => this.basvuruSozlesme.accepted() },
    { name: 'sonuc', label: this.BasvuruSonucDurum, tappable: () => !!this.saved() },
  ]);
  protected readonly basvuruSozlesme: Agreement = injectAgreement(
    'BASVURU_SOZLESME',
    () => this.steps.current() === 'sozlesme',
  );

  /** The application was accepted by an answer that doesn't name its fee. */
  protected readonly withoutResult = computed(() => {
    const saved = this.saved();
    return !!saved && !saved.makbuzNo && saved.Ucret === undefined;
  });

  protected readonly getStepCode = computed(() => `basvuruYap_${this.steps.position()}`);
  protected readonly getSonucParam = computed(() => {
    const result = this.saved() ?? unanswered;
    return {
      ...result,
      TapuMudurluk: escaped(result.TapuMudurluk),
      Ucret: result.Ucret === undefined ? '' : amount.format(result.Ucret),
    };
  });

  constructor() {
    effect(() => {
      if (this.basvuruSozlesme.record()) this.pipeline.prepare();
    });
  }

  protected goToStep(from: LeftStep): void {
    if (from === 'lastStepDegerlemeci') {
      void this.router.navigateByUrl('/degerlemeci/doner-sermaye-harci-odeme');
      return;
    }
    if (from === 'firstStepDegerlemeci') this.BagimsizBolumFormComplated.set(this.estates.hasAny());
    if (!this.steps.next()) this.messages.showInfo('app_basvuru_yap_degerlemeci_ts_22');
  }

  protected kaydet(): void {
    const terms = this.basvuruSozlesme.record();
    const applicant = this.global.aktifKullanici;
    if (!terms || !applicant || !this.basvuruSozlesme.accepted()) {
      this.messages.showWarning('app_basvuru_yap_degerlemeci_ts_18');
      return;
    }
    const agreement = {
      title: terms.baslik ? this.text(terms.baslik) : '',
      text: this.text(terms.sozlesme),
    };
    const save = defer(() => {
      this.steps.next();
      // Sending the same application again would charge its fee twice.
      this.steps.lock();
      const estates = this.estates.selectedItemList();
      return this.send({ applicant, estates, agreement }).pipe(defaultIfEmpty(undefined));
    });
    this.oneAtATime(save).subscribe((saved) => {
      this.saved.set(saved);
      if (!saved) {
        this.returnToFirstStep();
        return;
      }
      this.unsaved(false);
      this.messages.showSuccess(this.BasvuruSonucDurum());
    });
  }

  private returnToFirstStep(): void {
    this.BagimsizBolumFormComplated.set(false);
    this.steps.restart();
  }
}
