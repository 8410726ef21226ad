import { computed, inject, signal } from '@angular/core';
import { GenelService } from '../../core/api/genel.service';
import { IdariBirimKaydi, IlceKaydi, MudurlukKaydi } from '../../core/api/records-land';
import { UtilityFunctions } from '../../core/helpers/utility-functions';
import { injectLevel, injectLoader, Level } from '../../shared/places/level';
import { judgedByData } from './judged-by-data';

interface Settings {
  required?: boolean;
  provincePicked: () => void;
  districtPicked?: () => void;
}

export type DistrictOffice = ReturnType<typeof injectDistrictOffice>;

/** The choice of a province and a district, and the land registry office that serves the district. */
export function injectDistrictOffice({ required, provincePicked, districtPicked }: Settings) {
  const genel = inject(GenelService);
  const text = ({ Ad }: IdariBirimKaydi) => Ad;

  const getirMudurlukIlListe = () => genel.GetirIlTum();
  const getirMudurlukIlceListe = () =>
    genel.GetirIlceIlIDDen(il.control.value).pipe(judgedByData());
  const getirMudurlukBilgileri = () =>
    genel.GetirKurum(ilce.chosen()?.IlID ?? il.control.value).pipe(judgedByData());

  const il: Level<IdariBirimKaydi> = injectLevel<IdariBirimKaydi>(undefined, getirMudurlukIlListe, {
    text,
    required,
    order: UtilityFunctions.compareValues(['Ad']),
    picked: () => {
      ilce.control.enable();
      provincePicked();
    },
  });
  const ilce: Level<IlceKaydi> = injectLevel<IlceKaydi>(il, getirMudurlukIlceListe, {
    text,
    required,
    clears: 'atOnce',
    picked: districtPicked,
  });

  // The server sends all offices of the province.
  const offices = signal<MudurlukKaydi[] | undefined>(undefined);
  const officeLoader = injectLoader<MudurlukKaydi[]>({
    above: ilce,
    ask: getirMudurlukBilgileri,
    fill: () => offices.set(undefined),
    loaded: (rows) => offices.set(rows ?? []),
    clears: 'atOnce',
  });
  const mudurlukBilgileri = computed(() =>
    offices()
      ?.filter(({ IlceRef }) => IlceRef === ilce.chosen()?.ID)
      .at(-1),
  );

  ilce.control.disable();
  il.load();
  return {
    il,
    ilce,
    officeLoader,
    mudurlukBilgileri,
    hasNoOffice: computed(() => !!offices() && !mudurlukBilgileri()),
    mudurlukAdres: computed(() => mudurlukBilgileri()?.Adres ?? ''),
    mudurlukTelefon: computed(() => mudurlukBilgileri()?.Telefon ?? ''),
  };
}
