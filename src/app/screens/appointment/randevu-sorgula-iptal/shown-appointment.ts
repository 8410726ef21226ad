import { RandevuSatiri } from '../../../core/api/records-appointments';
import { shareSearch } from '../../../shared/liste/share-search';
import { officeTime } from '../office-time';

/** The server's row with display texts in place of its words. A cancellation sends it back whole. */
export interface ShownAppointment extends RandevuSatiri {
  RandevuTarihi: string;
  iptalButton?: true;
}

export const cancelled = 'OnlineRandevuIptal';

const states: Record<string, string> = {
  [cancelled]: 'Randevu iptal edildi.',
  RandevuAlindi: 'Randevu oluşturuldu.',
  BelgeBasvuruYapildi: 'Belge başvurusu yapıldı.',
  BasvuruBasvuruYapildi: 'Başvuru yapıldı.',
  BankodaEksikBelgeTespitEdildi: 'Bankoda eksik belge tespit edildi.',
};

const kinds: Record<string, string> = { BelgeTalebi: 'Belge Talebi', Basvuru: 'Başvuru' };

export const asShown = (
  row: RandevuSatiri,
  toTitleCase: (name: string) => string,
): ShownAppointment => ({
  ...row,
  Ad: row.Ad && toTitleCase(row.Ad),
  Soyad: row.Soyad && toTitleCase(row.Soyad),
  RandevuTarihi: officeTime(row.RandevuTarihi),
  Durum: states[row.Durum ?? ''] ?? row.Durum,
  Tip: kinds[row.Tip ?? ''] ?? row.Tip,
  ...(row.Durum !== cancelled && { iptalButton: true }),
});

export const matching = shareSearch<ShownAppointment>({
  words: ['No', 'RandevuTarihi', 'Tip', 'Durum'],
});
