import { settings } from '../../../../../environments/settings';
import type { Id } from '../../../../core/api/records';
import type { TapuBilgisi, TapuHissedari } from '../../../../core/api/records-title';
import { areaText, shortDate } from '../document-texts';
import { ownerName } from '../owner-summary';
import { share, shareOfArea } from '../title-record/values';
import { blueForm, DeedForm, redForm } from './deed-forms';

/** What a deed says, row by row as its form has the boxes. */
export interface Deed {
  form: DeedForm;
  place: string[][];
  unit: string[][];
  owners: string[];
  /** The real estate's number and kind. */
  estate: string;
  journal: string;
  /** The QR code leads to the public page of the parcel, not to the document. */
  qrContent: string;
}

/**
 * The red deed, of the share for which it was ordered.
 * `wholeSummaries`: institutions see the owners' identity numbers.
 */
export function createTapuSenetBelgesiWithBagimsizBolum(
  record: TapuBilgisi,
  wholeSummaries: boolean,
  shareId: Id | null = null,
): Deed {
  const { AnaTasinmaz: parcel, BagimsizBolum: unit, MahalleID, Ada, Parsel, CiltNo } = record;
  return {
    form: redForm,
    place: texts([
      [record.Il],
      [record.Ilce],
      [record.Mahalle],
      [Ada, Parsel],
      [areaText((parcel ?? record).Yuzolcum, ' m2')],
      [parcel?.Nitelik],
    ]),
    unit: texts([
      [record.Nitelik || '-', share(unit?.ArsaPay, unit?.ArsaPayda), ' '],
      [
        [unit?.Blok, unit?.Giris, unit?.Kat].map((part) => part || ' ').join('/'),
        unit?.No,
        CiltNo && `${CiltNo} - ${record.SayfaNo ?? ''}`,
      ],
    ]),
    owners: ownersOf(record).map((owner) =>
      joined(nameOf(owner, wholeSummaries, '-'), shareOf(owner)),
    ),
    estate: `${record.zeminID} - ${unit?.ZeminTip ?? ''}`,
    journal: journalOf(record, shareId),
    qrContent:
      MahalleID && Ada && Parsel
        ? parcelLink(`${MahalleID}/${Ada}/${Parsel}`)
        : settings.parcelQueryPage,
  };
}

/** The blue deed, likewise. */
export function createTapuSenetBelgesiWithoutBagimsizBolum(
  record: TapuBilgisi,
  wholeSummaries: boolean,
  shareId: Id | null = null,
): Deed {
  return {
    form: blueForm,
    place: texts([
      [record.Il],
      [record.Ilce],
      [record.Mahalle],
      [record.Mevkii],
      [record.Ada, record.Parsel],
      [areaText(record.Yuzolcum, ' m2'), `${record.CiltNo || '-'}/${record.SayfaNo || '-'}`],
      [record.Nitelik],
    ]),
    unit: [],
    owners: ownersOf(record).map((owner) => {
      const own = shareOfArea(record.Yuzolcum, owner.HissePay, owner.HissePayda);
      return joined(nameOf(owner, wholeSummaries, ' '), shareOf(owner), areaText(own));
    }),
    estate: `${record.zeminID} - ${record.Tip}`,
    journal: journalOf(record, shareId),
    qrContent: parcelLink(`ara/id/${record.zeminID}`),
  };
}

/** What isn't known is left out. The name stands first in any case. */
const joined = (name: string, ...rest: string[]): string =>
  [name, ...rest.filter((text) => text.trim())].join(' - ');

const texts = (rows: (string | null | undefined)[][]): string[][] =>
  rows.map((row) => row.map((text) => text || ' '));

const ownersOf = ({ Hissedar }: Partial<TapuBilgisi>): TapuHissedari[] => Hissedar ?? [];

const nameOf = ({ MalikOzetBilgi }: TapuHissedari, whole: boolean, nameless: string): string =>
  whole ? MalikOzetBilgi || ' ' : ownerName(MalikOzetBilgi) || nameless;

/** Two missing numbers are equal too, but they don't make a full share. */
const shareOf = ({ HissePay, HissePayda }: TapuHissedari): string =>
  HissePay && HissePay === HissePayda ? 'Tam' : share(HissePay, HissePayda);

/** A deed certifies the entry by which its own share was acquired. A co-owner's may be a later one. */
function journalOf({ Hissedar, TesisIslem }: Partial<TapuBilgisi>, shareId: Id | null): string {
  const own = Hissedar?.find(({ ID }) => ID === String(shareId));
  const entry = (own ?? { TesisIslem }).TesisIslem?.Yevmiye;
  return entry ? [shortDate(entry.Tarih), entry.YevmiyeNo].join(' - ') : ' ';
}

/** The random digits at the end give each deed a link of its own. */
const parcelLink = (place: string): string =>
  `${settings.parcelQueryPage}#${place}/${Math.random().toFixed(16).replace('.', '')}`;
