/*
 * Describes the catalogue of transactions kept in a JSON file and reads it. A transaction lists
 * its parties, each party its representations, and each representation the field groups and
 * documents it asks for. The types vanish at run time, so nothing here checks that the file still
 * fits them.
 */
import { read } from './world.ts';

/** What may be applied for and what each transaction asks: `data/contents/README.md` says how it is read. */
export interface Transactions {
  turler: TransactionKind[];
  basvuranKisiTipleri: { ID: number; YETKI_TIP: string; ADI: string }[];
  tarafTipleri: { TARAF_ID: number; TARAF_KOD: string; ADI: string }[];
  temsilTipleri: { TEMSIL_ID: number; TEMSIL_KOD: string; ADI: string }[];
  bilgiler: {
    bilgiid: number;
    aciklama: string;
    giristuru: 'servis' | 'kullanici';
    bilgiadi: string;
    yardim: string;
  }[];
  /**
   * Keyed by group name, the same names that the `servis` and `kullanici` lists of `Asked` hold.
   */
  bilgiGruplari: Record<string, AskedField[]>;
  belgeler: { belgeid: number; ordesabelgeid: number; belgeadi: string; yardim: string }[];
  basvuran: Record<string, Asked>;
  islemler: Transaction[];
}

export interface AskedField {
  bilgiid: number;
  zorunlumu: number;
  grupid: number;
  /** `kaynak` names a value of the session. */
  serviceInfo?: {
    data: { value?: unknown; kaynak?: string; disabled: boolean; required: 0 | 1 | 2 };
  };
}

interface TransactionKind {
  ID: number;
  turKOD: string;
  turADI: string;
  kod: string;
  basvuranKisiler: string[] | null;
}

export interface Transaction {
  ID: number;
  turID: number;
  KOD: string;
  ADI: string;
  tasinmazsecimsekli: 1 | 2 | 3;
  UYGULAMA_ISLEM_ID: number;
  KurumTip: string;
  portallar: string[];
  basvuranTipleri: Record<string, string[]>;
  /**
   * May be null, so test it before looping. A representation carries its own `Asked` lists beside
   * its id.
   */
  taraflar: { TARAF_ID: number; temsiller: Representation[]; dayanak?: string[] }[] | null;
  basvuran?: Record<string, Asked>;
}

type Representation = Asked & { TEMSIL_ID: number };

/** Names of field groups, and documents. */
export interface Asked {
  /**
   * Each list may be absent, which differs from an empty one.
   */
  servis?: string[];
  kullanici?: string[];
  zorunluBelge?: number[];
  digerBelge?: number[];
}

export const transactions = (): Transactions => read('contents/transactions.json');
