import { Component, input } from '@angular/core';
import { PlaceFieldComponent } from '../../../../shared/places/place-field.component';
import { OptionalSwitchComponent } from '../optional-switch.component';
import { ParcelLocation } from './parcel-location';

/** The five selects that name a place, from the province down to the parcel. */
@Component({
  selector: 'app-ada-parsel-ile-sorgu',
  imports: [OptionalSwitchComponent, PlaceFieldComponent],
  host: { class: 'form' },
  templateUrl: './ada-parsel-ile-sorgu.component.html',
})
export class AdaParselIleSorguComponent {
  readonly location = input.required<ParcelLocation>();
  /** The names of the levels that the user may make optional. */
  readonly showButtonNotRequiredField = input<readonly string[]>([]);

  protected readonly lowerLevels = [
    {
      name: 'mahalle',
      label: 'app_ada_parsel_ile_sorgu_html_3',
      empty: 'app_ada_parsel_ile_sorgu_html_8',
    },
    {
      name: 'ada',
      label: 'app_ada_parsel_ile_sorgu_html_4',
      empty: 'app_ada_parsel_ile_sorgu_html_9',
    },
    {
      name: 'parsel',
      label: 'app_ada_parsel_ile_sorgu_html_5',
      empty: 'app_ada_parsel_ile_sorgu_html_10',
    },
  ] as const;
}
