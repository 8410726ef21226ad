import { Component, effect, inject } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchSelectComponent } from '../../../shared/forms/search-select.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { TasinmazListComponent } from '../../real-estate/tasinmaz-list/tasinmaz-list.component';
import { ApplicationState } from '../state/application-state';

@Component({
  selector: 'app-office-step',
  imports: [
    MatCheckbox,
    NotLoadedComponent,
    SearchSelectComponent,
    StepActionsComponent,
    TasinmazListComponent,
    TranslatePipe,
  ],
  templateUrl: './office-step.component.html',
  styleUrl: './step.scss',
})
export class OfficeStepComponent {
  protected readonly state = inject(ApplicationState);
  protected readonly choice = this.state.basvuru3;
  protected readonly controls = this.choice.basvuru3FormGroup.controls;
  protected readonly askAgain = () => this.choice.getirMudurlukIlceList();

  constructor() {
    const form = this.choice.basvuru3FormGroup;
    effect(() => (this.choice.disableIlIlce() ? form.disable() : form.enable()));
  }
}
