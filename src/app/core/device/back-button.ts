import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { PortalAdi } from '../aktif-kullanici.model';
import { BrowserButtons } from './browser-buttons';

/** Where there is nothing to go back to: the public home and the portals' dashboards. */
const firstPages = ['', ...Object.values(PortalAdi).map((portal) => `/${portal.toLowerCase()}`)];

/** What the phone's back button does inside the application. */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly dialog = inject(MatDialog);
  private readonly location = inject(Location);
  private readonly browserButtons = inject(BrowserButtons);

  /** Closes what lies over the page, else goes back a page; false where only leaving the application remains. */
  press(canGoBack: boolean): boolean {
    // A dialog that Escape can't close also keeps the page from going back.
    if (closesSomething() || this.dialog.openDialogs.length) return true;
    const page = this.location.path().replace(/[?;].*/, '');
    if (!canGoBack || firstPages.includes(page)) return false;
    this.browserButtons.ask(() => this.location.back());
    return true;
  }
}

/**
 * Back is the phone's Escape: dialogs, menus, lists and calendars know what to do, and say so. During a
 * save the loading indicator takes it, so that nothing closes and the page stays.
 */
function closesSomething(): boolean {
  const escape = new KeyboardEvent('keydown', {
    key: 'Escape',
    // eslint-disable-next-line @typescript-eslint/no-deprecated -- Material reads only keyCode
    keyCode: 27,
    bubbles: true,
    cancelable: true,
  });
  return !(document.activeElement ?? document.body).dispatchEvent(escape);
}
