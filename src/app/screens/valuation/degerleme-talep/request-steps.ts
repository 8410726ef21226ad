import { Signal } from '@angular/core';
import { injectText } from '../../../core/translation/text';
import { Agreement } from '../../../shared/agreement/agreement';
import { Steps } from '../../../shared/wizard/steps';
import { validity } from '../../../shared/wizard/validity';
import { Details } from './details';
import { EstateChoice } from './estate-choice';
import { Parties } from './parties';

interface WizardState {
  hasSearch: Signal<boolean>;
  choice: EstateChoice;
  parties: Parties;
  details: Details;
  contract: Agreement;
  saved: Signal<boolean>;
}

export function injectRequestSteps({
  hasSearch,
  choice,
  parties,
  details,
  contract,
  saved,
}: WizardState) {
  const text = injectText();
  // The result of a saved request stays within reach, whatever the user changes afterwards.
  const savedOr = (complete: () => boolean) => () => saved() || complete();
  const contractLabel = () =>
    details.isFilled()
      ? `${text('app_ortak_degerleme_talep_component_html_37')} ${text('app_ortak_degerleme_talep_component_html_38')}`
      : 'app_ortak_degerleme_talep_component_html_37';

  return new Steps([
    {
      name: 'arama',
      label: 'app_ortak_degerleme_talep_component_html_1',
      present: hasSearch,
      complete: () => choice.TasinmazAraGelenBilgileri().length > 0,
    },
    {
      name: 'tasinmaz',
      label: 'app_ortak_degerleme_talep_component_html_2',
      detail: choice.baslik,
      complete: savedOr(choice.valid),
    },
    {
      name: 'kisiler',
      label: 'app_ortak_degerleme_talep_component_html_43',
      complete: savedOr(validity(parties.degerlemeFormGroupSabit)),
    },
    {
      name: 'ayrinti',
      label: 'app_ortak_degerleme_talep_component_html_8',
      complete: savedOr(details.valid),
    },
    {
      name: 'sozlesme',
      label: contractLabel,
      tooltip: () => (details.isFilled() ? 'İşlemi Tamamla' : ''),
      complete: savedOr(contract.accepted),
    },
    { name: 'sonuc', label: 'app_ortak_degerleme_talep_component_html_42', tappable: saved },
  ]);
}

/** The help of a step, by its index among the steps present. */
export function getStepCode(index: number): string {
  if (index === 2) return 'degerlemeci_2';
  return index === 3 ? 'degerlemeci_3' : 'degerlemeci_1';
}
