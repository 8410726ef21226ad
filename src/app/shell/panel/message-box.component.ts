import { Component, inject, input, OnDestroy, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { MatBadge } from '@angular/material/badge';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatMenuModule } from '@angular/material/menu';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { concat, EMPTY, interval, of, Subject, switchMap, take, takeWhile } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { inBackground } from '../../core/api/in-background';
import { rowsIn } from '../../core/api/readable';
import { SmsLogKaydi } from '../../core/api/records-site';
import { GlobalService } from '../../core/global.service';
import { MessageService } from '../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../core/messages/unless-refused';
import { AuthenticationService } from '../../core/session/authentication.service';
import { injectLeaving } from '../leaving';
import { addressesOf } from '../portal-addresses';

/** Shows the number of unread messages, and the newest of them. */
@Component({
  selector: 'app-message-box',
  imports: [MatBadge, MatIcon, MatIconButton, MatMenuModule, TranslatePipe],
  templateUrl: './message-box.component.html',
  styleUrl: './message-box.component.scss',
})
export class MessageBoxComponent implements OnDestroy {
  /** Once this is true, the count is polled every minute for six hours. */
  readonly started = input.required<boolean>();

  private readonly genelService = inject(GenelService);
  private readonly authentication = inject(AuthenticationService);
  private readonly global = inject(GlobalService);
  private readonly router = inject(Router);
  private readonly leaving = injectLeaving();
  private readonly messages = inject(MessageService);
  private readonly counts = new Subject<void>();

  /** Undefined until the server has counted them. A 0 would say that there is no unread message. */
  protected readonly okunmamisMsjAdet = signal<number | undefined>(undefined);
  protected readonly okunmamisMsjData = signal<SmsLogKaydi[]>([]);

  constructor() {
    const everyMinute = interval(60_000).pipe(
      take(360),
      takeWhile(() => this.authentication.getSession() !== null),
    );
    toObservable(this.started)
      .pipe(
        switchMap((started) => (started ? concat(of(null), everyMinute) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.messageBoxClick());
    this.counts
      .pipe(
        switchMap(() =>
          this.genelService.quiet.GetAktifKullanicininSmsLogAdet(0, 0).pipe(inBackground()),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(({ success, data }) => {
        const count = parseInt(String(data), 10);
        if (success && count >= 0) this.okunmamisMsjAdet.set(count);
      });
  }

  ngOnDestroy(): void {
    // If the inbox never loaded, the message would otherwise open for the next user.
    window.queryParams = null;
  }

  protected messageBoxClick(): void {
    this.counts.next();
  }

  protected okunmamisMsjMenuOpened(): void {
    this.genelService
      .GetAktifKullanicininSmsLog(5, 1, '', 'orderByTarihDesc', 0, 0)
      .pipe(unlessRefused(this.messages, saysWhy))
      .subscribe(({ success, data }) => {
        if (success) this.okunmamisMsjData.set(rowsIn(data));
      });
  }

  protected messageBoxInTumunuGorClick(item: SmsLogKaydi | null = null): void {
    if (this.router.url.includes('mesaj-islemleri')) return;
    if (this.authentication.getHatvoxSession()) {
      this.leaving.to('/hatvox/vatandas/mesaj-islemleri');
      return;
    }
    this.leaving.to(addressesOf(this.global.aktifKullanici?.Portal).messages, {
      first: () => (window.queryParams = { item: JSON.stringify(item), active: 1 }),
    });
  }
}
