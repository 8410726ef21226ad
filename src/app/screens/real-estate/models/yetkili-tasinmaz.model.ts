import { Id } from '../../../core/api/records';
import { EmlakciYetkiKaydi } from '../../../core/api/records-authorities';
import { YetkiliHisseKaydi } from '../../../core/api/records-land';
import { roundedArea } from './area';
import { HisseAlanlari } from './tasinmaz.model';

/** A share over which the user has authority. */
export interface YetkiliTasinmazModel extends HisseAlanlari {
  malikId: Id | null;
  malikAdi: string | null;
  malikBabaAdi: string | null;
  malikSoyad: string | null;
  malikTcNo: string | null;
  malikPhone: string | null;
  /** 1 lets the holder see encumbrances, 0 doesn't. */
  TakyidatGorebilir: 0 | 1 | null;
  /** 1 lets the holder apply, 0 doesn't. */
  BasvuruYapabilir: 0 | 1 | null;
  YetkiyiVeren: Partial<EmlakciYetkiKaydi['YetkiyiVeren']>;
  /** The id of the same share in the grantor's list. */
  hisseID: Id | null;
  farkliMalikControl: boolean;
}

/** Describes the share with its owner. Pass `grantorAsOwner(row)` to show who gave the authority instead. */
export function CreateYetkiliTasinmazModel(
  row: YetkiliHisseKaydi,
  differs: Partial<YetkiliTasinmazModel> = {},
): YetkiliTasinmazModel {
  const estate = row.TasinmazData;
  // Lists that name the grantor may come without the owner and his contact details.
  const { Malik: owner, UserData: contact } = row as Partial<YetkiliHisseKaydi>;
  const unit = estate.BagimsizBolum;
  return {
    ada: estate.Ada || 0,
    bbArsaPay: unit?.ArsaPay ?? null,
    bbArsaPayda: unit?.ArsaPayda ?? null,
    bbBlok: unit?.Blok ?? null,
    bbGiris: unit?.Giris ?? null,
    bbKat: unit?.Kat ?? null,
    bbNo: unit?.No ?? null,
    il: estate.Il,
    ilId: estate.IlID,
    ilce: estate.Ilce,
    ilceId: estate.IlceID,
    kurum: estate.Kurum,
    kurumId: estate.KurumID,
    mahalle: estate.Mahalle,
    mahalleId: estate.MahalleID,
    nitelik: estate.Nitelik,
    parsel: estate.Parsel,
    ustZeminId: estate.UstZeminID,
    zeminHisseId: row.ID,
    zeminId: estate.ID,
    zeminTipAciklama: estate.ZeminTipAciklama,
    yuzolcum: roundedArea(estate.Yuzolcum),
    zeminCilt: estate.ZeminCilt,
    zeminSayfa: estate.ZeminSayfa,
    zeminTapuBolumDurum: estate.ZeminTapuBolumDurum,
    zeminTapuBolumDurumAciklama: estate.ZeminTapuBolumDurumAciklama,
    malikOzetBilgi: row.MalikOzetBilgi,
    seciliMi: estate.seciliMi || false,
    malikId: owner?.ID ?? null,
    malikAdi: owner?.Ad ?? null,
    malikBabaAdi: owner?.BabaAd ?? null,
    malikSoyad: owner?.Soyad ?? null,
    malikTcNo: owner?.TCKimlikNo ?? null,
    malikPhone: contact?.phone ?? null,
    TakyidatGorebilir: null,
    BasvuruYapabilir: null,
    YetkiyiVeren: {},
    hisseID: null,
    farkliMalikControl: false,
    ID: row.ID || null,
    ...differs,
  };
}

/** The server sends the grantor's full name in one field, so all of it goes into the first name. */
export const grantorAsOwner = (row: YetkiliHisseKaydi): Partial<YetkiliTasinmazModel> => ({
  malikAdi: row.YetkiVerenAdSoyad || null,
  malikBabaAdi: null,
  malikSoyad: ' ',
  malikTcNo: row.YetkiVerenKimlikNo || null,
  malikPhone: row.YetkiVerenGSM || null,
});
