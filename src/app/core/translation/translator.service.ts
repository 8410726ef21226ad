import { HttpBackend, HttpClient, HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { TranslateLoader, TranslationObject } from '@ngx-translate/core';
import { map, Observable, throwError, timeout } from 'rxjs';
import { ApiService } from '../api/api-service';
import { ApiCevabi, CeviriCevabi, DilKaydi } from '../api/records';

/** Languages, and their dictionaries of all texts that the application shows. */
@Injectable({ providedIn: 'root' })
export class TranslatorService extends ApiService implements TranslateLoader {
  protected readonly apibase = '/translate/api';

  getTranslation(dilKulturKodu: string): Observable<TranslationObject> {
    return this.GetirDilIcerikByDilKulturKodu(dilKulturKodu).pipe(
      map(({ Value }) => {
        if (!(Value?.data instanceof Object))
          throw new Error(`No dictionary for "${dilKulturKodu}"`);
        return Value.data;
      }),
    );
  }

  // Asked before the first page is there, where nobody could be told that the session has run out.
  GetirDil() {
    return this.withoutSession.post<CeviriCevabi<DilKaydi[]>>('GetirDil');
  }

  GetirDilIcerikByDilKulturKodu(dilKulturKodu: string) {
    return this.post<CeviriCevabi<Record<string, string>>>('GetirDilIcerikByDilKulturKodu', {
      dilKulturKodu,
    });
  }

  GetirIPLocation() {
    return this.withoutSession.post<{ name?: string }>('getIPLocationData', '');
  }

  GetirDilSayisi() {
    return this.post<ApiCevabi<number>>('GetirDilSayisi', '');
  }
}

/** Fetches dictionaries past the interceptor, which itself needs texts and would send the session along. */
@Injectable()
export class DictionaryLoader extends TranslatorService {
  protected override readonly http = new HttpClient(inject(HttpBackend));

  override getTranslation(dilKulturKodu: string): Observable<TranslationObject> {
    // Report it as an unreachable server: a warning that the request may have arrived is of no use here.
    const unreachable = () => throwError(() => new HttpErrorResponse({ status: 0 }));
    return super.getTranslation(dilKulturKodu).pipe(timeout({ first: 60_000, with: unreachable }));
  }
}
