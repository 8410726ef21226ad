import type { TableCell } from 'pdfmake/interfaces';
import { BelgeTalebiKaydi } from '../../../core/api/records-applications';
import '../../../core/text/compact-date';
import { isReadable } from '../../../core/text/dates';
import { search } from '../../../core/text/search';
import { BelgeTalebiModel } from '../../../core/upload/belge-talebi.model';
import { printBody } from '../documents/tables';

export const CreateBelgelerimViewModel = (row: BelgeTalebiKaydi): BelgeTalebiModel =>
  new BelgeTalebiModel(
    row.Aciklama,
    row.IlkKayitTarihi,
    row.BasvuruId,
    row.BasvuruSiraNumarasi,
    row.IslemId,
    row.Tip,
    row.ZeminId,
    row.ZeminHisseId,
    row.DonerSermayeOdemeTarihi,
    row.TapuHarciOdemeTarihi,
    row.OdenmeDurumu,
    row.ETahsilatNo,
    row.KurumAdi,
    row.ID,
    row.RehinID,
    Number(row.KalanGunSayisi) || '-',
  );

/** Identifiers must match whole. Dates are searched as the server wrote them. */
export function GelenVeriIcindeAramaYap(
  rows: readonly BelgeTalebiModel[],
  text: string,
): BelgeTalebiModel[] {
  return search((letters) =>
    rows.filter((row) => {
      const numbers = [row.zeminId, row.basvuruId, row.islemId];
      const texts = [
        row.basvuruTarihi,
        row.ETahsilatNo,
        row.tip,
        row.DonerSermayeOdenmeTarihi,
        row.TapuHarciOdenmeTarihi,
      ];
      return (
        numbers.some((id) => String(id) === String(Number(text))) ||
        texts.some((one) => letters(String(one ?? '')).includes(letters(text)))
      );
    }),
  );
}

export const printKurumBelgelerimIcerikDoldur = (
  rows: readonly BelgeTalebiModel[],
): TableCell[][] =>
  printBody(
    [
      'Tip',
      'Başvuru Tarihi',
      'Başvuru Id',
      'İşlem Id',
      'Ödeme Tarihi',
      'Ödeme Durumu',
      'E-Tahsilat No',
      'Zemin Hisse ID',
    ],
    rows,
    (row) => [
      row.tip,
      latest(row.basvuruTarihi),
      row.basvuruId,
      row.islemId,
      latest(row.DonerSermayeOdenmeTarihi, row.TapuHarciOdenmeTarihi),
      row.odenmeDurumu,
      row.ETahsilatNo,
      row.zeminHisseId,
    ],
  );

/** The latest of the dates that are given, as "05.03.2026 14:07". */
function latest(...dates: (string | null)[]): string {
  const date = new Date(Math.max(...dates.flatMap((one) => (one ? Date.parse(one) : []))));
  return isReadable(date) ? date.toCompactISOString() : '';
}
