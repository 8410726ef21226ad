import { Component, computed, inject, input, OnInit, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { exhaustMap, filter, map, Subject, takeUntil } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { ApiCevabi, Id } from '../../../../core/api/records';
import { TesisKaydi, TesisSorgusu } from '../../../../core/api/records-institutions';
import { refusalText } from '../../../../core/failure-text';
import { GlobalService } from '../../../../core/global.service';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { MessageService } from '../../../../core/messages/message.service';
import { required } from '../../../../shared/forms/controls';
import { KeysDirective } from '../../../../shared/forms/keys.directive';
import { PlaceFieldComponent } from '../../../../shared/places/place-field.component';
import { injectPlaces } from '../../../../shared/places/places';
import { validity } from '../../../../shared/wizard/validity';
import { KindSelectComponent, KindTexts } from '../kind-select.component';
import { HacizTipi, withShownDates } from '../records';
import { FoundRegistrationComponent } from './found-registration.component';
import { startWith } from './start-with';

export interface TesisAramaSonucu {
  bulunanTesis: TesisKaydi | null;
  yevmiyeYili: string;
  KurumId: Id;
}

/** Finds a journalled registration. The record that it emits has its dates as 05-03-2024. */
@Component({
  selector: 'app-tesis-islem-ara',
  imports: [
    FoundRegistrationComponent,
    KeysDirective,
    KindSelectComponent,
    MatButton,
    MatInputModule,
    PlaceFieldComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './tesis-islem-ara.component.html',
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--app-space-4);
    }
  `,
})
export class TesisIslemAraComponent implements OnInit {
  readonly isBeyan = input(false);
  readonly _HacizMi = input(false);
  readonly _mirasciHaczi = input(false);
  /** The kind of a declaration. That of a seizure comes from the select. */
  readonly _hacizTipi = input('');
  /** What the form starts with. */
  readonly _ilId = input<Id>('');
  readonly _tapuMudurluguId = input<Id>('');
  readonly _yevmiyeYili = input('');
  readonly _yevmiyeNumarasi = input('');
  /** The registration found on an earlier visit, with which the wizard can still go on. */
  readonly held = input<TesisKaydi | null>(null);
  readonly GetHacizIslemi = output<TesisAramaSonucu>();
  readonly GetBeyanIslemi = output<TesisKaydi | null>();
  /** Never emits: the two outputs above carry what a wizard needs of the form. */
  readonly GetFormGroup = output<FormGroup>();

  private readonly genel = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly indicator = inject(IndicatorService);

  protected readonly places = injectPlaces({
    downTo: 'mudurluk',
    clears: 'atOnce',
    picked: () => this.onChange(),
  });
  protected readonly sorguFormGroup = new FormGroup({
    ilId: this.places.il.control,
    tapuMudurluguId: this.places.mudurluk.control,
    yevmiyeYili: required<string>('', Validators.minLength(4), Validators.maxLength(4)),
    yevmiyeNumarasi: required<string>(''),
    hacizTip: required<HacizTipi | ''>(''),
  });
  protected readonly isValid = validity(this.sorguFormGroup);
  protected readonly kinds = computed(() => (this._mirasciHaczi() ? heirsKinds : publicKinds));
  protected readonly hacizIslemi = signal<TesisKaydi | null>(null);
  protected readonly searches = new Subject<void>();
  private readonly edits = new Subject<void>();

  constructor() {
    startWith(this.places.il, this._ilId);
    startWith(this.places.mudurluk, this._tapuMudurluguId);
    this.searches
      .pipe(
        filter(this.isValid),
        exhaustMap(() => this.tesisIslemAra()),
        takeUntilDestroyed(),
      )
      .subscribe(({ query, answer }) => this.report(query, this.foundIn(answer)));
  }

  ngOnInit(): void {
    this.sorguFormGroup.patchValue({
      yevmiyeYili: this._yevmiyeYili(),
      yevmiyeNumarasi: this._yevmiyeNumarasi(),
      hacizTip: this._HacizMi() ? '' : 'Web_Katilim_Beyan',
    });
  }

  /** The wizard lowers the flag again: it must outlast this step. */
  protected onChange(): void {
    this.global.changed = true;
    this.dropFound();
  }

  /** The wizard must not go on with a registration while the form names another. */
  protected dropFound(): void {
    this.edits.next();
    if (this.held()) this.report(this.query(), null);
  }

  private query(): TesisSorgusu {
    const form = this.sorguFormGroup.getRawValue();
    return {
      HacizTipi: this.isBeyan() ? this._hacizTipi() : form.hacizTip,
      TapuMudurluguId: form.tapuMudurluguId,
      YevmiyeNumarasi: form.yevmiyeNumarasi,
      YevmiyeTarihi: form.yevmiyeYili,
    };
  }

  private tesisIslemAra() {
    const query = this.query();
    return this.genel.HacizIslemiSorgulaByTesisBilgi(query).pipe(
      this.indicator.whileWaiting(),
      map((answer) => ({ query, answer })),
      takeUntil(this.edits),
    );
  }

  private foundIn({ success, data, error }: ApiCevabi<TesisKaydi>): TesisKaydi | null {
    if (!success || !data) this.messages.showWarning(refusalText(error));
    else if (this.isBeyan() && data.IslemReferansNo) {
      this.messages.showWarning('app_tesis_islem_ara_component_ts_1');
    } else return withShownDates(data);
    return null;
  }

  private report(query: TesisSorgusu, found: TesisKaydi | null): void {
    if (this.isBeyan()) {
      this.GetBeyanIslemi.emit(found);
      return;
    }
    this.hacizIslemi.set(found);
    this.GetHacizIslemi.emit({
      bulunanTesis: found,
      yevmiyeYili: query.YevmiyeTarihi,
      KurumId: query.TapuMudurluguId,
    });
  }
}

const heirsKinds: KindTexts = {
  label: 'app_tesis_islem_ara_component_html_7',
  placeholder: 'app_tesis_islem_ara_component_html_26',
  options: {
    IYM_Kamu_Haczi: 'app_tesis_islem_ara_component_html_8',
    IYM_Ihtiyati_Haciz: 'app_tesis_islem_ara_component_html_9',
  },
};

const publicKinds: KindTexts = {
  label: 'app_tesis_islem_ara_component_html_10',
  placeholder: 'app_tesis_islem_ara_component_html_27',
  options: {
    Kamu_Haczi: 'app_tesis_islem_ara_component_html_11',
    Ihtiyati_Haciz: 'app_tesis_islem_ara_component_html_12',
  },
};
