import { inject, Injectable, Sanitizer, SecurityContext } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { writtenMarkup } from './written-markup';

/**
 * Angular's own keeps class names, with which a text could cover the page like a dialog, and links
 * that open other applications. This goes over all markup that a template inserts.
 */
@Injectable()
export class MarkupSanitizer extends Sanitizer {
  private readonly usual = inject(DomSanitizer);

  override sanitize(context: SecurityContext, value: unknown): string | null {
    const safe = this.usual.sanitize(context, value as string);
    return context === SecurityContext.HTML && safe ? writtenMarkup(safe) : safe;
  }
}
