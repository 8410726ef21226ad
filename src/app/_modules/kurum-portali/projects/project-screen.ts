import { Id } from '../../../core/api/records';
import { MimariProjeKaydi } from '../../../core/api/records-institutions';

export type ProjectScreen = 'sorguForm' | 'ayrinti' | 'yeniKayit' | 'projeGoster';

/** The parcel of a record that isn't on the server yet. */
export interface NewLocation {
  IlId: Id | null;
  IlAdi: string;
  IlceId: Id | null;
  IlceAdi: string;
  MahalleId: Id | null;
  MahalleAdi: string;
  Ada: Id;
  Parsel: Id | null;
}

/** A row of the query's result, or a location. A location gains a record's fields when it is saved. */
export type ProjectRecord = Partial<MimariProjeKaydi & NewLocation>;

/** A value for a control of the new-document form, or a reference that the save passes on. */
export interface AktarilanDeger {
  field: string;
  val: unknown;
  /** Converts `val` to a number, which the selects need. */
  number?: boolean;
  readOnly?: boolean;
}
