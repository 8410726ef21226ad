import { Id } from '../../../core/api/records';
import { HisseAlanlari } from '../../real-estate/models/tasinmaz.model';
import { YetkiliTasinmazModel } from '../../real-estate/models/yetkili-tasinmaz.model';

export type PortalTip = 'vatandas' | 'kurum' | 'sirket' | 'emlakci';

/** A row of any host. Only shares under an authority name their owner. */
export interface Share
  extends
    Omit<HisseAlanlari, 'ada'>,
    Partial<Pick<YetkiliTasinmazModel, 'malikAdi' | 'malikSoyad' | 'malikTcNo' | 'malikPhone'>> {
  ada: Id | null;
  Pay?: number | null;
  Payda?: number | null;
  AltTasinmaz?: { Yuzolcum?: number | null } | null;
}

/** As what somebody applies for another owner's share: as a proxy, as the buyer, and so on. */
export interface BasvuranKisiTipModel {
  basvuranKisiTip: string;
  basvuranAdi: string;
}
