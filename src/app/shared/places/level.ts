import { computed, inject, signal, Signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { defaultIfEmpty, Observable, Subject, switchMap, takeUntil, tap } from 'rxjs';
import { rowsIn } from '../../core/api/readable';
import { ApiCevabi, Id } from '../../core/api/records';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { injectLikeLost } from '../../core/messages/like-lost';

/**
 * When a load empties its level and all below: after a success, after any answer, or as it starts.
 * After a new choice above they are emptied however the load ends.
 */
export type Clears = 'onSuccess' | 'onAnswer' | 'atOnce';

/** The request that fills a level of a cascade. */
export interface Loader {
  /** The last request got no answer. */
  readonly failed: Signal<boolean>;
  /** Everything that the request needs has been chosen. */
  readonly canLoad: Signal<boolean>;
  /** The loaders that depend on this level's choice. */
  readonly below: Loader[];
  load(): void;
  /** Loads after a new choice above, which the rows shown don't belong to. */
  follow(): void;
  /** Cancels the requests of this level and all below. */
  cancel(): void;
  /** Cancels them, and empties choices and options too. */
  clear(): void;
}

/** One select of a cascade. Its control holds the chosen row's `ID`, or the empty text. */
export interface Level<Row> extends Loader {
  readonly control: FormControl<Id>;
  readonly options: Signal<Row[]>;
  readonly chosen: Signal<Row | undefined>;
  readonly match: 'startsWith' | 'includes';
  text(row: Row): string;
  /** Call it after the user's choice only: `valueChanges` also fires on clearing and disabling. */
  pick(): void;
  /** Puts `row` in the place of the chosen option. It stays chosen, and nothing loads. */
  replaceChosen(row: Row): void;
}

export interface LevelSettings<Row> {
  text: (row: Row) => string;
  match?: Level<Row>['match'];
  /** Without it the rows keep the server's order. */
  order?: (a: Row, b: Row) => number;
  required?: boolean;
  clears?: Clears;
  /** Without it a refusal is silent. */
  refused?: (answer: ApiCevabi) => void;
  picked?: () => void;
}

/** A level that loads after each pick in the level above. The top level has none above. */
export function injectLevel<Row extends { ID: Id }>(
  above: Level<unknown> | undefined,
  ask: () => Observable<ApiCevabi<Row[]>>,
  settings: LevelSettings<Row>,
): Level<Row> {
  const choice = injectChoice(settings);
  const { clears, refused } = settings;
  const loader = injectLoader({ above, ask, fill: choice.fill, clears, refused });
  return {
    ...choice,
    ...loader,
    pick() {
      settings.picked?.();
      loader.below.forEach((next) => next.follow());
    },
  };
}

/** The options of a level and the choice among them. `fill` replaces the first and drops the second. */
export function injectChoice<Row extends { ID: Id }>(settings: LevelSettings<Row>) {
  const { text, match = 'startsWith', order, required } = settings;
  const validators = required ? [Validators.required] : [];
  const control = new FormControl<Id>('', { nonNullable: true, validators });
  const value = toSignal(control.valueChanges, { initialValue: control.value });
  const options = signal<Row[]>([]);
  const chosen = computed(() => options().find(({ ID }) => String(ID) === String(value())));
  return {
    control,
    text,
    match,
    options: options.asReadonly(),
    chosen,
    replaceChosen: (row: Row): void => {
      const old = chosen();
      if (!old) return;
      options.update((rows) => rows.map((one) => (one === old ? row : one)));
      control.setValue(row.ID);
    },
    fill: (rows?: Row[]): void => {
      // Sort a copy, because all screens share the table of provinces.
      const copy = [...rowsIn(rows)];
      options.set(order ? copy.sort(order) : copy);
      control.reset();
    },
  };
}

interface LoaderSettings<Data> extends Pick<LevelSettings<never>, 'clears' | 'refused'> {
  above: Level<unknown> | undefined;
  ask: () => Observable<ApiCevabi<Data>>;
  /** Is called without data to empty the level. */
  fill: (data?: Data) => void;
  loaded?: (data?: Data) => void;
  /** By default, every level above must have its choice. */
  canLoad?: Signal<boolean>;
}

export function injectLoader<Data>(settings: LoaderSettings<Data>): Loader {
  const { above, ask, fill, clears = 'onSuccess' } = settings;
  const indicator = inject(IndicatorService);
  const likeLost = injectLikeLost();
  const canLoad =
    settings.canLoad ?? computed(() => !above || (above.canLoad() && !!above.chosen()));
  const failed = signal(false);
  const below: Loader[] = [];
  const started = new Subject<void>();
  const cancelled = new Subject<void>();
  let outdated = false;

  function cancel(): void {
    cancelled.next();
    below.forEach((next) => next.cancel());
  }

  function empty(): void {
    outdated = false;
    failed.set(false);
    fill();
    below.forEach((next) => next.clear());
  }

  function clear(): void {
    cancelled.next();
    empty();
  }

  function load(): void {
    // Cancel the levels below too, or late neighbourhoods arrive under another province.
    cancel();
    if (clears === 'atOnce' || !canLoad()) clear();
    if (canLoad()) started.next();
  }

  function follow(): void {
    outdated = true;
    load();
  }

  function take(answer: ApiCevabi<Data> | undefined): void {
    // A level below may have asked meanwhile, for one of the old rows.
    below.forEach((next) => next.cancel());
    if (outdated || answer?.success || (answer && clears === 'onAnswer')) empty();
    failed.set(!answer);
    if (answer?.success) {
      fill(answer.data);
      settings.loaded?.(answer.data);
    } else if (answer) settings.refused?.(answer);
  }

  started
    .pipe(
      switchMap(() =>
        ask().pipe(
          tap(take),
          likeLost,
          indicator.whileWaiting(),
          defaultIfEmpty(undefined),
          takeUntil(cancelled),
        ),
      ),
      takeUntilDestroyed(),
    )
    .subscribe((answer) => {
      if (!answer) take(answer);
    });

  const loader = { failed: failed.asReadonly(), canLoad, below, load, follow, cancel, clear };
  above?.below.push(loader);
  return loader;
}
