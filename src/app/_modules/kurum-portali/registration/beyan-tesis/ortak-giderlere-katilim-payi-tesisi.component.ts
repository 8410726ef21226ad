import { Component, computed, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatDivider } from '@angular/material/divider';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../../../core/api/genel.service';
import { injectStartOver } from '../../../../core/start-over';
import { injectText } from '../../../../core/translation/text';
import { TasinmazService } from '../../../../screens/real-estate/tasinmaz.service';
import { SendsNextComponent } from '../../../../shared/wizard/sends-next.component';
import { StepActionsComponent } from '../../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../../shared/wizard/stepper.component';
import { YardimComponent } from '../../../../shared/yardim/yardim.component';
import { TasinmazAraComponent } from '../../search/tasinmaz-ara.component';
import { BeyanSonucComponent } from '../beyan-sonuc/beyan-sonuc.component';
import { injectDeclarationOperation } from '../beyan-sonuc/declaration-operation';
import { BorcBilgisiComponent } from '../borc-bilgisi/borc-bilgisi.component';
import { ChosenEstatesComponent } from '../chosen-estates.component';
import { RegistrationSteps } from '../registration-steps';
import { columns } from './columns';
import {
  DebtorNumber,
  declarationLetter,
  declarationRequest,
  declarationSignature,
} from './declaration';

/** Declares on a debtor's shares that their part of a building's common expenses is unpaid. */
@Component({
  selector: 'app-ortak-giderlere-katilim-payi-tesisi',
  imports: [
    BeyanSonucComponent,
    BorcBilgisiComponent,
    ChosenEstatesComponent,
    MatButton,
    MatDivider,
    SendsNextComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TasinmazAraComponent,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './ortak-giderlere-katilim-payi-tesisi.component.html',
  host: { class: 'page' },
})
export class OrtakGiderlereKatilimPayiTesisiComponent {
  private readonly genel = inject(GenelService);
  private readonly estates = inject(TasinmazService);
  private readonly text = injectText();
  protected readonly operation = injectDeclarationOperation({
    done: 'app_ortak_giderlere_katilim_payi_tesisi_ts_6',
    failed: 'app_ortak_giderlere_katilim_payi_tesisi_ts_7',
    timedOut: 'app_ortak_giderlere_katilim_payi_tesisi_ts_5',
  });
  protected readonly yeniTesisIslemBaslat = injectStartOver();

  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'katilimBeyanTesisi' };
  protected readonly TesisButonBaslik = 'app_ortak_giderlere_katilim_payi_tesisi_ts_1';
  protected readonly columns = columns;
  protected readonly wizard = new RegistrationSteps<DebtorNumber>(
    'app_ortak_giderlere_katilim_payi_tesisi_ts_2',
  );
  protected readonly BorcluKimlikNo = computed<DebtorNumber>(() => ({
    data: this.wizard.first()?.malikKimlikNo ?? null,
    tip: null,
  }));

  protected kaydet(): void {
    const debt = this.wizard.debt();
    if (!debt) return;
    this.operation.send((signer) => {
      const request = declarationRequest(signer, {
        Konu: this.text('app_ortak_giderlere_katilim_payi_tesisi_ts_3'),
        Aciklama: this.text('app_ortak_giderlere_katilim_payi_tesisi_ts_4'),
        tasinmazlar: this.wizard.tasinmazlar(),
        debt,
      });
      return {
        letter: declarationLetter(signer, request),
        request: (TalepBelgeID) =>
          this.genel.KatilimBeyanTesisi(
            { ...request, TalepBelgeID },
            request.Tasinmazlar,
            declarationSignature(signer, request, TalepBelgeID),
          ),
        refused: 'app_ortak_giderlere_katilim_payi_tesisi_ts_8',
        accepted: () => this.wizard.showSigning(),
      };
    });
  }

  protected tapuBilgisiGoster(): void {
    this.estates.onConfirmInformation(this.operation.wait.result()?.Tasinmazlar?.[0]?.ID ?? 0);
  }
}
