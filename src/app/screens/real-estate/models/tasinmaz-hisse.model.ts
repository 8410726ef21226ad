import { Id } from '../../../core/api/records';
import { TasinmazHisseKaydi } from '../../../core/api/records-land';
import { roundedArea } from './area';

/** A share by the names of the title form, as lists of authorities and declarations show it. */
export interface TasinmazHisseModel extends Omit<TasinmazHisseKaydi, 'BagimsizBolum' | 'Hisse'> {
  Yuzolcum: number;
  Ada: Id;
  Parsel: Id;
  /** 1 lets the holder of an authority see encumbrances, 0 doesn't. */
  TakyidatGorebilir: 0 | 1 | null;
  /** 1 lets him apply, 0 doesn't. */
  BasvuruYapabilir: 0 | 1 | null;
  /** The declaration that nothing may be done with the share. */
  IslemYapilamazBeyanBilgileri: object | null;
  tasinmazKimlikNo: Id | null;
  bbNo: string | null;
  /** The authority to which the row belongs. */
  YetkiID: Id | null;
  /** Cards have the button of the row. */
  showbuttonCardView: boolean;
}

/** `differs`: what the list of a screen puts in itself. */
export const CreateTasinmazHisseModel = (
  row: TasinmazHisseKaydi,
  differs: Partial<TasinmazHisseModel> = {},
): TasinmazHisseModel => ({
  ID: row.ID,
  AltTasinmazID: row.AltTasinmazID,
  Tip: row.Tip,
  Il: row.Il,
  Ilce: row.Ilce,
  Kurum: row.Kurum,
  Mahalle: row.Mahalle,
  MahalleID: row.MahalleID,
  KurumID: row.KurumID,
  Mevkii: row.Mevkii,
  Nitelik: row.Nitelik,
  CiltNo: row.CiltNo,
  SayfaNo: row.SayfaNo,
  Yuzolcum: roundedArea(row.Yuzolcum),
  Pafta: row.Pafta,
  Ada: row.Ada || 0,
  Parsel: row.Parsel || 0,
  Eklenti: row.Eklenti,
  Teferruat: row.Teferruat,
  Muhdesat: row.Muhdesat,
  TapuBolumDurum: row.TapuBolumDurum,
  malikID: row.malikID,
  MalikOzetBilgi: row.MalikOzetBilgi,
  hisseID: row.hisseID,
  malikTip: row.malikTip,
  Pay: row.Pay,
  Payda: row.Payda,
  TakyidatGorebilir: null,
  BasvuruYapabilir: null,
  IslemYapilamazBeyanBilgileri: null,
  tasinmazKimlikNo: 0,
  bbNo: row.BagimsizBolum?.No ?? null,
  YetkiID: null,
  showbuttonCardView: true,
  ...differs,
});
