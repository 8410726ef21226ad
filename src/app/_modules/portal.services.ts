import { Provider } from '@angular/core';
import { TasinmazAraBilesenService } from '../core/api/tasinmaz-ara-bilesen.service';
import { formFieldDefaults } from '../core/kit/form-field-defaults';
import { YardimDataService } from '../shared/yardim/yardim-data.service';

/** The services that keep state for one portal alone, and the defaults that the first download does without. */
export const portalServices: Provider[] = [
  TasinmazAraBilesenService,
  YardimDataService,
  formFieldDefaults,
];
