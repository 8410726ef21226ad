import '@angular/common/locales/global/tr';
import { inject, Injectable } from '@angular/core';
import { MatIconRegistry } from '@angular/material/icon';
import { DomSanitizer } from '@angular/platform-browser';
import '../text/compact-date';
import icons from './icons.svg' with { loader: 'text' };

/** What every page needs, but not the start of the application. See `withPageKit`. */
@Injectable({ providedIn: 'root' })
export class PageKit {
  constructor() {
    inject(MatIconRegistry).addSvgIconSetLiteral(
      inject(DomSanitizer).bypassSecurityTrustHtml(icons),
    );
  }
}
