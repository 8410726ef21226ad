import { Component, computed, inject, input, signal } from '@angular/core';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { Id } from '../../../core/api/records';
import { AnahtarDeger, DegerlemeFormBelgesi } from '../../../core/api/records-valuation';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { EditedDirective } from '../../../shared/wizard/edited.directive';
import { StepDirective } from '../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../shared/wizard/stepper.component';
import { Steps } from '../../../shared/wizard/steps';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import {
  EarlierStep,
  firstProcessCode,
  FormBolumSonucu,
  OrtakDegerlemeVeriGirisiDinamikformComponent,
} from './ortak-degerleme-veri-girisi-dinamikform.component';
import {
  ChosenEstate,
  OrtakDegerlemeVeriGirisiTasinmazsecimComponent,
} from './ortak-degerleme-veri-girisi-tasinmazsecim.component';
import { SavedForm, SavedFormComponent } from './saved-form.component';

/** Records the valuation form of one real estate. */
@Component({
  selector: 'app-ortak-degerleme-veri-girisi',
  imports: [
    EditedDirective,
    OrtakDegerlemeVeriGirisiDinamikformComponent,
    OrtakDegerlemeVeriGirisiTasinmazsecimComponent,
    SavedFormComponent,
    StepDirective,
    StepperComponent,
    YardimComponent,
  ],
  host: { class: 'page' },
  templateUrl: './ortak-degerleme-veri-girisi.component.html',
})
export class OrtakDegerlemeVeriGirisiComponent {
  readonly kurumDegerlemeVeriGirisMi = input(false);
  readonly yardimKutusu = input<YardimKutusu>({
    portal: 'Kurum',
    icerikKod: 'degerlemeveriGirisi',
  });

  private readonly degerlemeci = inject(DegerlemeciService);
  private readonly messages = inject(MessageService);
  private readonly oneAtATime = injectOneAtATime();
  protected readonly unsaved = injectUnsaved();

  protected readonly steps = new Steps<EarlierStep | 'DegerlemeForm' | 'Sonuc'>([
    { name: 'TasinmazForm', label: 'app_ortak_degerleme_veri_girisi_html_11' },
    {
      name: 'KriterBelirleForm',
      label: 'app_ortak_degerleme_veri_girisi_html_12',
      present: () => !this.kurumDegerlemeVeriGirisMi(),
      // Going back empties a section, so a step ahead must not keep its tick.
      complete: (): boolean => this.steps.current() !== 'TasinmazForm',
    },
    {
      name: 'DegerlemeForm',
      label: 'app_ortak_degerleme_veri_girisi_html_13',
      complete: (): boolean => ['DegerlemeForm', 'Sonuc'].includes(this.steps.current()),
    },
    { name: 'Sonuc', label: 'app_ortak_degerleme_veri_girisi_html_14' },
  ]);
  protected readonly criteriaCode = firstProcessCode.appraiser;
  /** The code of the second section. An appraiser's comes from the answers of the first. */
  protected readonly islemKodu = signal<Id>(firstProcessCode.institution);
  protected readonly formKayitSonuc = signal<SavedForm | null>(null);
  private readonly tasinmaz = signal<ChosenEstate | null>(null);
  protected readonly estateName = computed(() => {
    const { mahalle, ada, parsel, bagimsizBolum } = this.tasinmaz() ?? {};
    return [`${mahalle ?? ''} ${ada ?? ''}/${parsel ?? ''}`, bagimsizBolum]
      .filter(Boolean)
      .join(', ');
  });
  /** The answers of the first section. */
  private tempArgs: AnahtarDeger[] = [];

  protected GetTasinmazBilgi(tasinmaz: ChosenEstate): void {
    this.tasinmaz.set(tasinmaz);
    this.steps.goTo(this.kurumDegerlemeVeriGirisMi() ? 'DegerlemeForm' : 'KriterBelirleForm');
  }

  protected onFormBilgileriniAl({
    istenilecekBolum,
    args,
    islemKodu,
    belge,
  }: FormBolumSonucu): void {
    if (Number(istenilecekBolum) === 1) {
      this.tempArgs = args;
      this.onInitializeBolum2(islemKodu);
    } else if (Number(istenilecekBolum) === 2) {
      this.KaydetTasinmazDegerlemeForm([...args, ...this.tempArgs], belge);
    } else this.messages.showInfo('app_ortak_degerleme_veri_girisi_ts_1');
  }

  protected birOncekiStepeGit(step: EarlierStep | null): void {
    if (step) this.steps.goTo(step);
  }

  private onInitializeBolum2(islemKodu: Id): void {
    this.islemKodu.set(islemKodu);
    this.steps.goTo('DegerlemeForm');
  }

  private KaydetTasinmazDegerlemeForm(
    form: AnahtarDeger[],
    files: DegerlemeFormBelgesi[] | null = null,
  ): void {
    const tasinmaz = this.tasinmaz();
    if (!tasinmaz) return;
    const request = this.degerlemeci.KaydetTasinmazDegerlemeForm(form, files, tasinmaz.tasinmazID);
    this.oneAtATime(request).subscribe(({ success, data, message }) => {
      if (!success) {
        this.messages.showRefusal(message, 'app_tasinmaz_bilgi_formu_ts_7');
        return;
      }
      const DegerlemeBasvuruTarihi = UtilityFunctions.formatDateJustDate(new Date());
      this.formKayitSonuc.set({ Id: data, DegerlemeBasvuruTarihi, tasinmaz });
      this.steps.goTo('Sonuc');
      this.steps.lock();
      this.unsaved(false);
      this.messages.showSuccess('app_ortak_degerleme_veri_girisi_ts_2');
    });
  }
}
