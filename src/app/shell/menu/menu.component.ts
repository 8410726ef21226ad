import { Component, inject, input, linkedSignal, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationCancel, NavigationEnd, NavigationError, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map } from 'rxjs';
import { injectLeaving } from '../leaving';
import { MenuItemComponent } from './menu-item.component';
import { entryOf, MenuModel, wayTo } from './menu.model';

/** The side menu. It highlights the current page, and keeps one group open at a time. */
@Component({
  selector: 'app-menu',
  imports: [MenuItemComponent, TranslatePipe],
  template: `
    <nav [attr.aria-label]="'app_arayuz_panel_html_9' | translate">
      <ul>
        @for (item of items(); track item.ID) {
          <li>
            <app-menu-item
              [item]="item"
              [level]="1"
              [current]="current()"
              [open]="open()"
              (toggled)="choose($event)"
            />
          </li>
        }
      </ul>
    </nav>
  `,
  styles: `
    nav {
      padding: var(--app-space-2);
    }
    ul {
      padding: 0;
      list-style: none;
    }
  `,
})
export class MenuComponent {
  readonly items = input.required<readonly MenuModel[]>();
  /** A page was chosen. */
  readonly navigated = output();

  private readonly router = inject(Router);
  private readonly leaving = injectLeaving();

  /** Also updates after a failed navigation, because an entry highlighted in advance is then wrong. */
  private readonly address = toSignal(
    this.router.events.pipe(
      filter((event) => ends.some((end) => event instanceof end)),
      map(() => addressIn(this.router.url)),
    ),
    { initialValue: addressIn(this.router.url), equal: () => false },
  );
  protected readonly current = linkedSignal(() => entryOf(this.address(), this.items()));
  protected readonly open = linkedSignal(() => wayTo(this.current()?.ID, this.items()));

  /** Highlights the entry with this id and opens its groups. Without an id, nothing changes. */
  toggleItems(id?: number): void {
    const way = wayTo(id, this.items());
    if (!way.length) return;
    this.current.set(way.at(-1));
    this.open.set(way);
  }

  protected choose(entry: MenuModel): void {
    if (entry.Childrens?.length) {
      const way = wayTo(entry.ID, this.items());
      this.open.update((open) => (open.includes(entry) ? way.slice(0, -1) : way));
    }
    if (entry.Url) {
      this.leaving.to(this.router.createUrlTree(entry.Url.split('/')), {
        first: () => this.navigated.emit(),
      });
    }
  }
}

const ends = [NavigationEnd, NavigationCancel, NavigationError];

/**
 * Strips the parameters, and the prefix that a citizen's pages have in a call-centre agent's
 * window.
 */
const addressIn = (url: string): string =>
  url.replace(/[?#;].*/, '').replace(/^\/(hatvox\/(?=vatandas))?/, '');
