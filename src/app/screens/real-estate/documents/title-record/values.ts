import type { TapuBilgisi, TapuIslemi } from '../../../../core/api/records-title';
import { UtilityFunctions } from '../../../../core/helpers/utility-functions';

type NumberText = string | null | undefined;

/** Numbers come as texts; an empty one counts as nothing. */
const read = (text: NumberText): number => Number(text ?? 0);
const readable = (...texts: NumberText[]): boolean => texts.every((text) => !isNaN(read(text)));

export const withDecimals = (text: NumberText): string =>
  readable(text) ? read(text).toFixed(2) : (text ?? '');

/** After many inheritances a share has more digits than a number holds. */
const whole = (text: NumberText): string =>
  /^\d+$/.test(text ?? '') ? (text ?? '') : read(text).toFixed(0);

/** 1/4; a blank when one of the two is no number. */
export const share = (part: NumberText, of: NumberText): string =>
  readable(part, of) ? `${whole(part)}/${whole(of)}` : ' ';

/** What an owner has of the whole area. */
export function shareOfArea(area: NumberText, part: NumberText, of: NumberText): string {
  const own = (read(area) * read(part)) / read(of);
  return (Number.isFinite(own) ? own : 0).toFixed(2);
}

/** SELVİLİ K is the village Selvili, with M it is a neighbourhood. Other names stand as they came. */
export function placeName(name: string): string {
  const [first = '', kind] = name.split(' ');
  if (kind === 'K') return `${first} Köyü`;
  return kind === 'M' ? `${first} Mah.` : name;
}

/** The larger of two texts asks for more height, measured by what its last line holds. */
export function rowHeight(first: string | null | undefined, second?: string | null): number | '*' {
  const rest = Math.max(first?.length ?? 0, second?.length ?? 0);
  return rest > 27 && rest % 28 ? 4 * (rest % 28) : '*';
}

/** How a share was gained or lost, "-" when it wasn't. */
export function transaction(entry: TapuIslemi | undefined, separator: string): string {
  if (!entry || String(entry.ID) === '0') return '-';
  const { IslemTanimAd, Yevmiye } = entry;
  const date = UtilityFunctions.formatDateJustDate(Yevmiye?.Tarih, separator);
  return `${IslemTanimAd} ${date} ${Yevmiye?.YevmiyeNo ?? ''}`;
}

/** Names a real estate in one line, with what is known of it. */
export const describe = (record: TapuBilgisi): string =>
  [
    record.Kurum,
    record.Mahalle,
    record.TapuBolumDurum && `(${record.TapuBolumDurum})`,
    record.Ada && `${record.Ada} Ada`,
    record.Parsel && `${record.Parsel} Parsel`,
    record.BagimsizBolum?.No && `${record.BagimsizBolum.No} nolu Bağ. Bölüm`,
  ]
    .filter(Boolean)
    .join(' - ');
