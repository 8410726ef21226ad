import { computed, effect, inject, PendingTasks, Signal, signal } from '@angular/core';
import { LISTE } from './liste';

const atOnce = 8;

/** A row in a new wrapper is drawn again. The record itself may be the same, with changed fields. */
export interface ShownRow {
  row: object;
}

/**
 * The rows of the list around this part. A long page comes in two steps, so that a slow phone
 * answers at once: what fits on its screen, and a frame later the rest. The former rows stand there
 * until then.
 */
export function injectGradualRows(): Signal<readonly ShownRow[]> {
  const list = inject(LISTE);
  const tasks = inject(PendingTasks);
  const latest = computed(() => list.shownRows().map((row) => ({ row })));
  /** The last long page that stood here whole. */
  const former = signal<readonly ShownRow[]>([]);

  effect((onCleanup) => {
    const rows = latest();
    if (rows.length <= atOnce) return;
    const done = tasks.add();
    const frame = requestAnimationFrame(() =>
      setTimeout(() => {
        former.set(rows);
        done();
      }),
    );
    onCleanup(() => {
      cancelAnimationFrame(frame);
      done();
    });
  });

  return computed(() => {
    const rows = latest();
    return rows.length <= atOnce || rows === former()
      ? rows
      : [...rows.slice(0, atOnce), ...former().slice(atOnce, rows.length)];
  });
}
