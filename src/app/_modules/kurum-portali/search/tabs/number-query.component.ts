import { Component, DestroyRef, inject, input, OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { MatError, MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { MatOption, MatSelect } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { map, Observable } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { estatesIn } from '../../../../core/api/readable';
import { TasinmazListesiCevabi } from '../../../../core/api/records-land';
import {
  TasinmazAramaFiltresi,
  TasinmazAramaTipi,
} from '../../../../core/api/tasinmaz-ara-bilesen.service';
import { CreateArananTasinmazModel } from '../../../../screens/real-estate/models/aranan-tasinmaz.model';
import { injectText } from '../../../../core/translation/text';
import { control } from '../../../../shared/forms/controls';
import { KeysDirective } from '../../../../shared/forms/keys.directive';
import { validity } from '../../../../shared/wizard/validity';
import { QueryFormComponent } from '../query-form.component';
import { found, SearchResult } from '../results';
import { injectTabQuery } from './tab-query';

const states = ['Aktif', 'Pasif', 'Hepsi'] as const;
type State = (typeof states)[number];

interface Criteria {
  number: string;
  state: State;
}

export interface NumberQuerySettings {
  type: TasinmazAramaTipi;
  field: 'tcNo' | 'vkNo';
  length: number;
  /** What the heading of the printed list calls the number. */
  word: string;
  filters: Observable<TasinmazAramaFiltresi>;
  texts: Record<State | 'state' | 'label' | 'placeholder' | 'missing' | 'short', string>;
  /** `durum` is the state of the records that were searched, in words. */
  getNoRecordMessage: (number: string, durum: string) => string;
  /** Tells the user that the number isn't complete. */
  incomplete: () => void;
  /** The result to publish after a refusal, if any. */
  refused: (error?: string) => SearchResult | null;
}

/** Finds the shares of an owner by identity or tax number, a page at a time. */
@Component({
  selector: 'app-number-query',
  imports: [
    KeysDirective,
    MatError,
    MatFormField,
    MatInput,
    MatLabel,
    MatOption,
    MatSelect,
    QueryFormComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './number-query.component.html',
})
export class NumberQueryComponent implements OnInit {
  readonly settings = input.required<NumberQuerySettings>();

  private readonly genelService = inject(GenelService);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly tab = injectTabQuery();
  private readonly text = injectText();

  protected readonly states = states;
  protected readonly tapuBolumDurum = control<State>('Aktif');
  protected readonly number = control('');
  protected readonly complete = validity(this.number);
  private filter = { page: 1, pageSize: 8, aramaMetni: '', hacizTesisMi: false };
  /** What the shown list was asked for. Its further pages ask for the same. */
  private asked?: Criteria;

  ngOnInit(): void {
    const { length, filters } = this.settings();
    this.number.setValidators([
      Validators.required,
      Validators.minLength(length),
      Validators.maxLength(length),
    ]);
    this.number.updateValueAndValidity();
    filters
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(({ page, pageSize, aramaMetni, hacizTesisMi }) => {
        this.filter = {
          page: page ?? this.filter.page,
          pageSize: pageSize ?? this.filter.pageSize,
          aramaMetni: aramaMetni ?? this.filter.aramaMetni,
          hacizTesisMi: hacizTesisMi ?? this.filter.hacizTesisMi,
        };
        if (this.asked) this.ask(this.asked);
      });
  }

  protected tasinmazGetir(): void {
    if (this.number.invalid) {
      this.settings().incomplete();
      this.number.markAsTouched();
      return;
    }
    this.asked = { number: this.number.value, state: this.tapuBolumDurum.value };
    this.ask(this.asked);
  }

  private ask({ number, state }: Criteria): void {
    const { page, pageSize, aramaMetni, hacizTesisMi } = this.filter;
    this.tab.run(
      this.genelService
        .GetirTasinmazByKimlikNo(state, true, number, pageSize, page, aramaMetni, hacizTesisMi)
        .pipe(map((answer) => this.resultOf(answer, { number, state }))),
    );
  }

  private resultOf(
    { success, error, data }: TasinmazListesiCevabi,
    { number, state }: Criteria,
  ): SearchResult | null {
    const { type, word, texts, getNoRecordMessage, refused } = this.settings();
    if (!success) return refused(error);
    const printDataTableBaslik = `Morvela sistemi üzerinden ${number} ${word} ile yapılan sorgulama neticesinde listelenen taşınmazlar aşağıda gösterilmiştir.`;
    const restrictedTo =
      state === 'Aktif' ? [] : [`${this.text(texts.state)}: ${this.text(texts[state])}`];
    const rows = estatesIn(data).map((row) => CreateArananTasinmazModel(row, number));
    if (!(data && data.KayitSayisi > 0)) {
      const message = getNoRecordMessage(number, this.text(texts[state]));
      return { ...found(type, []), printDataTableBaslik, message, restrictedTo };
    }
    return {
      ...found(type, rows),
      printDataTableBaslik,
      totalCount: data.KayitSayisi,
      restrictedTo,
    };
  }
}
