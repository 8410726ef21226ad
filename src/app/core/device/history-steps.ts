import { HashLocationStrategy, LocationChangeEvent, LocationChangeListener } from '@angular/common';
import { Injectable } from '@angular/core';

/** Tells the router and the open dialogs of a step through the browser's history, unless it is held. */
@Injectable({ providedIn: 'root' })
export class HistorySteps extends HashLocationStrategy {
  /** `BrowserButtons` sets it, which the first page doesn't need. */
  holds?: (event: LocationChangeEvent) => boolean;

  override onPopState(tell: LocationChangeListener): void {
    super.onPopState((event) => {
      if (!this.holds?.(event)) tell(event);
    });
  }
}
