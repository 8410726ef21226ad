import { Component, DestroyRef, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { TasinmazKaydi } from '../../../core/api/records-land';
import { DegerlemeciTalepSorgusu } from '../../../core/api/records-valuation';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { FaultComponent } from '../../../shared/forms/fault.component';
import { injectValidate } from '../../../shared/forms/fields';
import { KeysDirective } from '../../../shared/forms/keys.directive';
import { textOf } from '../../../shared/liste/cells';
import { injectLevel } from '../../../shared/places/level';
import { PlaceFieldComponent } from '../../../shared/places/place-field.component';
import { injectPlaces } from '../../../shared/places/places';
import { TabsComponent } from '../../../shared/tabs/tabs.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { TasinmazAraGelenBilgi, CreateTasinmazModel, mayBelongTo } from './found-estate';
import { identityForms, SearchTab, searchTabs } from './search-tabs';

/** Finds other people's real estates one at a time, and hands the collected ones to the wizard. */
@Component({
  selector: 'app-ortak-degerlemeci-talep-tasinmaz-ara',
  imports: [
    FaultComponent,
    KeysDirective,
    MatButton,
    MatInputModule,
    PlaceFieldComponent,
    ReactiveFormsModule,
    StepActionsComponent,
    TabsComponent,
    TranslatePipe,
  ],
  templateUrl: './ortak-degerlemeci-talep-tasinmaz-ara.component.html',
  styleUrl: './ortak-degerlemeci-talep-tasinmaz-ara.component.scss',
})
export class OrtakDegerlemeciTalepTasinmazAraComponent {
  readonly TasinmazAraEmitter = output<TasinmazAraGelenBilgi[]>();

  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();

  private readonly forms = identityForms();
  protected readonly tabs = searchTabs(this.forms);
  protected readonly labels = this.tabs.map(({ label }) => label);
  protected readonly levels = ['il', 'mudurluk', 'mahalle', 'ada', 'parsel'] as const;
  protected readonly places = injectPlaces({
    unsorted: ['il', 'mudurluk', 'mahalle', 'parsel'],
  });
  protected readonly bagimsizBolum = injectLevel(
    this.places.parsel,
    () => {
      const { mahalle, ada, parsel } = this.places;
      return this.genelService.GetirBagimsizBolum(
        mahalle.control.value,
        ada.control.value,
        parsel.control.value,
      );
    },
    { text: ({ BagimsizBolum }) => textOf(BagimsizBolum?.No) },
  );
  private readonly byBagimsizBolumFormGroup = new FormGroup({
    il: this.places.il.control,
    tapuMudurlugu: this.places.mudurluk.control,
    mahalle: this.places.mahalle.control,
    ada: this.places.ada.control,
    parsel: this.places.parsel.control,
    bagimsizBolum: this.bagimsizBolum.control,
  });
  protected readonly seciliTasinmazlar = signal<TasinmazAraGelenBilgi[]>([]);

  protected Sorgula({ sorguTip, checked, refusal }: SearchTab): void {
    if (!this.validate(...checked)) {
      this.messages.showError(refusal);
      return;
    }
    if (!this.validate(this.byBagimsizBolumFormGroup)) {
      this.messages.showError('app_ortak_degerlemeci_talep_tasinmaz_ara_component_ts_5');
      return;
    }
    const query = this.query(sorguTip);
    const malikTCKN = sorguTip === 3 ? this.forms.byVekilFormGroup.value.malikTCKN : undefined;
    const empty = this.emptyLater();
    this.oneAtATime(this.genelService.DegerlemeciTalepTasinmazSorgu(query), { saves: false })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(({ success, message, error, result }) => {
        if (success && !error) {
          this.collect(rowsIn(result), query, malikTCKN ?? undefined);
          empty();
        } else this.messages.showRefusal(success ? error : message);
      });
  }

  protected TasinmazAktar(): void {
    if (this.seciliTasinmazlar().length) this.TasinmazAraEmitter.emit(this.seciliTasinmazlar());
    else this.messages.showError('app_ortak_degerlemeci_talep_tasinmaz_ara_component_ts_6');
  }

  protected showErrors({ fields }: SearchTab): void {
    fields.forEach(({ control }) => control.markAsTouched());
  }

  private query(SorguTip: SearchTab['sorguTip']): DegerlemeciTalepSorgusu {
    const place = this.byBagimsizBolumFormGroup.getRawValue();
    const { tcNo } = this.forms.byTcKimlikNoFormGroup.getRawValue();
    const company = this.forms.byVergiKimlikNoFormGroup.getRawValue();
    const { arayanTCKN } = this.forms.byVekilFormGroup.getRawValue();
    return {
      SorguTip,
      mahalleID: place.mahalle,
      adaNo: place.ada,
      parselNo: place.parsel,
      KimlikNo: { 1: tcNo, 2: company.vkNo, 3: arayanTCKN }[SorguTip],
      _sayfaNo: 1,
      _sayfadakiKayitSayisi: 100000,
      aramaMetni: '',
      mersisNO: company.MersisNo,
      temsilciTCKN: company.tcNo,
      bbNo: place.bagimsizBolum,
    };
  }

  private collect(
    rows: TasinmazKaydi[],
    Kullanici: DegerlemeciTalepSorgusu,
    malikTCKN?: string,
  ): void {
    // The server isn't told whom the proxy acts for, so it may answer with another person's share.
    const row = rows.find((one) => !malikTCKN || mayBelongTo(one, malikTCKN));
    const collected = this.seciliTasinmazlar();
    if (row && !collected.some(({ Tasinmaz }) => Tasinmaz.zeminId === row.ZeminID)) {
      this.seciliTasinmazlar.set([
        ...collected,
        { Tasinmaz: CreateTasinmazModel(row), Kullanici, malikTCKN },
      ]);
      this.messages.showSuccess('app_ortak_degerlemeci_talep_tasinmaz_ara_component_ts_3');
    } else {
      this.messages.showInfo('app_ortak_degerlemeci_talep_tasinmaz_ara_component_ts_4');
    }
  }

  /** Empties the fields for the next search, but none in which that was typed meanwhile. */
  private emptyLater(): () => void {
    const forms: FormGroup[] = [...Object.values(this.forms), this.byBagimsizBolumFormGroup];
    const fields = forms.flatMap(({ controls }) => Object.values(controls));
    const asked = fields.map(({ value }) => value as unknown);
    return () => {
      fields.forEach((field, at) => {
        if (field.value === asked[at]) field.reset();
      });
    };
  }
}
