import { Component, inject, input, output } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { MatRadioModule } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { PlaceFieldComponent } from '../../../shared/places/place-field.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { DistrictOffice } from '../district-office';
import { InSight } from '../in-sight.directive';
import { MissingOfficeComponent } from '../missing-office.component';
import { YetkiDisiIslemlerComponent } from '../yetki-disi-islemler/yetki-disi-islemler.component';

/** The office, chosen by its province and district. */
@Component({
  selector: 'app-booking-office-step',
  imports: [
    InSight,
    MatRadioModule,
    MissingOfficeComponent,
    PlaceFieldComponent,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './office-step.component.html',
  styles: 'mat-radio-group { display: grid }',
})
export class OfficeStepComponent {
  readonly place = input.required<DistrictOffice>();
  readonly forward = output();

  private readonly dialog = inject(MatDialog);

  /** The choice only informs the user, and changes nothing in the booking. */
  protected onCheckMudurluk(): void {
    this.dialog.open(YetkiDisiIslemlerComponent, {
      panelClass: 'mobile-fullscreen',
      autoFocus: 'first-heading',
    });
  }
}
