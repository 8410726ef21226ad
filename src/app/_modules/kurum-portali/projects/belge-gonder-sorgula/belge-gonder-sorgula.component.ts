import { Component, computed, inject, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatRadioModule } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { ApiCevabi, Id } from '../../../../core/api/records';
import { IlceKaydi } from '../../../../core/api/records-land';
import { MessageService } from '../../../../core/messages/message.service';
import { DateFieldComponent } from '../../../../shared/forms/date-field.component';
import { validity } from '../../../../shared/wizard/validity';
import { AdaParselIleSorguComponent } from '../ada-parsel-ile-sorgu/ada-parsel-ile-sorgu.component';
import { ChosenLocation, ParcelLocation } from '../ada-parsel-ile-sorgu/parcel-location';
import { OptionalSwitchComponent } from '../optional-switch.component';

export interface ProjectQuery {
  form1: ChosenLocation;
  form2: { durumu: number; baslangicTarihi: Date | null; bitisTarihi: Date | null };
}

const pageName = 'MimariProjeGonderSorgula';
const required = [Validators.required];

/** A district with two offices comes as two rows, which the select must tell apart. */
const keyedByDistrict = (answer: ApiCevabi<IlceKaydi[]>): ApiCevabi<IlceKaydi[]> => ({
  ...answer,
  data: (answer.data ?? []).map((row) => ({ ...row, ID: `${row.IlceID}/${row.kurumId}` })),
});

/** Asks for a place, a status and a period, to query records or to start a new one. */
@Component({
  selector: 'app-belge-gonder-sorgula',
  imports: [
    AdaParselIleSorguComponent,
    DateFieldComponent,
    MatButton,
    MatRadioModule,
    OptionalSwitchComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  host: { class: 'panel' },
  templateUrl: './belge-gonder-sorgula.component.html',
  styleUrl: './belge-gonder-sorgula.component.scss',
})
export class BelgeGonderSorgulaComponent {
  /** The names of the fields that the user may make optional. */
  readonly showButtonNotRequiredField = input<readonly string[]>([]);
  readonly sorgulaEvent = output<ProjectQuery>();
  readonly yeniKayitButtonTrigger = output<{ form: ChosenLocation }>();

  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);

  protected readonly adaParselFormGroup = new ParcelLocation({
    il: () => this.overrideIlGetirAdaParselSorgu(),
    mudurluk: ({ ID }) => this.overrideIlceGetirAdaparselSorgu(ID),
    mahalle: ({ kurumId }) => this.overrideMahalleGetirAdaparselSorgu(kurumId),
  });
  protected readonly extrasFormGroup = new FormGroup({
    durumu: new FormControl(-1, { nonNullable: true, validators: required }),
    baslangicTarihi: new FormControl<Date | null>(null, required),
    bitisTarihi: new FormControl<Date | null>(null, required),
  });
  private readonly extrasValid = validity(this.extrasFormGroup);
  protected readonly canQuery = computed(
    () => this.adaParselFormGroup.valid() && this.extrasValid(),
  );
  protected readonly disabledYeniKayitButton = computed(
    () => !this.adaParselFormGroup.isWholeParcel(),
  );

  protected readonly belgeDurumu = [
    { key: -1, val: 'app_belge_gonder_sorgula_ts_2' },
    { key: 0, val: 'app_belge_gonder_sorgula_ts_3' },
    { key: 1, val: 'app_belge_gonder_sorgula_ts_4' },
    { key: 2, val: 'app_belge_gonder_sorgula_ts_5' },
    { key: 3, val: 'app_belge_gonder_sorgula_ts_6' },
  ];
  protected readonly dates = [
    {
      name: 'baslangicTarihi',
      label: 'app_belge_gonder_sorgula_html_2',
      empty: 'app_belge_gonder_sorgula_html_3',
    },
    {
      name: 'bitisTarihi',
      label: 'app_belge_gonder_sorgula_html_4',
      empty: 'app_belge_gonder_sorgula_html_5',
    },
  ] as const;

  /** An optional date is empty and locked. */
  protected toggleValidator(date: FormControl<Date | null>): void {
    date.setValidators(date.disabled ? required : null);
    date.reset({ value: null, disabled: date.enabled });
  }

  protected Sorgula(): void {
    const query = {
      form1: this.adaParselFormGroup.value(),
      form2: this.extrasFormGroup.getRawValue(),
    };
    if (this.canQuery()) this.sorgulaEvent.emit(query);
    else this.messages.showWarning('app_belge_gonder_sorgula_ts_1');
  }

  protected YeniKayit(): void {
    if (this.adaParselFormGroup.valid())
      this.yeniKayitButtonTrigger.emit({ form: this.adaParselFormGroup.value() });
    else this.messages.showWarning('app_belge_gonder_sorgula_ts_1');
  }

  private overrideIlGetirAdaParselSorgu() {
    return this.genelService.GetirIlTumLUMO(pageName);
  }

  private overrideIlceGetirAdaparselSorgu(ilID: Id) {
    return this.genelService.GetirIlceByIlID(ilID, pageName).pipe(map(keyedByDistrict));
  }

  private overrideMahalleGetirAdaparselSorgu(kurumId: Id) {
    return this.genelService.GetirMahalleByKurumID(kurumId, pageName);
  }
}
