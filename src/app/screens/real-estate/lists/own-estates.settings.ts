import { Observable } from 'rxjs';
import { Id } from '../../../core/api/records';
import { TasinmazKaydi, TasinmazListesiCevabi } from '../../../core/api/records-land';
import { ListeSecenegi } from '../../../shared/liste/descriptors';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { TasinmazModel } from '../models/tasinmaz.model';

/** What a list asks for. */
export interface EstateQuery {
  pageSize: number;
  page: number;
  /** One blank after a search was cleared. */
  searchText: string;
  /** One of the `types`, with its name as the user sees it. */
  type?: { key: Id; name: string };
}

/** In what the lists of somebody's own real estates differ. Texts are keys. */
export interface OwnEstatesSettings {
  yardimKutusu: YardimKutusu;
  /** Of the columns, in their order. */
  headings: readonly string[];
  /** Of the printed list, with its title; without them it has the usual ones. */
  print?: { title?: string; headings: readonly string[] };
  /** Kinds of which the user chooses one before anything is asked. */
  types?: readonly (ListeSecenegi & { key: Id; value: string })[];
  ask: (query: EstateQuery) => Observable<TasinmazListesiCevabi>;
  /** Where this list shows something else than others do. */
  differs?: (row: TasinmazKaydi) => Partial<TasinmazModel>;
  /** An error takes away the rows shown before. */
  errorClearsRows?: boolean;
  /** Where a refusal, or an answer without data, leads, and what is said of them. */
  refusal?: { leadsTo: string; refused: string; withoutData: string };
  /** A key and what is put into its text; the list has a text of its own. */
  noRecordText: (query: EstateQuery) => [key: string, values: object] | undefined;
}

/** `count` keys of a stem, beginning with the number `first`. */
export const keysOf = (stem: string, first: number, count: number): string[] =>
  Array.from({ length: count }, (_, place) => `${stem}_${first + place}`);
