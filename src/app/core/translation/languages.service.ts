import { LOCATION_INITIALIZED } from '@angular/common';
import { DOCUMENT, inject, Injectable, Injector } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import {
  catchError,
  defaultIfEmpty,
  filter,
  from,
  map,
  Observable,
  of,
  shareReplay,
  switchMap,
  takeUntil,
  timer,
} from 'rxjs';
import { environment } from '../../../environments/environment';
import { CeviriCevabi, DilKaydi } from '../api/records';
import { failureText } from '../failure-text';
import { MessageService } from '../messages/message.service';
import { TranslatorService } from './translator.service';

/** Start-up waits no longer than this for the server, whatever it still lacks. */
const patience = 10_000;

/** Chooses the first language, and keeps all that depends on the language in step with it. */
@Injectable({ providedIn: 'root' })
export class LanguagesService {
  private readonly translate = inject(TranslateService);
  private readonly translator = inject(TranslatorService);
  private readonly messages = inject(MessageService);
  private readonly injector = inject(Injector);
  private readonly document = inject(DOCUMENT);

  /** Ends in every case: what fails or takes too long is passed over, and a late dictionary still counts. */
  start(): Observable<unknown> {
    this.translate.onLangChange.subscribe(({ lang }) => this.follow(lang));

    const over = timer(patience).pipe(shareReplay(1));
    over.subscribe();
    const inTime = <T>(answer: Observable<T>): Observable<T | null> =>
      answer.pipe(
        takeUntil(over),
        catchError(() => of(null)),
        defaultIfEmpty(null),
      );

    const located = this.injector.get(LOCATION_INITIALIZED, Promise.resolve(null));
    return inTime(from(located)).pipe(
      switchMap(() => inTime(this.translator.quiet.GetirIPLocation())),
      switchMap((place) =>
        inTime(
          this.translator.quiet
            .GetirDil()
            .pipe(map((languages) => this.register(languages, place?.name))),
        ),
      ),
      switchMap((lang) => inTime(this.use(lang ?? 'tr'))),
    );
  }

  private register({ Error, Value }: CeviriCevabi<DilKaydi[]>, place?: string): string | null {
    if (Error || !Value?.data) return null;
    this.translate.addLangs(Value.data.map((language) => language.KulturKodu));
    return defaultLanguage(environment.lang, place);
  }

  private use(lang: string): Observable<unknown> {
    const loading = this.translate.use(lang);
    loading.subscribe({
      error: (error: unknown) => {
        this.messages.showError(failureText(error));
        this.askAgain(lang);
      },
    });
    return loading;
  }

  /** Without a dictionary every text is a bare key, so each new page tries for it once more. */
  private askAgain(lang: string): void {
    // The router waits for this service to start, so it can't be injected earlier.
    const router = this.injector.get(Router);
    const missing = () => this.translate.getCurrentLang() === null;
    const pages = router.events.pipe(filter((event) => event instanceof NavigationEnd));
    pages.pipe(takeUntil(this.translate.onLangChange)).subscribe(() => {
      if (missing()) this.translate.use(lang).subscribe({ error: () => undefined });
    });
  }

  private follow(lang: string): void {
    localStorage.setItem('lang', lang);
    this.document.documentElement.lang = lang;
  }
}

/** Turkish, unless languages can be chosen and the visitor isn't in Turkey. */
export const defaultLanguage = (languageSwitch: boolean, place = ''): string =>
  !languageSwitch || /^tr$/im.test(place) ? 'tr' : 'en';
