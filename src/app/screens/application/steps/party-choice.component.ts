import { Component, computed, inject, input } from '@angular/core';
import { MatRadioModule } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { ApplicationState } from '../state/application-state';
import { noChoice, TarafGirisi } from '../state/taraf-girisi';

/** Who the party is, and who acts for it. */
@Component({
  selector: 'app-party-choice',
  imports: [MatRadioModule, TranslatePipe],
  templateUrl: './party-choice.component.html',
  styleUrl: './step.scss',
})
export class PartyChoiceComponent {
  readonly entry = input.required<TarafGirisi>();

  private readonly parties = inject(ApplicationState).basvuru5;
  protected readonly types = computed(() =>
    this.parties.lists.taraftipleri()?.filter(({ TARAF_KOD }) => TARAF_KOD !== noChoice),
  );

  protected getirTarafTemsiliTip(taraf: string): void {
    this.parties.choose(this.entry(), taraf);
  }

  protected reloadBasvuru5Form(temsil: string): void {
    this.parties.choose(this.entry(), this.entry().TarafSecimi(), temsil);
  }
}
