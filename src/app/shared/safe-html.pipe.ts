import { inject, Pipe, PipeTransform } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import { writtenMarkup } from '../core/text/written-markup';

/**
 * Inserts the administration's own pages as they were written, without what acts. Everything else
 * goes through Angular's stricter sanitiser.
 */
@Pipe({ name: 'safeHtml' })
export class SafeHtmlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(markup: string | null | undefined): SafeHtml {
    return this.sanitizer.bypassSecurityTrustHtml(writtenMarkup(markup ?? ''));
  }
}
