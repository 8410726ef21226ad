import { NgComponentOutlet } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { catchError, EMPTY, from } from 'rxjs';
import { LISTE } from './liste';

/**
 * The small map of a card. The outlet needs this component around it: deferred by itself, it would
 * bring all of Angular's common package into the first download.
 */
@Component({
  selector: 'app-list-map',
  imports: [NgComponentOutlet],
  template: `<ng-container *ngComponentOutlet="map() ?? null; inputs: { tasinmaz: row() }" />`,
})
export class ListMapComponent {
  readonly row = input.required<object>();

  protected readonly map = toSignal(
    from(inject(LISTE).rowOperations.miniMap?.() ?? []).pipe(
      // A card is still useful when its map fails to load.
      catchError(() => EMPTY),
    ),
  );
}
