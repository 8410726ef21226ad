import { Component, computed, output } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Id } from '../../../core/api/records';
import { PlaceFieldComponent } from '../../../shared/places/place-field.component';
import { injectPlaces } from '../../../shared/places/places';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { validity } from '../../../shared/wizard/validity';
import { injectParcelEstates } from './parcel-estates';

export interface ChosenEstate {
  tasinmazID: Id;
  ada: Id;
  parsel: Id | null;
  mahalle: string;
  mahalleID: Id;
  il: string;
  ilce: string;
  /** A unit's record names no district, so the office that was chosen stands in its place. */
  tapuMudurlugu?: string;
  /** Its building, floor and number. */
  bagimsizBolum?: string;
}

/** Chooses one real estate by its address. */
@Component({
  selector: 'app-ortak-degerleme-veri-girisi-tasinmazsecim',
  imports: [PlaceFieldComponent, StepActionsComponent],
  templateUrl: './ortak-degerleme-veri-girisi-tasinmazsecim.component.html',
})
export class OrtakDegerlemeVeriGirisiTasinmazsecimComponent {
  readonly GetTasinmazBilgi = output<ChosenEstate>();

  protected readonly places = injectPlaces({
    refusal: (level) => (level === 'il' ? 'app_tasinmaz_bilgi_formu_ts_1' : undefined),
  });
  private readonly estates = injectParcelEstates(this.places);
  protected readonly unit = this.estates.unit;
  private readonly byBagimsizBolumFormGroup = new FormGroup({
    il: this.places.il.control,
    tapuMudurlugu: this.places.mudurluk.control,
    mahalle: this.places.mahalle.control,
    ada: this.places.ada.control,
    parsel: this.places.parsel.control,
    bagimsizBolum: this.unit.control,
  });

  protected readonly complete = validity(this.byBagimsizBolumFormGroup);
  protected readonly showsUnit = computed(
    () => this.unit.options().length > 0 || this.unit.failed(),
  );

  protected onTasinmazBilgisiIlet(): void {
    this.GetTasinmazBilgi.emit(this.mainEstate() ?? this.chosenUnit());
  }

  private mainEstate(): ChosenEstate | undefined {
    const main = this.estates.tasinmazBilgiWithoutBagimsizBolum();
    return (
      main && {
        tasinmazID: main.ID,
        ada: String(main.Ada ?? '') || '0',
        parsel: main.Parsel,
        mahalle: main.Mahalle,
        mahalleID: main.MahalleID,
        il: main.Il,
        ilce: main.Ilce,
      }
    );
  }

  private chosenUnit(): ChosenEstate {
    const { il, mudurluk, mahalle, ada, parsel } = this.places;
    const unit = this.unit.chosen();
    return {
      tasinmazID: this.unit.control.value,
      ada: ada.control.value,
      parsel: parsel.control.value,
      mahalle: mahalle.chosen()?.Ad ?? '',
      mahalleID: mahalle.control.value,
      il: il.chosen()?.Ad ?? '',
      ilce: '',
      tapuMudurlugu: mudurluk.chosen()?.Ad,
      bagimsizBolum: unit && this.unit.text(unit),
    };
  }
}
