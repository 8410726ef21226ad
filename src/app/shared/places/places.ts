import { afterNextRender, inject } from '@angular/core';
import { filter, map, Observable } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { ApiCevabi, Id } from '../../core/api/records';
import { IdariBirimKaydi } from '../../core/api/records-land';
import { UtilityFunctions } from '../../core/helpers/utility-functions';
import { MessageService } from '../../core/messages/message.service';
import { Clears, injectLevel, Level } from './level';

export type PlaceName = 'il' | 'mudurluk' | 'mahalle' | 'ada' | 'parsel';
type Rows<Row> = Observable<ApiCevabi<Row[]>>;

/** A block's or a parcel's row has its number as `ID` and as `Ad`. */
export type Places = Record<PlaceName, Level<IdariBirimKaydi>>;

export interface PlaceSettings<Office> {
  /** The last level that loads; by default the parcel. Those below it are only cleared. */
  downTo?: PlaceName;
  /** Other operations for the named levels. Each gets the row chosen above. */
  sources?: {
    il?: () => Rows<IdariBirimKaydi>;
    mudurluk?: (il: IdariBirimKaydi) => Rows<Office>;
    mahalle?: (mudurluk: Office) => Rows<IdariBirimKaydi>;
  };
  clears?: Clears;
  /** The levels that keep the server's order. */
  unsorted?: readonly PlaceName[];
  /** The screen's own words for a level that the server refuses. By default its reason shows. */
  refusal?: (level: PlaceName, answer: ApiCevabi) => string | undefined;
  picked?: (level: PlaceName) => void;
}

/** Province, office, neighbourhood, block and parcel: five required levels, each loading the next. */
export function injectPlaces<Office extends IdariBirimKaydi = IdariBirimKaydi>(
  settings: PlaceSettings<Office> = {},
): Places {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const { downTo = 'parsel', sources = {}, clears, unsorted = [] } = settings;

  /** A refusal that the user is told of ends like a lost answer, so the field offers another try. */
  const unlessTold = <Row>(name: PlaceName) =>
    filter((answer: ApiCevabi<Row[]>) => {
      if (answer.success) return true;
      const text = settings.refusal?.(name, answer) ?? (answer.error || answer.message);
      if (text) messages.showError(text);
      return !text;
    });

  function level<Row extends IdariBirimKaydi>(
    name: PlaceName,
    above: Level<unknown> | undefined,
    ask: () => Rows<Row>,
  ): Level<Row> {
    const picked = () => settings.picked?.(name);
    const made = injectLevel(above, () => ask().pipe(unlessTold(name)), {
      text: ({ Ad }) => Ad,
      order: unsorted.includes(name) ? undefined : UtilityFunctions.compareValues(['Ad']),
      required: true,
      clears,
      picked,
    });
    return name === downTo && name !== 'parsel' ? { ...made, pick: picked } : made;
  }

  const il = level('il', undefined, sources.il ?? (() => genel.GetirIlTum()));
  const mudurluk = level<IdariBirimKaydi>(
    'mudurluk',
    il,
    () => sources.mudurluk?.(chosenIn(il)) ?? genel.GetirKurumIlIDDen(il.control.value),
  );
  const mahalle = level<IdariBirimKaydi>(
    'mahalle',
    mudurluk,
    () =>
      sources.mahalle?.(chosenIn(mudurluk) as Office) ??
      genel.GetirMahalleKurumIDDen(mudurluk.control.value),
  );
  const ada = level('ada', mahalle, () =>
    genel.GetirAdaNumaralari(mahalle.control.value).pipe(asRows(blockNumber)),
  );
  const parsel = level('parsel', ada, () =>
    genel
      .GetirParselNumaralari(mahalle.control.value, ada.control.value)
      .pipe(asRows((number) => number)),
  );

  // A source may read the screen's inputs, which aren't set yet.
  afterNextRender(() => il.load());
  return { il, mudurluk, mahalle, ada, parsel };
}

/** Parcels outside any block stand in block "0". */
const blockNumber = (number: Id | null): Id => (!number ? '0' : number);

function asRows<Sent>(idOf: (number: Sent) => Id) {
  return map((answer: ApiCevabi<Sent[]>): ApiCevabi<IdariBirimKaydi[]> => ({
    ...answer,
    data: [...new Set(answer.data?.map(idOf))].map((ID) => ({ ID, Ad: String(ID) })),
  }));
}

function chosenIn<Row>(level: Level<Row>): Row {
  const row = level.chosen();
  if (!row) throw new Error('A level was loaded without a choice above it');
  return row;
}
