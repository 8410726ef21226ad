import { Component, computed, input, output } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { MatRadioModule } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';

/** A kind of business: the server's word for it, and the key of its label. */
export interface Kind {
  tip: 'Basvuru' | 'BelgeTalebi';
  label: string;
}

/** Whether the appointment is for an application or for a document. */
@Component({
  selector: 'app-booking-kind-step',
  imports: [MatIcon, MatRadioModule, StepActionsComponent, TranslatePipe],
  templateUrl: './kind-step.component.html',
  styles: 'mat-radio-group { display: grid }',
})
export class KindStepComponent {
  readonly kind = input.required<Kind | undefined>();
  readonly picked = output<Kind>();
  readonly forward = output();

  protected readonly next4disabled = computed(() => !this.kind());
  protected readonly basvuruAciklama = computed(() => this.kind()?.tip === 'Basvuru');
  protected readonly belgeAciklama = computed(() => this.kind()?.tip === 'BelgeTalebi');
  protected readonly kinds: Kind[] = [
    { tip: 'Basvuru', label: 'app_randevu_olustur_component_html_37' },
    { tip: 'BelgeTalebi', label: 'app_randevu_olustur_component_html_38' },
  ];
}
