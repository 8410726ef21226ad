import { DegerlemeFormAlani } from '../app/core/api/records-valuation';

export const options = [
  { Id: 5, Anahtar: 1, Deger: 'Bir' },
  { Id: 6, Anahtar: 0, Deger: 'Sıfır' },
];

/** An optional field of a valuation form, labelled with its code. */
export const formField = (
  KodAdi: string,
  VeriTuruId: number,
  { Lookups, ...more }: Partial<DegerlemeFormAlani> & { Lookups?: typeof options } = {},
): DegerlemeFormAlani => ({
  IstenecekSira: 0,
  ZorunluMu: 0,
  BilgiId: 0,
  Bilgi: { Adi: KodAdi, KodAdi, VeriTuruId, Lookups },
  ...more,
});
