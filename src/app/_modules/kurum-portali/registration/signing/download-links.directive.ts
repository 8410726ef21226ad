import { Directive, inject } from '@angular/core';
import { environment } from '../../../../../environments/environment';
import { CihazService } from '../../../../core/device/cihaz.service';

/**
 * In the phone build "/download/…" would lead into the package itself. This opens the links inside
 * its element at the API host instead, also those in the dictionary's markup.
 */
@Directive({ selector: '[appDownloadLinks]', host: { '(click)': 'openOutside($event)' } })
export class DownloadLinksDirective {
  private readonly cihaz = inject(CihazService);

  protected openOutside(event: Event): void {
    const href = (event.target as Element).closest('a')?.getAttribute('href');
    if (!href || !this.cihaz.isMobile()) return;
    const address = href.startsWith('/') ? environment.apihost + href : href;
    if (!/^https?:/i.test(address)) return;
    event.preventDefault();
    this.cihaz.openLinkInBrowser(address);
  }
}
