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
    genel.GetirIlceIlIDDen(mudurlukIlListe.control.value).pipe(judgedByData());
  const getirMudurlukBilgileri = () =>
    genel
      .GetirKurum(mudurlukIlceListe.chosen()?.IlID ?? mudurlukIlListe.control.value)
      .pipe(judgedByData());

  const mudurlukIlListe: Level<IdariBirimKaydi> = injectLevel<IdariBirimKaydi>(
    undefined,
    getirMudurlukIlListe,
    {
      text,
      required,
      order: UtilityFunctions.compareValues(['Ad']),
      picked: () => {
        mudurlukIlceListe.control.enable();
        provincePicked();
      },
    },
  );
  const mudurlukIlceListe: Level<IlceKaydi> = injectLevel<IlceKaydi>(
    mudurlukIlListe,
    getirMudurlukIlceListe,
    {
      text,
      required,
      clears: 'atOnce',
      picked: districtPicked,
    },
  );

  // The server sends all offices of the province.
  const offices = signal<MudurlukKaydi[] | undefined>(undefined);
  const officeLoader = injectLoader<MudurlukKaydi[]>({
    above: mudurlukIlceListe,
    ask: getirMudurlukBilgileri,
    fill: () => offices.set(undefined),
    loaded: (rows) => offices.set([...(rows ?? [])]),
    clears: 'atOnce',
  });
  const mudurlukBilgileri = computed(() =>
    offices()
      ?.filter(({ IlceRef }) => String(IlceRef) === String(mudurlukIlceListe.chosen()?.ID))
      .at(-1),
  );

  mudurlukIlceListe.control.disable();
  mudurlukIlListe.load();
  return {
    mudurlukIlListe,
    mudurlukIlceListe,
    officeLoader,
    mudurlukBilgileri,
    hasNoOffice: computed(() => !!offices() && !mudurlukBilgileri()),
    mudurlukAdres: computed(() => mudurlukBilgileri()?.Adres ?? ''),
    mudurlukTelefon: computed(() => mudurlukBilgileri()?.Telefon ?? ''),
  };
}
