import { KurumModel } from '../../../../core/aktif-kullanici.model';
import { Id } from '../../../../core/api/records';

/** Who asks for an operation, and when. The letter and all records take these from one place. */
export interface Signer {
  ID: Id;
  Portal: string;
  /** First name and surname. */
  name: string;
  kurum: KurumModel;
  /** The user's unit and title. They are null when the institution hasn't recorded them. */
  birim: string | null;
  unvan: string | null;
  now: Date;
}
