import { RandevuSatiri } from '../../../core/api/records-appointments';
import { Letters, search } from '../../../core/text/search';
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

/** Capitals and marks count, until nothing fits. A cleared search is one space, and keeps every row. */
export function matching(rows: ShownAppointment[], aramaMetni: string): ShownAppointment[] {
  if (!aramaMetni.trim()) return rows;
  const find = (letters: Letters) =>
    rows.filter(({ No, RandevuTarihi, Tip, Durum }) =>
      [No, RandevuTarihi, Tip, Durum].some((text) =>
        letters(String(text ?? '')).includes(letters(aramaMetni)),
      ),
    );
  const exact = find((text) => text);
  return exact.length ? exact : search(find);
}
