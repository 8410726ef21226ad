import { Component, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatMenuModule } from '@angular/material/menu';
import { TranslatePipe } from '@ngx-translate/core';
import { EMPTY, interval, switchMap } from 'rxjs';
import { AktifKullaniciModel, fullNameOf } from '../../core/aktif-kullanici.model';
import { GlobalService } from '../../core/global.service';
import { createAvatar } from '../../core/helpers/avatar';
import { AuthenticationService } from '../../core/session/authentication.service';
import { injectMayEndSession } from '../../core/session/may-end-session';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { injectLeaving } from '../leaving';
import { addressesOf } from '../portal-addresses';

/** Shows who is signed in, for whom and for how long, and offers the profile and sign-out. */
@Component({
  selector: 'app-user-menu',
  imports: [DefaultImageDirective, MatIcon, MatIconButton, MatMenuModule, TranslatePipe],
  templateUrl: './user-menu.component.html',
  styleUrl: './user-menu.component.scss',
})
export class UserMenuComponent {
  /** The session clock starts when this turns true. */
  readonly started = input.required<boolean>();

  private readonly global = inject(GlobalService);
  private readonly authentication = inject(AuthenticationService);
  private readonly leaving = injectLeaving();
  private readonly mayEndSession = injectMayEndSession();

  protected readonly user = computed(() => this.global.aktifKullanici);
  protected readonly adSoyad = computed(() => fullNameOf(this.user()));
  protected readonly firmaBilgi = computed(() => (this.started() ? firmOf(this.user()) : ''));
  // The avatar is drawn larger than it is shown, to stay sharp on a phone's screen.
  protected readonly avatar = computed(() => createAvatar(this.adSoyad(), { imageSize: 144 }));
  protected readonly darkAvatar = computed(() =>
    createAvatar(this.adSoyad(), { imageSize: 144, backgroundIsDark: true }),
  );

  private readonly totalSeconds = signal(0);
  protected readonly onTick = computed(() => clock(this.totalSeconds()));

  constructor() {
    toObservable(this.started)
      .pipe(
        switchMap((started) => (started ? interval(1000) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.totalSeconds.update((seconds) => seconds + 1));
  }

  protected profilGoster(): void {
    this.leaving.to(
      this.authentication.getHatvoxSession()
        ? '/hatvox/vatandas/profil-islemleri'
        : addressesOf(this.user()?.Portal).profile,
    );
  }

  protected onSignOut(): void {
    this.mayEndSession().subscribe(() => this.authentication.logout());
  }
}

function firmOf(user: AktifKullaniciModel | null): string | undefined {
  switch (user?.Portal) {
    case 'Kurum':
      return user.Kurum?.KurumAdi;
    case 'Sirket':
      return user.SirketBilgileri?.sirketAd;
    case 'Degerlemeci':
      return user.Firma?.KurulusUnvan;
    case 'Emlakci':
      return user.Firma?.Unvan;
    default:
      return undefined;
  }
}

/** Formats as minutes and seconds, wrapping after 99:59. */
const clock = (seconds: number): string =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => `0${part}`.slice(-2)).join(':');
