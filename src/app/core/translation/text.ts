import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';

/** Returns the text of a key in the current language, or the key itself when it has no text. */
export type Translate = (key: string, values?: object) => string;

/** Translates keys in code. Templates use the `translate` pipe. */
export function injectText(): Translate {
  const translate = inject(TranslateService);
  return (key, values) => translate.instant(key, values) as string;
}
