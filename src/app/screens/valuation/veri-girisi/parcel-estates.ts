import { inject, signal, Signal } from '@angular/core';
import { map, Observable, of, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { ApiCevabi } from '../../../core/api/records';
import { BagimsizBolumSatiri, TapuTasinmazKaydi } from '../../../core/api/records-land';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { MessageService } from '../../../core/messages/message.service';
import { injectChoice, injectLoader, Level } from '../../../shared/places/level';
import { Places } from '../../../shared/places/places';

interface Found {
  units?: BagimsizBolumSatiri[];
  main?: TapuTasinmazKaydi;
}

export interface ParcelEstates {
  /** Its control holds "ok" while the main real estate stands in for a unit. */
  unit: Level<BagimsizBolumSatiri>;
  tasinmazBilgiWithoutBagimsizBolum: Signal<TapuTasinmazKaydi | undefined>;
}

const noEstateFound = 'Girilen Bilgiler Doğrultusunda Herhan bir Taşınmaz Bilgisi Bulunamamıştır.';

/** The units of the chosen parcel, or its main real estate when it has none. */
export function injectParcelEstates(places: Places): ParcelEstates {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const main = signal<TapuTasinmazKaydi | undefined>(undefined);
  const units = injectChoice<BagimsizBolumSatiri>({
    text: ({ BagimsizBolum: unit }) =>
      `Blok: ${orDash(unit?.Blok)} | Kat: ${orDash(unit?.Kat)} | No: ${orDash(unit?.No)}`,
    order: UtilityFunctions.compareValues(['BagimsizBolum', 'No']),
    required: true,
  });

  function ask(): Observable<ApiCevabi<Found>> {
    const { mahalle, ada, parsel } = places;
    const parcel = [mahalle.control.value, ada.control.value, parsel.control.value] as const;
    const mainEstate = genel.GetirAnaTasinmaz(...parcel).pipe(
      map(({ success, data }) => {
        const main = success ? rowsIn(data).at(0) : undefined;
        return { success: success && !!main, data: { main } };
      }),
    );
    return genel
      .GetirBagimsizBolum(...parcel)
      .pipe(
        switchMap(({ success, data }) =>
          success && rowsIn(data).length ? of({ success, data: { units: data } }) : mainEstate,
        ),
      );
  }

  const loader = injectLoader<Found>({
    above: places.parsel,
    clears: 'onAnswer',
    ask,
    fill: (found) => {
      units.fill(found?.units);
      main.set(found?.main);
      if (found?.main) units.control.setValue('ok');
    },
    refused: () => messages.showError(noEstateFound),
  });

  return {
    unit: { ...units, ...loader, pick: () => undefined },
    tasinmazBilgiWithoutBagimsizBolum: main.asReadonly(),
  };
}

const orDash = (part?: string | number | null): string => String(part ?? '') || '-';
