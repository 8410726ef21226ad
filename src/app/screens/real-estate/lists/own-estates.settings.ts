import { Observable } from 'rxjs';
import { Id } from '../../../core/api/records';
import { TasinmazKaydi, TasinmazListesiCevabi } from '../../../core/api/records-land';
import { ListeSecenegi } from '../../../shared/liste/descriptors';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { EstateHeadings } from '../documents/estate-rows';
import { TasinmazModel } from '../models/tasinmaz.model';

/** The page, search and type that the list requests. */
export interface EstateQuery {
  pageSize: number;
  page: number;
  /** This is a single space after the user has cleared a search. */
  searchText: string;
  /** One of the `types`, with its name as the user sees it. */
  type?: { key: Id; name: string };
}

/** What differs between the portals' lists of own real estates. All texts are keys. */
export interface OwnEstatesSettings {
  yardimKutusu: YardimKutusu;
  headings: EstateHeadings;
  /** The title and headings of the printed list. Without them it gets the default ones. */
  print?: { title?: string; headings?: EstateHeadings };
  /** When types are given, nothing is requested until the user has chosen one. */
  types?: readonly (ListeSecenegi & { key: Id; value: string })[];
  /** Whether each row offers its architectural project. */
  projects?: boolean;
  ask: (query: EstateQuery) => Observable<TasinmazListesiCevabi>;
  /** Overrides the fields that this list fills differently from the others. */
  differs?: (row: TasinmazKaydi) => Partial<TasinmazModel>;
  /** Whether an error in the answer clears the rows on screen. */
  errorClearsRows?: boolean;
  /** Where to navigate after a refusal or an answer without data, and the message for each. */
  refusal?: { leadsTo: string; refused: string; withoutData: string };
  /** Whether `noRecordText` is only for an answer without a list, and not for an empty list. */
  explainsOnlyMissingList?: boolean;
  /** The text for an empty list. Return undefined to keep the default text of app-liste. */
  noRecordText: (query: EstateQuery) => [key: string, values: object] | undefined;
}
