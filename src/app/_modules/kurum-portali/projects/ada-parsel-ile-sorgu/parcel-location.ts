import { computed, DestroyRef, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { defaultIfEmpty } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { Id } from '../../../../core/api/records';
import { IdariBirimKaydi, IlceKaydi } from '../../../../core/api/records-land';
import { refusalText } from '../../../../core/failure-text';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { MessageService } from '../../../../core/messages/message.service';
import { injectPlaces, PlaceSettings } from '../../../../shared/places/places';

const lowerLevels = ['mahalle', 'ada', 'parsel'] as const;
export type LowerLevel = (typeof lowerLevels)[number];

/** What has been chosen. A level without a choice is null. */
export interface ChosenLocation {
  il: { id: Id; ad: string } | null;
  ilce: { id: Id; ad: string } | null;
  mahalle: { id: Id; ad: string } | null;
  ada: Id | null;
  parsel: Id | null;
}

const required = [Validators.required];
const option = (row: IdariBirimKaydi | undefined) => (row ? { id: row.ID, ad: row.Ad } : null);

/** The state of the location form: five levels, of which the lowest three can be made optional. */
export class ParcelLocation {
  private readonly genelService = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);

  /** The districts are the level `mudurluk`. */
  readonly places;
  /** How many of the lower levels are required. The optional ones are always the lowest. */
  private readonly depth = signal<number>(lowerLevels.length);

  readonly value = computed((): ChosenLocation => {
    const { il, mudurluk, mahalle, ada, parsel } = this.places;
    const district = mudurluk.chosen() as IlceKaydi | undefined;
    return {
      il: option(il.chosen()),
      ilce: district ? { id: district.IlceID, ad: district.Ad } : null,
      mahalle: option(mahalle.chosen()),
      ada: ada.chosen()?.ID ?? null,
      parsel: parsel.chosen()?.ID ?? null,
    };
  });
  readonly valid = computed(() => {
    const value = this.value();
    return (
      !!value.ilce &&
      lowerLevels.every((name) => this.hasNoValidators(name) || value[name] !== null)
    );
  });
  readonly isWholeParcel = computed(() => this.valid() && !this.hasNoValidators('parsel'));

  constructor(sources: Required<PlaceSettings<IlceKaydi>>['sources']) {
    this.places = injectPlaces<IlceKaydi>({
      sources,
      clears: 'atOnce',
      unsorted: ['il', 'mudurluk', 'mahalle'],
      // Without provinces or districts nothing can be queried, so say so even without a reason.
      refusal: (level, { error, message }) =>
        level === 'il' || level === 'mudurluk' ? refusalText(error || message) : undefined,
      picked: (level) => {
        if (level === 'parsel') this.onChangeParsel();
      },
    });
    for (const name of lowerLevels) effect(() => this.updateControl(name));
  }

  hasNoValidators(name: LowerLevel): boolean {
    return lowerLevels.indexOf(name) >= this.depth();
  }

  /** An optional level takes those below it along, and a required one those above. */
  toggleValidator(name: LowerLevel): void {
    const index = lowerLevels.indexOf(name);
    this.depth.set(this.hasNoValidators(name) ? index + 1 : index);
    for (const optional of lowerLevels.slice(this.depth())) this.places[optional].control.reset();
  }

  /** A level is locked while it is optional, and while the level above it is empty. */
  private disableControl(name: LowerLevel): boolean {
    return this.hasNoValidators(name) || !this.places[name].canLoad();
  }

  private updateControl(name: LowerLevel): void {
    const { control } = this.places[name];
    const optional = this.hasNoValidators(name);
    const locked = this.disableControl(name);
    untracked(() => {
      control.setValidators(optional ? null : required);
      if (locked) control.disable();
      else control.enable();
    });
  }

  private onChangeParsel(): void {
    const { mahalle, ada, parsel } = this.places;
    this.genelService
      .GetirAnaTasinmaz(mahalle.control.value, ada.control.value, parsel.control.value)
      .pipe(
        this.indicator.whileWaiting(),
        defaultIfEmpty(undefined),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((answer) => {
        if (answer?.success) return;
        if (answer) this.messages.showError('Kriterlere uygun taşınmaz bulunmadı.');
        // Nor may an unchecked parcel stay. Picking it again checks it again.
        parsel.control.reset();
      });
  }
}
