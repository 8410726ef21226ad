import { inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ParselTasinmazi } from '../../../../core/api/records-land';
import { MessageService } from '../../../../core/messages/message.service';
import { injectText } from '../../../../core/translation/text';
import { CreateArananTasinmazModel } from '../../../../screens/real-estate/models/aranan-tasinmaz.model';
import { TasinmazModel } from '../../../../screens/real-estate/models/tasinmaz.model';
import { injectParcelParts, ParcelParts } from '../../../../shared/places/parcel-parts';
import { injectPlaces, PlaceName, Places } from '../../../../shared/places/places';
import { validity } from '../../../../shared/wizard/validity';

export interface PlaceQuery {
  readonly places: Places;
  readonly parts: ParcelParts;
  complete(): boolean;
  /** The chosen parcel in words, with the unit or right on it that was chosen. */
  sought(): string[];
  /** Decides what the choices ask for: all units of the parcel, which are here, or one real estate. */
  query(to: {
    list: (units: TasinmazModel[]) => void;
    fetch: (estate: ParselTasinmazi) => void;
  }): void;
}

interface PlaceQuerySettings {
  picked: () => void;
  sources?: NonNullable<Parameters<typeof injectPlaces>[0]>['sources'];
  /** Other texts for the refusals of the named levels. */
  refusals?: Partial<Record<PlaceName, string>>;
}

const usualRefusals: Record<PlaceName, string> = {
  il: 'app_tasinmaz_ara_component_ts_31',
  mudurluk: 'app_tasinmaz_ara_component_ts_33',
  mahalle: 'app_tasinmaz_ara_component_ts_25',
  ada: 'app_tasinmaz_ara_component_ts_26',
  parsel: 'app_tasinmaz_ara_component_ts_27',
};

/** The place cascade of the institutions' searches, down to a unit or a permanent right. */
export function injectPlaceQuery({ picked, sources, refusals }: PlaceQuerySettings): PlaceQuery {
  const messages = inject(MessageService);
  const text = injectText();
  const places = injectPlaces({
    sources,
    picked,
    refusal: (level) => refusals?.[level] ?? usualRefusals[level],
  });
  const resetForTapuBolumDurum = () => places.parsel.control.reset();
  const parts = injectParcelParts(places, {
    // The main real estate's record has the last word on how its parcel's number is written.
    loaded: (parcel) => {
      const ID = parcel?.anatasinmaz?.[0]?.Parsel;
      const Ad = String(ID);
      if (ID && Ad !== places.parsel.chosen()?.Ad) places.parsel.replaceChosen({ ID, Ad });
    },
    refused: ({ message }) => {
      messages.showRefusal(message);
      if (message) resetForTapuBolumDurum();
    },
  });
  const byBagimsizBolumFormGroup = new FormGroup({
    il: places.il.control,
    tapuMudurlugu: places.mudurluk.control,
    mahalle: places.mahalle.control,
    ada: places.ada.control,
    parsel: places.parsel.control,
  });
  const chosen = validity(byBagimsizBolumFormGroup);
  const part = () => parts.unit.chosen() ?? parts.right.chosen();

  return {
    places,
    parts,
    // Without the parcel's answer a query would claim that nothing lies on it.
    complete: () => chosen() && !parts.failed(),
    sought: () =>
      (
        [
          ['app_tasinmaz_ara_component_html_9', places.mahalle.chosen()?.Ad],
          ['app_tasinmaz_ara_component_html_10', places.ada.chosen()?.Ad],
          ['app_tasinmaz_ara_component_html_11', places.parsel.chosen()?.Ad],
          // Without it the rows would read as all that the parcel has, or the named owner on it.
          ['app_tasinmaz_ara_component_html_29', part()?.ID],
        ] as const
      ).flatMap(([label, value]) => (value ? [`${text(label)}: ${value}`] : [])),
    query({ list, fetch }) {
      const bbTasinmazList = parts.unit.options();
      const anaTasinmazList = parts.main();
      const chosenPart = part();
      if (!chosenPart && bbTasinmazList.length) {
        list(bbTasinmazList.map((unit) => CreateArananTasinmazModel(unit)));
        return;
      }
      const estate = chosenPart ?? anaTasinmazList[0];
      if (estate?.ID) fetch(estate);
      else messages.showError('app_tasinmaz_ara_component_ts_32');
    },
  };
}
