import { Component, inject, input, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { IcerikYonetimService } from '../../core/api/icerik-yonetim.service';
import { inBackground } from '../../core/api/in-background';
import { SiteMenusu } from '../../core/api/records-site';
import { AuthenticationService } from '../../core/session/authentication.service';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { LanguageMenuComponent } from '../language-menu.component';
import { DocumentSearchComponent } from './document-search.component';
import { openIfOutside, routeOf } from './menu-address';

/** The public header: sign-in buttons, site navigation, document check and language menu. */
@Component({
  selector: 'app-header',
  imports: [
    DefaultImageDirective,
    DocumentSearchComponent,
    LanguageMenuComponent,
    MatButton,
    MatIcon,
    MatIconButton,
    RouterLink,
    TranslatePipe,
  ],
  host: { role: 'banner', '(document:keydown.escape)': 'onEscape($event)' },
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
})
export class HeaderComponent {
  private readonly session = inject(AuthenticationService);
  private readonly router = inject(Router);
  private readonly toggle = viewChild.required<MatIconButton>('toggle');

  readonly menuItems = input<SiteMenusu[]>();
  /** Only the home page shows the whole sign-in card. Other pages need the room for their content. */
  readonly isHome = input(false);

  /** Whether the site navigation is open. On narrow screens it covers the page. */
  readonly opened = signal(false);
  protected readonly routeOf = routeOf;

  protected readonly language = toSignal(
    inject(IcerikYonetimService)
      .quiet.getLangMenuIsActive()
      .pipe(
        inBackground(),
        map(({ data }) => data),
      ),
  );

  /** Escape or the phone's back button closes the navigation without losing the keyboard focus. */
  protected onEscape(event: Event): void {
    if (event.defaultPrevented || !this.opened()) return;
    event.preventDefault();
    this.opened.set(false);
    this.toggle().focus();
  }

  protected onLogin(kind: 'Bireysel' | 'Kurum'): void {
    this.session.SetGirisTip(kind);
    void this.router.navigate(['/giris']);
  }

  protected onItemClick(item: SiteMenusu): void {
    openIfOutside(item.Url);
  }
}
