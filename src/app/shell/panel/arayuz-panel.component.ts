import { BreakpointObserver, Breakpoints } from '@angular/cdk/layout';
import {
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  linkedSignal,
  Signal,
  viewChild,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatDialog } from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { MatSidenav, MatSidenavContent, MatSidenavModule } from '@angular/material/sidenav';
import { MatToolbar } from '@angular/material/toolbar';
import { Title } from '@angular/platform-browser';
import { Router, RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, Observable, of, switchMap } from 'rxjs';
import { environment } from '../../../environments/environment';
import { fullNameOf } from '../../core/aktif-kullanici.model';
import { IcerikYonetimService } from '../../core/api/icerik-yonetim.service';
import { inBackground } from '../../core/api/in-background';
import { BrowserButtons } from '../../core/device/browser-buttons';
import { CihazService } from '../../core/device/cihaz.service';
import { HurriedTaps } from '../../core/device/hurried-taps';
import { injectDialogs } from '../../core/dialogs';
import { GlobalService } from '../../core/global.service';
import { menuDefaults } from '../../core/kit/menu-defaults';
import { Question } from '../../core/messages/confirm-dialog.component';
import { AuthenticationService } from '../../core/session/authentication.service';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { NotLoadedComponent } from '../../shared/not-loaded.component';
import { LanguageMenuComponent } from '../language-menu.component';
import { Layout, LAYOUT } from '../layout';
import { injectLeaving } from '../leaving';
import { GrantedPages } from '../menu/granted-pages';
import { MenuComponent } from '../menu/menu.component';
import { entryOf } from '../menu/menu.model';
import { addressesOf } from '../portal-addresses';
import { injectStartReading, keepFocusNear } from '../reading';
import { MessageBoxComponent } from './message-box.component';
import { UserMenuComponent } from './user-menu.component';

/** The layout of every portal page: the top bar and the side menu. */
@Component({
  selector: 'app-layout-panel',
  imports: [
    DefaultImageDirective,
    LanguageMenuComponent,
    MatButton,
    MatIcon,
    MatIconButton,
    MatSidenavModule,
    MatToolbar,
    MenuComponent,
    MessageBoxComponent,
    NotLoadedComponent,
    RouterOutlet,
    TranslatePipe,
    UserMenuComponent,
  ],
  templateUrl: './arayuz-panel.component.html',
  styleUrl: './arayuz-panel.component.scss',
  providers: [
    GrantedPages,
    { provide: LAYOUT, useExisting: ArayuzPanelComponent },
    ...menuDefaults,
  ],
  host: { '(document:keydown.escape)': 'onEscape($event)' },
})
export class ArayuzPanelComponent implements Layout {
  private readonly icerikYonetimService = inject(IcerikYonetimService);
  private readonly global = inject(GlobalService);
  private readonly router = inject(Router);
  private readonly dialog = inject(MatDialog);
  private readonly dialogs = injectDialogs();
  private readonly leaving = injectLeaving();
  private readonly startReading = injectStartReading();

  private readonly menuComponentViewChild = viewChild.required(MenuComponent);
  private readonly sidenav = viewChild.required(MatSidenav);
  private readonly page = viewChild.required(MatSidenavContent);

  protected readonly pages = inject(GrantedPages);
  protected readonly isMobile = inject(CihazService).isMobile();
  protected readonly yil = new Date().getFullYear();

  protected readonly handset = toSignal(
    inject(BreakpointObserver)
      .observe(Breakpoints.Handset)
      .pipe(map(({ matches }) => matches)),
    { requireSync: true },
  );
  /** On a phone the drawer covers the page, so it starts closed. */
  protected readonly opened = linkedSignal(() => !this.handset());

  protected readonly language = this.switchedOn((server) => server.getLangMenuIsActive());
  protected readonly randevu = this.switchedOn((server) => server.getERandevuIsActive());
  protected readonly addresses = computed(() => addressesOf(this.global.aktifKullanici?.Portal));

  /** The public home page may have to be fetched first, and nothing of the user's may stay until then. */
  protected readonly isOver = toSignal(inject(AuthenticationService).ended.pipe(map(() => true)), {
    initialValue: false,
  });
  /** Whom a call-centre agent acts for in this window. Two callers may share their initials. */
  protected readonly caller = inject(AuthenticationService).getHatvoxSession()
    ? computed(() => fullNameOf(this.global.aktifKullanici))
    : undefined;
  protected readonly openHome = () => void this.router.navigateByUrl('/');

  constructor() {
    inject(BrowserButtons);
    inject(HurriedTaps);
    keepFocusNear();
    this.pages.load();
    effect(() => (environment.lang = this.language()));
    const title = inject(Title);
    const application = title.getTitle();
    effect(() => {
      const caller = this.caller?.();
      if (caller) title.setTitle(`${caller} – ${application}`);
    });
    inject(DestroyRef).onDestroy(() => {
      title.setTitle(application);
    });
  }

  markInMenu(address: string): void {
    this.menuComponentViewChild().toggleItems(entryOf(address, this.pages.tree())?.ID);
  }

  /** Requests a feature switch once the menu has loaded. It is off until the server answers. */
  private switchedOn(
    ask: (server: IcerikYonetimService) => Observable<{ data?: boolean }>,
  ): Signal<boolean> {
    const answer = toObservable(this.pages.known).pipe(
      filter(Boolean),
      switchMap(() => ask(this.icerikYonetimService.quiet).pipe(inBackground())),
      map(({ data }) => data === true),
    );
    return toSignal(answer, { initialValue: false });
  }

  protected onToggle(): void {
    void this.sidenav().toggle();
  }

  /** Material's drawer handles Escape, and so the phone's back button, only while it has the focus. */
  protected onEscape(event: Event): void {
    if (event.defaultPrevented || !this.handset() || !this.opened()) return;
    event.preventDefault();
    void this.sidenav().close();
  }

  /** On a phone the drawer would cover the page that the user has just chosen. */
  protected onNavigated(): void {
    if (this.handset()) void this.sidenav().close();
  }

  /** Moves the scroll position and the focus to the top of a new page. */
  protected onPage(): void {
    this.onNavigated();
    const { nativeElement } = this.page().getElementRef();
    nativeElement.scrollTop = 0;
    if (!this.dialog.openDialogs.length) this.startReading(nativeElement);
  }

  protected clickHeaderLogo(): void {
    const { home } = this.addresses();
    if (this.router.url === home) return;
    const agreed = home === '/' ? of(true) : this.dialogs.ask(goHome);
    agreed.pipe(filter(Boolean)).subscribe(() => void this.router.navigateByUrl(home));
  }

  protected goToERandevu(address: string): void {
    this.leaving.to(address, { question: goToAppointments });
  }
}

const goHome: Question = {
  title: 'app_arayuz_panel_ts_1',
  body: 'app_arayuz_panel_ts_2',
  confirm: 'app_arayuz_panel_ts_3',
};
const goToAppointments: Question = {
  title: 'app_arayuz_panel_ts_4',
  body: 'app_arayuz_panel_ts_5',
  confirm: 'app_arayuz_panel_ts_6',
};
