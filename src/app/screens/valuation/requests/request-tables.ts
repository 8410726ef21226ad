// How the lists of requests and of their properties are searched and printed.
import { shareSearch } from '../../../shared/liste/share-search';
import { printBody } from '../../real-estate/documents/tables';
import { DegerlemeDurumu } from './degerleme-durumu';
import { DegerlemeTalepDetaySatiri, DegerlemeTalepSatiri } from './request-rows';

export const DegerlemeTaleplerininIcindeAramaYap = shareSearch<DegerlemeTalepSatiri>({
  words: ['ETahsilatNo', 'Malik', 'Tasinmazlar'],
});

export const RaporlarinIcindeAramaYap = shareSearch<DegerlemeTalepDetaySatiri>({
  numbers: ['ZeminID', 'ZeminBrut', 'ZeminNet', 'ZeminHisseID'],
  words: ['GrupAdi', 'TarifeAdi', 'Aciklama'],
  match: 'startsWith',
});

/** A part of the status is enough, so "Ödeme Bekliyor" also keeps "Ek Ödeme Bekliyor". */
export const filterByDurum = <Row extends { Durumu?: string | null }>(
  rows: Row[],
  status: string,
): Row[] =>
  status === DegerlemeDurumu.Hepsi ? [...rows] : rows.filter((row) => row.Durumu?.includes(status));

export const printDegerlemeTalepListeIcerikDoldur = (
  rows: DegerlemeTalepSatiri[] = [],
  statusHeading = 'Durum',
) =>
  printBody(
    [statusHeading, 'Malik', 'Taşınmazlar', 'E-Tahsilat No', 'Değerleme Talep Tarihi'],
    rows,
    (row) => [row.Durumu, row.Malik, row.Tasinmazlar, row.ETahsilatNo, row.DegerlemeTalepTarihi],
  );

export const printIcinRaporListeIcerikDoldur = (rows: DegerlemeTalepDetaySatiri[]) =>
  printBody(
    ['Taşınmaz No', 'Grup', 'Tarife', 'Brüt Alan', 'Net Alan', 'Zemin Hisse ID'],
    rows,
    (row) => [
      row.ZeminID,
      row.GrupAdi,
      row.TarifeAdi,
      row.ZeminBrut,
      row.ZeminNet,
      row.ZeminHisseID,
    ],
  );
