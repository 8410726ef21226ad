import { computed, effect, inject, signal, untracked } from '@angular/core';
import { Id } from '../../../core/api/records';
import { IslemKaydi } from '../../../core/api/records-applications';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { Agreement, injectAgreement } from '../../../shared/agreement/agreement';
import { areSame } from '../../../shared/liste/kept-selection';
import { Steps } from '../../../shared/wizard/steps';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { Known } from '../rules/descriptors';
import { Share } from '../rules/share';
import { Applicant } from './applicant';
import { Basis, EstateChoice } from './estate-choice';
import { Host } from './host';
import { OfficeChoice } from './office-choice';
import { Parties } from './parties';
import { PartyLists } from './party-lists';
import { SaveRun } from './save-run';
import { StepName, stepsOf } from './steps';
import { TransactionChoice } from './transaction-choice';

const upToOffice: readonly StepName[] = ['islem', 'tasinmaz', 'aciklama', 'mudurluk'];

/** The application that is being made. It holds each step's state, and clears what a change voids. */
export class ApplicationState {
  readonly basvuranKisiBilgileri = inject(GlobalService).aktifKullanici;
  readonly unsaved = injectUnsaved();
  private readonly messages = inject(MessageService);

  readonly known = (): Known => ({
    user: this.basvuranKisiBilgileri,
    share: this.basvuru2.selectedItemList()[0],
  });
  /** The start of every key by which the server describes fields, documents and parties. */
  private readonly key = (): string => `${this.KOD()}${this.basvuru2.yetki_tip()}`;
  private readonly KOD = (): string => this.basvuru1.islemTuru()?.KOD ?? '';

  readonly basvuru1 = new TransactionChoice(() => this.host.portal_tip());
  readonly basvuru2: EstateChoice;
  readonly basvuru3: OfficeChoice;
  readonly basvuru4 = new Applicant(this.key, this.known);
  readonly basvuru5 = new Parties(new PartyLists(this.key));
  readonly basvuru6: Agreement = injectAgreement(
    'BASVURU_SOZLESME',
    () => this.steps.current() === 'sozlesme',
    { byKeys: true },
  );
  readonly run = new SaveRun();
  readonly steps: Steps<StepName>;

  /** The user has gone on from step 1 since it was last changed. */
  passedTransaction = false;
  /** What steps 4 to 6 were filled in for. Whoever returns to the same choice finds his entries again. */
  private readonly filledFor = signal<{ basis: Id; shares: Share[] } | undefined>(undefined);
  /** The office for which the entries of step 5 were made. */
  private readonly partiesOffice = signal<Id | undefined>(undefined);
  readonly estatesDiffer = computed(() => {
    const filledFor = this.filledFor();
    return (
      filledFor?.basis !== this.basvuru2.yetki_tip() ||
      !areSame(filledFor.shares, this.basvuru2.selectedItemList())
    );
  });
  readonly officeDiffers = computed(
    () => this.partiesOffice() !== this.basvuru3.kurumBilgileri()?.ID,
  );

  constructor(readonly host: Host) {
    this.basvuru2 = new EstateChoice(host);
    this.basvuru3 = new OfficeChoice(this.basvuru1, this.basvuru2);
    this.steps = stepsOf(this);

    // These subjects are collected with the state, so nothing needs to unsubscribe.
    this.steps.moved.subscribe((move) => this.onStepChange(move));
    this.basvuru3.chosen.subscribe(() => this.basvuru4.basvuruForm4Load());
    this.basvuru4.loaded.subscribe(() => this.basvuru5.load());
    this.run.saved.subscribe(() => this.close());
    effect(() => this.basvuruForm6Load());
  }

  chooseTransaction(islem: IslemKaydi): void {
    this.basvuru1.choose(islem);
    this.host.islemTuruChange.emit(islem);
    this.passedTransaction = false;
    this.basvuru2.clear(islem.KOD);
    this.basvuru3.clear();
    this.clearFormData();
    this.filledFor.set(undefined);
    this.unsaved(true);
  }

  onYetkiChange(basis: Basis): void {
    this.basvuru2.pickBasis(basis, this.KOD());
    this.basvuru2.select([]);
  }

  getcheckedItemList(shares: Share[]): void {
    const earlier = this.filledFor()?.shares ?? [];
    // The entries of step 5 know their shares by these records.
    this.basvuru2.select(areSame(earlier, shares) ? earlier : shares);
    this.basvuru3.followSelection();
  }

  /** Another selection empties steps 4 to 6. The user wasn't asked, so he is told. */
  private followEstates(): void {
    if (!this.estatesDiffer()) return;
    const hadInput = this.basvuru4.files().length > 0 || this.basvuru5.hasInput();
    if (this.filledFor()) this.clearFormData();
    else this.renewParties();
    this.filledFor.set({
      basis: this.basvuru2.yetki_tip(),
      shares: this.basvuru2.selectedItemList(),
    });
    if (hadInput) this.messages.showInfo('app_basvuru_yap_component_ts_46');
  }

  /** Another office needs new parties. */
  private followOffice(): void {
    if (!this.officeDiffers()) return;
    this.partiesOffice.set(this.basvuru3.kurumBilgileri()?.ID);
    if (this.basvuru5.hasInput()) this.messages.showInfo('app_basvuru_yap_component_ts_47');
    this.renewParties();
  }

  /** Empties steps 4 to 6. */
  private clearFormData(): void {
    this.basvuru4.clear();
    this.basvuru5.lists.clear();
    this.renewParties();
    this.basvuru6.accepted.set(false);
  }

  private renewParties(): void {
    this.basvuru5.renew(this.basvuru2.selectedItemList());
    if (this.basvuru4.lists()) this.basvuru5.load();
  }

  private onStepChange({ from, to }: { from: StepName; to: StepName }): void {
    if (from === 'sonuc') this.run.stop();
    if (from === 'islem') this.passedTransaction = true;
    // A tap on the header may leap over steps 2 and 3.
    if (to !== 'islem' && to !== 'tasinmaz') this.followEstates();
    if (!upToOffice.includes(to)) this.followOffice();
    if (to === 'basvuran') this.basvuru4.basvuruForm4Load();
    if (to !== 'taraf') return;
    const [share, ...others] = this.basvuru2.selectedItemList();
    if (from === 'basvuran' && share && !others.length) this.basvuru5.activeForm5(share);
    else if (this.basvuru5.lists.failed()) this.basvuru5.load();
  }

  /** The agreement is requested anew each time the parties are done. */
  private basvuruForm6Load(): void {
    if (this.basvuru5.valid()) untracked(() => this.basvuru6.load());
  }

  private close(): void {
    this.unsaved(false);
    this.steps.goTo('sonuc');
    this.steps.lock();
  }
}
