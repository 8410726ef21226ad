import { computed, effect, inject, PendingTasks, Signal, signal } from '@angular/core';
import { LISTE } from './liste';

const atOnce = 8;

/**
 * The rows of the list around this part. A long page comes in two steps, so that a slow phone
 * answers at once: what fits on its screen, and a frame later the rest. The former rows stand there
 * until then.
 */
export function injectGradualRows(): Signal<readonly object[]> {
  const list = inject(LISTE);
  const tasks = inject(PendingTasks);
  /** The last long page that stood here whole. */
  const former = signal<readonly object[]>([]);

  effect((onCleanup) => {
    const rows = list.shownRows();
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

  return computed(
    () => {
      const rows = list.shownRows();
      return rows.length <= atOnce || rows === former()
        ? rows
        : [...rows.slice(0, atOnce), ...former().slice(atOnce, rows.length)];
    },
    { equal: () => false },
  );
}
