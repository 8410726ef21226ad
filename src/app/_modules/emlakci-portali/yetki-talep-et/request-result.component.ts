import { afterNextRender, Component, computed, ElementRef, inject, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { TasinmazSecimModel } from '../../../screens/real-estate/models/tasinmaz-secim.model';
import { Fact, FactsComponent } from '../../../shared/facts.component';

/** Lists every share that was sent. The answer doesn't say which of them failed. */
@Component({
  selector: 'app-request-result',
  imports: [FactsComponent, MatIcon, TranslatePipe],
  host: { class: 'panel result card-basvuru card-mudurluk card-sonuc' },
  template: `
    <div class="band"></div>
    <p class="notice info">
      <mat-icon svgIcon="info" />
      {{ 'app_yetki_talep_et_html_23' | translate }}
    </p>
    @if (someFailed()) {
      <p class="notice waiting">
        <mat-icon svgIcon="warning" />
        {{ 'app_yetki_talep_et_html_35' | translate }}
      </p>
    }
    @for (facts of blocks(); track $index) {
      <app-facts [facts]="facts" />
    }
  `,
  styles: `
    .band {
      margin: calc(-1 * var(--app-space-4)) calc(-1 * var(--app-space-4)) 0;
      border-radius: 11px 11px 0 0;
      background: var(--mat-sys-primary);
      height: var(--app-space-3);
    }

    app-facts + app-facts {
      border-top: 1px solid var(--mat-sys-outline-variant);
      padding-top: var(--app-space-4);
    }
  `,
})
export class RequestResultComponent {
  readonly shares = input.required<TasinmazSecimModel[]>();
  readonly someFailed = input.required<boolean>();

  protected readonly blocks = computed(() => this.shares().map(factsOf));

  constructor() {
    const card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The page is still scrolled to the last share, which would hide the notices.
    afterNextRender(() => card.parentElement?.scrollIntoView());
  }
}

const factsOf = (share: TasinmazSecimModel): Fact[] => [
  { label: 'app_yetki_talep_et_html_24', value: share.zeminId },
  { label: 'app_yetki_talep_et_html_25', value: share.nitelik },
  { label: 'app_yetki_talep_et_html_26', value: share.il },
  { label: 'app_yetki_talep_et_html_27', value: share.ilce },
  { label: 'app_yetki_talep_et_html_28', value: share.mahalle },
  { label: 'app_yetki_talep_et_html_29', value: share.yuzolcum },
  { label: 'app_yetki_talep_et_html_30', value: share.ada },
  { label: 'app_yetki_talep_et_html_31', value: share.parsel },
  { label: 'app_yetki_talep_et_html_32', value: share.bbNo },
];
