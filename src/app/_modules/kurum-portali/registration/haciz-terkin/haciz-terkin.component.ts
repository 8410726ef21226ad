import { Component, computed, inject, input, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { GenelService } from '../../../../core/api/genel.service';
import { Id } from '../../../../core/api/records';
import { MessageService } from '../../../../core/messages/message.service';
import { injectStartOver } from '../../../../core/start-over';
import { injectValidate } from '../../../../shared/forms/fields';
import { SendsNextComponent } from '../../../../shared/wizard/sends-next.component';
import { StepActionsComponent } from '../../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../../shared/wizard/stepper.component';
import { Steps } from '../../../../shared/wizard/steps';
import { HacizTerkinSonucComponent } from '../haciz-sonuc/haciz-terkin-sonuc.component';
import { injectSeizureOperation } from '../haciz-sonuc/seizure-operation';
import { terkinTexts } from '../haciz-sonuc/texts';
import { HacizIslemiModel, HacizTipi } from '../records';
import { RemovalForm, TerkinBilgisiComponent } from '../terkin-bilgisi/terkin-bilgisi.component';
import {
  TesisAramaSonucu,
  TesisIslemAraComponent,
} from '../tesis-islem-ara/tesis-islem-ara.component';
import {
  HeldRegistration,
  prepareForLetter,
  removalLetter,
  removalRecords,
  SeizureRemoval,
  ShareRow,
} from './seizure-removal';
import { ShareChoiceComponent } from './share-choice.component';

/** Lifts a seizure from some or all of its shares. */
@Component({
  selector: 'app-haciz-terkin',
  imports: [
    HacizTerkinSonucComponent,
    MatButton,
    ShareChoiceComponent,
    SendsNextComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TerkinBilgisiComponent,
    TesisIslemAraComponent,
  ],
  templateUrl: './haciz-terkin.component.html',
  host: { class: 'wizard' },
})
export class HacizTerkinComponent {
  readonly hacizTipi = input.required<HacizTipi>();
  readonly _HacizMi = input(false);
  readonly _mirasciHaczi = input(false);

  private readonly genel = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly validate = injectValidate();
  protected readonly operation = injectSeizureOperation(terkinTexts);
  protected readonly yeniTerkinIslemBaslat = injectStartOver();

  protected readonly steps = new Steps([
    { name: 'tesis', label: 'app_imzali_islem_9' },
    { name: 'terkin', label: 'app_imzali_islem_10' },
    { name: 'tasinmaz', label: 'app_imzali_islem_6' },
    { name: 'imza', label: 'app_imzali_islem_8' },
  ]);
  protected readonly TerkinButonBaslik = 'Yeni kamu haciz terkini için tıklayınız';
  protected readonly tesisIslemi = signal<HeldRegistration | null>(null);
  protected readonly items = computed(() => this.tesisIslemi()?.TasinmazBilgi ?? []);
  protected readonly hacizIslemi = signal<HacizIslemiModel | undefined>(undefined);
  private terkinFormGroup?: RemovalForm;

  protected onGetHacizIslemi({ bulunanTesis, yevmiyeYili, KurumId }: TesisAramaSonucu): void {
    this.tesisIslemi.set(
      bulunanTesis && {
        ...bulunanTesis,
        tesisKurumId: KurumId,
        tesisYevmiyeYil: yevmiyeYili,
        HacizIslemleriTasinmaz: [],
      },
    );
  }

  protected onGetTerkinFormGroup(group: RemovalForm): void {
    this.terkinFormGroup = group;
  }

  protected getcheckedItemList(rows: ShareRow[]): void {
    this.tesisIslemi.update((tesis) => tesis && { ...tesis, HacizIslemleriTasinmaz: rows });
  }

  protected confirmFileNumber(): void {
    const form = this.terkinFormGroup;
    if (form && this.validate(form)) this.steps.next();
    else this.messages.showWarning('app_ortak_yetki_ver_ts_16');
  }

  protected kaydet(tesis: HeldRegistration): void {
    const form = this.terkinFormGroup?.getRawValue();
    if (!form || !tesis.HacizIslemleriTasinmaz.length) {
      this.messages.showInfo('app_ortak_yetki_ver_ts_17');
      return;
    }
    this.operation.send((signer) => {
      tesis.HacizIslemleriTasinmaz.forEach(prepareForLetter);
      const removal: SeizureRemoval = { signer, hacizTipi: this.hacizTipi(), tesis, form };
      return {
        letter: removalLetter(removal),
        request: (letterId) => this.onAfterGenerateFile(removal, letterId),
        refused: 'app_ortak_yetki_ver_ts_19',
      };
    });
  }

  /** Unlike the other wizards, this one shows its last step before the request is answered. */
  private onAfterGenerateFile(removal: SeizureRemoval, letterId: Id) {
    const { hacizIslemi, terkinIslemi, eImza } = removalRecords(removal, letterId);
    this.hacizIslemi.set(hacizIslemi);
    this.steps.goTo('imza');
    this.steps.lock();
    return this.genel.HacizTerkini(hacizIslemi, terkinIslemi, removal.tesis, eImza);
  }
}
