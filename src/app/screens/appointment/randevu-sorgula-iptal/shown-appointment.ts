import { RandevuSatiri } from '../../../core/api/records-appointments';
import { officeTime } from '../office-time';

/** The server's row with display texts in place of its words. A cancellation sends it back whole. */
export interface ShownAppointment extends RandevuSatiri {
  RandevuTarihi: string;
  iptalButton?: true;
}

const cancelled = 'OnlineRandevuIptal';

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

/** The search is case-sensitive. A cleared search is one space, and keeps a row without a date too. */
export const matches = (row: ShownAppointment, aramaMetni: string): boolean =>
  aramaMetni === ' ' ||
  [row.No, row.RandevuTarihi, row.Tip, row.Durum].some((text) =>
    String(text ?? '').includes(aramaMetni),
  );
