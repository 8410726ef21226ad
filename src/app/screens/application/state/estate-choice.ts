import { computed, linkedSignal, signal } from '@angular/core';
import { Subject } from 'rxjs';
import { Id } from '../../../core/api/records';
import { control, requiredUnmarked } from '../../../shared/forms/controls';
import { validity } from '../../../shared/wizard/validity';
import { Share } from '../rules/share';
import { Host, IslemTip } from './host';

/** The values of the two fixed radio buttons. Those of the applicant kinds are their codes. */
export const TasinmazSecimKaynagi = {
  kendiTasinmazlarim: 999,
  yetkiAldigimTasinmazlar: 998,
} as const;
const { kendiTasinmazlarim, yetkiAldigimTasinmazlar } = TasinmazSecimKaynagi;

export type Basis = 999 | 998 | string;

const agentsSources = { 1: 'Vatandaş Tarafı...', 2: 'Ticaret Bakanlı...' };

/** Step 2: on which basis the user applies, and for which shares or described real estate. */
export class EstateChoice {
  /** The radio button of a citizen or company. The code and the label follow it, so they agree. */
  readonly basis = signal<Basis>(kendiTasinmazlarim);
  private readonly basisPicked = signal(false);
  readonly agentsSource = signal<1 | 2 | null>(null);

  readonly items = linkedSignal(() => this.host.items());
  readonly applicantKinds = linkedSignal(() =>
    this.host.portal_tip() === 'sirket'
      ? this.host.sirketTasinmazYetkilendirmeTuruDS()
      : this.host.vatandasTasinmazYetkilendirmeTuruDS(),
  );
  readonly selectedItemList = signal<Share[]>([]);
  /** Emits when the list must forget its selection. */
  readonly emptied = new Subject<void>();

  readonly tasinmazsizAciklamaCtrl = control('', requiredUnmarked);
  readonly isDescribed = validity(this.tasinmazsizAciklamaCtrl);

  readonly hasBases = computed(() => ['vatandas', 'sirket'].includes(this.host.portal_tip()));
  readonly selectedYetkiAldigimTasinmazlar = computed(() => this.basis() !== kendiTasinmazlarim);

  /** A number, until an applicant kind brings its code as a text. */
  readonly yetki_tip = computed((): Id => {
    const [portal, basis] = [this.host.portal_tip(), this.basis()];
    if (portal === 'kurum') return 21;
    if (portal === 'emlakci') return 14;
    if (basis === kendiTasinmazlarim) return 11;
    return basis === yetkiAldigimTasinmazlar ? 12 : basis;
  });

  readonly baslik = computed(() => {
    const portal = this.host.portal_tip();
    if (portal === 'emlakci') return undefined;
    if (portal === 'kurum') return 'app_basvuru_yap_component_ts_15';
    if (this.selectedYetkiAldigimTasinmazlar()) return 'app_basvuru_yap_component_ts_21';
    return this.basisPicked()
      ? 'app_basvuru_yap_component_ts_20'
      : 'app_basvuru_yap_component_ts_14';
  });
  readonly islemTuruAdForToolTipStep2 = computed(() => {
    const source = this.agentsSource();
    return source ? agentsSources[source] : undefined;
  });

  constructor(private readonly host: Host) {}

  select(shares: Share[]): void {
    this.selectedItemList.set(shares);
    this.host.getCheckedListEmitter.emit(shares);
  }

  pickBasis(basis: Basis, KOD: string): void {
    this.basis.set(basis);
    this.basisPicked.set(true);
    this.emptied.next();
    if (basis === kendiTasinmazlarim) {
      this.tellHost([11, KOD]);
    } else if (basis === yetkiAldigimTasinmazlar) {
      this.tellHost([12, KOD]);
      this.items.set([]);
    } else if (this.host.portal_tip() === 'sirket') {
      this.host.yetkiTipSirketEmitter.emit(basis);
    } else {
      this.host.yetkiTipVatandasEmitter.emit(basis);
    }
  }

  onYetkiChangeEmlakci(source: 1 | 2): void {
    this.agentsSource.set(source);
    this.emptied.next();
    this.select([]);
    this.host.yetkiTipEmlakciEmitter.emit(source);
  }

  /** Starts over for another transaction, with the own shares. */
  clear(KOD: string): void {
    this.applicantKinds.set([]);
    this.tellHost([12, KOD]);
    this.basis.set(kendiTasinmazlarim);
    this.tasinmazsizAciklamaCtrl.reset();
    this.emptied.next();
    this.select([]);
    this.host.clearAllSelectedItemsEmitter.emit(true);
  }

  private tellHost(islemTip: IslemTip): void {
    const portal = this.host.portal_tip();
    if (portal === 'vatandas') this.host.islemTipVatandasEmitter.emit(islemTip);
    if (portal === 'sirket') this.host.islemTipSirketEmitter.emit(islemTip);
  }
}
