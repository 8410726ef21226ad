import { Component, input } from '@angular/core';
import { PlaceFieldComponent } from '../../../../shared/places/place-field.component';
import { PlaceQuery } from './place-query';

/** The fields of a place query. They take their places in the grid of the form around them. */
@Component({
  selector: 'app-place-fields',
  imports: [PlaceFieldComponent],
  templateUrl: './place-fields.component.html',
  styles: ':host { display: contents; }',
})
export class PlaceFieldsComponent {
  readonly place = input.required<PlaceQuery>();
  readonly unitHint = input('Tüm bağımsız bölümleri sorgulamak için seçim yapmadan tıklayınız.');
}
