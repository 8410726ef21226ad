import { effect, untracked } from '@angular/core';
import { Id } from '../../../../core/api/records';
import { Level } from '../../../../shared/places/level';

/** Chooses a row when the level's first options arrive, since their arrival empties its control. */
export function startWith(level: Level<unknown>, id: () => Id): void {
  const waiting = effect(() => {
    if (!level.options().length) return;
    waiting.destroy();
    untracked(() => {
      if (!id()) return;
      level.control.setValue(id());
      level.pick();
    });
  });
}
