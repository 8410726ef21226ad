import { Component, inject, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatError, MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { EMPTY, exhaustMap, map, Observable, Subject } from 'rxjs';
import { EmlakciService } from '../../../core/api/emlakci.service';
import { estatesIn } from '../../../core/api/readable';
import { Id } from '../../../core/api/records';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { injectLikeLost } from '../../../core/messages/like-lost';
import { MessageService } from '../../../core/messages/message.service';
import { TasinmazSecimModel } from '../../../screens/real-estate/models/tasinmaz-secim.model';
import { required } from '../../../shared/forms/controls';
import { FaultComponent } from '../../../shared/forms/fault.component';
import { injectValidate } from '../../../shared/forms/fields';
import { mask } from '../../../shared/forms/mask';
import { MernisFormValidator } from '../../../shared/forms/mernis-form-validator';
import { injectParcelParts, ParcelParts } from '../../../shared/places/parcel-parts';
import { PlaceFieldComponent } from '../../../shared/places/place-field.component';
import { injectPlaces } from '../../../shared/places/places';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { CreateTasinmazModel } from './found-share';

/** Finds one owner's shares in one real estate. */
@Component({
  selector: 'app-owner-search-step',
  imports: [
    FaultComponent,
    MaskitoDirective,
    MatError,
    MatFormField,
    MatInput,
    MatLabel,
    PlaceFieldComponent,
    ReactiveFormsModule,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './search-step.component.html',
})
export class SearchStepComponent {
  /** Emits after every answered search. When it emits no share, the user has been told why. */
  readonly found = output<TasinmazSecimModel[]>();

  private readonly emlakciService = inject(EmlakciService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly likeLost = injectLikeLost();
  private readonly validate = injectValidate();

  protected readonly places = injectPlaces({
    // If the new parcel's request is refused, the last parcel's units must not be searched instead.
    picked: (level) => {
      if (level === 'parsel') this.parts.clear();
    },
  });
  /** By parcel option. It stays known when a later answer for that parcel names none. */
  private readonly mainEstates = new WeakMap<object, Id>();
  protected readonly parts: ParcelParts = injectParcelParts(this.places, {
    clears: 'onSuccess',
    loaded: (answer) => {
      const [parcel, main] = [this.places.parsel.chosen(), answer?.anatasinmaz?.at(0)];
      if (parcel && main) this.mainEstates.set(parcel, main.ID);
    },
  });
  protected readonly elevenDigits = mask('00000000000');
  protected readonly byBagimsizBolumFormGroup = new FormGroup({
    tcKimlikNo: required('', MernisFormValidator, Validators.maxLength(11)),
    il: this.places.il.control,
    tapuMudurlugu: this.places.mudurluk.control,
    mahalle: this.places.mahalle.control,
    ada: this.places.ada.control,
    parsel: this.places.parsel.control,
    bagimsizBolum: this.parts.unit.control,
    dmh: this.parts.right.control,
  });
  protected readonly searches = new Subject<void>();

  constructor() {
    this.searches
      .pipe(
        exhaustMap(() => this.tasinmazAra().pipe(this.likeLost)),
        takeUntilDestroyed(),
      )
      .subscribe((shares) => this.found.emit(shares));
  }

  private tasinmazAra(): Observable<TasinmazSecimModel[]> {
    const isValid = this.validate(this.byBagimsizBolumFormGroup);
    const tasinmazID = this.chosenEstate();
    if (!isValid || !tasinmazID) {
      // Without the parcel's answer nobody knows whether it has a record.
      const missing = this.parts.failed() ? 'app_place_field_2' : 'app_yetki_talep_et_ts_20';
      this.messages.showError(isValid ? missing : 'app_yetki_talep_et_ts_21');
      return EMPTY;
    }
    const { tcKimlikNo } = this.byBagimsizBolumFormGroup.getRawValue();
    return this.emlakciService.TasinmazAra(tcKimlikNo, tasinmazID).pipe(
      this.indicator.whileWaiting(),
      map(({ success, message, data }) => {
        const rows = success ? estatesIn(data) : [];
        if (!rows.length) this.messages.showRefusal(message, 'app_yetki_talep_et_ts_19');
        return rows.map((row) => CreateTasinmazModel(row, tcKimlikNo));
      }),
    );
  }

  private chosenEstate(): Id | undefined {
    const part = this.parts.unit.chosen() ?? this.parts.right.chosen();
    const parcel = this.places.parsel.chosen();
    return part?.ID ?? (parcel && this.mainEstates.get(parcel));
  }
}
