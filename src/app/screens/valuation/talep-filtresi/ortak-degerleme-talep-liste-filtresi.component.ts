import { Component, DestroyRef, inject, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../../core/api/genel.service';
import { FiltreData } from '../../../core/api/records-valuation';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { DateFieldComponent } from '../../../shared/forms/date-field.component';
import { FaultComponent } from '../../../shared/forms/fault.component';
import { KeysDirective } from '../../../shared/forms/keys.directive';
import { TabsComponent } from '../../../shared/tabs/tabs.component';
import { filterForms } from './filter-tabs';

/** Asks whose valuation requests are meant: a person's, a company's, or those made by a proxy. */
@Component({
  selector: 'app-ortak-degerleme-talep-liste-filtresi',
  imports: [
    DateFieldComponent,
    FaultComponent,
    KeysDirective,
    MatButton,
    MatInputModule,
    ReactiveFormsModule,
    TabsComponent,
    TranslatePipe,
  ],
  templateUrl: './ortak-degerleme-talep-liste-filtresi.component.html',
  styleUrl: './ortak-degerleme-talep-liste-filtresi.component.scss',
})
export class OrtakDegerlemeTalepListeFiltresiComponent {
  readonly DegerlemeTalepAra = output<FiltreData>();

  private readonly genel = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly forms = filterForms();
  protected readonly labels = this.forms.tabs.map(({ label }) => label);

  protected DegerlemeTalepSorgula(type: FiltreData['type']): void {
    const { byTcKimlikNoFormGroup, byVergiKimlikNoFormGroup, byVekilFormGroup } = this.forms;
    if (type === 1 && byTcKimlikNoFormGroup.valid) {
      this.DegerlemeTalepAra.emit({ type, data: byTcKimlikNoFormGroup.getRawValue() });
    } else if (type === 2 && byVergiKimlikNoFormGroup.valid) {
      this.searchIfRepresentative({ type, data: byVergiKimlikNoFormGroup.getRawValue() });
    } else if (type === 3 && byVekilFormGroup.valid) {
      this.DegerlemeTalepAra.emit({ type, data: byVekilFormGroup.getRawValue() });
    } else {
      this.messages.showInfo('app_ortak_degerleme_talep_liste_filtresi_ts_2');
    }
  }

  private searchIfRepresentative(record: FiltreData & { type: 2 }): void {
    this.genel
      .FirmaTemsilcisiKontrol(record.data.MersisNo, record.data.tcNo)
      .pipe(this.indicator.whileWaiting(), takeUntilDestroyed(this.destroyRef))
      .subscribe(({ success, message }) => {
        if (success) this.DegerlemeTalepAra.emit(record);
        else this.messages.showInfo(message || 'app_ortak_degerleme_talep_liste_filtresi_ts_1');
      });
  }
}
