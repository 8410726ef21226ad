import { HttpContext } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { Router } from '@angular/router';
import { BehaviorSubject, defer, map, Observable, Subject, tap } from 'rxjs';
import { PortalAdi } from '../aktif-kullanici.model';
import { ApiService } from '../api/api-service';
import { ApiCevabi, DogrulananKisi, OturumCevabi, OturumCifti } from '../api/records';
import { REFRESH } from '../api/request-marks';
import { CihazService } from '../device/cihaz.service';
import { GlobalService } from '../global.service';
import { IndicatorService } from '../indicator/indicator.service';
import { forgetUser } from './forget-user';
import { readSession, writeSession } from './session-storage';

/** A corporate role that the sign-in page offers. */
export interface GirisSecenegiModel {
  path: PortalAdi;
  name: string;
  checked: boolean;
  disabled: boolean;
}

/** The form of the sign-up page, as far as it is sent. */
export interface KayitFormu {
  Adi: string;
  Soyadi: string;
  email: string;
  telefon: string;
  gsm: string;
  Sifre: string;
  tcKimlikNo: string;
}

export interface KullaniciFormu {
  kullaniciAdi: string;
  ad: string;
  soyad: string;
  email: string;
  sabitTel: string;
  gsm: string;
  tc: string;
  parola: string;
}

const secenek = (path: PortalAdi, name: string): GirisSecenegiModel => ({
  path,
  name,
  checked: false,
  disabled: false,
});
const sirket = secenek('Sirket', 'Şirket');
const emlakci = secenek('Emlakci', 'Emlakçı');

/** The session: getting one, renewing it, ending it. */
@Injectable({ providedIn: 'root' })
export class AuthenticationService extends ApiService {
  protected readonly apibase = '/auth';

  readonly kurumsalGirisSecenekler = new BehaviorSubject<GirisSecenegiModel[] | null>(null);
  readonly GirisTip = new BehaviorSubject<string | null>(null);

  /** Counts sign-ins and sign-outs, so that an answer to an earlier user's request can be dropped. */
  changes = 0;

  private readonly ending = new Subject<void>();
  /**
   * Emits at sign-out and when somebody signs in anew, but not on a refresh. Work that outlives its
   * page, such as polling or a transfer, stops with `takeUntil(session.ended)`.
   */
  readonly ended = this.ending.asObservable();

  private readonly global = inject(GlobalService);
  private readonly router = inject(Router);
  private readonly cihaz = inject(CihazService);
  private readonly indicator = inject(IndicatorService);
  private readonly dialog = inject(MatDialog);

  constructor() {
    super();
    this.setKurumsalGiris();
  }

  userexist(tcKimlikNo: string, sifre: string, portal: string) {
    return this.withoutSession.post<OturumCevabi>('userexist', { tcKimlikNo, sifre, portal });
  }

  login(tcKimlikNo: string, sifre: string, portal: string) {
    this.global.changed = false;
    return this.withoutSession.post<OturumCevabi>('authenticate', { tcKimlikNo, sifre, portal });
  }

  resetPassword(tcKimlikNo: string) {
    return this.withoutSession.post<OturumCevabi>('reset-password', { tcKimlikNo });
  }

  getSignupToken(
    tcKimlikNo: string,
    passwordreset: boolean,
    portal: string,
    edevletverify: boolean,
  ) {
    return this.withoutSession.post<ApiCevabi<string>>('signupredirect', {
      tcKimlikNo,
      portal,
      passwordreset,
      edevletverify,
    });
  }

  getLoginToken(tcKimlikNo: string, portal: string) {
    return this.withoutSession.post<ApiCevabi<string>>('loginredirect', { tcKimlikNo, portal });
  }

  getCheckSignupToken(signuptoken: string, portal: string) {
    return this.withoutSession.post<OturumCevabi>('getCheckSignupToken', { signuptoken, portal });
  }

  getCheckSignupTokenKayit(signuptoken: string, portal: string) {
    return this.withoutSession.post<ApiCevabi<DogrulananKisi>>('checksignupredirectvatandas', {
      signuptoken,
      portal,
    });
  }

  signupandauthenticate(form: KayitFormu, EDKToken: string) {
    const { Adi, Soyadi, email, telefon: phone, gsm, Sifre, tcKimlikNo } = form;
    return this.withoutSession.post<OturumCevabi>('signupandauthenticate', {
      Adi,
      Soyadi,
      email,
      phone,
      gsm,
      Sifre,
      tcKimlikNo,
      EDKToken,
    });
  }

  kaydolKullaniciEkle(user: KullaniciFormu, portalID: number) {
    return this.post<ApiCevabi>('kaydolKullaniciEkle', {
      kullaniciAdi: user.kullaniciAdi,
      adi: user.ad,
      soyadi: user.soyad,
      email: user.email,
      phone: user.sabitTel,
      gsm: user.gsm,
      tcKimlikNo: user.tc,
      sifre: user.parola,
      portalID,
    });
  }

  kaydolKullaniciRolEkle(roles: object[]) {
    return this.post<ApiCevabi>('kaydolKullaniciRolEkle', { VeriList: JSON.stringify(roles) });
  }

  /** The session of a citizen for whom a call-centre agent acts. */
  changeToken(vekaletKullaniciTcKimlikNo: string, vekaletKullaniciPortal: string) {
    return this.post<OturumCevabi>('changeToken', {
      vekaletKullaniciTcKimlikNo,
      vekaletKullaniciPortal,
    });
  }

  refreshToken(): Observable<OturumCifti> {
    return defer(() => {
      const refreshToken = this.getRefreshToken() ?? '';
      return this.http
        .get<Partial<OturumCifti> | null>(`${this.apihost}${this.apibase}/access-token`, {
          headers: { 'x-refresh-token': refreshToken },
          context: new HttpContext().set(REFRESH, true),
        })
        .pipe(
          map((pair) => {
            if (!pair?.token || !pair.refreshToken) throw new Error('The refresh gave no session');
            return { refreshToken: pair.refreshToken, token: pair.token };
          }),
          tap((pair) => {
            // A user who signed out meanwhile must stay signed out.
            if ((this.getRefreshToken() ?? '') === refreshToken) writeSession(pair);
          }),
        );
    });
  }

  /** Ends the session here; the server isn't told. */
  logout(): void {
    const hatvoxSession = this.getHatvoxSession();
    this.endSession();
    // The mark belongs to the window, not to the citizen: it stays until somebody signs in there.
    if (hatvoxSession) sessionStorage.setItem('HatvoxSession', hatvoxSession);
    this.indicator.hide();
    this.dialog.closeAll();
    void this.router.navigateByUrl('/');
  }

  getSession(): OturumCifti | null {
    return readSession();
  }

  getToken(): string | null {
    return readSession()?.token ?? null;
  }

  getRefreshToken(): string | null {
    return readSession()?.refreshToken ?? null;
  }

  /** Starts a new session; nothing of the previous user stays. */
  setToken(pair: OturumCifti): void {
    this.endSession();
    writeSession(pair);
  }

  /** Set in the window in which a call-centre agent acts for a citizen. */
  getHatvoxSession(): string | null {
    return sessionStorage.getItem('HatvoxSession');
  }

  setKurumsalGiris(): void {
    this.SetKurumsalGirisSecenekler(
      this.cihaz.isMobile()
        ? [sirket, emlakci]
        : [
            secenek('Kurum', 'Kurum'),
            sirket,
            emlakci,
            secenek('Degerlemeci', 'Taşınmaz Değerleme / LİHKAB'),
          ],
    );
  }

  SetKurumsalGirisSecenekler(secenekler: GirisSecenegiModel[]): void {
    this.kurumsalGirisSecenekler.next(secenekler);
  }

  SetGirisTip(tip: string): void {
    this.GirisTip.next(tip);
  }

  private endSession(): void {
    this.changes++;
    this.ending.next();
    forgetUser(this.global);
  }
}
