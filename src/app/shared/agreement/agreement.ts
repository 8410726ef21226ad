import {
  computed,
  DestroyRef,
  effect,
  inject,
  linkedSignal,
  Signal,
  signal,
  untracked,
  WritableSignal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defaultIfEmpty, identity, Subscription } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { SozlesmeKaydi, SozlesmeKodu } from '../../core/api/records-applications';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { MessageService } from '../../core/messages/message.service';

export interface Agreement {
  readonly record: Signal<SozlesmeKaydi | undefined>;
  /** The dictionary's keys for the record's title and text; empty until it is loaded. */
  readonly titleKey: Signal<string>;
  readonly textKey: Signal<string>;
  /** There is no record, and the last request brought none. */
  readonly failed: Signal<boolean>;
  /** The user's tick. It is taken off when a later request brings another wording. */
  readonly accepted: WritableSignal<boolean>;
  /** Asks the server, even if a record is held. `loaded` runs when a record arrives; else the user is told. */
  readonly load: (loaded?: () => void) => void;
}

/**
 * An agreement and its tick. It loads whenever `wanted` turns true and there is no record yet.
 * With `ahead` that load shows no loading indicator: the user is still busy with earlier steps.
 * With `byKeys` the screen shows the dictionary's wording, so the record needs none of its own.
 */
export function injectAgreement(
  code: SozlesmeKodu,
  wanted = (): boolean => true,
  { ahead = false, byKeys = false } = {},
): Agreement {
  const genel = inject(GenelService);
  const indicator = inject(IndicatorService);
  const messages = inject(MessageService);
  const screen = inject(DestroyRef);

  const record = signal<SozlesmeKaydi | undefined>(undefined);
  const failed = signal(false);
  const wording = computed(() => record()?.sozlesme);
  const key = (part: 'baslik' | 'sozlesme') =>
    computed(() => {
      const held = record();
      return held ? `sozlesme_${held.id}_${part}` : '';
    });

  let request = Subscription.EMPTY;
  const ask = (waits: boolean, loaded?: () => void): void => {
    request.unsubscribe();
    request = genel
      .GetirSozlesme(code)
      .pipe(
        waits ? indicator.whileWaiting() : identity,
        defaultIfEmpty(undefined),
        takeUntilDestroyed(screen),
      )
      .subscribe((answer) => {
        const sent = answer?.success ? answer.data : undefined;
        const arrived = (byKeys ? sent?.id : sent?.sozlesme) ? sent : undefined;
        if (arrived) record.set(arrived);
        failed.set(!record());
        if (arrived) loaded?.();
        // The press that waits for it leaves the user on a step that doesn't show the failure.
        else if (loaded && answer)
          messages.showRefusal(answer.success ? undefined : answer.message);
      });
  };

  const isWanted = computed(wanted);
  effect(() => {
    if (!isWanted()) return;
    untracked(() => {
      if (!record() && request.closed) ask(!ahead);
    });
  });

  return {
    record: record.asReadonly(),
    titleKey: key('baslik'),
    textKey: key('sozlesme'),
    failed: failed.asReadonly(),
    accepted: linkedSignal({ source: wording, computation: () => false }),
    load: (loaded) => ask(true, loaded),
  };
}
