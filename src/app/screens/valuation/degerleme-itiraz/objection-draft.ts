import { signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Agreement, injectAgreement } from '../../../shared/agreement/agreement';
import { required } from '../../../shared/forms/controls';
import { ticked } from '../../../shared/liste/ticked';
import { Saving } from '../../../shared/wizard/saving';
import { Steps } from '../../../shared/wizard/steps';
import { validity } from '../../../shared/wizard/validity';
import { DegerlemeTalepDetaySatiri, DegerlemeTalepSatiri } from '../requests/request-rows';
import { Objection } from './objection';

/** What the steps of the objection wizard hold. Create it in a field initialiser. */
export class ObjectionDraft {
  /** The request that the later steps are about. */
  readonly request = signal<DegerlemeTalepSatiri | undefined>(undefined);
  /** A search or another page of the list ends the choice, but keeps what was entered for it. */
  readonly isPicked = signal(false);
  readonly selectedRaporList = signal<DegerlemeTalepDetaySatiri[]>([]);
  readonly degerlemeItirazSebebiFormGroup = new FormGroup({
    itirazSebebi: new FormControl<number | null>(null, Validators.required),
    aciklama: required(''),
  });
  readonly hasReason = validity(this.degerlemeItirazSebebiFormGroup);
  readonly SozlesmeAdimi: Agreement = injectAgreement('BASVURU_SOZLESME');

  readonly saving = new Saving();

  readonly steps = new Steps([
    {
      name: 'request',
      label: 'app_ortak_degerleme_itiraz_et_html_1',
      complete: this.isPicked,
    },
    {
      name: 'reports',
      label: 'app_ortak_degerleme_itiraz_et_html_3',
      complete: () => this.selectedRaporList().length > 0,
    },
    {
      name: 'reason',
      label: 'app_ortak_degerleme_itiraz_et_html_7',
      complete: this.hasReason,
    },
    {
      name: 'agreement',
      label: 'app_ortak_degerleme_itiraz_et_html_13',
      detail: () => (this.hasReason() ? 'app_ortak_degerleme_itiraz_et_html_14' : undefined),
      tooltip: () => (this.hasReason() ? 'İşlemi Tamamla' : undefined),
      complete: () => this.SozlesmeAdimi.accepted(),
    },
    // Only the button that sends the objection leads here.
    { name: 'result', label: 'app_ortak_degerleme_itiraz_et_html_18', tappable: () => false },
  ]);

  /** Takes the choice in the list. Returns whether it is another request, which clears the later steps. */
  degerlemeChange(request: DegerlemeTalepSatiri | undefined): boolean {
    const isOther = !!request && request.DegerlemeTalepNo !== this.request()?.DegerlemeTalepNo;
    if (isOther) this.startOver(request);
    else this.isPicked.set(!!request);
    return isOther;
  }

  startOver(request?: DegerlemeTalepSatiri): void {
    this.isPicked.set(!!request);
    this.request.set(request);
    this.tumAdimlariTemizle();
  }

  private tumAdimlariTemizle(): void {
    ticked(this.selectedRaporList(), []);
    this.selectedRaporList.set([]);
    this.degerlemeItirazSebebiFormGroup.reset();
    this.SozlesmeAdimi.accepted.set(false);
  }

  /** Undefined until the request, its reports and the reason are all given. */
  objection(): Objection | undefined {
    const request = this.request();
    const reports = this.selectedRaporList();
    const { itirazSebebi, aciklama } = this.degerlemeItirazSebebiFormGroup.getRawValue();
    if (!request || !reports.length || !itirazSebebi || !aciklama) return undefined;
    return { request, reports, itirazSebebi, aciklama };
  }
}
