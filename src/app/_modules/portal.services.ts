import { Provider } from '@angular/core';
import { TasinmazAraBilesenService } from '../core/api/tasinmaz-ara-bilesen.service';
import { YardimDataService } from '../shared/yardim/yardim-data.service';

/** What remembers something for one portal alone; all other services serve the whole application. */
export const portalServices: Provider[] = [TasinmazAraBilesenService, YardimDataService];
