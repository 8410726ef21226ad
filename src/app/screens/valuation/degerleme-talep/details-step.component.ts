import { Component, computed, inject, input, output, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatInputModule } from '@angular/material/input';
import { MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../../core/api/records';
import { MessageService } from '../../../core/messages/message.service';
import { injectControlState } from '../../../shared/forms/control-state';
import { DecimalFieldComponent } from '../../../shared/forms/decimal-field.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { TasinmazListComponent } from '../../real-estate/tasinmaz-list/tasinmaz-list.component';
import { Details } from './details';
import { Estate } from './estate-lists';
import { Tariffs } from './tariffs';

/** The step in which the user gives tariff, areas and purpose for one real estate after another. */
@Component({
  selector: 'app-valuation-details-step',
  imports: [
    DecimalFieldComponent,
    MatButton,
    MatInputModule,
    MatSelectModule,
    NotLoadedComponent,
    ReactiveFormsModule,
    StepActionsComponent,
    TasinmazListComponent,
    TranslatePipe,
  ],
  templateUrl: './details-step.component.html',
  styleUrl: './form-panels.scss',
})
export class DetailsStepComponent {
  readonly details = input.required<Details>();
  readonly selectedItemList = input.required<readonly Estate[]>();
  readonly forward = output();

  private readonly messages = inject(MessageService);
  private readonly estates = viewChild.required(TasinmazListComponent);

  protected readonly options = new Tariffs();
  protected readonly form = injectControlState(computed(() => this.details().degerleme2FormGroup));

  constructor() {
    this.options.loadMissing();
  }

  protected tasinmazChange(estate: Estate): void {
    this.details().doldurTasinmazBilgileri(estate);
    this.options.loadMissing();
  }

  protected grupChange(id: Id): void {
    const group = this.options.Gruplar().find(({ grupId }) => grupId === id);
    if (!group || isBlank(id)) return;
    this.form().patchValue({
      tasinmazGrupId: id,
      tasinmazGrupAdi: group.grupAdi,
      tasinmazTarifeId: null,
      tasinmazTarifeAdi: null,
    });
    // Choosing the group that is shown emits nothing, so a second try needs the select empty.
    this.options.getirTarifeleri(id, () =>
      this.form().patchValue({ tasinmazGrupId: null, tasinmazGrupAdi: null }),
    );
  }

  protected tarifeChange(id: Id): void {
    const tariff = this.options.Tarifeler().find(({ tarifeId }) => tarifeId === id);
    if (!tariff || isBlank(id)) return;
    this.form().patchValue({ tasinmazTarifeId: id, tasinmazTarifeAdi: tariff.tarifeAdi });
  }

  protected amacChange(code: string): void {
    const purpose = this.options.TalepTurleri().find(({ Kod }) => Kod === code);
    if (!purpose || isBlank(code)) return;
    this.form().patchValue({ talebinAmaciKod: code, talebinAmaciAdi: purpose.Ad });
  }

  protected onayClick(): void {
    if (!this.details().confirm()) return;
    this.messages.showInfo('app_ortak_degerleme_talep_component_ts_21');
    this.estates().showRest();
  }
}

const isBlank = (value: Id): boolean => !String(value).trim();
