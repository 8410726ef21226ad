import { computed, signal } from '@angular/core';
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { merge } from 'rxjs';
import { Id } from '../../../core/api/records';
import { YetkiTuruKaydi } from '../../../core/api/records-authorities';

export const agentKind = '14';

export interface Rights {
  basvuru_yapabilir: boolean;
  takyidat_gorebilir: boolean;
}

/** What the identity number and the phone must meet besides being filled in. */
export interface PersonRules {
  yetkiliTc?: ValidatorFn[];
  yetkiliTel?: ValidatorFn[];
}

const required = <T>(value: T, more: ValidatorFn[] = []) =>
  new FormControl<T>(value, {
    nonNullable: true,
    validators: [(control) => Validators.required(control), ...more],
  });

/** All that the owner enters for a grant, and which of it has passed its step's check. */
export function grantForms(rules: PersonRules = {}) {
  const kindControl = required<YetkiTuruKaydi | ''>('');
  const yetkilendirmeTuruFormGroup = new FormGroup({
    yetkilendirmeTuruRadioButtonsCtrl: kindControl,
  });
  const KimlikBilgiFormGroup = new FormGroup({
    yetkiliTc: required('', rules.yetkiliTc),
    yetkiliAd: required(''),
    yetkiliSoyad: required(''),
    yetkiliBabaAd: required(''),
    yetkiliTel: required('', rules.yetkiliTel),
  });
  const EmlakciBilgiFormGroup = new FormGroup({ emlakciCtrl: required<Id>('') });
  const yetkiBilgiForm = new FormGroup({
    yetkiBitisTarihiCtrl: required<Date | null>(null),
    isSelectedYetki: required<'ok' | ''>(''),
  });

  const yetkiTuru = signal<string | undefined>(undefined);
  kindControl.valueChanges.subscribe((kind) => yetkiTuru.set(kind ? kind.YETKI_TIP : undefined));

  const yetki_data = signal<Rights>({ basvuru_yapabilir: false, takyidat_gorebilir: false });
  const hasRight = computed(
    () => yetki_data().basvuru_yapabilir || yetki_data().takyidat_gorebilir,
  );

  // A change takes the step's mark away, or the step headers would lead to the save unchecked.
  const kimlikBilgiFormComplated = signal(false);
  const yetkiBilgiFormComplated = signal(false);
  const granteeChanges = merge(
    kindControl.valueChanges,
    KimlikBilgiFormGroup.valueChanges,
    EmlakciBilgiFormGroup.valueChanges,
  );
  granteeChanges.subscribe(() => kimlikBilgiFormComplated.set(false));
  yetkiBilgiForm.valueChanges.subscribe(() => yetkiBilgiFormComplated.set(false));

  return {
    yetkilendirmeTuruFormGroup,
    KimlikBilgiFormGroup,
    EmlakciBilgiFormGroup,
    yetkiBilgiForm,
    yetkiTuru: yetkiTuru.asReadonly(),
    yetki_data: yetki_data.asReadonly(),
    hasRight,
    granteeChanges,
    kimlikBilgiFormComplated,
    yetkiBilgiFormComplated,
    yetkiBilgiContol(right: keyof Rights, granted: boolean): void {
      yetki_data.update((rights) => ({ ...rights, [right]: granted }));
      yetkiBilgiForm.controls.isSelectedYetki.setValue(hasRight() ? 'ok' : '');
    },
  };
}

export type GrantForms = ReturnType<typeof grantForms>;
