import { computed, signal } from '@angular/core';
import { FormGroup, ValidatorFn } from '@angular/forms';
import { merge } from 'rxjs';
import { Id } from '../../../core/api/records';
import { YetkiTuruKaydi } from '../../../core/api/records-authorities';
import { control, requiredUnmarked } from '../../../shared/forms/controls';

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

const needed = <T>(value: T, more: ValidatorFn[] = []) => control(value, requiredUnmarked, ...more);

/** All that the owner enters for a grant, and which of it has passed its step's check. */
export function grantForms(rules: PersonRules = {}) {
  const kindControl = needed<YetkiTuruKaydi | ''>('');
  const yetkilendirmeTuruFormGroup = new FormGroup({
    yetkilendirmeTuruRadioButtonsCtrl: kindControl,
  });
  const KimlikBilgiFormGroup = new FormGroup({
    yetkiliTc: needed('', rules.yetkiliTc),
    yetkiliAd: needed(''),
    yetkiliSoyad: needed(''),
    yetkiliBabaAd: needed(''),
    yetkiliTel: needed('', rules.yetkiliTel),
  });
  const EmlakciBilgiFormGroup = new FormGroup({ emlakciCtrl: needed<Id>('') });
  const yetkiBilgiForm = new FormGroup({
    yetkiBitisTarihiCtrl: needed<Date | null>(null),
    isSelectedYetki: needed<'ok' | ''>(''),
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
