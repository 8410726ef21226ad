import { YetkiTalebi } from '../../../core/api/records-authorities';
import { roundedArea } from '../../real-estate/models/area';

/** One share of an estate agent's request. The owner's answer sends it back whole. */
export type YetkiTalepTasinmazModel = ReturnType<typeof CreateTasinmazModel>;

export const CreateTasinmazModel = ({ TasinmazBilgi: share, ...request }: YetkiTalebi) => ({
  TableID: request.ID,
  zeminId: share.ZeminID,
  AltTasinmazID: share.AltTasinmazID,
  Tip: share.Tip,
  Il: share.IlAdi,
  Ilce: share.IlceAdi,
  Kurum: share.KurumAdi,
  Mahalle: share.MahalleAdi,
  MahalleID: share.MahalleID,
  KurumID: share.KurumID,
  Mevkii: share.Mevkii,
  Nitelik: share.Nitelik,
  CiltNo: share.ZeminCilt,
  SayfaNo: share.ZeminSayfa,
  Yuzolcum: roundedArea(share.YuzOlcum),
  Pafta: share.Pafta,
  Ada: share.AdaNo || 0,
  Parsel: share.ParselNo,
  Eklenti: share.Eklenti,
  Teferruat: share.Teferruat,
  Muhdesat: share.Muhdesat,
  TapuBolumDurum: share.ZeminTapuBolumDurum,
  malikID: share.malikID,
  MalikOzetBilgi: share.MalikOzetBilgi,
  hisseID: share.ZeminHisseID,
  malikTip: share.malikTip,
  Pay: share.Pay,
  Payda: share.Payda,
  bbNo: share.BagimsizBolumNo ?? null,
  Red: request.Red,
  Onay: request.Onay,
  YetkiliUserTcNo: request.YetkiliUserTcNo,
  EmlakciID: request.EmlakciID,
});
