import { Injectable } from '@angular/core';
import { inertElement } from '../text/markup';
import { injectText } from '../translation/text';

const months = [
  'app_tarihler_ocak',
  'app_tarihler_subat',
  'app_tarihler_mart',
  'app_tarihler_nisan',
  'app_tarihler_mayis',
  'app_tarihler_haziran',
  'app_tarihler_temmuz',
  'app_tarihler_agustos',
  'app_tarihler_eylul',
  'app_tarihler_ekim',
  'app_tarihler_kasim',
  'app_tarihler_aralik',
];

/** Month names, and what texts with markup say without it. */
@Injectable({ providedIn: 'root' })
export class CustomService {
  private readonly text = injectText();

  /** The month of a number from 1 to 12; anything else as text. */
  getLetterFromNumberOfMonth(value: number | string | null | undefined): string {
    const month = months[Number(value) - 1];
    return month ? this.text(month) : String(value ?? '');
  }

  strip(key: string | null | undefined): string | undefined {
    return this.getStripHtmlElement(key)?.textContent;
  }

  getStripHtmlElement(key: string | null | undefined): HTMLElement | undefined {
    return key ? inertElement(this.text(key)) : undefined;
  }
}
