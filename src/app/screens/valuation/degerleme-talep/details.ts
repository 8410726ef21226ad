import { computed, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Id } from '../../../core/api/records';
import { textOf } from '../../../shared/liste/cells';
import { validity } from '../../../shared/wizard/validity';
import { EstateChoice } from './estate-choice';
import { Estate } from './estate-lists';

const required = <T extends Id>() => new FormControl<T | null>(null, [Validators.required]);

const detailsForm = () =>
  new FormGroup({
    tasinmazBrutYuzOlcumu: required<number>(),
    tasinmazNetYuzOlcumu: required<number>(),
    tasinmazAciklama: required<string>(),
    tasinmazGrupId: required<Id>(),
    tasinmazGrupAdi: required<string>(),
    tasinmazTarifeId: required<Id>(),
    tasinmazTarifeAdi: required<string>(),
    talebinAmaci: required<string>(),
    talebinAmaciKod: required<string>(),
    talebinAmaciAdi: required<string>(),
  });

/** A number field shows nothing for a text that is no number, so such a text must not be sent. */
function recordedArea({ yuzolcum }: Estate): number | null {
  const number = Number(textOf(yuzolcum).trim() || NaN);
  return Number.isNaN(number) ? null : number;
}

export interface ConfirmedEstate {
  Tasinmaz: Estate;
  Bilgi: ReturnType<ReturnType<typeof detailsForm>['getRawValue']>;
}

/** What the user has entered and confirmed for each ticked real estate. */
export class Details {
  readonly degerleme2FormGroup = detailsForm();
  readonly isFilled = validity(this.degerleme2FormGroup);
  readonly selectedItem = signal<Estate | null>(null);
  /** In the order of confirmation. */
  readonly degerlemeTalepList = signal<readonly ConfirmedEstate[]>([]);
  /** The user may look at another real estate before confirming the first. */
  private readonly typedAreas = new Map<Estate['ID'], (number | null)[]>();

  readonly confirmed = computed(() => this.degerlemeTalepList().map(({ Tasinmaz }) => Tasinmaz));
  private readonly tasinmazSecildi = computed(() => !!this.selectedItem());
  private readonly onaylandi = computed(() => this.isConfirmed(this.selectedItem()));
  readonly isOpen = computed(() => this.tasinmazSecildi() && !this.onaylandi());
  readonly valid = computed(() => this.degerleme2FormValidKontrol());
  /** An area that the register knows can't be changed. */
  readonly isReadonlyTasinmazBrutYuzOlcumu = computed(
    () => !!Number(this.selectedItem()?.yuzolcum),
  );
  readonly isReadonlyTasinmazNetYuzOlcumu = this.isReadonlyTasinmazBrutYuzOlcumu;

  constructor(private readonly choice: EstateChoice) {}

  /** Group, tariff, purpose and description stay as they were for the previous real estate. */
  doldurTasinmazBilgileri(estate: Estate): void {
    const { tasinmazBrutYuzOlcumu, tasinmazNetYuzOlcumu } = this.degerleme2FormGroup.controls;
    const areas = [tasinmazBrutYuzOlcumu, tasinmazNetYuzOlcumu];
    const left = this.selectedItem();
    const entered = areas.map(({ value }) => value);
    if (left) this.typedAreas.set(left.ID, entered);
    this.selectedItem.set(estate);
    const typed = this.typedAreas.get(estate.ID);
    areas.forEach((area, at) => area.reset(typed ? typed[at] : recordedArea(estate)));
  }

  /** Returns whether the picked real estate was confirmed by this call. */
  confirm(): boolean {
    const Tasinmaz = this.selectedItem();
    if (!Tasinmaz || !this.isOpen() || !this.isFilled()) return false;
    const Bilgi = this.degerleme2FormGroup.getRawValue();
    this.degerlemeTalepList.update((entries) => [...entries, { Tasinmaz, Bilgi }]);
    return true;
  }

  clear(): void {
    this.selectedItem.set(null);
    this.typedAreas.clear();
    this.degerlemeTalepList.set([]);
    this.degerleme2FormGroup.reset();
  }

  private degerleme2FormValidKontrol(): boolean {
    return (
      this.choice.valid() && this.choice.selectedItemList().every((one) => this.isConfirmed(one))
    );
  }

  private isConfirmed(estate: Estate | null): boolean {
    return this.confirmed().some(({ ID }) => ID === estate?.ID);
  }
}
