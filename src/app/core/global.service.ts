import { Injectable, signal } from '@angular/core';
import { environment } from '../../environments/environment';
import { AktifKullaniciModel } from './aktif-kullanici.model';
import { GenelParametre, RandevuKaydi } from './api/records';
import { readSession } from './session/session-storage';

/** The one state that all portals share and that lives as long as the page. */
@Injectable({ providedIn: 'root' })
export class GlobalService {
  // These are read and set like plain fields, but signals back them, so templates update.
  private readonly user = signal<AktifKullaniciModel | null>(null);
  private readonly parameters = signal<GenelParametre[] | undefined>(undefined);
  private readonly unsaved = signal(false);

  get aktifKullanici(): AktifKullaniciModel | null {
    return this.user();
  }
  set aktifKullanici(user: AktifKullaniciModel | null) {
    this.user.set(user);
  }

  get genelParametreler(): GenelParametre[] | undefined {
    return this.parameters();
  }
  set genelParametreler(rows: GenelParametre[] | undefined) {
    this.parameters.set(rows);
  }

  /** The page holds input that isn't saved yet, so leaving it asks first. Screens set it with `injectUnsaved`. */
  get changed(): boolean {
    return this.unsaved();
  }
  set changed(changed: boolean) {
    this.unsaved.set(changed);
  }
  /** Nothing can be saved on the page, so the buttons of the browser and the phone don't ask. */
  onlyLooksUp = false;

  /** The appointment just booked, on its way from the booking screen to the confirmation. */
  randevuData?: RandevuKaydi;

  /** Settings of the multipart uploads, with the token of the moment in which they are read. */
  get UploaderSettings() {
    return {
      url: environment.FileUpload_URL,
      allowedMimeType: [
        'image/png',
        'image/jpg',
        'image/jpeg',
        'image/gif',
        'image/bmp',
        'application/pdf',
      ],
      maxFileSize: 20 * 1024 * 1024,
      authTokenHeader: 'x-access-token',
      authToken: readSession()?.token ?? '',
    };
  }

  /** The newest row of a code; of several that are equally new, the first. */
  GetirParametreByKod(kod: string): GenelParametre | undefined {
    const [newest] = (this.genelParametreler ?? [])
      .filter((row) => row.KOD === kod)
      .sort((a, b) => newerFirst(a.GUNCELLEME_TARIHI ?? '', b.GUNCELLEME_TARIHI ?? ''));
    return newest && { ...newest };
  }
}

/** Dates are compared as the server sends them. A row that was never changed has none, and is the oldest. */
const newerFirst = (a: string, b: string): number => Number(a < b) - Number(a > b);
