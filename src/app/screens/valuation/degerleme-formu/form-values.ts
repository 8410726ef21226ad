// The rules between a server-defined form's fields, their controls and the answers that are stored.
import { FormControl, FormRecord, Validators } from '@angular/forms';
import { VeriTuru } from '../../../core/api/degerlemeci.service';
import { AnahtarDeger, DegerlemeFormAlani } from '../../../core/api/records-valuation';

export interface ValuationForm {
  /** One control for each `KodAdi`. */
  formGroup: FormRecord<FormControl<unknown>>;
  /** The fields in the order in which they are shown and sent. */
  controls: DegerlemeFormAlani[];
}

type Bilgi = DegerlemeFormAlani['Bilgi'];

/** Builds the controls of these fields, empty or with a stored form's answers. */
export function toControls(
  fields: readonly DegerlemeFormAlani[],
  stored: Record<string, unknown> = {},
): ValuationForm {
  const controls = [...fields].sort((a, b) => a.IstenecekSira - b.IstenecekSira);
  const formGroup = new FormRecord<FormControl<unknown>>({});
  for (const { Bilgi, ZorunluMu } of controls) {
    const value = Object.hasOwn(stored, Bilgi.KodAdi)
      ? heldValue(Bilgi, stored[Bilgi.KodAdi])
      : null;
    const check = Number(ZorunluMu) === 1 ? Validators.required : null;
    formGroup.setControl(Bilgi.KodAdi, new FormControl<unknown>(value, check));
  }
  return { formGroup, controls };
}

/** The answers as they are sent. An empty field gives no pair, and neither does "Hayır". */
export function toPairs({ formGroup, controls }: ValuationForm): AnahtarDeger[] {
  return controls.flatMap(({ Bilgi }) => {
    const held = formGroup.controls[Bilgi.KodAdi]?.value;
    // A stored rent of 0 is shown, and must not vanish because another field was changed.
    const isAnswered = !!held || (held === 0 && !isSelect(Bilgi));
    return isAnswered ? [{ Key: Bilgi.KodAdi, Value: sentValue(Bilgi, held) }] : [];
  });
}

/** The code under which the second section is asked for, once both deciding answers are given. */
export function processCode(form: ValuationForm): string | undefined {
  const building = answerText(form, 'TasinmazUzerindeYapiVarMi');
  const usage = answerText(form, 'TasinmazKullanimAmaci');
  if (building === undefined || usage === undefined) return undefined;
  return (building === '1' ? '11' : '10') + usage;
}

/** Empties the fields that depend on a select, and requires those that its new choice asks for. */
export function applyChoice(form: ValuationForm, field: DegerlemeFormAlani, choice: unknown): void {
  for (const dependent of form.controls) {
    const control = form.formGroup.controls[dependent.Bilgi.KodAdi];
    if (!control || dependent.ZorunluTasinmazDegerBilgiId !== field.BilgiId) continue;
    const losesChoice = isSelect(dependent.Bilgi) && control.value !== null;
    const required = choice !== undefined && dependent.ZorunluTasinmazDegerBilgiValue === choice;
    if (required) control.addValidators(Validators.required);
    else control.removeValidators(Validators.required);
    control.reset();
    // Otherwise a field would stay required because of a choice that is gone.
    if (losesChoice) applyChoice(form, dependent, undefined);
  }
}

export const isSelect = ({ VeriTuruId }: Bilgi): boolean =>
  VeriTuruId === VeriTuru.Lookup || VeriTuruId === VeriTuru.Check;

/** Reads the control, because "Hayır" is an answer but gives no pair. */
function answerText({ formGroup, controls }: ValuationForm, code: string): string | undefined {
  const field = controls.find(({ Bilgi }) => Bilgi.KodAdi === code);
  const held = formGroup.controls[code]?.value ?? '';
  return field && held !== '' ? String(sentValue(field.Bilgi, held)) : undefined;
}

function sentValue(info: Bilgi, held: unknown): unknown {
  if (info.VeriTuruId === VeriTuru.Lookup && info.Lookups) {
    return info.Lookups.find(({ Id }) => Id === held)?.Anahtar;
  }
  if (isSelect(info)) return String(held);
  // A stored date that wasn't touched is still the server's text, and goes back as it came.
  return held instanceof Date ? held.toISOString() : held;
}

function heldValue(info: Bilgi, stored: unknown): unknown {
  if (!isSelect(info)) return stored;
  if (!info.Lookups) return stored ? 1 : 0;
  const sentAs = info.VeriTuruId === VeriTuru.Lookup ? 'Anahtar' : 'Id';
  return info.Lookups.find((option) => String(option[sentAs]) === String(stored))?.Id ?? null;
}
