import { Id } from '../../../core/api/records';
import { BasvuruModel } from '../../real-estate/models/basvuru.model';

/** The fields of a row that a fee page can print. */
export type PrintedRow = Record<
  keyof Pick<
    BasvuruModel,
    'EOdemeSeriNo' | 'BasvuruTarihi' | 'BasvuruId' | 'Durumu' | 'IslemTanim' | 'KurumAdi' | 'SiraNo'
  >,
  Id | null
>;

/** What differs between the eight fee pages. Texts are keys. */
export interface FeePageSettings {
  portal: string;
  fee: 'deed' | 'revolvingFund';
  estatesButton: string;
  noIdMessage: string;
  /** The printed columns in their order, each with its heading. */
  print: Partial<Record<keyof PrintedRow, string>>;
  /** The headings go to the print as keys, with a list of them, instead of translated. */
  withKeyList: boolean;
}

export const citizenDeedFees: FeePageSettings = {
  portal: 'Vatandas',
  fee: 'deed',
  estatesButton: 'app_basvuru_tapu_harci_vatandas_ts_1',
  noIdMessage: 'app_basvuru_tapu_harci_vatandas_ts_2',
  print: {
    EOdemeSeriNo: 'app_basvuru_tapu_harci_vatandas_ts_3',
    BasvuruTarihi: 'app_basvuru_tapu_harci_vatandas_ts_4',
    IslemTanim: 'app_basvuru_tapu_harci_vatandas_ts_5',
    KurumAdi: 'app_basvuru_tapu_harci_vatandas_ts_6',
    SiraNo: 'app_basvuru_tapu_harci_vatandas_ts_7',
    Durumu: 'app_basvuru_tapu_harci_vatandas_ts_8',
  },
  withKeyList: true,
};

export const citizenRevolvingFundFees: FeePageSettings = {
  portal: 'Vatandas',
  fee: 'revolvingFund',
  estatesButton: 'app_basvuru_doner_sermaya_harci_vatandas_ts_1',
  noIdMessage: 'app_basvuru_doner_sermaya_harci_vatandas_ts_2',
  print: {
    EOdemeSeriNo: 'app_basvuru_doner_sermaya_harci_vatandas_ts_3',
    BasvuruTarihi: 'app_basvuru_doner_sermaya_harci_vatandas_ts_4',
    IslemTanim: 'app_basvuru_doner_sermaya_harci_vatandas_ts_5',
    KurumAdi: 'app_basvuru_doner_sermaya_harci_vatandas_ts_6',
    SiraNo: 'app_basvuru_doner_sermaya_harci_vatandas_ts_7',
    Durumu: 'app_basvuru_doner_sermaya_harci_vatandas_ts_8',
  },
  withKeyList: false,
};

export const companyDeedFees: FeePageSettings = {
  portal: 'Sirket',
  fee: 'deed',
  estatesButton: 'app_basvuru_tapu_harci_sirket_ts_1',
  noIdMessage: 'app_basvuru_tapu_harci_sirket_ts_2',
  print: {
    EOdemeSeriNo: 'app_basvuru_tapu_harci_sirket_ts_3',
    BasvuruTarihi: 'app_basvuru_tapu_harci_sirket_ts_4',
    IslemTanim: 'app_basvuru_tapu_harci_sirket_ts_5',
    KurumAdi: 'app_basvuru_tapu_harci_sirket_ts_6',
    SiraNo: 'app_basvuru_tapu_harci_sirket_ts_7',
    Durumu: 'app_basvuru_tapu_harci_sirket_ts_8',
  },
  withKeyList: true,
};

export const companyRevolvingFundFees: FeePageSettings = {
  portal: 'Sirket',
  fee: 'revolvingFund',
  estatesButton: 'app_basvuru_doner_sermaye_harci_sirket_ts_1',
  noIdMessage: 'app_basvuru_doner_sermaye_harci_sirket_ts_2',
  print: {
    EOdemeSeriNo: 'app_basvuru_doner_sermaye_harci_sirket_ts_3',
    BasvuruTarihi: 'app_basvuru_doner_sermaye_harci_sirket_ts_4',
    IslemTanim: 'app_basvuru_doner_sermaye_harci_sirket_ts_5',
    KurumAdi: 'app_basvuru_doner_sermaye_harci_sirket_ts_6',
    SiraNo: 'app_basvuru_doner_sermaye_harci_sirket_ts_7',
    Durumu: 'app_basvuru_doner_sermaye_harci_sirket_ts_8',
  },
  withKeyList: false,
};

export const institutionDeedFees: FeePageSettings = {
  portal: 'Kurum',
  fee: 'deed',
  estatesButton: 'app_basvuru_tapu_harci_kurum_ts_1',
  noIdMessage: 'app_basvuru_tapu_harci_kurum_ts_2',
  print: {
    EOdemeSeriNo: 'app_tapu_harci_odeme_component_ts_10',
    BasvuruTarihi: 'app_tapu_harci_odeme_component_ts_11',
    BasvuruId: 'app_tapu_harci_odeme_component_ts_12',
    Durumu: 'app_tapu_harci_odeme_component_ts_13',
    IslemTanim: 'app_tapu_harci_odeme_component_ts_14',
    KurumAdi: 'app_tapu_harci_odeme_component_ts_15',
  },
  withKeyList: true,
};

export const institutionRevolvingFundFees: FeePageSettings = {
  portal: 'Kurum',
  fee: 'revolvingFund',
  estatesButton: 'app_basvuru_doner_sermaye_harci_kurum_ts_1',
  noIdMessage: 'app_basvuru_doner_sermaye_harci_kurum_ts_2',
  print: {
    EOdemeSeriNo: 'app_basvuru_doner_sermaye_harci_component_ts_10',
    BasvuruTarihi: 'app_basvuru_doner_sermaye_harci_component_ts_11',
    BasvuruId: 'app_basvuru_doner_sermaye_harci_component_ts_12',
    Durumu: 'app_basvuru_doner_sermaye_harci_component_ts_13',
  },
  withKeyList: true,
};

export const agentDeedFees: FeePageSettings = {
  portal: 'Emlakci',
  fee: 'deed',
  estatesButton: 'app_basvuru_tapu_harci_emlakci_ts_1',
  noIdMessage: 'app_basvuru_tapu_harci_emlakci_ts_2',
  print: {
    EOdemeSeriNo: 'app_basvuru_tapu_harci_emlakci_ts_3',
    BasvuruTarihi: 'app_basvuru_tapu_harci_emlakci_ts_4',
    IslemTanim: 'app_basvuru_tapu_harci_emlakci_ts_5',
    Durumu: 'app_basvuru_tapu_harci_emlakci_ts_6',
  },
  withKeyList: false,
};

export const agentRevolvingFundFees: FeePageSettings = {
  portal: 'Emlakci',
  fee: 'revolvingFund',
  estatesButton: 'app_basvuru_doner_sermaye_harci_emlakci_ts_1',
  noIdMessage: 'app_basvuru_doner_sermaye_harci_emlakci_ts_2',
  print: {
    EOdemeSeriNo: 'app_basvuru_doner_sermaye_harci_emlakci_ts_3',
    BasvuruTarihi: 'app_basvuru_doner_sermaye_harci_emlakci_ts_4',
    IslemTanim: 'app_basvuru_doner_sermaye_harci_emlakci_ts_5',
    Durumu: 'app_basvuru_doner_sermaye_harci_emlakci_ts_6',
  },
  withKeyList: false,
};
