import { Injectable } from '@angular/core';
import { ApiService } from './api-service';
import { ApiCevabi } from './records';

/** Lets anyone who solves a captcha see a document by its code. */
@Injectable({ providedIn: 'root' })
export class CaptchaService extends ApiService {
  protected readonly apibase = '/api';

  GenerateGuid(): string {
    return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (sign) => {
      const random = Math.floor(Math.random() * 16);
      return (sign === 'x' ? random : 8 + (random % 4)).toString(16);
    });
  }

  GetCaptcha(refresh: string) {
    return this.post<{ uuid: string; svg: string }>('captcha', { refresh });
  }

  ValidateCaptcha(refresh: string, answer: string) {
    return this.post<unknown>('captcha_validate', { refresh, answer });
  }

  /** Returns the document's PDF definition. */
  GetFiledata(file_code: string, refresh: string, answer: string) {
    return this.post<ApiCevabi<object>>('get_file_data', { file_code, refresh, answer });
  }
}
