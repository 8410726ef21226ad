import { Component, ElementRef, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { isActive, NavigationEnd, Router, RouterOutlet } from '@angular/router';
import { filter } from 'rxjs';
import { HurriedTaps } from '../../core/device/hurried-taps';
import { FooterComponent } from './footer.component';
import { HeaderComponent } from './header.component';
import { injectStartReading } from '../reading';

/** Frames every page that can be read without signing in. */
@Component({
  selector: 'app-public-layout',
  imports: [FooterComponent, HeaderComponent, RouterOutlet],
  host: { tabindex: '-1' },
  template: `
    <app-header [menuItems]="footer.menuItems()" [isHome]="isHome()" />
    <main #content tabindex="-1" (pointerdown)="header().opened.set(false)"><router-outlet /></main>
    <app-footer #footer />
  `,
  styles: `
    :host {
      display: grid;
      grid-template: auto 1fr auto / minmax(0, 1fr);
      min-height: 100dvh;
    }
    :host,
    main {
      outline: none;
    }
  `,
})
export class PublicLayoutComponent {
  private readonly router = inject(Router);
  private readonly startReading = injectStartReading();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  protected readonly header = viewChild.required(HeaderComponent);
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  protected readonly isHome = isActive('/', this.router, {
    paths: 'exact',
    queryParams: 'ignored',
    fragment: 'ignored',
    matrixParams: 'ignored',
  });

  constructor() {
    inject(HurriedTaps);
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd && event.id > 1),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.onPage());
  }

  /**
   * Moves the scroll position and the focus to the top of a new page, which on the home page is the
   * sign-in card.
   */
  private onPage(): void {
    this.header().opened.set(false);
    if (this.isHome()) this.host.nativeElement.focus({ preventScroll: true });
    else this.startReading(this.content().nativeElement);
    scrollTo(0, 0);
  }
}
