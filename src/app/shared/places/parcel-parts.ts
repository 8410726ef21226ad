import { inject, signal, Signal } from '@angular/core';
import { identity } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { rowsIn, wrapperIn } from '../../core/api/readable';
import { ApiCevabi, Id } from '../../core/api/records';
import { ParselKaydi } from '../../core/api/records-land';
import { UtilityFunctions } from '../../core/helpers/utility-functions';
import { MessageService } from '../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../core/messages/unless-refused';
import { Clears, injectChoice, injectLoader, Level } from './level';
import { Places } from './places';

type Unit = ParselKaydi['bb'][number];
type Right = ParselKaydi['dmh'][number];

export interface ParcelParts {
  /** Picking a unit empties the rights and the other way round; `load` brings both back. */
  readonly unit: Level<Unit>;
  readonly right: Level<Right>;
  readonly main: Signal<ParselKaydi['anatasinmaz']>;
  /** The request got no answer, so empty lists don't mean that nothing lies on the parcel. */
  readonly failed: Signal<boolean>;
  load(): void;
  clear(): void;
}

export interface ParcelPartSettings {
  /** For a screen where block and parcel are typed. It calls `load`, and `clear` after an edit. */
  typed?: () => { ada: Id; parsel: Id };
  /** With 'onSuccess' a refused refresh keeps the lists; the screen must then `clear` before a query. */
  clears?: Clears;
  loaded?: (parcel?: Partial<ParselKaydi>) => void;
  /** Without it a refusal with a reason is told, and ends like a lost answer. */
  refused?: (answer: ApiCevabi) => void;
}

/** What lies on the chosen parcel: its units, its permanent rights and its main real estate. */
export function injectParcelParts(places: Places, settings: ParcelPartSettings = {}): ParcelParts {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const { typed, loaded, refused } = settings;
  const units = injectChoice<Unit>({
    text: unitText,
    match: 'includes',
    order: UtilityFunctions.compareValues(['BagimsizBolum', 'No']),
  });
  const rights = injectChoice<Right>({
    text: rightText,
    match: 'includes',
    order: UtilityFunctions.compareValues(['DaimiMustakilHak', 'ID']),
  });
  const main = signal<ParselKaydi['anatasinmaz']>([]);

  const loader = injectLoader<Partial<ParselKaydi>>({
    above: places.parsel,
    canLoad: typed && signal(true),
    // After a refusal too: the last parcel's units must never stand under another parcel.
    clears: settings.clears ?? 'onAnswer',
    ask: () => {
      const { ada, parsel } = typed?.() ?? {
        ada: places.ada.control.value,
        parsel: places.parsel.control.value,
      };
      return genel
        .GetirBagimsizBolumDmhveAnatasinmaz(true, places.mahalle.control.value, ada, parsel)
        .pipe(refused ? identity : unlessRefused(messages, saysWhy));
    },
    fill: (answer) => {
      const parcel = wrapperIn(answer);
      units.fill(parcel?.bb);
      rights.fill(parcel?.dmh);
      main.set(rowsIn(parcel?.anatasinmaz));
    },
    loaded,
    refused,
  });

  return {
    ...loader,
    unit: { ...units, ...loader, pick: () => rights.fill() },
    right: { ...rights, ...loader, pick: () => units.fill() },
    main: main.asReadonly(),
  };
}

/** A row without its details is named by the real estate's number, and so is a right. */
function unitText({ ID, BagimsizBolum }: Unit): string {
  if (!BagimsizBolum) return String(ID);
  const { Blok, Giris, Kat, No } = BagimsizBolum;
  return [
    Blok && `Blok: ${Blok}`,
    Giris && ` ( ${Giris} ) `,
    Kat && `Kat: ${Kat}`,
    No && `No : ${No}`,
  ]
    .filter(Boolean)
    .join(' | ');
}

function rightText({ ID, DaimiMustakilHak: right }: Right): string {
  if (!right) return String(ID);
  const start = UtilityFunctions.formatDateJustDate(right.BaslamaTarihi);
  const end = UtilityFunctions.formatDateJustDate(right.BitisTarihi);
  const term = right.SureAciklama ? ` ( ${right.SureAciklama} )` : '';
  return `${start} - ${end}${term}`;
}
