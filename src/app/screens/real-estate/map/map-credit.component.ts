import { Component } from '@angular/core';
import { settings } from '../../../../environments/settings';

/** Names the maker of the tiles, in the lower corner of the positioned element around a map. */
@Component({
  selector: 'app-map-credit',
  template: `{{ credit }}`,
  host: { '[hidden]': '!credit' },
  styles: `
    :host {
      position: absolute;
      right: 1px;
      bottom: 1px;
      padding: 2px 10px;
      border-radius: 8px 0 11px;
      background: rgb(255 255 255 / 85%);
      color: var(--mat-sys-on-surface);
      font: var(--mat-sys-body-small);
      // Like the names on the map, it keeps its size: large text would cover the parcel.
      font-size: 12px;
      line-height: 16px;
      pointer-events: none;
    }
  `,
})
export class MapCreditComponent {
  protected readonly credit = settings.mapCredit;
}
