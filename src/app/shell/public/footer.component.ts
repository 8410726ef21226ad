import { Component, DestroyRef, inject, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { IcerikYonetimService } from '../../core/api/icerik-yonetim.service';
import { SiteMenusu } from '../../core/api/records-site';
import { MessageService } from '../../core/messages/message.service';
import { openIfOutside, routeOf } from './menu-address';

@Component({
  selector: 'app-footer',
  imports: [MatIcon, RouterLink, TranslatePipe],
  host: { class: 'on-blue', role: 'contentinfo' },
  templateUrl: './footer.component.html',
  styleUrl: './footer.component.scss',
})
export class FooterComponent implements OnInit {
  private readonly icerik = inject(IcerikYonetimService);
  private readonly messages = inject(MessageService);
  private readonly destroyed = inject(DestroyRef);

  readonly menuItems = signal<SiteMenusu[] | undefined>(undefined);
  protected readonly yil = new Date().getFullYear();
  protected readonly routeOf = routeOf;

  ngOnInit(): void {
    this.getMenu();
  }

  getMenu(): void {
    this.icerik
      .getMenu()
      // Its failure must not be told to a user who has signed in meanwhile.
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(({ success, result }) => {
        if (success) this.menuItems.set(result);
        else this.messages.showError('app_footer_ts_1');
      });
  }

  protected getYilParams() {
    return { yil: this.yil };
  }

  protected onItemClick(item: SiteMenusu): void {
    openIfOutside(item.Url);
  }
}
