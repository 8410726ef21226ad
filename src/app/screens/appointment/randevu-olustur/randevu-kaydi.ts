import { Id, RandevuKaydi } from '../../../core/api/records';

/** What the steps have gathered. */
export interface Booking {
  tcNo: string;
  Ad: string;
  Soyad: string;
  yetkiVerenTcNo: string;
  gsm: string;
  email: string;
  mudurlukID: Id;
  mudurlukAdres: string;
  islemSecimi: string;
  randevuTarihReq: string;
  randevuTarihv2: string;
}

/** `randevuSiraNo` is provisional: the server gives the real number. */
export const randevuKaydi = (
  booking: Booking,
  randevuSiraNo: number | undefined,
): RandevuKaydi => ({
  _x003C_ID_x003E_k__BackingField: '44072977',
  id: '0',
  Aciklama: booking.mudurlukAdres,
  Ad: booking.Ad,
  AkitTip: 'Diger',
  Cep: booking.gsm,
  DogumYil: '',
  Durum: 'RandevuAlindi',
  Email: booking.email,
  IptalErtelemeTip: 'Diger',
  KN: booking.tcNo,
  Kaynak: 'OnlineRandevu',
  KurumId: booking.mudurlukID,
  No: randevuSiraNo,
  RandevuTarihi: booking.randevuTarihReq,
  Soyad: booking.Soyad,
  Tarih: new Date().toISOString(),
  TellaliyeKN: booking.yetkiVerenTcNo || '0',
  Tip: booking.islemSecimi,
  UstRandevuId: '0',
  YonlendirilmisBankoId: '0',
  randevuTarihv2: booking.randevuTarihv2,
});

export function smsOf({ Ad, Soyad, randevuTarihv2, No, Cep, KurumId }: RandevuKaydi) {
  const [day, time] = randevuTarihv2.split(' ');
  const numbered = No ? `${No} sistem numarası ile ` : '';
  return {
    cep: Cep,
    mesaj: `Sayın ${Ad} ${Soyad} ${day} tarih ${time} saatine almış olduğunuz randevunuz ${numbered}kaydedilmiştir.`,
    kurumId: KurumId,
  };
}
