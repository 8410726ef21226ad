import { Component, inject, input } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatDivider } from '@angular/material/divider';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../../../core/api/genel.service';
import { injectStartOver } from '../../../../core/start-over';
import { injectText } from '../../../../core/translation/text';
import { SendsNextComponent } from '../../../../shared/wizard/sends-next.component';
import { StepActionsComponent } from '../../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../../shared/wizard/stepper.component';
import { TasinmazAraComponent } from '../../search/tasinmaz-ara.component';
import { BorcBilgisiComponent } from '../borc-bilgisi/borc-bilgisi.component';
import { ChosenEstatesComponent } from '../chosen-estates.component';
import { HacizTesisSonucComponent } from '../haciz-sonuc/haciz-tesis-sonuc.component';
import { injectSeizureOperation } from '../haciz-sonuc/seizure-operation';
import { tesisTexts } from '../haciz-sonuc/texts';
import { RegistrationSteps } from '../registration-steps';
import { columns } from './columns';
import { Seizure, seizureLetter, seizureRecords } from './seizure';

/** Registers a public seizure, or one against heirs, on a debtor's shares. */
@Component({
  selector: 'app-haciz-tesis',
  imports: [
    BorcBilgisiComponent,
    ChosenEstatesComponent,
    HacizTesisSonucComponent,
    MatButton,
    MatDivider,
    SendsNextComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TasinmazAraComponent,
    TranslatePipe,
  ],
  templateUrl: './haciz-tesis.component.html',
  host: { class: 'wizard' },
})
export class HacizTesisComponent {
  readonly hacizTipi = input.required<Seizure['IslemTuru']>();
  readonly mirasciHaczi = input(false);

  private readonly genel = inject(GenelService);
  private readonly text = injectText();
  protected readonly operation = injectSeizureOperation(tesisTexts);
  protected readonly yeniTesisIslemBaslat = injectStartOver();
  protected readonly wizard = new RegistrationSteps<string>('app_haciz_tesis_component_ts_12');
  protected readonly columns = columns;

  protected kaydet(): void {
    const debt = this.wizard.debt();
    if (!debt) return;
    this.operation.send((signer) => {
      const seizure: Seizure = {
        signer,
        IslemTuru: this.hacizTipi(),
        mirasciHaczi: this.mirasciHaczi(),
        ...this.subject(),
        tasinmazlar: this.wizard.tasinmazlar(),
        debt,
      };
      return {
        letter: seizureLetter(seizure),
        request: (letterId) => {
          const { hacizIslemi, tesisIslemi, eImza } = seizureRecords(seizure, letterId);
          return this.genel.HacizTesisi(hacizIslemi, tesisIslemi, eImza);
        },
        refused: 'app_haciz_tesis_component_ts_15',
        accepted: () => this.wizard.showSigning(),
      };
    });
  }

  private subject(): Pick<Seizure, 'Konu' | 'Aciklama'> {
    if (this.hacizTipi() === 'Haciz_Tesis') {
      return { Konu: 'Kamu Haciz Tesisi', Aciklama: 'Kamu Haciz Tesisidir.' };
    }
    return {
      Konu: this.text('app_haciz_tesis_component_ts_13'),
      Aciklama: this.text('app_haciz_tesis_component_ts_14'),
    };
  }
}
