import type { CbsCevabi, CbsTasinmazKaydi } from '../../../core/api/records-land';
import type { Id } from '../../../core/api/records';
import { share, withDecimals } from '../documents/title-record/values';

export type Outline = NonNullable<CbsCevabi['cbs_data']>;

/** A row of any list: the real estate's own number, or that of the row. */
export interface LocatedRow {
  zeminId?: Id | null;
  ID?: Id | null;
}

export const estateId = ({ zeminId, ID }: LocatedRow): Id | null | undefined => zeminId || ID;

export type Fact = readonly [label: string, value: string | null | undefined];

/** Which real estate the map shows, in two columns. Labels are keys. */
export function locationFacts(record: CbsTasinmazKaydi): [Fact[], Fact[]] {
  const { AnaTasinmaz: parcel } = record;
  const isUnit = record.Tip === 'BagimsizBolum';
  const unit = isUnit ? record.BagimsizBolum : undefined;
  return [
    [
      ['app_konum_ts_5', record.Tip],
      ['app_konum_ts_6', record.zeminID],
      ['app_konum_ts_7', together(record.Il, record.Ilce)],
      ['app_konum_ts_8', record.Kurum],
      ['app_konum_ts_9', record.Mahalle],
      ['app_konum_ts_10', '-'],
      ['app_konum_ts_11', together(record.CiltNo, record.SayfaNo)],
      ['app_konum_ts_12', record.TapuBolumDurum],
    ],
    [
      ['app_konum_ts_14', `${record.Ada || '0'}/${record.Parsel || '0'}`],
      ['app_konum_ts_15', withDecimals((parcel ?? record).Yuzolcum)],
      ['app_konum_ts_16', record.Nitelik],
      ['app_konum_ts_17', unit && together(unit.Blok, unit.Kat, unit.Giris, unit.No)],
      ['app_konum_ts_18', isUnit ? record.Tip : undefined],
      ['app_konum_ts_19', unit && share(unit.ArsaPay, unit.ArsaPayda)],
      ['app_konum_ts_20', parcel?.Nitelik],
      ['app_konum_ts_21', parcel && together(parcel.CiltNo, parcel.SayfaNo)],
    ],
  ];
}

const together = (...parts: (string | null | undefined)[]): string =>
  parts.map((part) => part ?? '').join('/');
