import { computed, inject, signal, Signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { Observable } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { ApiCevabi } from '../../../core/api/records';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { readCompany } from '../../../core/session/company';
import { saysWhy, unlessRefused } from '../../../core/messages/unless-refused';
import { textOf } from '../../../shared/liste/cells';
import { withoutRows } from '../../../shared/liste/kept-selection';
import { Load } from '../../../shared/load';
import {
  applicantNumberOf,
  TasinmazAraGelenBilgi,
  ownerNumberOf,
} from '../tasinmaz-ara/found-estate';
import { EstateChoice } from './estate-choice';
import { Estate } from './estate-lists';
import {
  applicantValues,
  ownerValues,
  partiesForm,
  PartyRecord,
  PartyValues,
} from './parties-form';

export enum MalikTuru {
  GercekKisi = '1',
  TuzelKisi = '2',
}

type Lookup = Observable<ApiCevabi<PartyRecord | PartyRecord[]>>;

/** Finds out who applies and who owns, and holds their form. Create it in a field initialiser. */
export class Parties {
  private readonly genel = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly user = inject(GlobalService).aktifKullanici;
  private readonly portal = this.user?.Portal;

  readonly degerlemeFormGroupSabit = partiesForm();
  readonly isSirketOrKurum = signal(false);
  malik: PartyRecord | undefined;
  /** What the user has typed for each owner, who may come back with the same share or another. */
  private readonly typedForOwners = new Map<string, [FormControl<unknown>, unknown][]>();

  private readonly applicantLookup = new Load();
  private readonly ownerLookup = new Load();
  private readonly repeats = new Map<Load, () => void>();
  private keepsTyped = false;
  /** A person couldn't be looked up, so the fields that nobody can type are empty. */
  readonly missing = computed(() => this.applicantLookup.failed() || this.ownerLookup.failed());
  /** The shares that were ticked when the signed consent was attached. */
  private consentedTo: readonly Estate[] = [];

  constructor(
    private readonly choice: EstateChoice,
    private readonly hatvoxMi: Signal<boolean>,
  ) {
    const { belgeOnayFormu } = this.degerlemeFormGroupSabit.controls;
    // The subscription is collected with the control.
    belgeOnayFormu.valueChanges.subscribe(() => (this.consentedTo = choice.selectedItemList()));
  }

  getirBasvuranBilgileri(): void {
    if (this.portal === 'Vatandas' || this.portal === 'Sirket')
      this.doldurBasvuranVatandasVeSirket();
    else if (this.actsForOthers()) this.doldurBasvuranDegerlemeciVeHatvox();
    else if (this.portal === 'Kurum') this.doldurBasvuranBilgileri(this.user);
    else this.messages.showError('app_ortak_degerleme_talep_component_ts_16');
  }

  /** Call it when a share was ticked. The owner's signature doesn't stand for one that came later. */
  dropOutgrownConsent(): void {
    const { belgeOnayFormu } = this.degerlemeFormGroupSabit.controls;
    const isCovered = !withoutRows(this.choice.selectedItemList(), this.consentedTo).length;
    if (!belgeOnayFormu.value || isCovered) return;
    belgeOnayFormu.reset();
    this.messages.showInfo('app_ortak_degerleme_talep_component_ts_28');
  }

  /** Call it when the first ticked share changes. Another search may have found that share. */
  followFirstShare(): void {
    const search = this.choice.getTasinmazAraKullaniciBilgisi();
    if (search && !this.showsApplicantOf(search)) this.getirBasvuranBilgileri();
    this.getirMalikBilgisi();
  }

  /** Fills in the owner of the first ticked share. A lookup that fails leaves the fields empty. */
  getirMalikBilgisi(): void {
    this.ownerLookup.cancel();
    this.doldurMalikBilgileri(undefined, false);
    const search = this.choice.getTasinmazAraKullaniciBilgisi();
    if (this.portal === 'Vatandas') this.doldurMalikVatandas();
    else if (this.portal === 'Sirket') this.doldurMalikSirket();
    else if (this.actsForOthers() && search) this.doldurMalikDegerlemeci(search);
    else if (this.portal === 'Kurum' && !this.hatvoxMi()) this.doldurMalikKurum();
    else this.messages.showError('app_ortak_degerleme_talep_component_ts_27');
  }

  /** The server expects the kind that the portal or the search implies, whoever owns the share. */
  getirMalikTip(): MalikTuru | '' {
    const search = this.choice.getTasinmazAraKullaniciBilgisi();
    if (this.portal === 'Vatandas') return MalikTuru.GercekKisi;
    if (this.portal === 'Sirket') return MalikTuru.TuzelKisi;
    if (this.actsForOthers() && search) {
      return search.Kullanici.SorguTip === 2 ? MalikTuru.TuzelKisi : MalikTuru.GercekKisi;
    }
    return this.portal === 'Kurum' ? MalikTuru.TuzelKisi : '';
  }

  private actsForOthers(): boolean {
    return this.portal === 'Degerlemeci' || this.hatvoxMi();
  }

  private showsApplicantOf(search: TasinmazAraGelenBilgi): boolean {
    const { basvuranTcKimlik } = this.degerlemeFormGroupSabit.value;
    return applicantNumberOf(search) === textOf(basvuranTcKimlik);
  }

  private doldurBasvuranVatandasVeSirket(): void {
    this.doldurMalikBilgileri(undefined, this.portal === 'Sirket');
    this.doldurBasvuranBilgileri(this.user);
  }

  private doldurBasvuranDegerlemeciVeHatvox(): void {
    const search = this.choice.getTasinmazAraKullaniciBilgisi();
    if (!search) {
      this.messages.showError('app_ortak_degerleme_talep_component_ts_17');
      return;
    }
    // If the lookup fails, the request must not go out in the former applicant's name.
    if (!this.showsApplicantOf(search)) this.fill(applicantValues({}));
    const lookup = this.genel.getUserInfo(applicantNumberOf(search));
    this.lookUp(this.applicantLookup, lookup, (person) => this.doldurBasvuranBilgileri(person));
  }

  private doldurBasvuranBilgileri(person: PartyRecord | null | undefined): void {
    if (person) this.fill(applicantValues(person));
    else this.messages.showError('app_ortak_degerleme_talep_component_ts_15');
  }

  private doldurMalikDegerlemeci(search: TasinmazAraGelenBilgi): void {
    const number = ownerNumberOf(search);
    const isCompany = search.Kullanici.SorguTip === 2;
    const lookup: Lookup = isCompany
      ? this.genel.GetirTuzelKisi(number)
      : this.genel.GetirGercekKisi(number);
    this.doldurMalikBilgileri(undefined, isCompany);
    this.lookUpOwner(lookup, isCompany);
  }

  private lookUpOwner(lookup: Lookup, isEntity: boolean): void {
    this.lookUp(this.ownerLookup, lookup, (owner) =>
      this.doldurMalikBilgileri(owner, isEntity || owner?.MalikTip === 'TuzelKisi'),
    );
  }

  private doldurMalikVatandas(): void {
    if (this.choice.selectedYetkiAldigimTasinmazlar()) this.lookUpOwnerOfShare();
    else this.doldurMalikBilgileri(this.user, false);
  }

  private lookUpOwnerOfShare(): void {
    const shareId = this.choice.selectedItemList()[0]?.zeminHisseId;
    if (shareId) this.lookUpOwner(this.genel.GetirMalikBilgileribyHisseId(shareId), false);
  }

  private doldurMalikSirket(): void {
    if (this.choice.selectedYetkiAldigimTasinmazlar()) {
      this.lookUpOwnerOfShare();
      return;
    }
    this.doldurMalikBilgileri(readCompany(), true);
    if (!this.malik) this.messages.showInfo('Şirket bilgileri eksik veya bulunamadı.');
  }

  private doldurMalikKurum(): void {
    this.doldurMalikBilgileri(this.user?.Kurum, true);
    if (!this.malik) this.messages.showInfo('Kurum bilgileri eksik veya bulunamadı.');
  }

  private doldurMalikBilgileri(owner: PartyRecord | null | undefined, isEntity: boolean): void {
    this.rememberTyped();
    const { malikTcKimlik, malikAdi, malikSoyadi, malikVkn } =
      this.degerlemeFormGroupSabit.controls;
    this.malik = owner ?? undefined;
    this.isSirketOrKurum.set(isEntity);
    malikTcKimlik.setValidators(isEntity ? [] : [Validators.required]);
    malikVkn.setValidators(isEntity ? [Validators.required] : []);
    // An owner who was found may lack a name in the register, which the user can't mend.
    for (const name of [malikAdi, malikSoyadi]) {
      name.setValidators(isEntity || owner ? [] : [Validators.required]);
    }
    this.fill(ownerValues(owner ?? {}, isEntity));
    for (const [control, value] of this.typedForOwners.get(keyOf(owner)) ?? []) {
      if (control.dirty) continue;
      control.markAsDirty();
      control.setValue(value);
    }
  }

  private rememberTyped(): void {
    if (!this.malik) return;
    const typed = Object.entries(this.degerlemeFormGroupSabit.controls)
      .filter(([name, { dirty }]) => name.startsWith('malik') && dirty)
      .map(([, control]): [FormControl<unknown>, unknown] => [
        control as FormControl<unknown>,
        control.value,
      ]);
    this.typedForOwners.set(keyOf(this.malik), typed);
  }

  /** Resets the fields, so that the new person's empty ones don't show errors at once. */
  private fill(values: Partial<PartyValues>): void {
    for (const [name, value] of Object.entries(values)) {
      const control = this.degerlemeFormGroupSabit.get(name);
      if (!(this.keepsTyped && control?.dirty)) control?.reset(value);
    }
  }

  /** Repeats the lookups that failed. What was typed meanwhile stays. */
  readonly lookUpAgain = (): void => {
    for (const [load, repeat] of this.repeats) if (load.failed()) repeat();
  };

  private lookUp(load: Load, lookup: Lookup, take: (person?: PartyRecord) => void): void {
    const start = (keepsTyped: boolean) =>
      load.start(lookup.pipe(unlessRefused(this.messages, saysWhy)), ({ success, data }) => {
        if (!success) return;
        this.keepsTyped = keepsTyped;
        take(Array.isArray(data) ? data[0] : data);
        this.keepsTyped = false;
      });
    this.repeats.set(load, () => start(true));
    start(false);
  }
}

/** Some owners lack an identity number in the register, and a company's own record lacks an `ID`. */
const keyOf = (owner: PartyRecord | null | undefined): string =>
  owner ? [owner.ID, owner.TCKimlikNo, owner.TcKimlikNo, owner.VergiNo, owner.vergino].join() : '';
