import { BreakpointObserver, Breakpoints } from '@angular/cdk/layout';
import {
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  linkedSignal,
  Signal,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatDialog } from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { MatSidenav, MatSidenavContent, MatSidenavModule } from '@angular/material/sidenav';
import { MatToolbar } from '@angular/material/toolbar';
import { Router, RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, filter, map, Observable, of, switchMap } from 'rxjs';
import { environment } from '../../../environments/environment';
import { GenelService } from '../../core/api/genel.service';
import { IcerikYonetimService } from '../../core/api/icerik-yonetim.service';
import { KullaniciMenusu } from '../../core/api/records-site';
import { CihazService } from '../../core/device/cihaz.service';
import { injectDialogs } from '../../core/dialogs';
import { GlobalService } from '../../core/global.service';
import { Question } from '../../core/messages/confirm-dialog.component';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { inBackground } from '../in-background';
import { Layout, LAYOUT } from '../layout';
import { injectLeaving } from '../leaving';
import { MenuComponent } from '../menu/menu.component';
import { entryOf, menuTree } from '../menu/menu.model';
import { addressesOf } from '../portal-addresses';
import { LanguageMenuComponent } from './language-menu.component';
import { MessageBoxComponent } from './message-box.component';
import { UserMenuComponent } from './user-menu.component';

/** Around every page of the portals: the bar above, the menu at its side. */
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
    RouterOutlet,
    TranslatePipe,
    UserMenuComponent,
  ],
  templateUrl: './arayuz-panel.component.html',
  styleUrl: './arayuz-panel.component.scss',
  providers: [{ provide: LAYOUT, useExisting: ArayuzPanelComponent }],
})
export class ArayuzPanelComponent implements Layout {
  private readonly genelService = inject(GenelService);
  private readonly icerikYonetimService = inject(IcerikYonetimService);
  private readonly global = inject(GlobalService);
  private readonly router = inject(Router);
  private readonly dialog = inject(MatDialog);
  private readonly dialogs = injectDialogs();
  private readonly leaving = injectLeaving();
  private readonly destroyRef = inject(DestroyRef);

  private readonly menuComponentViewChild = viewChild.required(MenuComponent);
  private readonly sidenav = viewChild.required(MatSidenav);
  private readonly page = viewChild.required(MatSidenavContent);

  protected readonly isMobile = inject(CihazService).isMobile();
  protected readonly yil = new Date().getFullYear();

  protected readonly handset = toSignal(
    inject(BreakpointObserver)
      .observe(Breakpoints.Handset)
      .pipe(map(({ matches }) => matches)),
    { requireSync: true },
  );
  /** The drawer lies over a phone's page, so it starts closed there. */
  protected readonly opened = linkedSignal(() => !this.handset());

  /** The pages that the server grants; null when it didn't say. */
  private readonly menuItems = signal<KullaniciMenusu[] | null | undefined>(undefined);
  protected readonly navItems = computed(() => menuTree(this.menuItems() ?? []));
  protected readonly menuMissing = computed(() => this.menuItems() === null);
  /** What else the bar tells comes once the menu is there. */
  protected readonly started = computed(() => !!this.menuItems());

  protected readonly language = this.switchedOn((server) => server.getLangMenuIsActive());
  protected readonly randevu = this.switchedOn((server) => server.getERandevuIsActive());
  protected readonly addresses = computed(() => addressesOf(this.global.aktifKullanici?.Portal));

  constructor() {
    this.loadMenu();
    effect(() => (environment.lang = this.language()));
  }

  markInMenu(address: string): void {
    this.menuComponentViewChild().toggleItems(entryOf(address, this.navItems())?.ID);
  }

  protected loadMenu(): void {
    this.menuItems.set(undefined);
    const stored = sessionStorage.getItem('Menu');
    const menu = stored ? of(JSON.parse(stored) as KullaniciMenusu[]) : this.askForMenu();
    menu
      .pipe(defaultIfEmpty(null), takeUntilDestroyed(this.destroyRef))
      .subscribe((rows) => this.menuItems.set(rows));
  }

  private askForMenu(): Observable<KullaniciMenusu[] | null> {
    return this.genelService.quiet.GetirKullaniciMenu().pipe(
      inBackground(),
      map(({ error, result }) => {
        if (result && !error) sessionStorage.setItem('Menu', JSON.stringify(result));
        return error ? null : (result ?? []);
      }),
    );
  }

  private switchedOn(
    ask: (server: IcerikYonetimService) => Observable<{ data?: boolean }>,
  ): Signal<boolean> {
    const answer = toObservable(this.started).pipe(
      filter(Boolean),
      switchMap(() => ask(this.icerikYonetimService.quiet).pipe(inBackground())),
      map(({ data }) => data === true),
    );
    return toSignal(answer, { initialValue: false });
  }

  protected onToggle(): void {
    void this.sidenav().toggle();
  }

  /** A page was chosen in the menu, which covers it on a phone. */
  protected onNavigated(): void {
    if (this.handset()) void this.sidenav().close();
  }

  /** The next page begins at its top, for eyes and screen readers. */
  protected onPage(): void {
    const { nativeElement } = this.page().getElementRef();
    nativeElement.scrollTop = 0;
    if (!this.dialog.openDialogs.length) nativeElement.focus();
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
