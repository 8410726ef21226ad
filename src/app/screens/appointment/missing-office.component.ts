import { Component, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { NotLoadedComponent } from '../../shared/not-loaded.component';
import { DistrictOffice } from './district-office';
import { InSight } from './in-sight.directive';

/** Says why the chosen district shows no office. */
@Component({
  selector: 'app-missing-office',
  imports: [InSight, MatIcon, NotLoadedComponent, TranslatePipe],
  styles: ':host { display: contents }',
  template: `
    @if (place().officeLoader.failed()) {
      <app-not-loaded appInSight text="app_missing_office_html_2" [askAgain]="askAgain" />
    } @else if (place().hasNoOffice()) {
      <p class="notice waiting" role="alert" appInSight>
        <mat-icon svgIcon="warning" />{{ 'app_missing_office_html_1' | translate }}
      </p>
    }
  `,
})
export class MissingOfficeComponent {
  readonly place = input.required<DistrictOffice>();

  protected readonly askAgain = () => this.place().officeLoader.load();
}
