import { ApiCevabi, Id, RandevuKaydi } from '../records';
import {
  RandevuListesi,
  RandevuSaatleri,
  RandevuSayisi,
  RandevuSonucu,
  TatilGunleri,
} from '../records-appointments';
import { RegistrationOperations } from './registration-operations';

/** Appointments at the offices. */
export abstract class AppointmentOperations extends RegistrationOperations {
  EkleYeniRandevu(randevu_data: RandevuKaydi) {
    return this.saving('appointments').submit<Partial<ApiCevabi<RandevuSonucu>>>('KaydetRandevu', {
      randevu_data,
    });
  }

  SmsGonder(sms_data: { cep: string; mesaj: string; kurumId: Id }) {
    return this.mayBeEmpty.submit<Partial<ApiCevabi> | null>('SmsGonder', { sms_data });
  }

  /** `randevu_data` identifies the person whose appointments are listed. */
  GetirRandevuListe(randevu_data: string) {
    return this.post<ApiCevabi<RandevuListesi>>('GetirRandevuTCKNDen', { randevu_data });
  }

  GetirKurumRandevuSaatDilimleri(randevu_data: { corporationId: Id; tip: string; date: unknown }) {
    return this.post<ApiCevabi<RandevuSaatleri>>('GetirKurumRandevuSaatDilimleri', {
      randevu_data,
    });
  }

  GetTatilGunleri(randevu_data: { kurumId: Id }) {
    return this.post<ApiCevabi<TatilGunleri>>('GetTatilGunleri', { randevu_data });
  }

  GetirRandevuListeSayisi() {
    return this.post<RandevuSayisi>('GetirRandevuListeSayisi');
  }

  /** `randevu_data` is the appointment's whole row. The answer may have any form, or none. */
  IptalRandevu(randevu_data: object, randevu_tarih: string) {
    return this.saving('appointments').mayBeEmpty.submit<Partial<ApiCevabi> | null>(
      'GuncelleRandevu',
      {
        randevu_data,
        randevu_tarih,
      },
    );
  }
}
