import { Component, computed, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatRadioButton, MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { YetkiTuruKaydi } from '../../../core/api/records-authorities';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { GrantSteps } from './grant-steps';

/** The kinds of grantee, one radio button each. */
@Component({
  selector: 'app-kind-choice',
  imports: [MatRadioButton, MatRadioGroup, NotLoadedComponent, ReactiveFormsModule, TranslatePipe],
  template: `
    @if (grant().kindsMissing()) {
      <app-not-loaded text="app_liste_html_28" [askAgain]="grant().loadKinds" />
    } @else {
      <mat-radio-group
        [class.panel]="grant().kinds().length"
        [formControl]="control()"
        [attr.aria-label]="label() | translate"
      >
        @for (kind of grant().kinds(); track kind.ID) {
          <mat-radio-button
            [value]="kind"
            (change)="picked.emit(kind.YETKI_TIP)"
            (click)="pickAgain(kind, $event)"
          >
            {{ nameOf()(kind) }}
          </mat-radio-button>
        }
      </mat-radio-group>
    }
  `,
  styles: `
    mat-radio-group {
      display: grid;
      gap: var(--app-space-2);
    }
  `,
})
export class KindChoiceComponent {
  readonly grant = input.required<GrantSteps>();
  readonly label = input.required<string>();
  readonly nameOf = input.required<(kind: YetkiTuruKaydi) => string>();
  /** Emits the kind's code, also when the chosen kind is pressed again. */
  readonly picked = output<string>();

  protected readonly control = computed(
    () => this.grant().forms.yetkilendirmeTuruFormGroup.controls.yetkilendirmeTuruRadioButtonsCtrl,
  );

  /** A press on the label clicks the input as well, so only the input's click counts. */
  protected pickAgain(kind: YetkiTuruKaydi, { target }: Event): void {
    const again = target instanceof HTMLInputElement && this.control().value === kind;
    if (again) this.picked.emit(kind.YETKI_TIP);
  }
}
