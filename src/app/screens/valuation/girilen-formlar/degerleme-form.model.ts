import { Id } from '../../../core/api/records';
import { GirilenDegerlemeFormu } from '../../../core/api/records-valuation';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';

/** An entered valuation form, as the list shows it. */
export interface DegerlemeFormModel {
  /** The form's answers are asked for under this id. */
  KaydetDegerlemeFormID: Id;
  TasinmazId: Id | null | undefined;
  /** The form's documents are kept under this id. */
  Id: Id;
  DegerlemeTarihi: string;
  RaporTarihi: string;
  DegerlemeyiYapanKullanici: string;
  /** For the list's information and location buttons. */
  zeminId?: Id;
}

export const userName = (by: {
  KullaniciAdi?: string | null;
  KullaniciSoyadi?: string | null;
}): string => [by.KullaniciAdi, by.KullaniciSoyadi].filter(Boolean).join(' ');

export function CreateModel(row: GirilenDegerlemeFormu): DegerlemeFormModel {
  const date = row.Tarih ? UtilityFunctions.formatDateJustDate(row.Tarih) : '';
  return {
    KaydetDegerlemeFormID: row.KaydetDegerlemeFormID,
    TasinmazId: row.TasinmazID,
    Id: row.ID,
    DegerlemeTarihi: date,
    RaporTarihi: date,
    DegerlemeyiYapanKullanici: userName(row),
    ...(row.TasinmazID ? { zeminId: row.TasinmazID } : {}),
  };
}
