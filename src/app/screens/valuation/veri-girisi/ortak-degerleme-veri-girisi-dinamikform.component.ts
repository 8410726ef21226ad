import {
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  OnInit,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, filter, forkJoin, Observable, of } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { Id } from '../../../core/api/records';
import {
  AnahtarDeger,
  DegerlemeFormAlani,
  DegerlemeFormBelgesi,
} from '../../../core/api/records-valuation';
import { injectDialogs } from '../../../core/dialogs';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { Question } from '../../../core/messages/confirm-dialog.component';
import { MessageService } from '../../../core/messages/message.service';
import { injectValidate } from '../../../shared/forms/fields';
import { Load } from '../../../shared/load';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { SendsNextComponent } from '../../../shared/wizard/sends-next.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import {
  applyChoice,
  processCode,
  toControls,
  toPairs,
  ValuationForm,
} from '../degerleme-formu/form-values';
import { ValuationFieldComponent } from '../degerleme-formu/valuation-field.component';
import { convertToUint8Array, FormDocumentsComponent } from './form-documents.component';

export interface FormBolumSonucu {
  istenilecekBolum: Id;
  args: AnahtarDeger[];
  /** The first section gives the code of the second; the second gives its own. */
  islemKodu: Id;
  /** In the second section only. */
  belge?: DegerlemeFormBelgesi[] | null;
}

export type EarlierStep = 'TasinmazForm' | 'KriterBelirleForm';

/** Appraisers start with the criteria. Institutions have the details only. */
export const firstProcessCode = { appraiser: 1020, institution: 2000 };

/** The section opens empty when the user comes back to it. */
const goBack: Question = {
  title: 'app_ortak_degerleme_veri_girisi_dinamikform_ts_3',
  body: 'app_ortak_degerleme_veri_girisi_dinamikform_ts_4',
  confirm: 'app_ortak_degerleme_veri_girisi_dinamikform_ts_5',
};

const incomplete = 'app_ortak_tasinmaz_degerleme_edit_dialog_ts_2';

/** One section of the valuation form. The screen creates a new one for each section. */
@Component({
  selector: 'app-ortak-degerleme-veri-girisi-dinamikform',
  imports: [
    FormDocumentsComponent,
    NotLoadedComponent,
    SendsNextComponent,
    StepActionsComponent,
    ValuationFieldComponent,
  ],
  templateUrl: './ortak-degerleme-veri-girisi-dinamikform.component.html',
})
export class OrtakDegerlemeVeriGirisiDinamikformComponent implements OnInit {
  readonly istenilecekBolum = input(1);
  readonly islemKodu = input<Id>(0);
  /** Names the real estate, for the last section. */
  readonly about = input<string>();
  readonly GeriButonuKaldir = input(false);
  readonly formBilgileriniAl = output<FormBolumSonucu>();
  readonly birOncekiStepeGit = output<EarlierStep | null>();

  private readonly degerlemeci = inject(DegerlemeciService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly validate = injectValidate();
  private readonly dialogs = injectDialogs();

  protected readonly form = signal<ValuationForm>(toControls([]));
  protected readonly load = new Load();
  protected readonly fileData = signal<File[]>([]);
  protected readonly back = computed(() =>
    this.GeriButonuKaldir() ? '' : 'app_ortak_degerleme_veri_girisi_dinamikform_html_1',
  );

  ngOnInit(): void {
    this.getirTasinmazDegerlemeFormSurec();
  }

  protected readonly getirTasinmazDegerlemeFormSurec = (): void => {
    const request = this.degerlemeci.GetirTasinmazDegerlemeFormSurec(
      this.islemKodu(),
      this.istenilecekBolum(),
    );
    this.load.start(request, ({ success, data, message }) => {
      this.load.failed.set(!success || !data);
      if (!success) this.messages.showRefusal(message, 'app_tasinmaz_bilgi_formu_ts_9');
      else if (!data) this.messages.showError('app_tasinmaz_bilgi_formu_ts_8');
      else this.form.set(toControls(data));
    });
  };

  protected onChangeLookups(field: DegerlemeFormAlani, choice: unknown): void {
    applyChoice(this.form(), field, choice);
  }

  protected onFormBilgisiIlet(): void {
    if (!this.validate(this.form().formGroup)) this.messages.showWarning(incomplete);
    else if (this.istenilecekBolum() === 1) this.onIslemKoduBelirle();
    else if (this.istenilecekBolum() === 2) this.onFormBilgileriHazirla();
    else this.messages.showInfo('app_ortak_degerleme_veri_girisi_dinamikform_ts_1');
  }

  protected readonly mayGoBack = (): Observable<boolean> => {
    const isFilledIn = this.form().formGroup.dirty || this.fileData().length > 0;
    return isFilledIn ? this.dialogs.ask(goBack).pipe(filter(Boolean)) : of(true);
  };

  protected onBirOncekiStep(): void {
    const section = this.istenilecekBolum();
    const isFirst = section === 1 || this.islemKodu() === firstProcessCode.institution;
    const step = isFirst ? 'TasinmazForm' : 'KriterBelirleForm';
    this.birOncekiStepeGit.emit(section === 1 || section === 2 ? step : null);
  }

  private onIslemKoduBelirle(): void {
    const islemKodu = processCode(this.form());
    if (!islemKodu) this.messages.showWarning(incomplete);
    else
      this.formBilgileriniAl.emit({ istenilecekBolum: 1, args: toPairs(this.form()), islemKodu });
  }

  private onFormBilgileriHazirla(): void {
    // A form whose fields never came is valid, but would be filed without a single answer.
    if (this.load.failed()) {
      this.messages.showError('app_tasinmaz_bilgi_formu_ts_9');
      return;
    }
    const section = {
      istenilecekBolum: 2,
      args: toPairs(this.form()),
      islemKodu: this.islemKodu(),
    };
    forkJoin(this.fileData().map(convertToUint8Array))
      .pipe(
        defaultIfEmpty(null),
        this.indicator.whileWaiting(),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: (belge) => this.formBilgileriniAl.emit({ ...section, belge }),
        error: () => this.messages.showError('app_ortak_degerleme_veri_girisi_dinamikform_ts_2'),
      });
  }
}
