// The server describes which fields and documents an application needs. These functions read that.
import { AbstractControl, FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { readJson } from '../../../core/api/json-text';
import { ApiCevabi, JsonText } from '../../../core/api/records';
import { BelgeKaydi, BilgiKaydi } from '../../../core/api/records-applications';
import { ifTyped, requiredUnmarked } from '../../../shared/forms/controls';
import { tcKimlikNoValidator } from '../../../shared/forms/tc-kimlik-no-validator';
import { textOf } from '../../../shared/liste/cells';
import { inputOf } from './input-types';
import { Share } from './share';

/** "NONE" says that the server has no such list. */
export type Listed<Row> = Row[] | 'NONE';

/** The three lists of the applicant, or of a party. */
export interface Descriptors {
  servis: Listed<BilgiKaydi>;
  kullanici: Listed<BilgiKaydi>;
  belgeler: Listed<BelgeKaydi>;
}

export type FieldValue = string | number | null;
export type FieldGroup = FormGroup<Record<string, FormControl<FieldValue>>>;

export interface Field extends BilgiKaydi {
  controlname: string;
  controlconfig: { placeholder: string | null; infotext: string | null };
}

export interface Fields<F extends Field = Field> {
  fields: F[];
  group: FieldGroup;
}

/** Where the values come from that the system fills in. */
export interface Known {
  user: AktifKullaniciModel | null;
  share: Share | undefined;
}

export const isArray = <Row>(list: Listed<Row> | undefined): list is Row[] => Array.isArray(list);

export const rowsOf = <Row>(list: Listed<Row> | undefined): Row[] => (isArray(list) ? list : []);

/** Undefined when the text is not a list: that is a failed load, and doesn't mean "nothing asked". */
export function readList<Row>({
  success,
  data,
}: ApiCevabi<JsonText<Row[]>>): Listed<Row> | undefined {
  if (!success || !data) return 'NONE';
  try {
    const rows = readJson(data);
    if (!Array.isArray(rows)) return undefined;
    return rows.length ? rows.filter(Boolean) : 'NONE';
  } catch {
    return undefined;
  }
}

export const requiredDocuments = (list: Listed<BelgeKaydi> | undefined): BelgeKaydi[] =>
  rowsOf(list).filter(({ zorunlumu }) => zorunlumu === 1);

export const telefonValidator = ({ value }: AbstractControl<FieldValue>) =>
  String(value ?? '').replace(/\D/g, '').length === 10 ? null : { valid: false };

export function getValueForControl(
  { aciklama, giristuru }: Pick<BilgiKaydi, 'aciklama' | 'giristuru'>,
  { user, share }: Known,
): string {
  if (giristuru !== 'servis') return '';
  const values: Record<string, string | null | undefined> = {
    loginadsoyad: user && `${user.Ad} ${user.Soyad}`,
    logintelefon: user?.Telefon,
    logintcno: user?.TcKimlikNo,
    loginemail: user?.Email,
    // Where the whole name stands in `malikAdi`, `malikSoyad` is one blank, which counts as present.
    malikadsoyad: share?.malikAdi && share.malikSoyad && `${share.malikAdi} ${share.malikSoyad}`,
    maliktelefon: share?.malikPhone,
    maliktcno: share?.malikTcNo,
  };
  return values[aciklama] ?? '';
}

function checksOf({ aciklama, zorunlumu, serviceInfo }: BilgiKaydi): ValidatorFn[] {
  if (serviceInfo) {
    const wanted = serviceInfo.data?.required;
    if (aciklama === 'tcno') return wanted === 1 ? [requiredUnmarked, tcKimlikNoValidator] : [];
    return wanted ? [requiredUnmarked] : [];
  }
  if (zorunlumu !== 1) return [];
  if (aciklama === 'tcno') return [requiredUnmarked, tcKimlikNoValidator];
  return aciklama === 'telefon' ? [requiredUnmarked, telefonValidator] : [requiredUnmarked];
}

function controlOf(field: BilgiKaydi, unprepared: FieldValue): FormControl<FieldValue> {
  const { serviceInfo, giristuru } = field;
  const state = serviceInfo
    ? {
        value: (serviceInfo.data?.value ?? '') as FieldValue,
        disabled: !!serviceInfo.data?.disabled,
      }
    : { value: unprepared, disabled: giristuru === 'servis' };
  return new FormControl<FieldValue>(state, checksOf(field));
}

const nameOf = ({ bilgiid, aciklama, giristuru }: BilgiKaydi, index: number): string =>
  `${index + 1}_${bilgiid}_${aciklama}_${giristuru}_Ctrl`;

const withGroup = <F extends Field>(
  fields: F[],
  control: (field: F) => FormControl<FieldValue>,
): Fields<F> => ({
  fields,
  group: new FormGroup(Object.fromEntries(fields.map((one) => [one.controlname, control(one)]))),
});

/** The fields that the system fills in, with their values. */
export function getBasvuruForm4Data(list: BilgiKaydi[], known: Known) {
  const fields = list.map((field, index) => ({
    ...field,
    controlname: nameOf(field, index),
    controlconfig: {
      placeholder: field.bilgiadi,
      infotext: field.giristuru === 'servis' ? null : field.yardim,
    },
    isLoginInfo: textOf(field.aciklama).startsWith('login'),
  }));
  return withGroup(fields, (field) => controlOf(field, getValueForControl(field, known)));
}

/** The fields that the user fills in for a party. */
export function getBasvuruForm5Data(list: BilgiKaydi[]): Fields {
  const fields = inPartyOrder(list).map((field, index) => ({
    ...field,
    controlname: nameOf(field, index),
    controlconfig: {
      placeholder: `bilgi_${field.bilgiid}_bilgiadi`,
      // The dictionary has no entry for an empty hint, and would show its key.
      infotext:
        field.giristuru === 'servis' || !field.yardim ? null : `bilgi_${field.bilgiid}_yardim`,
    },
  }));
  return withGroup(fields, (field) => {
    const control = controlOf(field, null);
    const { length, typed } = inputOf(field.aciklama) ?? {};
    if (length) control.addValidators([Validators.minLength(length), Validators.maxLength(length)]);
    if (typed) control.addValidators(ifTyped(typed));
    control.updateValueAndValidity();
    return control;
  });
}

/** Required and optional fields rank alike, so they keep the server's order. */
export const inPartyOrder = (list: BilgiKaydi[]): BilgiKaydi[] =>
  [...list].sort((a, b) => rankOf(a) - rankOf(b));

const rankOf = ({ zorunlumu }: BilgiKaydi): number => Number(zorunlumu) || 1;
