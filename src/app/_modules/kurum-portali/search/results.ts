import { estatesIn } from '../../../core/api/readable';
import { SorgulananTasinmazKaydi, TasinmazListesiCevabi } from '../../../core/api/records-land';
import {
  TasinmazAramaOlayi,
  TasinmazAramaTipi,
} from '../../../core/api/tasinmaz-ara-bilesen.service';
import {
  AramaSatiri,
  CreateArananTasinmazModel,
} from '../../../screens/real-estate/models/aranan-tasinmaz.model';
import { TasinmazModel } from '../../../screens/real-estate/models/tasinmaz.model';

export interface SearchResult extends TasinmazAramaOlayi<TasinmazModel> {
  /** What was asked for, in words. A printed list must say it, or the rows would read as everybody's. */
  restrictedTo?: string[];
}

/**
 * A successful result that holds all of its rows. A list of them says for what they were `sought`, and
 * `none` says it in a sentence.
 */
export const found = (
  type: TasinmazAramaTipi,
  data: TasinmazModel[],
  none = '',
  sought: string[] = [],
): SearchResult => ({
  data,
  message: data.length ? '' : none,
  success: true,
  printDataTableBaslik: '',
  totalCount: data.length,
  type,
  restrictedTo: data.length ? sought : [],
});

/** The host shows the message as an error. A form that has told the user itself gives none. */
export const refused = (type: TasinmazAramaTipi, message = ''): SearchResult => ({
  ...found(type, []),
  message,
  success: false,
});

/** The shares of the one real estate that was asked for by its system number. */
export const sharesIn = ({ data }: TasinmazListesiCevabi<SorgulananTasinmazKaydi>) =>
  estatesIn(data).map((row) =>
    CreateArananTasinmazModel(
      withShownArea(row.hisseID ? { ...row, zeminHisseId: row.hisseID } : row),
    ),
  );

/** Writes the area with two more digits than its whole part has: "1234.57", but "0.500". */
export function withShownArea(row: AramaSatiri): AramaSatiri {
  const area = parseFloat(String(row.Yuzolcum));
  if (!row.Yuzolcum || !Number.isFinite(area)) return row;
  // The area stays a text from here on, because a number would lose its closing zeros.
  const Yuzolcum: unknown = area.toPrecision(String(Math.trunc(area)).length + 2);
  return { ...row, Yuzolcum } as AramaSatiri;
}
