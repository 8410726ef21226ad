import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { ErrorStateMatcher } from '@angular/material/core';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { merge, pairwise } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { ParselKaydi } from '../../../core/api/records-land';
import { MessageService } from '../../../core/messages/message.service';
import { required } from '../../../shared/forms/controls';
import { ErrorsOnceTouched } from '../../../shared/forms/fields';
import { KeysDirective } from '../../../shared/forms/keys.directive';
import { injectParcelParts } from '../../../shared/places/parcel-parts';
import { PlaceFieldComponent } from '../../../shared/places/place-field.component';
import { injectPlaces } from '../../../shared/places/places';
import { validity } from '../../../shared/wizard/validity';
import { ChosenEstates } from './chosen-estates';

const nothingFound =
  'Belirtilen taşınmaz bilgilerine ait bir taşınmaz bulunamamıştır.Lütfen girdiğiniz değerleri kontrol ediniz.';
const queryFirst = 'Lütfen taşınmaz bilgilerini girerek taşınmaz sorgulayınız.';

/** Finds a parcel by its address, and adds it, one of its units or one of its permanent rights. */
@Component({
  selector: 'app-by-address',
  imports: [
    KeysDirective,
    MatButton,
    MatInputModule,
    PlaceFieldComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  providers: [{ provide: ErrorStateMatcher, useClass: ErrorsOnceTouched }],
  templateUrl: './by-address.component.html',
})
export class ByAddressComponent {
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly estates = inject(ChosenEstates);
  private readonly firstPart = viewChild<unknown, ElementRef<HTMLElement>>('part', {
    read: ElementRef,
  });

  protected readonly places = injectPlaces({
    downTo: 'ada',
    sources: {
      il: () => this.genelService.GetirIlTumLUMO(),
      mudurluk: ({ ID }) => this.genelService.GetirIlceByIlID(ID),
      mahalle: ({ ID }) => this.genelService.GetirMahalleByKurumID(ID),
    },
    refusal: (level) => (level === 'il' ? 'app_basvuru_yap_degerlemeci_ts_23' : undefined),
  });

  protected readonly parts = injectParcelParts(this.places, {
    typed: () => ({ ada: this.ada.value, parsel: this.parsel.value }),
    clears: 'onSuccess',
    loaded: (parcel) => this.takeQueryResult(parcel),
    refused: ({ error, message }) => {
      const reason = error || message;
      if (reason) this.messages.showError(reason);
      else this.takeQueryResult();
    },
  });
  /** Typed while the cascade may still load, whose late answer empties its own block and parcel. */
  private readonly ada = required<Id>('');
  private readonly parsel = required<Id>('');
  /** False while the lists are only refreshed, which adds nothing and shows no message. */
  private isQuerying = false;

  protected readonly byBagimsizBolumFormGroup = new FormGroup({
    il: this.places.il.control,
    tapuMudurlugu: this.places.mudurluk.control,
    mahalle: this.places.mahalle.control,
    ada: this.ada,
    parsel: this.parsel,
    bagimsizBolum: this.parts.unit.control,
    dmh: this.parts.right.control,
  });
  private readonly isComplete = validity(this.byBagimsizBolumFormGroup);
  protected readonly queryLook = computed(() =>
    this.isComplete() ? 'btn-next-active' : 'btn-next-passive butonuDisabledGoster',
  );

  readonly canAdd = computed(() => {
    const { main, unit, right } = this.parts;
    return [main(), unit.options(), right.options()].some((found) => found.length > 0);
  });

  constructor() {
    // What was found for one address must not be added while the form shows another.
    const { il, tapuMudurlugu, mahalle, ada, parsel } = this.byBagimsizBolumFormGroup.controls;
    merge(...[il, tapuMudurlugu, mahalle, ada, parsel].map(({ valueChanges }) => valueChanges))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.parts.clear());
    // A level that an answer empties is no new choice, or a late one would take what was typed.
    merge(...[il, tapuMudurlugu, mahalle].map(({ valueChanges }) => valueChanges.pipe(pairwise())))
      .pipe(takeUntilDestroyed())
      .subscribe(([former, chosen]) => {
        if (former && chosen && former !== chosen) this.emptyNumbers();
      });
    // On a phone the units appear behind the step's buttons, and the query would seem to do nothing.
    afterRenderEffect(() => this.firstPart()?.nativeElement.scrollIntoView({ block: 'center' }));
  }

  /** Empties every field and list, and loads the provinces again. */
  startOver(): void {
    this.emptyNumbers();
    this.places.il.clear();
    this.places.il.load();
  }

  tasinmazEkle(): void {
    if (!this.isComplete()) {
      this.messages.showInfo('app_basvuru_yap_degerlemeci_ts_15');
      return;
    }
    const { main, unit, right } = this.parts;
    const { parsel, tapuMudurlugu } = this.byBagimsizBolumFormGroup.getRawValue();
    const record =
      unit.chosen() ??
      right.chosen() ??
      main().find(({ Parsel }) => String(Parsel) === String(parsel));
    if (record) this.estates.addByAddress(record, tapuMudurlugu);
    else this.messages.showError(queryFirst);
  }

  protected tasinmazSorgula(): void {
    this.parts.clear();
    this.isQuerying = true;
    this.parts.load();
  }

  private emptyNumbers(): void {
    this.ada.reset();
    this.parsel.reset();
  }

  private takeQueryResult({ bb, dmh, anatasinmaz }: Partial<ParselKaydi> = {}): void {
    if (!this.isQuerying) return;
    this.isQuerying = false;
    if (!this.canAdd()) this.messages.showError(nothingFound);
    else if (bb?.length === 0 && dmh?.length === 0 && anatasinmaz?.length) this.tasinmazEkle();
  }
}
