import { Component, computed, inject, output, signal, viewChild } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { TabsComponent } from '../../../shared/tabs/tabs.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { ByAddressComponent } from './by-address.component';
import { ByNumberComponent } from './by-number.component';
import { ChosenEstates } from './chosen-estates';

/** The first step: two ways to find a real estate. */
@Component({
  selector: 'app-add-step',
  imports: [
    ByAddressComponent,
    ByNumberComponent,
    MatButton,
    StepActionsComponent,
    TabsComponent,
    TranslatePipe,
  ],
  templateUrl: './add-step.component.html',
  styleUrl: './add-step.component.scss',
})
export class AddStepComponent {
  readonly forward = output();

  protected readonly estates = inject(ChosenEstates);
  private readonly byAddress = viewChild.required(ByAddressComponent);
  private readonly byNumber = viewChild(ByNumberComponent);
  protected readonly search = computed(() => this.byNumber() ?? this.byAddress());

  protected readonly tabs = ['Taşınmaz Bilgileri İle Ekle', 'Taşınmaz Sistem Numarası İle Ekle'];
  protected readonly selectedTabIndex = signal(0);
  protected readonly getTasinmazSayisiParam = computed(() => ({
    tasinmazSayisi: this.estates.totalCount(),
  }));

  protected onChangeSelectedTab(index: number): void {
    this.selectedTabIndex.set(index);
    this.byAddress().startOver();
  }
}
