import { DegerlemeciBasvurusu } from '../../../core/api/records-valuation';
import '../../../core/text/compact-date';
import { Translate } from '../../../core/translation/text';
import { printBody } from '../../../screens/real-estate/documents/tables';
import { onCards } from '../../../shared/liste/columns';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import {
  CreateDegerlemeciBasvuruModel,
  DegerlemeciBasvuruModel,
  officeName,
} from '../basvuru-takip/degerlemeci-basvuru.model';

/** What differs between an appraiser's two lists of fees. Texts are keys. */
export interface AppraiserFeeSettings {
  fee: 'deed' | 'service';
  odemeDurum: number;
  total: 'KayitSayisi' | 'ToplamKayitSayisi';
  yardimKutusu: YardimKutusu;
  columns: ListeKolonu[];
  estatesButton: string;
  printDataTableBaslik: string;
  loadFailed: string;
  estatesFailed: string;
  toRow(application: DegerlemeciBasvurusu, text: Translate): DegerlemeciBasvuruModel;
  print(applications: DegerlemeciBasvurusu[], text: Translate): unknown[][];
}

export const deedFees: AppraiserFeeSettings = {
  fee: 'deed',
  odemeDurum: 3,
  total: 'KayitSayisi',
  yardimKutusu: { portal: 'Degerlemeci', icerikKod: 'basvuruHarcOdeme' },
  columns: [
    { key: 'eOdemeSeriNo', value: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_3' },
    {
      key: 'BasvuruTarih',
      value: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_4',
      isDate: true,
    },
    { key: 'BasvuruSiraNo', value: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_5' },
    { key: 'tasinmazlar', value: 'app_basvuru_tapu_harci_degerlemeci_ts_6' },
    { key: 'tapu_harci', value: 'app_basvuru_tapu_harci_degerlemeci_ts_7' },
  ].map(onCards),
  estatesButton: 'app_basvuru_tapu_harci_degerlemeci_ts_1',
  printDataTableBaslik: 'app_basvuru_tapu_harci_degerlemeci_ts_8',
  loadFailed: 'app_basvuru_tapu_harci_degerlemeci_ts_9',
  estatesFailed: 'app_basvuru_tapu_harci_degerlemeci_ts_17',
  toRow: deedFeeRow,
  print: printBasvuruTapuHarciIcerikDoldur,
};

export const serviceFees: AppraiserFeeSettings = {
  fee: 'service',
  odemeDurum: 4,
  total: 'ToplamKayitSayisi',
  yardimKutusu: { portal: 'Degerlemeci', icerikKod: 'basvuruDonerSermayeOdeme' },
  columns: [
    { key: 'eOdemeSeriNo', value: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_3' },
    { key: 'BasvuruTarih', value: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_4' },
    { key: 'BasvuruSiraNo', value: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_5' },
    { key: 'tasinmazlar', value: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_6' },
    { key: 'doner_sermaye_harci', value: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_7' },
  ].map(onCards),
  estatesButton: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_1',
  printDataTableBaslik: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_8',
  loadFailed: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_9',
  estatesFailed: 'app_basvuru_doner_sermaye_harci_degerlemeci_ts_17',
  toRow: CreateDegerlemeciBasvuruModel,
  print: printBasvuruDonerSermayeIcerikDoldur,
};

/** A row without the nested fields is read by its flat ones. */
function deedFeeRow(row: DegerlemeciBasvurusu): DegerlemeciBasvuruModel {
  const nested = row.BasvuruBilgileri;
  return {
    KurumAdi: officeName(nested?.KurumAdi ?? row.KurumAdi),
    BasvuruTarih: nested?.BasvuruTarihi ?? row.BasvuruTarihi,
    BasvuruSiraNo: nested?.SiraNo ?? row.BasvuruSiraNo ?? '',
    OdemeDurumu: '',
    BasvuruId: row.BasvuruId,
    IslemId: row.IslemId,
    ID: row.ID,
    eOdemeSeriNo: nested?.EOdemeSeriNo ?? row.MakbuzNo ?? '',
    BasvuruKaldirDynamicRowButton: false,
    SelectRowBorderPaint: false,
  };
}

function paymentState(code: number | undefined): string {
  if (code === 3) return 'app_basvuru_tapu_harci_degerlemeci_ts_14';
  if (code === 2) return 'app_basvuru_tapu_harci_degerlemeci_ts_15';
  return 'app_basvuru_tapu_harci_degerlemeci_ts_16';
}

function printBasvuruTapuHarciIcerikDoldur(applications: DegerlemeciBasvurusu[], text: Translate) {
  const headings = [
    text('app_basvuru_tapu_harci_degerlemeci_ts_10'),
    text('app_basvuru_tapu_harci_degerlemeci_ts_11'),
    text('app_basvuru_tapu_harci_degerlemeci_ts_12'),
    text('app_basvuru_tapu_harci_degerlemeci_ts_13'),
  ];
  return printBody(headings, applications, (row) => [
    row.EOdemeSeriNo ?? row.MakbuzNo,
    row.BasvuruTarihi && new Date(row.BasvuruTarihi).toCompactISOString(),
    row.IslemId,
    text(paymentState(row.Durumu)),
  ]);
}

function printBasvuruDonerSermayeIcerikDoldur(
  applications: DegerlemeciBasvurusu[],
  text: Translate,
) {
  const headings = [
    'Tapu Müdürlüğü',
    text('app_basvuru_doner_sermaye_harci_degerlemeci_ts_10'),
    text('app_basvuru_doner_sermaye_harci_degerlemeci_ts_11'),
    'Başvuru Sıra No',
    text('app_basvuru_doner_sermaye_harci_degerlemeci_ts_12'),
    text('app_basvuru_doner_sermaye_harci_degerlemeci_ts_13'),
  ];
  const rows = applications.map((one) => CreateDegerlemeciBasvuruModel(one, text));
  return printBody(headings, rows, (row) => [
    row.KurumAdi,
    row.eOdemeSeriNo,
    row.BasvuruTarih,
    row.BasvuruSiraNo,
    row.IslemId,
    row.OdemeDurumu,
  ]);
}
