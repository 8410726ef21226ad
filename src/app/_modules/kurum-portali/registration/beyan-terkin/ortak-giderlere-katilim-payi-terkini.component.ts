import { Component, computed, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../../../core/api/genel.service';
import { TesisKaydi } from '../../../../core/api/records-institutions';
import { MessageService } from '../../../../core/messages/message.service';
import { injectStartOver } from '../../../../core/start-over';
import { injectText } from '../../../../core/translation/text';
import { TasinmazService } from '../../../../screens/real-estate/tasinmaz.service';
import { rowName } from '../../../../shared/liste/row-view';
import { injectValidate } from '../../../../shared/forms/fields';
import { SendsNextComponent } from '../../../../shared/wizard/sends-next.component';
import { StepActionsComponent } from '../../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../../shared/wizard/stepper.component';
import { Steps } from '../../../../shared/wizard/steps';
import { YardimComponent } from '../../../../shared/yardim/yardim.component';
import { BeyanSonucComponent } from '../beyan-sonuc/beyan-sonuc.component';
import { injectDeclarationOperation } from '../beyan-sonuc/declaration-operation';
import { RemovalForm, TerkinBilgisiComponent } from '../terkin-bilgisi/terkin-bilgisi.component';
import { TesisIslemAraComponent } from '../tesis-islem-ara/tesis-islem-ara.component';
import { DeclarationRemoval, removalLetter, removalRecords } from './declaration-removal';
import { columns } from '../haciz-terkin/columns';

/** Lifts a common-expense declaration. */
@Component({
  selector: 'app-ortak-giderlere-katilim-payi-terkini',
  imports: [
    BeyanSonucComponent,
    MatButton,
    SendsNextComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TerkinBilgisiComponent,
    TesisIslemAraComponent,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './ortak-giderlere-katilim-payi-terkini.component.html',
  host: { class: 'page' },
})
export class OrtakGiderlereKatilimPayiTerkiniComponent {
  private readonly genel = inject(GenelService);
  private readonly estates = inject(TasinmazService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly validate = injectValidate();
  protected readonly operation = injectDeclarationOperation({
    done: 'app_ortak_giderlere_katilim_payi_terkini_ts_6',
    failed: 'app_ortak_giderlere_katilim_payi_terkini_ts_7',
    timedOut: 'app_ortak_giderlere_katilim_payi_terkini_ts_5',
  });
  protected readonly yeniTerkinIslemBaslat = injectStartOver();

  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'katilimBeyanTerkini' };
  protected readonly hacizTip = 'Web_Katilim_Beyan';
  protected readonly TerkinButonBaslik = 'app_ortak_giderlere_katilim_payi_terkini_ts_1';
  protected readonly steps = new Steps([
    { name: 'tesis', label: 'app_imzali_islem_9' },
    { name: 'terkin', label: 'app_imzali_islem_10' },
    { name: 'imza', label: 'app_imzali_islem_8' },
  ]);
  protected readonly beyanIslemi = signal<TesisKaydi | null>(null);
  protected readonly estateNames = computed(() =>
    (this.beyanIslemi()?.Tasinmazlar ?? [])
      .map((row) => rowName(row, columns, this.text))
      .join('\n'),
  );
  private terkinFormGroup?: RemovalForm;

  protected onGetBeyanIslemi(record: TesisKaydi | null): void {
    this.beyanIslemi.set(record);
    if (record) this.steps.goTo('terkin');
  }

  protected onGetTerkinFormGroup(group: RemovalForm): void {
    this.terkinFormGroup = group;
  }

  protected kaydet(tesis: TesisKaydi): void {
    const form = this.terkinFormGroup;
    if (!form || !this.validate(form)) {
      this.messages.showWarning('app_ortak_giderlere_katilim_payi_terkini_ts_2');
      return;
    }
    this.operation.send((signer) => {
      const removal: DeclarationRemoval = {
        signer,
        Konu: this.text('app_ortak_giderlere_katilim_payi_terkini_ts_3'),
        Aciklama: this.text('app_ortak_giderlere_katilim_payi_terkini_ts_4'),
        tesis,
        form: form.getRawValue(),
      };
      return {
        letter: removalLetter(removal),
        request: (letterId) => {
          const { terkinIslemi, eImza } = removalRecords(removal, letterId);
          return this.genel.KatilimBeyanTerkini(terkinIslemi, eImza);
        },
        accepted: () => {
          this.steps.goTo('imza');
          this.steps.lock();
        },
      };
    });
  }

  protected tapuBilgisiGoster(): void {
    const record = this.operation.wait.result() ?? this.beyanIslemi();
    this.estates.onConfirmInformation(record?.Tasinmazlar?.[0]?.ID ?? 0);
  }
}
