import { Component, computed, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { LISTE } from './liste';

/**
 * Says above the rows how many ticked ones don't show, and drops those on request. It comes with other
 * rows or with "select all", and never by a tick, which would move the rows under the finger.
 */
@Component({
  selector: 'app-list-unseen',
  imports: [MatButton, TranslatePipe],
  // The status is always there: screen readers tell what changes in a place that they know.
  template: `
    <span role="status">
      @if (unseen(); as unseen) {
        {{ 'app_liste_html_29' | translate: { chosen: chosen(), unseen } }}
      }
    </span>
    @if (unseen(); as unseen) {
      <button type="button" matButton (click)="release()">
        {{ 'app_liste_html_30' | translate: { unseen } }}
      </button>
    }
  `,
  styleUrl: './list-unseen.component.scss',
  host: { '[class.shown]': 'unseen()' },
})
export class ListUnseenComponent {
  private readonly list = inject(LISTE);
  private readonly selection = this.list.selection;

  protected readonly unseen = computed(() =>
    this.list.showCheckboxes() ? this.selection.outOfSight().length : 0,
  );
  protected readonly chosen = computed(() => this.selection.persistentSelectedItemList.length);

  protected release(): void {
    this.selection.release(this.selection.outOfSight());
  }
}
