import { HttpContext } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { MatSnackBar } from '@angular/material/snack-bar';
import { Router } from '@angular/router';
import { BehaviorSubject, defer, map, Observable, tap } from 'rxjs';
import { AuthOperations } from '../api/auth-operations';
import { OturumCifti } from '../api/records';
import { REFRESH } from '../api/request-marks';
import { CihazService } from '../device/cihaz.service';
import { GlobalService } from '../global.service';
import { IndicatorService } from '../indicator/indicator.service';
import { allRoles, GirisSecenegiModel, rolesOnPhones } from './corporate-roles';
import { forgetUser } from './forget-user';
import { closeProjectWindows, listenAsProjectWindow } from './project-windows';
import { SessionEnd } from './session-end';
import { readSession, writeSession } from './session-storage';

/** The session: getting one, renewing it, ending it. */
@Injectable({ providedIn: 'root' })
export class AuthenticationService extends AuthOperations {
  readonly kurumsalGirisSecenekler = new BehaviorSubject<GirisSecenegiModel[] | null>(null);
  readonly GirisTip = new BehaviorSubject<string | null>(null);

  private readonly end = inject(SessionEnd);
  /**
   * Emits at sign-out and when somebody signs in anew, but not on a refresh. Work that outlives its
   * page, such as polling or a transfer, stops with `takeUntil(session.ended)`.
   */
  readonly ended = this.end.ended;

  private readonly global = inject(GlobalService);
  private readonly router = inject(Router);
  private readonly cihaz = inject(CihazService);
  private readonly indicator = inject(IndicatorService);
  private readonly dialog = inject(MatDialog);
  private readonly snackBar = inject(MatSnackBar);

  constructor() {
    super();
    this.setKurumsalGiris();
    listenAsProjectWindow(() => this.logout());
  }

  override login(tcKimlikNo: string, sifre: string, portal: string) {
    this.global.changed = false;
    return super.login(tcKimlikNo, sifre, portal);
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
    this.SetKurumsalGirisSecenekler(this.cihaz.isMobile() ? rolesOnPhones : allRoles);
  }

  SetKurumsalGirisSecenekler(secenekler: GirisSecenegiModel[]): void {
    this.kurumsalGirisSecenekler.next(secenekler);
  }

  SetGirisTip(tip: string): void {
    this.GirisTip.next(tip);
  }

  /**
   * For work during which the user may sign out, such as rendering a document. Call it when the work
   * starts. The work goes on, but after the end of its session nothing more is heard of it: no value,
   * no failure, and no end either, which some callers would take for a failure.
   */
  untilItEnds(): <T>(work: Observable<T>) => Observable<T> {
    return this.end.untilItEnds();
  }

  private endSession(): void {
    this.indicator.hide();
    this.end.announce();
    this.dialog.closeAll();
    this.snackBar.dismiss();
    closeProjectWindows();
    forgetUser(this.global);
  }
}
