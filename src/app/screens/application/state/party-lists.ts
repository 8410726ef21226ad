import { computed, inject, signal } from '@angular/core';
import { map, of, tap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { ApiCevabi, JsonText } from '../../../core/api/records';
import { TarafTipiKaydi } from '../../../core/api/records-applications';
import { Load } from '../../../shared/load';
import { Descriptors, readList, rowsOf } from '../rules/descriptors';
import { askDescriptors } from './ask-descriptors';
import { noChoice, TarafGirisi } from './taraf-girisi';

/** Unlike a list of fields, a refused list of choices doesn't mean that there are none. */
function readChoices<Row>(answer: ApiCevabi<JsonText<Row[]>>): Row[] | undefined {
  const list = answer.success ? readList(answer) : undefined;
  return list && rowsOf(list);
}

/** Loads what step 5 offers: party types, then an entry's representations, then its three lists. */
export class PartyLists {
  private readonly genel = inject(GenelService);

  private readonly types = new Load();
  /** Only the entry on screen loads, so an answer can't reach another entry or choice. */
  private readonly ofEntry = new Load();
  readonly failed = computed(() => this.types.failed() || this.ofEntry.failed());

  readonly taraftipleri = signal<TarafTipiKaydi[] | undefined>(undefined);
  readonly tarafTipGoster = computed(() => {
    const first = this.taraftipleri()?.[0];
    return !!first && first.TARAF_KOD !== noChoice;
  });

  private readonly fetchData = new Map<string, Descriptors>();
  /** Once earlier steps have been cleared, lists are no longer taken from `fetchData`. */
  private dirty = false;

  constructor(private readonly key: () => string) {}

  /** Requests the next thing that the entry lacks. `arrived` runs when it has its three lists. */
  complete(entry: TarafGirisi, arrived: () => void): void {
    this.ofEntry.cancel();
    const types = this.taraftipleri();
    if (!types) {
      this.getirTarafKodlari(() => this.complete(entry, arrived));
      return;
    }
    if (!types.length || entry.lists()) return;
    if (!this.tarafTipGoster()) entry.choose(noChoice, noChoice);
    if (entry.TarafTemsiliSecimi()) this.basvuruForm5Load(entry, arrived);
    else if (entry.TarafSecimi() && !entry.temsiltipleri()) this.getirTemsilTipleri(entry);
  }

  cancel(): void {
    this.types.cancel();
    this.ofEntry.cancel();
  }

  clear(): void {
    this.cancel();
    this.taraftipleri.set(undefined);
    this.dirty ||= this.fetchData.size > 0;
  }

  private getirTarafKodlari(loaded: () => void): void {
    this.types.start(this.genel.GetirTarafTip(this.key()).pipe(map(readChoices)), (types) => {
      this.taraftipleri.set(types);
      loaded();
    });
  }

  private getirTemsilTipleri(entry: TarafGirisi): void {
    const request = this.genel.GetirTemsilTip(this.key() + entry.TarafSecimi());
    this.ofEntry.start(request.pipe(map(readChoices)), (rows) => entry.temsiltipleri.set(rows));
  }

  private basvuruForm5Load(entry: TarafGirisi, arrived: () => void): void {
    const islemTip = this.key() + entry.TarafSecimi() + entry.TarafTemsiliSecimi();
    const stored = this.dirty ? undefined : this.fetchData.get(islemTip);
    const request = stored
      ? of(stored)
      : askDescriptors(this.genel, islemTip, '2').pipe(
          tap((lists) => lists && this.fetchData.set(islemTip, lists)),
        );
    this.ofEntry.start(request, (lists) => {
      entry.take(lists);
      arrived();
    });
  }
}
