import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatTooltip } from '@angular/material/tooltip';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, switchMap, tap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { inBackground } from '../../../core/api/in-background';
import { ApiCevabi } from '../../../core/api/records';
import { PortalPuani } from '../../../core/api/records-site';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';

interface Puanlama {
  /** The user may still rate the portal. */
  enable: boolean;
  degerlendirmeSonucu: PortalPuani | null;
}

/** The strip on which the user rates the portal, once. */
@Component({
  selector: 'app-portal-rating',
  imports: [MatIcon, MatIconButton, MatTooltip, TranslatePipe],
  templateUrl: './portal-rating.component.html',
  styleUrl: './portal-rating.component.scss',
  host: { class: 'panel' },
})
export class PortalRatingComponent {
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly oneAtATime = injectOneAtATime();

  protected readonly resultBiziDegerlendir = signal<Puanlama>({
    enable: false,
    degerlendirmeSonucu: null,
  });
  protected readonly faces: { value: PortalPuani; icon: string; name: string }[] = [
    { value: 2, icon: 'icon_iyi', name: 'app_panel_html_7' },
    { value: 1, icon: 'icon_orta', name: 'app_panel_html_8' },
    { value: 0, icon: 'icon_vasat', name: 'app_panel_html_9' },
  ];

  constructor() {
    // Nobody waits for it: without an answer the portal can't be rated now.
    this.genelService.quiet
      .GetirPortalDegerlendir()
      .pipe(inBackground(), takeUntilDestroyed())
      .subscribe((answer) => this.showRating(answer));
  }

  private showRating({ success, data }: ApiCevabi<Puanlama>): void {
    if (success && data) this.resultBiziDegerlendir.set(data);
  }

  protected PortalDegerlendir(value: PortalPuani): void {
    const rated = this.genelService.PortalDegerlendir(value).pipe(
      tap(({ success, message }) => {
        if (success) this.messages.showSuccess('app_panel_ts_1');
        else this.messages.showRefusal(message, 'app_panel_ts_2');
      }),
      filter(({ success }) => success),
      switchMap(() => this.genelService.GetirPortalDegerlendir()),
    );
    this.oneAtATime(rated).subscribe((answer) => this.showRating(answer));
  }
}
