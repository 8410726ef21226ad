import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { Id } from '../../../core/api/records';
import { BilgiKaydi, IslemKaydi, IslemTuruKaydi } from '../../../core/api/records-applications';
import { YuklemeCevabiModel } from '../../../core/upload/yukleme-sonucu.model';
import { FieldValue } from './descriptors';
import { AttachedFile } from './documents';
import { KurumBilgileriModel } from './offices';
import { PortalTip, Share } from './share';

export type FilledField = Pick<BilgiKaydi, 'bilgiadi' | 'aciklama' | 'grupid'> & {
  value: FieldValue;
};

/** What was saved about the party of one share, or of an application without shares. */
export interface SavedParty {
  item: Share | null;
  TarafSecimi: string;
  formData: FilledField[];
}

/** All that the user confirmed. The request and the PDF are both made from it, so they agree. */
export interface Draft {
  user: AktifKullaniciModel;
  portal_tip: PortalTip;
  tur: IslemTuruKaydi;
  islem: IslemKaydi;
  islemTuruAd: string;
  islemAciklamasi: string;
  yetki_tip: Id;
  selectedItemList: Share[];
  tasinmazsizAciklama: string;
  kurumBilgileri: KurumBilgileriModel;
  /** The applicant's fields: the system's with their values, and the user's. */
  applicant: { servis: FilledField[]; kullanici: BilgiKaydi[] };
  parties: SavedParty[];
  /** The codes of party and representation of the entry shown last. Empty without parties. */
  partyCode: string;
  files: AttachedFile[];
  agreement: { title: string; text: string };
}

/** A file that has reached the server. */
export interface Uploaded {
  file: Pick<AttachedFile, 'BelgeTip' | 'belge'>;
  Response: Required<Pick<YuklemeCevabiModel, 'filename' | 'size'>>;
}
