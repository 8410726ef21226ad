import { Component, inject, input, output } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { GlobalService } from '../../../core/global.service';
import { injectMayDiscard } from '../../../core/messages/may-discard';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { OrtakDegerlemeTalepListeFiltresiComponent } from '../talep-filtresi/ortak-degerleme-talep-liste-filtresi.component';
import { Requests } from './requests';

/**
 * The page around a list of requests: its help, the filter, and the way back to the filter. The
 * screen leaves its content out while the filter shows, so that every search gets a new list.
 */
@Component({
  selector: 'app-requests-frame',
  imports: [MatButton, OrtakDegerlemeTalepListeFiltresiComponent, TranslatePipe, YardimComponent],
  host: { class: 'page' },
  template: `
    <app-yardim [portal]="portal" [icerikKod]="icerikKod()" />
    <ng-content />
    @if (requests().filtreAktif()) {
      <app-ortak-degerleme-talep-liste-filtresi
        (DegerlemeTalepAra)="requests().TalepFiltreSonuc($event); filtered.emit()"
      />
    } @else if (requests().filtreVarMi()) {
      <div class="actions">
        <button
          type="button"
          [matButton]="backLook()"
          [disabled]="busy()"
          (click)="returnToFilter()"
        >
          {{ back() | translate }}
        </button>
      </div>
    }
  `,
  styles: `
    /* A wizard's page has no padding at the bottom. */
    .actions {
      padding-bottom: var(--app-space-4);
    }
  `,
})
export class RequestsFrameComponent {
  readonly requests = input.required<Requests>();
  readonly icerikKod = input.required<string>();
  /** The key of the button that leads back to the filter. */
  readonly back = input.required<string>();
  /** Below a wizard's own buttons it is outlined, or it would pass for the way forward. */
  readonly backLook = input<'filled' | 'outlined'>('filled');
  /** Keeps the user here while an answer is due that belongs to this caller. */
  readonly busy = input(false);
  /** The filter has named whose requests are meant. */
  readonly filtered = output();

  protected readonly portal = inject(GlobalService).aktifKullanici?.Portal ?? '';
  private readonly mayDiscard = injectMayDiscard();
  private readonly unsaved = injectUnsaved();

  /** Takes the screen's content away, and with it what the user has entered there. */
  protected returnToFilter(): void {
    this.mayDiscard().subscribe(() => {
      this.unsaved(false);
      this.requests().FiltreEkraninaDon();
    });
  }
}
