import { afterNextRender, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  NavigationCancel,
  NavigationEnd,
  NavigationError,
  NavigationSkipped,
  NavigationStart,
  Router,
  RouterOutlet,
} from '@angular/router';
import { filter, map, of, switchMap, timer } from 'rxjs';
import { CihazService } from './core/device/cihaz.service';
import { IndicatorComponent } from './core/indicator/indicator.component';
import { injectOpenDocument } from './shell/public/open-document';

/** The place of all pages. While one is on its way for longer than a moment, the cubes say so. */
@Component({
  selector: 'app-root',
  imports: [IndicatorComponent, RouterOutlet],
  template: `
    <router-outlet />
    @if (onTheWay()) {
      <app-indicator />
    }
  `,
})
export class RootComponent {
  protected readonly onTheWay = toSignal(
    inject(Router).events.pipe(
      filter((event) => isStart(event) || isEnd(event)),
      switchMap((event) =>
        // the first page takes over from the cubes of index.html without a gap
        isStart(event) ? timer(event.id === 1 ? 0 : 300).pipe(map(() => true)) : of(false),
      ),
    ),
    { initialValue: true },
  );

  constructor() {
    const cihaz = inject(CihazService);
    cihaz.exitOnPressBackTwice();
    const router = inject(Router);
    cihaz.followLinks((route) => void router.navigateByUrl(route));

    const openDocument = injectOpenDocument();
    // printed on documents as "/?belge=…", before the "#", where the router doesn't look
    const code = new URLSearchParams(location.search).get('belge');
    if (code) afterNextRender(() => openDocument(code));
  }
}

const isStart = (event: unknown): event is NavigationStart => event instanceof NavigationStart;
const isEnd = (event: unknown): boolean =>
  event instanceof NavigationEnd ||
  event instanceof NavigationCancel ||
  event instanceof NavigationError ||
  event instanceof NavigationSkipped;
