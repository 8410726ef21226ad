import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { takeUntil } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { readJson } from '../../../core/api/json-text';
import { YetkiTuruKaydi } from '../../../core/api/records-authorities';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../../core/messages/unless-refused';
import { injectAgreement } from '../../../shared/agreement/agreement';
import { injectValidate } from '../../../shared/forms/fields';
import { Load } from '../../../shared/load';
import { Steps } from '../../../shared/wizard/steps';
import { validity } from '../../../shared/wizard/validity';
import { GrantForms } from './grant-forms';

export type GrantStep = 'shares' | 'kind' | 'grantee' | 'rights' | 'agreement';

/** The five steps of a grant, and what their next buttons do. The caller saves. */
export function injectGrantSteps(
  forms: GrantForms,
  labels: Record<GrantStep, string>,
  agreement: { byKeys?: boolean } = {},
) {
  const genelService = inject(GenelService);
  const messages = inject(MessageService);
  const destroyRef = inject(DestroyRef);
  const oneAtATime = injectOneAtATime();
  const validate = injectValidate();
  const terms = injectAgreement('YETKI_SOZLESME', () => false, agreement);

  const steps = new Steps<GrantStep>([
    { name: 'shares', label: labels.shares },
    { name: 'kind', label: labels.kind, complete: validity(forms.yetkilendirmeTuruFormGroup) },
    { name: 'grantee', label: labels.grantee, complete: forms.kimlikBilgiFormComplated },
    { name: 'rights', label: labels.rights, complete: forms.yetkiBilgiFormComplated },
    { name: 'agreement', label: labels.agreement },
  ]);
  const yetkilendirmeTuruFormGroupIsValid = signal(true);
  const firstClickNextStepyetkiBilgiForm = signal(false);

  const kinds = signal<YetkiTuruKaydi[]>([]);
  const kindsLoad = new Load();
  const loadKinds = (): void => {
    const answer = genelService
      .GetirYetkiVerilebilenlerPortalAdindan('Vatandas')
      .pipe(unlessRefused(messages, saysWhy));
    kindsLoad.start(answer, ({ success, data }) =>
      kinds.set((success ? readJson(data) : undefined) ?? []),
    );
  };
  loadKinds();

  const passGrantee = (passed: boolean): void => {
    forms.kimlikBilgiFormComplated.set(passed);
    if (passed) steps.goTo('rights');
  };
  const passRights = (): void => {
    forms.yetkiBilgiFormComplated.set(forms.yetkiBilgiForm.valid);
    steps.goTo('agreement');
  };

  return {
    forms,
    steps,
    terms,
    kinds,
    kindsMissing: kindsLoad.failed,
    loadKinds,
    validate,
    passGrantee,
    yetkilendirmeTuruFormGroupIsValid,
    firstClickNextStepyetkiBilgiForm,

    yetkilendirmeTuruFormGroupControl(): void {
      yetkilendirmeTuruFormGroupIsValid.set(steps.goTo('grantee'));
    },

    /** `confirms` is the field of the answer that decides, and `unknown` the warning. */
    kimlikDogrula(confirms: 'success' | 'result', unknown: string): void {
      const person = forms.KimlikBilgiFormGroup.getRawValue();
      const request = genelService.KimlikDogrula({
        tcno: person.yetkiliTc,
        ad: person.yetkiliAd,
        soyad: person.yetkiliSoyad,
        baba_ad: person.yetkiliBabaAd,
      });
      oneAtATime(request, { saves: false })
        // Whoever types on makes this an answer about the old values.
        .pipe(takeUntil(forms.granteeChanges), takeUntilDestroyed(destroyRef))
        .subscribe((answer) => {
          const confirmed = answer.success !== false && !!answer[confirms];
          passGrantee(confirmed);
          if (!confirmed) messages.showWarning((!answer.success && answer.message) || unknown);
        });
    },

    getirSozlesme(): void {
      firstClickNextStepyetkiBilgiForm.set(true);
      if (!validate(forms.yetkiBilgiForm)) return;
      if (terms.record()) passRights();
      else terms.load(passRights);
    },
  };
}

export type GrantSteps = ReturnType<typeof injectGrantSteps>;
