import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../../core/api/records';

/** Any of the real-estate models will do. */
export type NamedEstate = Partial<
  Record<
    | 'nitelik'
    | 'il'
    | 'ilce'
    | 'mahalle'
    | 'yuzolcum'
    | 'ada'
    | 'parsel'
    | 'bbBlok'
    | 'bbNo'
    | 'zeminHisseId',
    Id | null
  >
>;

/**
 * Names a share, starting with what tells it from the others of the same owner: his fields are
 * often of one kind and in one district.
 */
@Component({
  selector: 'app-estate-name',
  imports: [TranslatePipe],
  template: `
    @let one = estate();
    <b>{{
      joined(
        block(),
        one.bbBlok && ('app_estate_name_1' | translate: one),
        one.bbNo && ('app_estate_name_2' | translate: one)
      )
    }}</b>
    <span>{{
      joined(
        one.nitelik,
        town(),
        one.yuzolcum && one.yuzolcum + ' m²',
        one.zeminHisseId && ('app_estate_name_3' | translate: one)
      )
    }}</span>
  `,
  styles: `
    :host {
      display: block;
      overflow-wrap: anywhere;
    }
    b,
    span {
      display: block;
    }
    b {
      font: var(--mat-sys-title-medium);
    }
    span {
      color: var(--mat-sys-on-surface-variant);
      font: var(--mat-sys-body-small);
    }
  `,
})
export class EstateNameComponent {
  readonly estate = input.required<NamedEstate>();

  protected readonly block = computed(() => {
    const { mahalle, ada, parsel } = this.estate();
    return `${mahalle ?? ''} ${ada ?? ''}/${parsel ?? ''}`;
  });
  protected readonly town = computed(() => {
    const { il, ilce } = this.estate();
    return [ilce, il].filter(Boolean).join(' / ');
  });

  protected joined(...parts: (Id | null | undefined)[]): string {
    return parts.filter(Boolean).join(', ');
  }
}
