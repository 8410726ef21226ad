// Which fields a valuation form has, and which answers they take.
import type {
  AnahtarDeger,
  DegerlemeFormAlani,
} from '../../../src/app/core/api/records-valuation.ts';
import type { User } from '../../world/tables.ts';
import { read } from '../../world/world.ts';

type Answers = Record<string, unknown>;
type Bilgi = DegerlemeFormAlani['Bilgi'];

/**
 * alanlar describes each field once; a section in bolumler refers to it by BilgiId and adds what
 * holds for that section, such as order and whether it is required.
 */
interface Definition {
  alanlar: (Bilgi & { BilgiId: number })[];
  bolumler: {
    istenecekBolum: number;
    islemKodlari: string[];
    alanlar: Omit<DegerlemeFormAlani, 'Bilgi'>[];
  }[];
}

/**
 * The values of VeriTuruId that the checks below tell apart.
 */
const [lookup, check, datetime, string] = [1, 2, 3, 4];

/**
 * Gives undefined when no section fits the number and code. Otherwise it joins each field with its
 * description; a field whose BilgiId has none is dropped.
 */
export function sectionFields(section: number, code: unknown): DegerlemeFormAlani[] | undefined {
  const { alanlar, bolumler } = read<Definition>('contents/valuation-form.json');
  return bolumler
    .find((one) => one.istenecekBolum === section && one.islemKodlari.includes(String(code)))
    ?.alanlar.flatMap((field) =>
      alanlar.flatMap(({ BilgiId, ...Bilgi }) =>
        BilgiId === field.BilgiId ? [{ ...field, Bilgi }] : [],
      ),
    );
}

export const firstCodeOf = ({ portal }: User): number => (portal === 'Kurum' ? 2000 : 1020);

/** All fields of a form with these answers. An appraiser's criteria stand before the details. */
export function formFields(user: User, answers: Answers): DegerlemeFormAlani[] {
  if (user.portal === 'Kurum') return sectionFields(2, firstCodeOf(user)) ?? [];
  // With a building (1) and purpose 2 the code is "112", without one "102". While the purpose is
  // unanswered the code fits no section, and only the criteria are returned.
  const prefix = String(answers['TasinmazUzerindeYapiVarMi']) === '1' ? '11' : '10';
  const details = sectionFields(2, prefix + String(answers['TasinmazKullanimAmaci'])) ?? [];
  // The added 1000 moves a detail from place 3 to 1003, behind criteria numbered up to 1000.
  return [
    ...(sectionFields(1, firstCodeOf(user)) ?? []),
    ...details.map((field) => ({ ...field, IstenecekSira: 1000 + field.IstenecekSira })),
  ];
}

/**
 * If a key comes twice, the last value wins.
 */
export const answersOf = (pairs: AnahtarDeger[]): Answers =>
  Object.fromEntries(pairs.map(({ Key, Value }) => [Key, Value]));

/** Why these answers can't be stored, if they can't. */
export function faultOf(fields: DegerlemeFormAlani[], answers: Answers): string | undefined {
  // Unknown keys are looked for first, since the loop below goes through the form's fields and
  // would never meet them.
  const unknown = Object.keys(answers).find(
    (key) => !fields.some(({ Bilgi }) => Bilgi.KodAdi === key),
  );
  if (unknown !== undefined) return 'Formda bulunmayan bir alan gönderildi.';
  for (const { Bilgi, ZorunluMu } of fields) {
    const answer = answers[Bilgi.KodAdi];
    if (answer !== undefined && !fits(Bilgi, answer)) return `“${Bilgi.Adi}” alanı geçersiz.`;
    // "Hayır" is sent as no answer at all, so a yes/no field can't be missed.
    if (answer === undefined && ZorunluMu === 1 && !isYesOrNo(Bilgi))
      return `“${Bilgi.Adi}” alanını doldurun.`;
  }
  return undefined;
}

/** The answers as the table holds them, with dates as dates. */
export function toStored(fields: DegerlemeFormAlani[], answers: Answers): Answers {
  // Run this on answers that faultOf has accepted; a text that isn't a date would become an
  // invalid Date here.
  const isDate = (key: string) =>
    fields.some(({ Bilgi }) => Bilgi.KodAdi === key && Bilgi.VeriTuruId === datetime);
  return Object.fromEntries(
    Object.entries(answers).map(([key, value]) => [
      key,
      isDate(key) ? new Date(String(value)) : value,
    ]),
  );
}

/**
 * A field with a Lookups list is a choice among its entries, even when its type is check.
 */
const isYesOrNo = ({ VeriTuruId, Lookups }: Bilgi): boolean =>
  !Lookups && [lookup, check].includes(VeriTuruId);

/**
 * The order of the tests matters: yes/no fields have to be caught before the types are compared.
 * They accept only '1', so '0' is refused.
 */
function fits(info: Bilgi, answer: unknown): boolean {
  if (isYesOrNo(info)) return answer === '1';
  if (info.Lookups) {
    // A lookup field is answered with the entry's Anahtar, other types that have a list with its
    // Id as text: Id 7 matches '7', not the number 7.
    return info.Lookups.some(
      ({ Id, Anahtar }) => answer === (info.VeriTuruId === lookup ? Anahtar : String(Id)),
    );
  }
  if (info.VeriTuruId === string) return typeof answer === 'string';
  if (info.VeriTuruId === datetime)
    return typeof answer === 'string' && !Number.isNaN(Date.parse(answer));
  // What is left must be a decimal number: "12", "-3.5" and ".5" pass, "5." and "1,5" don't.
  return /^-?\d*\.?\d+$/.test(String(answer));
}
